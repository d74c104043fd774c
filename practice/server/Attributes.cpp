#include "practice/server/Attributes.h"

#include <map>
#include <numeric>

#include "game/bag/ServerEquipData.h"
#include "game/battle/SkillTables.h"
#include "game/beast/BeastGrowth.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroTables.h"
#include "game/leader/Artifact.h"
#include "game/leader/LeaderTables.h"
#include "game/leader/PropertyPoints.h"
#include "game/secretarea/Relic.h"

namespace vextor::practice {
namespace {

/// What a unit is by itself, and what it is given.
enum class Source { Growth, Gear };

HeroAttr Attributes(int health, int attack, int defence, int speed, float criRate = 0, float criDamage = 0) {
  return {.Attack = IntAbilityScore{attack},
          .Defence = IntAbilityScore{defence},
          .MaxHp = IntAbilityScore{health},
          .Speed = IntAbilityScore{speed},
          .CriRate = FloatAbilityScore{criRate},
          .CriDamage = FloatAbilityScore{criDamage}};
}

void Renew(HeroAttr& attr, HeroAttr fresh) {
  fresh.InitHp = attr.InitHp;
  attr = std::move(fresh);
}

/// Percentages are of the unit's own.
void AddBonus(HeroAttr& attr, Source source, int attribute, int addType, int value) {
  const auto rate = [source](auto& score, int value) {
    if (source == Source::Growth) {
      score.Edit().baseVal += value;
    } else {
      score.Edit().equipVal += value;
    }
  };
  const auto amount = [&](auto& score) {
    rate(score, addType == AADDTYPE_PRE ? *score->baseVal * value / 100 : value);
  };
  switch (attribute) {
    case ATE_MAXHP: return amount(attr.MaxHp);
    case ATE_ATTACK: return amount(attr.Attack);
    case ATE_SPEED: return amount(attr.Speed);
    case ATE_DEFENCE: return amount(attr.Defence);
    case ATE_CRIRATE: return rate(attr.CriRate, value);
    case ATE_CRIDAMAGE: return rate(attr.CriDamage, value);
    case ATE_EXCEPTIONRATE: return rate(attr.ExceptionRate, value);
    case ATE_EXCEPTIONRESIST: return rate(attr.ExceptionResist, value);
  }
}

/// All that a row adds: `valueOf(attribute)`.
void AddRow(HeroAttr& attr, Source source, const auto& valueOf) {
  for (const int attribute : displayedAttributes) AddBonus(attr, source, attribute, AADDTYPE_NUM, valueOf(attribute));
}

/// One that changes a skill is the battle library's business.
void AddTalent(HeroAttr& attr, int talentId) {
  if (const auto* talent = Table<TalentDataSet>().GetTalentData(talentId))
    AddBonus(attr, Source::Gear, talent->propertytype, talent->addtype, talent->propertyvalue);
}

/// A set counts once for as many pieces as it needs, and an accessory's talent for the hero to whom it belongs.
void AddWhatIsWorn(HeroAttr& attr, const std::vector<equipInfo>& worn, int heroGroup) {
  const auto add = [&attr](const equipAttr& bonus) {
    AddBonus(attr, Source::Gear, bonus.propertytype, bonus.addtype, bonus.value);
  };
  std::map<int, int> sets;
  for (const equipInfo& piece : worn) {
    const ServerEquipData kind(piece);
    add(*piece.main_attr);
    if (piece.affix_attr.Has()) add(*piece.affix_attr);
    std::ranges::for_each(piece.sub_attr, add);
    ++sets[kind.suitId()];
    if (kind.mainData && kind.mainData->accessory_unlockheroid == heroGroup)
      AddTalent(attr, kind.mainData->accessory_talentid);
  }
  for (const auto& [id, pieces] : sets) {
    const auto* set = Table<EquipDataSet>().GetEquipSuit(id);
    if (set && set->suitnum1 > 0)
      AddBonus(attr, Source::Gear, set->suit1propertytype, set->suit1addtype,
               set->suit1_value * (pieces / set->suitnum1));
  }
}

/// The steps that lead to the awakened form strengthen that too.
void AddAwakening(HeroInfo& hero) {
  const auto& tables = Table<HeroAwakeDataSet>();
  const auto* form = Table<HeroDataSet>().GetHeroData(hero.config_id);
  const auto* way = form ? tables.GetHeroAwakeData(form->beforechange > 0 ? form->id : form->awakechange) : nullptr;
  for (int done = 0; way && done < hero.awakeTimes; ++done) {
    if (const auto* step = tables.GetHeroAwakeContentData(way->partList.at(done)))
      AddBonus(hero.attr.Edit(), Source::Growth, step->propertytype, step->addtype, step->value);
  }
}

void AddPoints(LeaderInfo& leader) {
  const auto* adjust = Table<LeaderMainDataSet>().GetLeaderPropertyAdjustTableData(leader.config_id);
  if (!adjust) return;
  auto& placed = leader.attrivutes_levels;
  placed.resize(AAE_MAX);
  leader.attrivutes = std::max(leader.level - adjust->propertyopenlevel, 0) - std::reduce(placed.begin(), placed.end());
  for (const int attribute : {ATE_MAXHP, ATE_ATTACK, ATE_DEFENCE, ATE_SPEED, ATE_CRIRATE}) {
    const auto gain = static_cast<int>(GainOfPoints(*adjust, placed, attribute).value_or(0));
    AddBonus(leader.attr.Edit(), Source::Growth, attribute, AADDTYPE_NUM, gain);
  }
}

}  // namespace

void ReckonAttributes(LeaderInfo& leader) {
  HeroAttr& attr = leader.attr.Edit();
  for (const auto& row : Table<LeaderMainDataSet>().LeaderPropertyList) {
    if (row.roleid == leader.config_id && row.level == leader.level)
      Renew(attr, Attributes(row.hp, row.atk, row.def, row.speed, row.crirate, row.cridamage));
  }
  AddPoints(leader);
  const LeaderFabaoProperty* artifact = ArtifactRowOf(leader);
  AddRow(attr, Source::Gear, [&](int attribute) { return PropertyManageCtrl::GetLeaderProValue(attribute, artifact); });
  for (const int talent : leader.talents) AddTalent(attr, talent);
}

void ReckonAttributes(GodBeastInfo& beast) {
  constexpr int attack = 55, speed = 100;  // the rest comes from its body and its parts
  Renew(beast.attr.Edit(), Attributes(0, attack, 0, speed));
  std::vector<BeastSlot> slots = BeastSlot::PartsOf(GodBeast(beast));
  slots.push_back(BeastSlot::BodyOf(GodBeast(beast)));
  for (const BeastSlot& slot : slots) {
    const auto* row = Table<GodbeastDataSet>().GetGodbeastExpData(slot.equipId, slot.level);
    AddRow(beast.attr.Edit(), Source::Growth,
           [&](int attribute) { return PropertyManageCtrl::GetPropertyValue(attribute, row); });
  }
}

void ReckonAttributes(HeroInfo& hero) {
  const auto& tables = Table<HeroDataSet>();
  const auto* row = tables.GetHeroPropertyData(hero.config_id, hero.star_level, hero.level);
  if (!row) return;
  Renew(hero.attr.Edit(), Attributes(row->HP, row->ATK, row->DEF, row->SPEED, row->CRIRATE, row->criDamage));
  AddAwakening(hero);
  AddWhatIsWorn(hero.attr.Edit(), hero.equipList,
                ValueOf(tables.GetHeroData(hero.config_id), &HeroMainTableData::idgroup));
}

void AddRelics(HeroAttr& attr, std::span<const HalidomData> relics) {
  for (const HalidomData& record : relics) {
    const auto relic = Relic::Of(record);
    const auto* row = relic ? relic->LevelRow() : nullptr;
    if (!row) continue;
    const auto add = [&](int attribute, int addType, int value) {
      AddBonus(attr, Source::Gear, attribute, addType, value);
    };
    add(ATE_MAXHP, AADDTYPE_NUM, row->hpfabs);
    add(ATE_MAXHP, AADDTYPE_PRE, row->hppercent);
    add(ATE_ATTACK, AADDTYPE_NUM, row->atkfabs);
    add(ATE_ATTACK, AADDTYPE_PRE, row->atkpercent);
    add(ATE_DEFENCE, AADDTYPE_NUM, row->deffabs);
    add(ATE_DEFENCE, AADDTYPE_PRE, row->defpercent);
    add(ATE_SPEED, AADDTYPE_NUM, row->speedfabs);
    add(ATE_EXCEPTIONRESIST, AADDTYPE_NUM, row->exceptionresist);
    add(ATE_EXCEPTIONRATE, AADDTYPE_NUM, row->exceptionrate);
  }
}

}  // namespace vextor::practice

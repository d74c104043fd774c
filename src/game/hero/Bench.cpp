#include "game/hero/Bench.h"

#include "engine/Capped.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/common/CommonEnum.h"
#include "game/common/LevelProjection.h"
#include "game/hero/FeedingQuestions.h"
#include "game/hero/HeroQueries.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/Materials.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/Skills.h"

namespace vextor {
namespace {

int SpecialTypeOf(const NormalHero& hero) { return ValueOf(hero.heroMain, &HeroMainTableData::specialHerotype); }

bool CanPayGold(int64_t gold) { return ItemSetMsgCtrl::GetItemNumById(CommonEnum::GoldId) >= gold; }

int ExpAsMaterial(const NormalHero& hero) {
  const int type = SpecialTypeOf(hero);
  return ValueOf(Table<HeroDataSet>().GetHeroExpData(hero.GetStar(), hero.GetLevel()),
                 type == HSTE_EXP       ? &HeroExpTableData::specialMaterialExp
                 : type == HSTE_EXPPLUS ? &HeroExpTableData::specialMaterialExpplus
                                        : &HeroExpTableData::MaterialExp);
}

int PlainExpOf(const NormalHero& hero) {
  return ValueOf(Table<HeroDataSet>().GetHeroExpData(hero.GetStar(), hero.GetLevel()), &HeroExpTableData::MaterialExp);
}

template <HeroDevelopSelectHeroEnum kind>
bool IsSpecialMaterial(const NormalHero& hero) {
  return SpecialMaterialOf(hero) == kind;
}

struct MaterialWarning {
  HeroDevelopWarningEnum type;
  bool (*applies)(const NormalHero&);
  bool alsoForStars;
};
constexpr MaterialWarning materialWarnings[] = {
    {HeroDevelopWarningEnum::RareHero, IsRareHero, true},
    {HeroDevelopWarningEnum::MaxLvHero, IsMaxLv, false},
    {HeroDevelopWarningEnum::UpStarHero, IsSpecialMaterial<HeroDevelopSelectHeroEnum::Rabbit>, false},
    {HeroDevelopWarningEnum::UpSkillHero, IsSpecialMaterial<HeroDevelopSelectHeroEnum::FancyCarp>, true},
};

Action Feeding(Growth growth, int64_t head, const std::vector<int64_t>& feedHeros, OptEquipType equipment) {
  const auto send = growth == Growth::Star ? SendMsgHeroStarUp : SendMsgHeroLvUp;
  return [=] { send(head, feedHeros, equipment); };
}

std::vector<int64_t> GuidsOf(const std::vector<HeroPtr>& heros) {
  std::vector<int64_t> guids;
  for (const HeroPtr& hero : heros) guids.push_back(hero->GetGUID());
  return guids;
}

}  // namespace

bool IsMaxLv(const NormalHero& hero) {
  return hero.GetLevel() >= Table<HeroDataSet>().GetLimitLevelByStar(hero.GetStar());
}

bool IsFinalLv(const NormalHero& hero) {
  return hero.GetLevel() == Table<HeroDataSet>().GetLimitLevelByStar(maxHeroStar);
}

Refusal WhyNoStar(const NormalHero& hero) {
  if (hero.GetStar() >= maxHeroStar) return "MAX_STAR";
  return IsMaxLv(hero) ? "" : "NO_CONDITION_STAR";
}

bool CanUpStar(const NormalHero& hero) { return !WhyNoStar(hero); }

bool SkillIsFull(const NormalHero& hero) {
  return std::ranges::all_of(LearntSkills(hero), [](const LearntSkill& skill) {
    return skill.level >= ValueOf(GetSkillCatalogTableDataById(skill.id), &SkillCatalogTableData::maxLevel);
  });
}

bool RaisesSkillOf(const NormalHero* head, const NormalHero& material) {
  if (head && head->GetGUID() == material.GetGUID()) return false;
  return SpecialTypeOf(material) == HSTE_SKILL ||
         (head && head->GetNormalHeroGroupId() == material.GetNormalHeroGroupId());
}

Refusal Bench::Place(const HeroPtr& hero) {
  if (IsHead(hero->GetGUID()) || SlotOf(hero->GetGUID()) >= 0) return {};
  if (!head_) {
    if (SpecialTypeOf(*hero) == HSTE_SKILL) return "HERO_UNABLE_DEVELOP";
    head_ = hero;
    return {};
  }
  if (Refusal refusal = WhyNotMaterial(*hero)) return refusal;
  const auto empty = std::ranges::find(slots_, nullptr);
  if (empty == slots_.end()) return "MATERIAL_IS_FULL";
  *empty = hero;
  NoteLastLevel();
  return {};
}

void Bench::Remove(int slot) {
  if (slot < 0 || slot >= countOfDevelopeHero) return;
  slots_[slot].reset();
  NoteLastLevel();
}

void Bench::ClearMaterials() {
  slots_ = {};
  countAtLastLevel_ = 0;
}

void Bench::Renew() {
  const auto renew = [](HeroPtr& hero) {
    if (hero) hero = Mirror<ServerHeroData>().GetNormalHero(hero->GetGUID());
    if (hero && !hero->heroMain) hero.reset();
  };
  renew(head_);
  for (HeroPtr& material : slots_) {
    renew(material);
    if (material && (!head_ || WhyNotMaterial(*material))) material.reset();
  }
  NoteLastLevel();
}

void Bench::NoteLastLevel() {
  const int level = GetUpLv().level, count = static_cast<int>(Materials().size());
  const bool reached =
      head_ && level != head_->GetLevel() && !Table<HeroDataSet>().GetHeroExpData(head_->GetStar(), level + 1);
  countAtLastLevel_ = !reached ? 0 : countAtLastLevel_ == 0 ? count : std::min(count, countAtLastLevel_);
}

std::vector<HeroPtr> Bench::Materials() const {
  std::vector<HeroPtr> materials(slots_.begin(), slots_.end());
  std::erase(materials, nullptr);
  return materials;
}

int Bench::SlotOf(int64_t guid) const {
  const auto slot =
      std::ranges::find_if(slots_, [guid](const HeroPtr& hero) { return hero && hero->GetGUID() == guid; });
  return slot == slots_.end() ? -1 : static_cast<int>(slot - slots_.begin());
}

int64_t Bench::MaterialExp() const {
  int64_t exp = 0;
  for (const HeroPtr& material : Materials()) exp = CappedSum(exp, ExpAsMaterial(*material));
  return exp;
}

int64_t Bench::GetCurSeletHeroExpCount() const {
  int64_t exp = head_ ? head_->GetExp() : 0;
  for (const HeroPtr& material : Materials()) exp = CappedSum(exp, PlainExpOf(*material));
  return exp;
}

int64_t Bench::GetCurSeletHeroExp(const NormalHero& hero) const {
  return IsHead(hero.GetGUID()) ? head_->GetExp() : CappedSum(GetCurCountOfExp(), PlainExpOf(hero));
}

bool Bench::IsOverSpHero() const {
  return std::ranges::any_of(Materials(), [](const HeroPtr& hero) { return IsRareHero(*hero); });
}

bool Bench::ContainRareEquip() const { return std::ranges::any_of(Materials(), &NormalHero::ContainRareEquip); }

int64_t Bench::Gold(Growth growth) const {
  const auto starRow = [](const HeroPtr& hero) { return Table<HeroDataSet>().GetHeroStarData(hero->GetStar()); };
  if (growth == Growth::Star) return head_ ? ValueOf(starRow(head_), &HeroStarTableData::volvedSpend) : 0;
  int64_t gold = 0;
  for (const HeroPtr& material : Materials()) gold += ValueOf(starRow(material), &HeroStarTableData::strengthenSpend);
  return gold;
}

bool Bench::IsCanUpLv() const { return GetCurCountOfExp() >= 1 && CanPayGold(Gold(Growth::Level)); }

Bench::Preview Bench::GetUpLv() const {
  if (!head_) return {};
  const auto needed = [star = head_->GetStar()](int level) {
    const auto* row = Table<HeroDataSet>().GetHeroExpData(star, level);
    return row ? row->exp : -1;
  };
  const LevelProjection reached = ProjectLevel(head_->GetLevel(), head_->GetExp(), MaterialExp(), needed);
  return {reached.level, needed(reached.level + 1) < 0 ? 0 : std::abs(reached.Percent())};
}

Refusal Bench::WhyNot(Growth growth) const {
  if (!head_) return "ADD_HERO";
  if (growth == Growth::Star) {
    if (Refusal refusal = WhyNotStarUp()) return refusal;
  } else if (Materials().empty()) {
    return "INSUFFICIENT_MATERIAL";
  }
  return CanPayGold(Gold(growth)) ? "" : "SHORTAGE_OF_GOLD";
}

Refusal Bench::WhyNotStarUp() const {
  const int star = head_->GetStar(), type = SpecialTypeOf(*head_);
  if (type == HSTE_EXP || type == HSTE_EXPPLUS) return "HERO_CANNOT_EVOLVE";
  if (Refusal refusal = WhyNoStar(*head_)) return refusal;

  const std::vector<HeroPtr> materials = Materials();
  const bool allFit = std::ranges::count(materials, star, &HeroBase::GetStar) == std::ssize(materials);
  if (allFit && !materials.empty() && std::ssize(materials) == star) return {};
  const bool tooFew = allFit && std::ssize(materials) <= star;
  return LocalizedDataTool::GetStringWithFormat("HERO_EVOLUTION_PROMPT", star, star, star) + "\n" +
         LocalizedDataTool::GetString(tooFew ? "INSUFFICIENT_MATERIAL" : "HERO_RIGHT_MATERIAL");
}

std::string Bench::ShowConfirmMsg() const {
  if (!head_ || !IsMaxLv(*head_)) return {};
  return LocalizedDataTool::GetString(SkillIsFull(*head_) ? "CANNOT_UPGRADE" : "ONLY_UPGRADE_SKILL");
}

HeroDevelopWarningWindowArg Bench::Warning(Growth growth) const {
  const std::vector<HeroPtr> materials = Materials();
  const bool dressed = std::ranges::any_of(materials, [](const HeroPtr& hero) { return WearsEquipment(*hero); });
  HeroDevelopWarningWindowArg warning{.confirmCall = Request(growth, dressed ? OET_EQUIP_UNEQUIP : OET_EQUIP)};
  if (growth == Growth::Level) {
    warning.text = ShowConfirmMsg();
    if (warning.text.empty() && HasSurplus()) warning.text = LocalizedDataTool::GetString("MAX_LEVEL");
  }
  for (const MaterialWarning& kind : materialWarnings) {
    if (growth == Growth::Star && !kind.alsoForStars) continue;
    std::vector<HeroPtr> concerned = materials;
    std::erase_if(concerned, [&](const HeroPtr& hero) { return !kind.applies(*hero); });
    if (!concerned.empty()) warning.items.push_back({std::move(concerned), kind.type});
  }
  return warning;
}

Action Bench::Request(Growth growth, OptEquipType equipment) const {
  return Feeding(growth, head_ ? head_->GetGUID() : 0, GuidsOf(Materials()), equipment);
}

void Bench::FeedAfterQuestions(Growth growth) const {
  AskAboutRareFood(growth, head_ ? head_->GetGUID() : 0, GuidsOf(Materials()), Materials());
}

void AskAboutRareFood(Growth growth, int64_t head, const std::vector<int64_t>& feedHeros,
                      const std::vector<HeroPtr>& heros) {
  const Action goOn = [=] { AskAboutWornFood(growth, head, feedHeros, heros); };
  ShowHeroRareWarning(heros, {.confirmCall = goOn, .defaultCall = goOn});
}

void AskAboutWornFood(Growth growth, int64_t head, const std::vector<int64_t>& feedHeros,
                      const std::vector<HeroPtr>& heros) {
  ShowHeroEquiReplaceWarning(heros, {.confirmCall = Feeding(growth, head, feedHeros, OET_EQUIP_UNEQUIP),
                                     .defaultCall = Feeding(growth, head, feedHeros, OET_EQUIP)});
}

HeroPro HeroPro::Of(const HeroInfo& hero) {
  return {.atk = *hero.attr->Attack->baseVal,
          .hp = *hero.attr->MaxHp->baseVal,
          .defen = *hero.attr->Defence->baseVal,
          .lv = hero.level,
          .star = hero.star_level,
          .guid = hero.guid,
          .exp = hero.exp,
          .skillLvs = hero.skill_levels};
}

std::vector<SkillGain> SkillGains(const HeroPro& before, const HeroInfo& after) {
  std::vector<SkillGain> gains;
  for (int slot = 0; slot < std::ssize(after.skill_levels); ++slot) {
    const int from = slot < std::ssize(before.skillLvs) ? before.skillLvs[slot] : 0;
    if (after.skill_levels[slot] > from) gains.push_back({slot, from, after.skill_levels[slot]});
  }
  return gains;
}

}  // namespace vextor

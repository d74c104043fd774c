#include "game/unit/PropertyManageCtrl.h"

#include <charconv>

#include "engine/Text.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/beast/BeastTables.h"
#include "game/hero/HeroTables.h"
#include "game/leader/LeaderTables.h"
#include "game/story/LevelTables.h"

namespace vextor {
namespace {

/// Where each source keeps one attribute.
struct AttributeSources {
  using Hero = HeroPropertyTableData;
  using Beast = GodbeastExpData;
  using Artifact = LeaderFabaoProperty;
  using Enemy = EnemyPropertyData;

  template <auto score, bool summed = false>
  static std::string Score(const HeroAttr& attr) {
    if constexpr (std::is_same_v<std::remove_cvref_t<decltype(*(attr.*score))>, IntAbilityScore>) {
      return PropertyManageCtrl::GetIntAbilityString(*(attr.*score), summed);
    } else {
      return PropertyManageCtrl::GetFloatAbilityString(*(attr.*score), summed);
    }
  }

  static const AttributeSources* Of(int id) {
    static constexpr AttributeSources byId[] = {
        {"HP_NAME", Score<&HeroAttr::MaxHp>, &Hero::HP, &Beast::HP, &Artifact::hp, &Enemy::HP},
        {"ATK_NAME", Score<&HeroAttr::Attack>, &Hero::ATK, &Beast::ATK, &Artifact::atk, &Enemy::ATK},
        {"SPEED_NAME", Score<&HeroAttr::Speed>, &Hero::SPEED, &Beast::SPEED, &Artifact::speed, &Enemy::SPEED},
        {"DEF_NAME", Score<&HeroAttr::Defence>, &Hero::DEF, &Beast::DEF, &Artifact::def, &Enemy::DEF},
        {"CRIRATE_NAME", Score<&HeroAttr::CriRate>, &Hero::CRIRATE, &Beast::CRIRATE, &Artifact::crirate,
         &Enemy::CRIRATE},
        {"CRIDAMAGE_NAME", Score<&HeroAttr::CriDamage, true>, &Hero::criDamage, &Beast::criDamage, &Artifact::cridamage,
         nullptr},
        {"EXCEPTIONRATE_NAME", Score<&HeroAttr::ExceptionRate, true>, &Hero::exceptionRate, &Beast::exceptionRate,
         &Artifact::exceptionrate, nullptr},
        {"EXCEPTIONRESIST_NAME", Score<&HeroAttr::ExceptionResist, true>, &Hero::exceptionResist,
         &Beast::exceptionResist, &Artifact::exceptionresist, nullptr},
    };
    return id >= 1 && id <= std::ssize(byId) ? &byId[id - 1] : nullptr;
  }

  std::string_view nameKey;
  std::string (*ofUnit)(const HeroAttr&);
  int Hero::*ofHero;
  int Beast::*ofBeast;
  int Artifact::*ofArtifact;
  int Enemy::*ofEnemy;
};

template <class Row>
int AttributeIn(const Row* row, int id, int Row::*AttributeSources::*source) {
  const AttributeSources* sources = AttributeSources::Of(id);
  return row && sources && sources->*source ? row->*(sources->*source) : 0;
}

AttributeRows InDisplayOrder(const auto& valueOf) {
  AttributeRows rows;
  for (const int id : displayedAttributes) {
    rows.push_back({id, PropertyManageCtrl::GetPropertyName(id), Format("{0}", valueOf(id))});
  }
  return rows;
}

std::string AsPercent(float value) {
  constexpr int significantDigits = 7;
  char text[32];
  char* end = std::to_chars(text, std::end(text), value, std::chars_format::general, significantDigits).ptr;
  return std::string(text, end) + "%";
}

}  // namespace

std::string PropertyManageCtrl::GetPropertyName(int id) {
  const AttributeSources* sources = AttributeSources::Of(id);
  return sources ? LocalizedDataTool::GetString(sources->nameKey) : "";
}

AttributeRows PropertyManageCtrl::Rows(const HeroAttr& unit) {
  return InDisplayOrder([&](int id) { return GetHeroAttrValue(id, unit); });
}

AttributeRows PropertyManageCtrl::Rows(const HeroPropertyTableData* hero) {
  return InDisplayOrder([&](int id) { return GetHeroPropertyValue(id, hero); });
}

AttributeRows PropertyManageCtrl::Rows(const GodbeastExpData* beastPart) {
  return InDisplayOrder([&](int id) { return GetPropertyValue(id, beastPart); });
}

AttributeRows PropertyManageCtrl::Rows(const LeaderFabaoProperty* artifact) {
  return InDisplayOrder([&](int id) { return GetLeaderProValue(id, artifact); });
}

AttributeRows PropertyManageCtrl::Rows(const EnemyPropertyData& enemy) {
  AttributeRows rows = InDisplayOrder(
      [&](int id) { return Format(id == ATE_CRIRATE ? "{0}%" : "{0}", GetHeroPropertyValue(id, enemy)); });
  rows.resize(basicCount);
  return rows;
}

AttributeRow PropertyManageCtrl::Bonus(int id, int addtype, int value, bool useplus) {
  AttributeRow row{id, LocalizedDataTool::GetEquipAttr(id, addtype)};
  if (addtype == AADDTYPE_NUM || addtype == AADDTYPE_PRE) {
    row.value = Format("{0}{1}{2}", useplus ? "+" : "", value, addtype == AADDTYPE_PRE ? "%" : "");
  }
  return row;
}

int PropertyManageCtrl::GetHeroPropertyValue(int id, const HeroPropertyTableData* hero) {
  return AttributeIn(hero, id, &AttributeSources::ofHero);
}

int PropertyManageCtrl::GetHeroPropertyValue(int id, const EnemyPropertyData& enemy) {
  return AttributeIn(&enemy, id, &AttributeSources::ofEnemy);
}

int PropertyManageCtrl::GetPropertyValue(int id, const GodbeastExpData* beastPart) {
  return AttributeIn(beastPart, id, &AttributeSources::ofBeast);
}

int PropertyManageCtrl::GetLeaderProValue(int id, const LeaderFabaoProperty* artifact) {
  return AttributeIn(artifact, id, &AttributeSources::ofArtifact);
}

std::string PropertyManageCtrl::GetHeroAttrValue(int id, const HeroAttr& unit) {
  const AttributeSources* sources = AttributeSources::Of(id);
  return sources ? sources->ofUnit(unit) : "0";
}

std::string PropertyManageCtrl::GetIntAbilityString(const IntAbilityScore& score, bool needCombine) {
  const int64_t base = *score.baseVal, worn = *score.equipVal;
  return needCombine || worn == 0 ? std::to_string(base + worn) : Format("{0} + {1}", base, worn);
}

std::string PropertyManageCtrl::GetFloatAbilityString(const FloatAbilityScore& score, bool needCombine) {
  const float base = *score.baseVal, worn = *score.equipVal;
  return needCombine || worn == 0 ? AsPercent(base + worn) : AsPercent(base) + " +" + AsPercent(worn);
}

PropertyManageCtrl::SplitValue PropertyManageCtrl::SplitHeroPropertyValue(std::string_view text) {
  const auto pieces = Split(text, '+');
  return {pieces.size() > 1, std::string(pieces[0]), std::string(pieces.size() > 1 ? pieces[1] : "")};
}

int PropertyManageCtrl::GetHeroChangeValue(int position, const GodbeastExpData* current, const GodbeastExpData* next) {
  if (!current || !next) return 1;
  const int id = AttributeAtPlace(position);
  return GetPropertyValue(id, next) > GetPropertyValue(id, current) ? id : 0;
}

}  // namespace vextor

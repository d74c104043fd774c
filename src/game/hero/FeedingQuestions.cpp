#include "game/hero/FeedingQuestions.h"

#include "framework/windows/UIManager.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/Materials.h"
#include "game/unit/NormalHero.h"

namespace vextor {
namespace {

std::vector<EquipPtr> Worn(const NormalHero& hero) {
  std::vector<EquipPtr> pieces = hero.armorList;
  pieces.insert(pieces.end(), hero.accessoryList.begin(), hero.accessoryList.end());
  std::erase(pieces, nullptr);
  return pieces;
}

int DischargeCost(const ServerEquipData& piece) {
  const auto* cost = piece.LevelUpCost();
  return cost ? cost->dischargecostnum : 0;
}

void AskAboutHeroes(WarningHeroEquiReplaceWindowArg args) {
  if (!args.deveHeros.empty()) {
    if (!args.isEquip) Windows().CloseEnforceWindow(EnforceWindowPage::HeroEquiReplaceWindow);
    Windows().OpenEnforceWindow(EnforceWindowPage::HeroEquiReplaceWindow, std::move(args));
  } else if (args.calls.defaultCall) {
    args.calls.defaultCall();
  }
}

}  // namespace

void ShowHeroRareWarning(const std::vector<std::shared_ptr<NormalHero>>& feedHeros, WarningCalls calls) {
  WarningHeroEquiReplaceWindowArg args{.isEquip = false, .calls = std::move(calls)};
  for (const auto& hero : feedHeros) {
    if (hero && IsRareHero(*hero) && std::ranges::count(args.deveHeros, hero) == 0) args.deveHeros.push_back(hero);
  }
  AskAboutHeroes(std::move(args));
}

void ShowHeroEquiReplaceWarning(const std::vector<std::shared_ptr<NormalHero>>& feedHeros, WarningCalls calls) {
  WarningHeroEquiReplaceWindowArg args{.calls = std::move(calls)};
  int64_t cost = 0;
  for (const auto& hero : feedHeros) {
    if (!hero) continue;
    const auto pieces = Worn(*hero);
    if (!pieces.empty()) args.deveHeros.push_back(hero);
    for (const EquipPtr& piece : pieces) cost += DischargeCost(*piece);
  }
  args.num = std::to_string(cost);
  AskAboutHeroes(std::move(args));
}

}  // namespace vextor

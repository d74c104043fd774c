#include "game/hero/ui/awake/AwakeShowWindows.h"

#include <cmath>

#include "engine/Text.h"
#include "engine/scene/Figure.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/common/ui/UITool.h"
#include "game/hero/Bench.h"
#include "game/hero/HeroAwakeTables.h"
#include "game/hero/HeroQueries.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/HeroStand.h"
#include "game/unit/ui/SkillIcon.h"

namespace vextor {
namespace {

constexpr int plainVariant = 0, awakenedVariant = 1;

void ReportAwakeEnd() { PostEvent(MessageDefine::Refresh_Hero_Awake_End); }

/// A hero without a second form is both.
struct BothForms {
  const HeroMainTableData *before, *after;
};

BothForms FormsOf(const HeroMainTableData& hero) {
  const auto& heroes = Table<HeroDataSet>();
  if (const auto* before = heroes.GetHeroData(hero.beforechange)) return {before, &hero};
  const auto* after = heroes.GetHeroData(hero.awakechange);
  return {&hero, after ? after : &hero};
}

AwakePromptArgs StepOf(const EventArgs& given) {
  if (const auto* args = given.As<AwakePromptArgs>()) return *args;
  const auto* text = given.As<StringArg>();
  const auto pieces = text ? Split(text->stringValue, '|') : std::vector<std::string_view>();
  if (pieces.size() != 5) return {};
  const auto number = [&](int piece) { return ParseNumber<int>(pieces[piece]).value_or(0); };
  return {std::string(pieces[0]), std::string(pieces[1]), number(2), number(3), number(4)};
}

AwakeShowArgs Awakened(const EventArgs& given) {
  if (const auto* args = given.As<AwakeShowArgs>()) return *args;
  if (const auto* args = given.As<AwakeFashionArgs>()) return {args->heroId};
  const float number = given.As<FloatArg>() ? given.As<FloatArg>()->floatValue : 0;
  const int heroId = static_cast<int>(number);
  return {heroId, static_cast<int>(std::ceil(number * 10 - heroId * 10))};
}

}  // namespace

void AwakePromptShowWindow::SetData(const EventArgs& given) {
  constexpr double secondsToRead = 1;
  const AwakePromptArgs args = StepOf(given);
  WhenClosed(ReportAwakeEnd);
  isClose_ = false;
  ui["touch"].Click([this] { OnClose(); });
  whileOpen.After(secondsToRead, [this] { isClose_ = true; });

  const auto* hero = Table<HeroDataSet>().GetHeroData(args.heroId);
  ui["icon"].Icon(UITool::GetHeroIcon(hero ? hero->Icon : ""));
  ui["name"].Text(args.title);
  ui["value"].Text(args.value);
  ui.Page("awake", args.step).Page("ColorQuality", args.colorQuality).Play("AwakeA01");
}

void AwakePromptShowWindow::OnClose() {
  if (isClose_) Close();
}

void AwakeShowWindow::OnInit() {
  Content("HeroDevelopWindow", "AwakeShowWindow");
  ui["Btn"].Click([this] { Close(); });
}

void AwakeShowWindow::SetData(const EventArgs& given) {
  constexpr std::array grades{"Hp", "Atk", "Def", "Speed", "Cri"};
  const AwakeShowArgs args = Awakened(given);
  WhenClosed(ReportAwakeEnd);
  const auto* hero = Table<HeroDataSet>().GetHeroData(args.heroId);
  if (!hero) return;
  const HeroMainTableData& before = *FormsOf(*hero).before;

  ui.Play("Move")["HeroSpine"].Host(UITool::CreateBattleHeroSpine(hero->animID, awakenedVariant));
  ui["HeroName"].Text(LocalizedDataTool::GetDescriptById(hero->name));
  ui.Page("class", std::max(hero->colorQuality - HQ_R, 0));
  if (ui.HasController("IsSpHero")) ui.Page("IsSpHero", hero->issp == 1 ? "Yes" : "No");
  ShowSkill(hero->id);

  const int stars = std::min(args.star, maxHeroStar);
  ui["OldHdad"].As<HeroHead>().Init(before.Icon, stars, before.colorQuality, /*isAwake=*/false);
  ui["NewHdad"].As<HeroHead>().Init(hero->Icon, stars, hero->colorQuality, /*isAwake=*/true);
  for (int position = 1; const char* name : grades) {
    ui[name].Page("left_level", std::max(GetHeroPropertyLV(before.id, position), 0));
    ui[name].Page("right_level", std::max(GetHeroPropertyLV(hero->id, position), 0));
    ++position;
  }
}

void AwakeShowWindow::ShowSkill(int heroId) {
  const auto* awakening = Table<HeroAwakeDataSet>().GetHeroAwakeData(heroId);
  const auto skill = awakening ? GetISkillData(awakening->awakeskill) : std::nullopt;
  const Node frame = ui["AwakeSkillIcon"].Show(skill.has_value());
  if (!skill) return;
  ui.Page("SkillTip", awakening->isskillup > 0 ? "OldSkill" : "NewSkill");
  frame["icon"].As<SkillIcon>().Init(skill);
}

void AwakeFashionShowWindow::OnInit() {
  Content("HeroDevelopWindow", "AwakeShow");
  ui["Close"].Click([this] { Close(); });
}

void AwakeFashionShowWindow::SetData(const EventArgs& given) {
  const auto* hero = Table<HeroDataSet>().GetHeroData(Awakened(given).heroId);
  if (!hero) return;
  const auto [before, after] = FormsOf(*hero);
  ShowBattleFigure(ui["UnAwake"], *before, plainVariant);
  ShowBattleFigure(ui["Awake"], *after, awakenedVariant);
}

}  // namespace vextor

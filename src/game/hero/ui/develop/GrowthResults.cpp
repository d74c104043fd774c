#include "game/hero/ui/develop/GrowthResults.h"

#include "engine/scene/Figure.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/common/ui/UITool.h"
#include "game/hero/HeroTables.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/ProcessBarCtrl.h"

namespace vextor {
namespace {

constexpr std::string_view resultCloseButton = "TriggerComponent/n1", resultSparkle = "ui_jiesuanjiemian_texiao";

void ShowFlower(const Node& panel, std::string_view opening, std::string_view idle) {
  const auto flower = UITool::CreateLocalizationSpine("UiHeroLevelUp", opening);
  flower->Play(opening, Playback::Once);
  flower->Queue(idle);
  panel["FlowerSpine"].Host(flower);
}

}  // namespace

GrowthResults::GrowthResults(const Node& page, HeroDevelopDataMange& state)
    : DevelopPanel(page, state),
      level_(page["GradePromotion"]),
      star_(page["StarPromotion"]),
      skill_(page["SkillUpgrading"]) {
  for (const Node& panel : {level_, star_, skill_}) panel.Order(SortingOrder::cover);
  skill_[resultCloseButton].Click([this] { ShowNextSkill(); });
  Hide();
}

void GrowthResults::Hide() {
  showing_.End();
  for (const Node& panel : {level_, star_}) panel.Hide()[resultCloseButton].Click({});
  skill_.Hide();
  for (const char* holder : {"Effect001", "FlowerSpine"}) level_[holder].Host(nullptr);
  for (const char* holder : {"effectCenterPos", "spine", "Effect002", "Effectbig01", "FlowerSpine"})
    star_[holder].Host(nullptr);
}

bool GrowthResults::OnBackKey() const {
  for (const Node& panel : {level_, star_, skill_}) {
    if (!panel.Shown()) continue;
    panel[resultCloseButton].Fire();
    return true;
  }
  return false;
}

void GrowthResults::Show(Growth growth, const HeroPtr& hero) {
  Hide();
  hero_ = hero;
  const HeroPro &before = data.beforeHeroUpMsg, now = HeroPro::Of(hero->info);
  const std::vector<SkillGain> gains = SkillGains(before, hero->info);
  gains_.assign(gains.begin(), gains.end());
  if (growth == Growth::Star) return ShowStarUpPanel(before, now);
  ShowLvUpPanel(before, now);
}

void GrowthResults::RefreshShowUpPanel(const Node& panel, const HeroPro& before, const HeroPro& now) const {
  panel.Show()["Icon"].Icon(UITool::GetHeroIcon(hero_->heroMain->Icon));
  for (const auto& [row, value] :
       {std::pair("ATKChange", &HeroPro::atk), {"DEFChange", &HeroPro::defen}, {"HpChange", &HeroPro::hp}}) {
    panel[row]["CurrentValue"].Text(before.*value);
    panel[row]["NewValue"].Text(now.*value);
  }
  panel["CurrentValue"].Text(before.lv);
  panel["UpValue"].Text(now.lv);
}

void GrowthResults::ShowLvUpPanel(const HeroPro& before, const HeroPro& now) {
  constexpr float untilClosable = 0.5f, barSeconds = 1;
  constexpr int highestLevelText = 111;
  RefreshShowUpPanel(level_.Play("animation1"), before, now);
  showing_.After(untilClosable, [this] { ArmClosing(level_); });

  const auto* row = Table<HeroDataSet>().GetHeroExpData(now.star, now.lv);
  if (!row) return;
  const bool risen = now.lv != before.lv, atLimit = IsMaxLv(*hero_);
  level_.Page("c1", risen ? 0 : 1)["Effect001"].Effect(resultSparkle);
  if (risen) {
    ShowFlower(level_, "a", "b");
  } else {
    ShowFlower(level_, "a3", "b3");
  }

  const Node bar = level_["ExpProgressBar2"];
  if (risen) {
    const expChange change{.expold = before.exp, .expnew = now.exp, .lvold = before.lv, .lvnew = now.lv};
    ProcessBarCtrl::SetProcesBarParams(bar, {hero_->heroMain, now.star, change}, barSeconds, bar["title"], atLimit);
  } else {
    bar.Value(static_cast<double>(before.exp), row->exp).ValueTo(static_cast<double>(now.exp), barSeconds);
    bar["title"].Text(atLimit ? LocalizedDataTool::GetDescriptById(highestLevelText) : std::to_string(now.lv));
  }
}

void GrowthResults::ShowStarUpPanel(const HeroPro& before, const HeroPro& now) {
  const HeroMainTableData& row = *hero_->heroMain;
  RefreshShowUpPanel(star_, before, now);
  ListStars(star_["Star"], now.star, hero_->IsAwake());
  star_["UpMaxValue"].Text(Table<HeroDataSet>().GetLimitLevelByStar(before.star));
  star_["CurrentMaxValue"].Text(Table<HeroDataSet>().GetLimitLevelByStar(now.star));

  const float scale = DrawingScaleOf(row) * ConstantDataTool::GetFloatVal("hero_info_scale");
  star_["spine"].Host(UITool::CreateSpine(row.animID, 0)).Scale({scale, scale});
  star_["effectCenterPos"].Effect("ui_jueseshengxing");
  star_.Play("upstar", showing_.Guard([this] {
    ArmClosing(star_);
    star_["effectCenterPos"].Host(nullptr);
    star_["Effect002"].Effect("ui_jueseshengxingloop");
    star_["Effectbig01"].Effect(resultSparkle);
    ShowFlower(star_, "a1", "b1");
  }));
}

void GrowthResults::ArmClosing(const Node& panel) {
  panel[resultCloseButton].Click([this] {
    Hide();
    ShowNextSkill();
  });
}

void GrowthResults::ShowNextSkill() {
  for (skill_.Hide(); !gains_.empty() && !skill_.Shown(); gains_.pop_front()) {
    const SkillGain& gain = gains_.front();
    const auto skill = GetISkillData(hero_->GetSkillIdByIndex(gain.slot));
    if (!skill) continue;
    skill_.Show().Play("SkillA01")["icon"].Icon(UITool::GetSkillIcon(skill->icon));
    skill_["Name"].Text(LocalizedDataTool::GetDescriptById(skill->name));
    skill_["CurrentValue"].Text(gain.from);
    skill_["UpValue"].Text(gain.to);
  }
}

}  // namespace vextor

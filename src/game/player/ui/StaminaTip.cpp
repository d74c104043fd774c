#include "game/player/ui/StaminaTip.h"

#include "engine/Capped.h"
#include "engine/ui/Stage.h"
#include "framework/windows/UIManager.h"
#include "game/common/CommonEnum.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"

namespace vextor {

void TipStrengthTimeWindow::OnShown() {
  whileShown.Keep(Stage::Instance().touched.Connect([this](const Node&) { Close(); }));
}

void TipStrengthTimeWindow::Refresh() {
  const Node tip = ui["StrengthTip"];
  const float left = std::min(args.rootPos.x - tip.Size().x / 2, Stage::Size().x - tip.Size().x);
  tip.Position(ui.FromRoot({left, args.rootPos.y}));
  RefreshTime();
}

void TipStrengthTimeWindow::Update() {
  if (nextCounter_) nextCounter_->Update();
  if (fullCounter_) fullCounter_->Update();
}

void TipStrengthTimeWindow::RefreshTime() {
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  const int64_t lacking = CappedDifference<int64_t>(player.maxStamina(), player.GetCurrenyCount(CommonEnum::StaminaId));
  const Node tip = ui["StrengthTip"].Page("full", lacking > 0 ? 0 : 1);
  nextCounter_.reset();
  fullCounter_.reset();
  if (lacking <= 0) return;

  const auto after = [&](int64_t steps) {
    return TimeDataTool::GetDateTime(
        CappedSum(*player.playerData.laststaminarecover, CappedProduct(steps, player.manual_overtime())));
  };
  const int perStep = std::max(player.manual_overtime_num(), 1);
  nextCounter_.emplace(tip["NextTimeNum"], after(1),
                       RemainTimeCounter::Options{.endCallBack = [this] { RefreshTime(); }});
  fullCounter_.emplace(tip["AllTimeNum"], after((lacking - 1) / perStep + 1), RemainTimeCounter::Options{});
}

}  // namespace vextor

#include "game/account/ui/TurningWaitWindow.h"

#include "engine/scene/Figure.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/account/LoginManager.h"
#include "game/common/ui/UITool.h"

namespace vextor {
namespace {

/// Most replies come sooner, and the player sees nothing of the wait.
constexpr float showTurningTime = 1;

float TimeOutOf(TurningStyle style) {
  if (style == TurningStyle::ReconnectTurning) return ConstantDataTool::GetFloatVal("reconnect_timeout");
  return ConstantDataTool::GetFloatVal(LoginManager::InGame() ? "send_timeout" : "login_timeout");
}

}  // namespace

void TurningWaitWindow::OnInit() {
  Content("ReconnectionWindow");
  isNonResponseWindow = true;  // closed, it would take its time-out along
  frame.Order(SortingOrder::waiting).Opaque(true);
  // An edition may have a mascot for the spinner.
  if (const auto dog = UITool::CreateLocalizationSpine("loadingDog", "a"); !dog->IsStandIn()) ui["spinner"].Host(dog);
  ShowTurning(false);
}

void TurningWaitWindow::SetData(const EventArgs& args) {
  began_ = Time::Now(TimeBase::Real);
  if (const auto* wait = args.As<TurningWaitWindowArg>()) {
    style_ = wait->style;
    timeOut_ = TimeOutOf(style_);
    ShowTurning(style_ == TurningStyle::ReconnectTurning);
  }
}

void TurningWaitWindow::Update() {
  const double waited = Time::Now(TimeBase::Real) - began_;
  if (style_ != TurningStyle::ReconnectTurning && waited >= showTurningTime) ShowTurning(true);
  if (waited < timeOut_) return;
  Close();
  if (style_ == TurningStyle::SignInTurning)
    return;  // if that screen has gone without a word, the player can try again
  PostEvent(MessageDefine::TurningWaitOverTime, TurningWaitWindowArg{style_});
}

void TurningWaitWindow::ShowTurning(bool shown) {
  ui["spinner"].Show(shown);
  ui["Black"].Show(shown);
}

}  // namespace vextor

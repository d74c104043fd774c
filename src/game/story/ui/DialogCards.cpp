/*
 * Runs the cards as routines that finish when the closing animation does; the tip also waits in a
 * frame loop until a click on closetip has set tapped_.
 */
#include "game/story/ui/DialogCards.h"

#include "framework/audio/AudioManager.h"
#include "game/common/ui/UITool.h"

namespace vextor {

DialogCards::DialogCards(const Node& stage) : ui_(stage) {
  ui_["closetip"].Click([this] { tapped_ = tapped_ || !accepts || accepts(); });
}

void DialogCards::Fill(std::string_view rolePicture, std::string_view text) const {
  ui_["picTip"].Icon(UITool::GetHeroIcon(rolePicture));
  ui_["tip"].Text(text);
}

Routine DialogCards::Tip() {
  co_await Played(ui_, "tipappear");
  co_await Tapped();
  co_await Played(ui_, "tipdisappear");
}

Routine DialogCards::Tapped() {
  // A tap kept from an earlier wait would end this one at once, so it is forgotten before the
  // invitation shows.
  tapped_ = false;
  ui_.Play("continue")["continue"].Show();
  ui_["closetip"].Show();
  while (!tapped_) co_await NextFrame();
  Withdraw();
}

Routine DialogCards::Place() const {
  AudioManager::Instance().PlayUIEffectVoic("UIstoryTransfer");
  co_await Played(ui_, "placetransfer");
}

void DialogCards::Withdraw() const {
  ui_["continue"].Hide();
  ui_["closetip"].Hide();
}

}  // namespace vextor

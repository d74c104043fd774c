#include "game/battle/ui/BattleBanners.h"

#include "engine/Format.h"
#include "engine/scene/Figure.h"
#include "framework/resources/AssetPath.h"
#include "game/battle/field/CameraZ.h"
#include "game/battle/ui/SkillEffects.h"

namespace vextor {

void CountDownWindow::OnInit() {
  Content("BattleUI", "BattleStartWindow");
  frame.Touchable(false);
  pane.Order(-1);  // the back key is the battle screen's

  const auto flourish = std::make_shared<Figure>(AssetPath::LocalizationUISpine("UibattleStart"));
  flourish->Play("animation", Playback::Once);
  ui["effects"].Host(flourish);
  ui.Play("t1", [this] { ShowSkillEffect(ui["pos"], "ui_zhan_texiao"); });
  ui.Play("CountDown");
  ui.Play("time", [] { CameraZ::Instance().Shake("zhongji"); });

  Listen(MessageDefine::OnLoadingBattleFinish, [this] {
    ui.Play("end", [this] {
      PostEvent(MessageDefine::OnFightEnd);
      Dispose();
    });
  });
  Listen(MessageDefine::OnBattleEndMsg, [this] { Dispose(); });
  PostEvent(MessageDefine::OnCountDownOver);
}

void RoundWindow::OnInit() {
  Content("BattleUI", "BattleRoundWindow");
  pane.Order(-1);
  ui["waveNumber"].Text(Format("{0}/{1}", curStage_, roundCount_));
  ui.Play("round", [this] { Dispose(); });
  Listen(MessageDefine::OnBattleEndMsg, [this] { Dispose(); });
}

}  // namespace vextor

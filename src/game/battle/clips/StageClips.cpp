// The clips that stage a skill: on the background, on the battle screen, and as a duel in the middle of the field.
#include "engine/scene/SceneAssets.h"
#include "engine/scene/TimelinePlayer.h"
#include "framework/audio/AudioManager.h"
#include "framework/modes/IMod.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/clips/CameraClips.h"
#include "game/battle/clips/MoveClips.h"
#include "game/battle/field/BackGroundManager.h"
#include "game/battle/field/BattleHost.h"

namespace vextor {

struct ChangeBackgroundColor {
  float FadeSeconds() const { return tweenDeal == 0 ? 2 : tweenDeal; }

  void ShowProspect(bool show) const {
    if (!isHideProspect) return;
    BackGroundManager::Instance().ShowOrHideBackGround(show);
    if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->SetWeatherVisable(show);
  }

  void Start(const ClipContext&) const {
    ShowProspect(false);
    const BattleHost* host = BattleRoom::Find<BattleHost>();
    if (!host) return;
    BackGroundManager& background = BackGroundManager::Instance();
    if (host->isWeather && isChangeWeatherColor && !background.tinted) background.BackUpBgColor();
    background.tinted = true;
    if (!isTween) background.TweenStopAllSpriteColor();
    background.TweenSetAllSpriteColor({color.r, color.g, color.b}, isTween ? FadeSeconds() : 0.1f);
  }

  void Stop(const ClipContext&) const {
    ShowProspect(true);
    const BattleHost* host = BattleRoom::Find<BattleHost>();
    if (!host) return;
    BackGroundManager& background = BackGroundManager::Instance();
    background.tinted = false;
    if (!host->isWeather) return background.TweenSetAllSpriteColor({}, FadeSeconds());
    if (isChangeWeatherColor) background.SetBackUpBgColor(FadeSeconds());
  }

  Color color;
  bool isHideProspect = false;  ///< the background and the weather are hidden meanwhile
  bool isTween = false;
  bool isChangeWeatherColor = true;  ///< in a weather, its own tint comes back afterwards
  float tweenDeal = 0;               ///< seconds of a fade
};

struct OneOnOneHitAsset {
  float interval = 0;
  bool setBackgroundColor = false;
  Color color;
  bool isTween = false;
  bool isChangeWeatherColor = false;
  float tweenDeal = 0;
  bool setCamera = false;
  int cameraFOV = 0;
};

/// Plays a copy of the duel's template, fitted to its own values and length.
struct OneOnOneHit : OneOnOneHitAsset {
  Timeline Fitted(Timeline duel, double length) const {
    std::erase_if(duel.clips, [this](const TimelineClip& clip) {
      return (clip.As<ChangeBackgroundColor>() && !setBackgroundColor) || (clip.As<CameraControl>() && !setCamera);
    });
    int moves = 0, zooms = 0;
    for (TimelineClip& clip : duel.clips) {
      int turn = 0;  // of a pair: the first begins the duel, the second ends it
      if (auto* move = clip.As<MoveToCenter>(); move && (turn = ++moves) <= 2) {
        *move = {.moveBack = turn == 2, .interval = interval};
      } else if (auto* zoom = clip.As<CameraControl>(); zoom && (turn = ++zooms) <= 2) {
        zoom->cameraFOV = turn == 1 ? cameraFOV : CameraControl::usualFov;
      } else if (auto* tint = clip.As<ChangeBackgroundColor>()) {
        *tint = {color, tint->isHideProspect, isTween, isChangeWeatherColor, tweenDeal};
        clip.length = length;
      }
      if (turn == 2) clip.start = std::max(length - clip.length, 0.0);
    }
    return duel;
  }

  void Start(const ClipContext& clip) {
    const auto duel = SceneAssets::Instance().timelines.Load("TimeLineTemplate/OneOnOneTemplate.json");
    if (!duel) return;
    director = clip.object.AddChild("OneOnOne").Add<TimelinePlayer>();
    director->Play(Fitted(*duel, clip.length));
  }

  void Stop(const ClipContext&) const { director.Destroy(); }

  SceneRef<TimelinePlayer> director;
};

struct BattleEffect {
  void Start(const ClipContext& clip) const {
    if (hideOtherAvatar) HideOthers(clip);
    if (showOtherAvatar) ShowOthers(clip);
    if (!sceneEffectName.empty()) ShowSceneEffect(clip);
  }

  /// "<mask>_Show" lays a mask over the field, and "<mask>_Hide" takes it off.
  void ShowSceneEffect(const ClipContext& clip) const {
    const auto post = [](std::string name) { PostEvent(MessageDefine::ShowSceneEffect, ShowSceneEffectArg{name}); };
    const std::string mask = sceneEffectName.substr(0, sceneEffectName.rfind('_'));
    const bool shows = sceneEffectName.ends_with("_Show");
    post(sceneEffectName);
    AtSkillEnd(clip, mask, shows ? Action([=] { post(mask + "_Hide"); }) : Action());
  }

  bool hideOtherAvatar = false;
  bool showOtherAvatar = false;
  std::string sceneEffectName;
};

struct SceneEvent_PlayTimeLine {
  void Start(const ClipContext&) const {
    PostEvent(MessageDefine{message}, SceneObjectEventArg{MessageDefine{message}, timeLineName});
  }

  int message = static_cast<int>(MessageDefine::SceneEvent_PlayTimeLine);
  std::string timeLineName;
};

struct ShowSpeedLine {
  void Start(const ClipContext&) const { PostEvent(MessageDefine::ShowSpeedLine); }
};

struct UISwitch {
  void Start(const ClipContext&) const { PostEvent(MessageDefine::OnShowSkill, BoolArg{HideUIFlag}); }

  bool HideUIFlag = false;
};

struct BattleUIControl {
  void Start(const ClipContext& clip) const {
    const auto post = [](bool hide) { PostEvent(MessageDefine::HideBattleUI, HideBattleUIArg{hide}); };
    post(hideBattleUI);
    AtSkillEnd(clip, "BattleUIControl", hideBattleUI ? Action([=] { post(false); }) : Action());
  }

  bool hideBattleUI = false;
};

/// Ends the introduction battle.
struct TransmitModPlayable {
  void Start(const ClipContext&) const {
    if (BattleHost* host = BattleRoom::Find<BattleHost>()) host->SetBaseTimeScale(1);
    PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{TransmitModType::Intro, ModType::MainCity});
    AudioManager::Instance().StopAllSound(1);
  }
};

void AddStageClips(ClipKinds& kinds) {
  kinds.Add<ChangeBackgroundColor>("ChangeBackgroundColor");
  kinds.Add<OneOnOneHit, OneOnOneHitAsset>("OneOnOneHit", {"oneOnOneAsset"});
  kinds.Add<BattleEffect>("BattleEffect");
  kinds.Add<SceneEvent_PlayTimeLine>("SceneEvent_PlayTimeLine");
  kinds.Add<ShowSpeedLine>("ShowSpeedLine");
  kinds.Add<UISwitch>("UISwitch");
  kinds.Add<BattleUIControl>("BattleUIControl");
  kinds.Add<TransmitModPlayable>("TransmitModPlayable");
}

}  // namespace vextor

// What the events between a battle's playback, its mode and its screen carry.
#pragma once

#include <string>

#include "framework/event/MessageDefine.h"
#include "game/battle/BattleEnums.h"

namespace vextor {

class Avatar;

// Where other subjects take part in the battle screen. Bullet comments begin at the event OnFightEnd, and are asked for
// by OpenBattleSendDanmu.
inline constexpr MessageDefine OnWaveBegun{1041};          ///< its first round, that is
inline constexpr MessageDefine OnGuideDialogsEnded{1042};  ///< the lines given to SetBattleDiaLogList are over
inline constexpr MessageDefine OnBattleChatShown{1043};    ///< the Node for the chat strip; a test battle has none
inline constexpr MessageDefine OnBattleChatHidden{1044};
inline constexpr MessageDefine OnItemsWanted{1045};  ///< in the secret area, the screen is ready for OnRfreshItemList
inline constexpr MessageDefine OnAvatarInfo{1046};   ///< a right click on a fighter, for the debug panel

/// Of OnWaveBegun.
struct WaveArgs {
  int levelId = 0;
  int wave = 0;  ///< counted from 1
};

/// Of OnAvatarInfo.
struct AvatarInfoArgs {
  const Avatar* avatar = nullptr;
};

/// Of OnRoundStart.
struct RoundStartArgs {
  bool isSelf = false;  ///< the turn is the player's
};

/// Of SelectAvatar: a fighter has been tapped.
struct SelectAvatarArg {
  int selectAvatarPos = 0;  ///< counted from 1
};

/// Of OnChangeTimeScale: the player asks for a speed.
struct OnChangeTimeScaleArgs {
  BattleSpeedType speedType = BattleSpeedType::BattleSpeed_1;
};

/// Of OnChangeScaleState: the speed that now holds.
struct OnChangeScaleStateArgs {
  BattleSpeedType speedType = BattleSpeedType::BattleSpeed_1;
};

// The rest is posted by the clips of timelines.

/// Of ShowSceneEffect.
struct ShowSceneEffectArg {
  std::string effectName;
};

/// Of PlayMovie.
struct PlayMovieArg {
  bool isPerpare = false;
  std::string movieName;
};

/// Of PlaySpineAnim: a hero's figure on the battle screen begins or ends.
struct PlayBattleUISpineArg {
  std::string name;
  bool end = false;
  int pos = 0;  ///< the fighter's
  int fashionId = 0;
  int heroId = 0;
};

/// Of the event that it names, which asks the scene's objects for a timeline.
struct SceneObjectEventArg {
  MessageDefine message = MessageDefine::SceneEvent_PlayTimeLine;
  std::string timeLineName;
};

/// Of HideBattleUI.
struct HideBattleUIArg {
  bool hide = false;
};

}  // namespace vextor

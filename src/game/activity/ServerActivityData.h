// The activities that the server holds, beside its announcements. Which type is the carnival or the sign-in, and what
// deserves a red dot, is for a script module to say.
#pragma once

#include <span>

#include "engine/Signal.h"
#include "engine/lua/LuaValue.h"
#include "framework/Keyed.h"
#include "game/activity/ActivityEvents.h"
#include "game/activity/ActivityTinyData.h"
#include "game/activity/Announcements.h"

namespace vextor {

/// Look-ups answer null for what there is not.
class ServerActivityData : public Announcements {
 public:
  static constexpr std::string_view luafile = "UI/ActivityLua";

  ServerActivityData() { InitLua(); }
  void InitLua();

  void RequireData() const;
  void InitActivityDataFromServer(const GameMessage_GCActivityInfoRET& reply);

  /// Merges a push, and tells whom it concerns.
  ActiviyDataAgrs UpdateActivityData(const std::vector<activityInfo>& pushed);

  /// Makes the page's list anew. With `prune`, what is spent is dropped first, and the red dots are numbered afresh.
  void UpdateActivitysPartly(bool prune);

  const std::vector<ActivityPtr>& activityDatas() const { return activities_.All(); }
  std::vector<ActivityPtr> GetActivitysData() const;                         ///< all but carnivals, as they came
  const std::vector<ActivityPtr>& commonActivitys() const { return page_; }  ///< the same in the page's order
  ActivityPtr GetActivityData(int id) const { return activities_.Get(id); }
  ActivityPtr GetActivityDataByType(int type) const;
  ActivityPtr GetCarnivalData() const { return GetActivityDataByType(GetCarnivalTypeFunc()); }
  ActivityPtr GetSignInData() const { return GetActivityDataByType(GetSignTypeFunc()); }
  int GetCarnivalIdFunc(int type) const;  ///< the id of the first of that type, or 0

  /// Whether the draws' pity fan is on now.
  bool GachaSecurityIsEnable() const;

  // The script's answers. Without it no type is special and nothing is due. Positions count from 0.
  int GetCarnivalTypeFunc() const;
  int GetSignTypeFunc() const;
  int GetIntNum(int configid, const std::vector<int>& param) const;
  bool IsHaveActivityRed(int index) const;
  bool IsHaveSignInRed() const { return IsHaveActivityRed(0); }
  bool IsHaveCarnivalRed(int day) const;
  bool IsHaveCarnivalScoreRed() const;
  bool IsHaveAnnocementRed(int index) const;
  bool IsHaveFaceActivity() const;  ///< the sign-in opens by itself

  /// Any function of the script, with the list of its arguments.
  LuaValue Ask(std::string_view function, const LuaValues& arguments = {}) const;

  LuaTable activitylua;

 private:
  /// A list as the scripts get it: made once for all the red dots that they decide on.
  struct ForScripts {
    LuaValue list;
    int count = 0;
    int64_t madeIn = -1;  ///< the frame; what is due changes with the time and the player's level
  };

  LuaValue AskAbout(std::string_view function, const auto&... arguments) const;
  bool IsRed(std::string_view function, ForScripts& known, const auto& makeList, int index) const;

  Keyed<ActivityPtr, &ActivityTinyData::GetId> activities_;
  std::vector<ActivityPtr> page_;
  mutable ForScripts pageForScripts_, boardForScripts_;
};

/// Claims the reward or makes the exchange `param` of an activity, so many times.
void SendRequireActivity(int activityid, int param, int num);
void SendBuyGrowthFund();

}  // namespace vextor

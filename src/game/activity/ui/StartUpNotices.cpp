#include "game/activity/ui/StartUpNotices.h"

#include "engine/lua/LuaConvert.h"
#include "framework/script/ScriptSystem.h"
#include "framework/script/ScriptedWindows.h"
#include "framework/windows/UIManager.h"
#include "game/activity/ServerActivityData.h"
#include "game/city/CityEvents.h"
#include "game/common/GuideState.h"
#include "game/player/ServerDataManager.h"
#include "game/shop/ServerSecretShopData.h"

namespace vextor {

StartUpNotices::StartUpNotices() {
  life_.Keep(RegisterEvent(OnCityLeft, [this] { whileInCity_.End(); }));
  life_.Keep(RegisterEvent(OnCityEntered, [this] {
    whileInCity_.End();
    whileInCity_.Run(FirstOpenCheck());
    whileInCity_.Keep(RegisterEvent(MessageDefine::AnnocementFaceClosed, [] {
      Mirror<ServerActivityData>().AnnouncedMainCity = true;
      CheckActivityFace();
    }));
  }));
}

Routine StartUpNotices::FirstOpenCheck() {
  co_await EndOfFrame();  // a tutorial comes first
  const ServerActivityData& activities = Mirror<ServerActivityData>();
  const bool oneIsOpen = dynamic_cast<FreeWindow*>(Windows().GetCurTopWindow());  // from before a reconnection
  if (activities.AnnouncedMainCity || IsGuideState() || oneIsOpen) co_return;
  const Announcements::List popUps = activities.GetFaceAnnocements();
  if (popUps.empty()) co_return CheckActivityFace();
  Windows().OpenLuaWindow("UI/LuaWindow/FaceAnnocementWindow", LuaEnforceWindowArgs{{ToLua(Scripts().state, popUps)}});
}

void StartUpNotices::CheckActivityFace() {
  if (!Mirror<ServerActivityData>().IsHaveFaceActivity()) return Mirror<ServerSecretShopData>().CheckSecretShop();
  Windows().OpenLuaWindow("UI/LuaWindow/SginInWindow");
}

}  // namespace vextor

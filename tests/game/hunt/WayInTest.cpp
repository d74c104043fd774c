// Random trouble on the way from the start to the city, on every publisher's bridge: taps, dialogs closed by their
// cross, refusals, silence, cuts, a server that is away, and whatever the publisher's service may say. Afterwards
// nothing is wrong any more, and the player must still get into the city by taps alone (docs/hunts.md).
#include "engine/device/Input.h"
#include "framework/GameEngine.h"
#include "game/account/AccountEnums.h"
#include "game/account/AccountMessages.h"
#include "game/account/LoginMessages.h"
#include "game/sdk/Publisher.h"
#include "practice/PracticePhone.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

using practice::Fault;
using practice::PracticePhone;

struct Edition {
  const char* name;
  std::optional<SdkType> sdk;
  PlatformKind platform = PlatformKind::Android;
  int storeChannel = 21;
};

constexpr Edition editions[] = {
    {"Development", std::nullopt, PlatformKind::Desktop},
    {"Own", SdkType::Tamsite},
    {"Joint", SdkType::Veruriv},
    {"Store", SdkType::Veruriv, PlatformKind::Android, 33},
    {"Halvorn", SdkType::Halvorn},
    {"Varnel", SdkType::Varnel},
    {"MyCard", SdkType::VarnelMyCard},
    {"Dostra", SdkType::Dostra},
    {"OwnIos", SdkType::Tamsite, PlatformKind::Ios},
    {"VarnelIos", SdkType::Varnel, PlatformKind::Ios},
    {"DostraIos", SdkType::Dostra, PlatformKind::Ios},
};

practice::WorldOptions On(const Edition& edition) {
  return {.adjustSettings = [edition](SystemConfig& settings) {
    settings.useSdk = edition.sdk.has_value();
    if (edition.sdk) settings.sdktype = *edition.sdk;
  }};
}

class WayIn : public HuntTest, public testing::WithParamInterface<Edition> {
 protected:
  WayIn() : HuntTest(On(GetParam())) {
    Device::Facts().platform = GetParam().platform;
    phone.storeChannel = GetParam().storeChannel;
  }

  GameMessageDefine SomeRequest() {
    return dice.OneOf(std::array{GameMessage_CLAnnouncement::messageId, GameMessage_CLLogin::messageId,
                                 GameMessage_CLServerList::messageId, GameMessage_CGLogin::messageId,
                                 GameMessage_CGCreateSummoner::messageId});
  }

  /// What the publisher's service says, asked or not.
  PracticePhone::Callback SomeWord() {
    const auto code = dice.OneOf(std::array{200, 300, -103, -105});
    if (GetParam().platform == PlatformKind::Ios)
      return {dice.OneOf(std::array{"onLoginFailed", "onInitFailed", "onSwitchAccountSuccess"}), "{}"};
    return PracticePhone::Envelope(dice.OneOf(std::array{"Login", "LoginFail", "JustLog"}), code);
  }

  void CloseSomeDialog() {
    for (const char* window : {"WarningWindow", "AnnouncementWindow", "ServerChooseWindow", "AgreementWindow"}) {
      if (const Node cross = Find(window, "btnClose")) {
        Stage::Instance().Tap(cross);
        return;
      }
    }
  }

  /// Each would give a role another name, as nobody can take the same twice.
  practice::Visitor Somebody() {
    return practice::Visitor(dice.OneOf(std::array{"veteran", "newcomer", "queue"}), Format("Role{0}", ++people));
  }

  std::string Act() {
    static constexpr int refusals[] = {1,  LCLogin_ERR_ACCOUNTORPASSWORDERR, LCLogin_ERR_ACCOUNT_BAN,
                                       -2, GCLogin_ERR_SERVERBUSY,           GCLogin_ERR_SERVER_NOT_READY};
    const int kind = dice.Below(25);
    if (kind < 8 && GameEngine::Instance().IsInMainCity()) return "nothing";  // from there a tap leads further on
    if (kind < 8) return Input::Instance().Tap(Somewhere()), "a tap";
    if (kind < 10) return CloseSomeDialog(), "a dialog's cross";
    if (kind == 10) return Input::Instance().Press(Key::Escape), "the back key";
    if (kind == 11) return server.CutConnections(), "a cut";
    if (kind == 12) return dice.Percent(50) ? server.Stop() : server.Start(), "the server goes or comes";
    const GameMessageDefine request = SomeRequest();
    if (kind == 13) {
      const int result = dice.OneOf(refusals);
      return server.Refuse(request, result), Format("{0} is refused with {1}", request, result);
    }
    if (kind < 16) {
      const auto fault = dice.OneOf(std::array{Fault::Silence, Fault::Cut, Fault::LostAnswer, Fault::Restart});
      return server.Inject(request, fault), Format("{0} meets fault {1}", request, static_cast<int>(fault));
    }
    if (kind == 16) return "nothing";
    if (kind >= 20) {
      const double end = Time::Now(TimeBase::Real) + dice.Below(4);
      Somebody().GoUntil([end] { return Time::Now(TimeBase::Real) >= end; }).value();
      return "some steps on";
    }
    if (!GetParam().sdk) return "nothing";
    const PracticePhone::Callback word = SomeWord();
    if (kind == 17) return NativeServices::Deliver(word.name, word.json), "unasked: " + word.name + word.json;
    if (kind == 18) {
      const std::string method = dice.OneOf(std::array{"login", "Login", "CheckAutoLogin", "QQlogin", "WXlogin"});
      if (dice.Percent(20)) {
        phone.Next(method, std::nullopt);
      } else {
        phone.Next(method, word);
      }
      return method + " will be answered: " + word.json;
    }
    if (GetParam().platform != PlatformKind::Android) return "nothing";
    phone.SwitchTo(Format("7000{0}", dice.Below(3)));
    return "another account";
  }

  PracticePhone& phone = PracticePhone::Instance();
  int people = 0;
};

TEST_P(WayIn, StaysOpenWhateverHappens) {
  for (int journey = 0; journey < Setting("HUNT_JOURNEYS", 4); ++journey) {
    world.StopClient();
    Start();
    std::string story;
    for (int acts = dice.Below(25); acts > 0; --acts) {
      Doing(story);
      story += (story.empty() ? "" : ", ") + Act();
      const double pause = dice.Percent(20) ? dice.Below(20) : dice.Below(10) / 10.0;
      for (double waited = 0; waited <= pause; waited += 0.2) Pass(0.2);
    }
    Doing(Format("journey {0}: {1}", journey, story));
    server.Start();
    const Result<> arrived = Somebody().GoToCity();
    ASSERT_TRUE(arrived.has_value()) << arrived.error().reason;
  }
}

INSTANTIATE_TEST_SUITE_P(On, WayIn, testing::ValuesIn(editions), [](const auto& info) { return info.param.name; });

}  // namespace
}  // namespace vextor

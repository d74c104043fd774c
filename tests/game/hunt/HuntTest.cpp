#include "tests/game/hunt/HuntTest.h"

#include <sys/time.h>

#include <csignal>

#include "engine/Random.h"
#include "engine/device/Display.h"
#include "engine/device/Input.h"
#include "engine/ui/Touches.h"
#include "framework/network/NetworkSystem.h"
#include "framework/windows/WindowTargets.h"
#include "game/account/FetchChain.h"
#include "game/account/LoginManager.h"
#include "game/bag/BagTables.h"
#include "game/battle/mode/ModBattle.h"
#include "game/guild/GuildMessages.h"
#include "game/player/ServerDataManager.h"
#include "game/room/RoomRequests.h"
#include "game/room/ServerPreRoomList.h"
#include "game/secretarea/ModBattle_SecretArea.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryMessages.h"
#include "game/tower/TowerMessages.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/Belongings.h"
#include "practice/server/RoomBattle.h"
#include "practice/server/SecretRun.h"
#include "practice/server/Spoils.h"
#include "tests/game/hunt/Openings.h"

extern "C" [[gnu::weak]] void __sanitizer_set_death_callback(void (*callback)());

namespace vextor {
namespace {

constexpr double longestFrame = 1.0 / 3;

std::string deed;  // under way

void NameTheDeed() { std::fprintf(stderr, "found at %s\n", deed.c_str()); }

/// In the processor's time, so that a busy machine is no hang. The abort shows where it is stuck.
void AbortAfter(int seconds) {
  std::signal(SIGVTALRM, [](int) { std::abort(); });
  const itimerval once{.it_value = {.tv_sec = seconds}};
  setitimer(ITIMER_VIRTUAL, &once, nullptr);
}

void TakeAllFrom(practice::Player& player) {
  player.summoner.currency_1 = 0;
  player.summoner.gold = player.summoner.stamina = 0;
  practice::Belongings& own = practice::Belongings::Of(player);
  own = {.lastGuid = own.lastGuid};
}

void GiveAllTo(practice::Player& player) {
  constexpr int plenty = 900'000;
  summonerInfo& role = player.summoner;
  role.level = ConstantDataTool::GetIntVal("max_player_level");
  role.checkpoint = Table<LevelDataSet>().storyList.back().id;
  role.currency_1 = role.currency_2 = role.gold = role.stamina = plenty;
  role.token_1 = role.token_2 = role.token_3 = role.token_4 = role.token_5 = plenty;
  role.token_6 = role.token_7 = role.token_8 = role.token_9 = role.token_10 = plenty;

  practice::Belongings& own = practice::Belongings::Of(player);
  own.scenes.clear();
  for (const LevelInfoData& level : Table<LevelDataSet>().levelInfoList) {
    own.scenes.push_back(
        {.config_id = level.id, .scene_state = SCENE_STATE_FINISH, .finish_mod = INSTANCE_FINISH_SINGLE, .star = 3});
  }
  rewardsInfo given;
  for (const MaterialTableData& material : Table<MaterialDataSet>().materiallist)
    practice::GiveItem(player, material.id, 500, given);
}

void CollectTargets(const Node& node, std::vector<Node>& targets) {
  if (!node.Shown() || !node.Touchable()) return;
  const NodeKind kind = node.Kind();
  if (kind == NodeKind::Input || kind == NodeKind::Slider || HasUseForTap(*node.Get())) targets.push_back(node);
  for (const Node& child : node.Children()) CollectTargets(child, targets);
}

Vec2 PointIn(Rect area, Dice& dice) {
  return area.Position() + area.Size() * Vec2{dice.Below(100) / 100.f, dice.Below(100) / 100.f};
}

bool Fighting(BattleLibType logic) {
  ModBattle* mod = BattleRoom::Find<ModBattle>();
  return mod && mod->libType == logic && mod->WinBattle() && mod->GetCurRoundInfo() && !mod->IsRoomEnd();
}

bool InWindows() { return UIManager::Find() && GameEngine::Instance().InSecondStage(); }

bool InGame() { return InWindows() && LoginManager::InGame(); }
bool Covered() { return Stage::Instance().FindWindow("LoadingWindow"); }

void ClosePopups() {
  Windows().CloseAllEnforceWindow();
  Windows().CloseAllLuaWindow();
}

bool IsCurrent(WindowPage page) { return InWindows() && OnPage(page); }

struct Eavesdropper {
  Result<bool> operator()(const Frame& frame) const {
    hear(frame);
    return scripts ? scripts(frame) : false;
  }

  std::function<void(const Frame&)> hear;
  decltype(NetworkSystem::scripted) scripts;
};

}  // namespace

HuntTest::HuntTest(practice::WorldOptions options) : GameTest(std::move(options)) {
  Random::Seed(seed);
  Display::Instance().SetResolution({320, 180});
  if (__sanitizer_set_death_callback) __sanitizer_set_death_callback(NameTheDeed);
}

HuntTest::~HuntTest() {
  AbortAfter(0);
  if (HasFailure()) NameTheDeed();
}

int HuntTest::Setting(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return ParseNumber<int>(value ? value : "").value_or(otherwise);
}

Subscription HuntTest::Overhear(std::function<void(const vextor::Frame&)> hear) {
  return Loop::Instance().On(FrameStep::Input, [hear = std::move(hear)] {
    NetworkSystem* network = NetworkSystem::Find();
    if (network && !network->scripted.target<Eavesdropper>()) network->scripted = Eavesdropper{hear, network->scripted};
  });
}

void HuntTest::Doing(std::string_view what) const {
  constexpr int patience = 30;
  deed = Format("seed {0}, {1}", seed, what);
  if (static const bool traced = Setting("HUNT_TRACE", 0); traced) std::cerr << deed << std::endl;
  AbortAfter(patience);
}

void HuntTest::Pass(double seconds) {
  Loop::Instance().AwaitBackground();
  Loop::Instance().Step(seconds);
}

bool HuntTest::PassUntil(const std::function<bool()>& done, int frames) {
  for (; frames > 0 && !done(); --frames) Pass(longestFrame);
  return done();
}

Vec2 HuntTest::Anywhere() {
  const Vec2 screen = Display::Instance().Size();
  return PointIn({0, 0, screen.x, screen.y}, dice);
}

Vec2 HuntTest::Somewhere() {
  const std::vector<Window*> windows = Stage::Instance().Windows();
  for (const Window* window : windows | std::views::reverse) {
    if (window != windows.front() && dice.Percent(5)) continue;
    std::vector<Node> targets;
    CollectTargets(window->frame, targets);
    dice.Shuffle(targets);
    for (const Node& target : targets | std::views::take(12)) {
      const Vec2 point = PointIn(target.Bounds(), dice);
      for (Node hit = Stage::Instance().HitTest(point); hit; hit = hit.Parent()) {
        if (hit == target) return point * Stage::PixelsPerUnit();
      }
    }
  }
  return Anywhere();
}

std::vector<Place> HuntTest::Places() {
  using enum Place::Kind;
  const auto await = [](const std::function<bool()>& there) {
    if (InGame() && !Windows().GetCurPageWindow()) PassUntil(there, 40);  // else the server has refused
  };
  const auto inStory = [] { return Fighting(BattleLibType_Cliet); };
  const auto inRoom = [] { return Fighting(BattleLibType_Server); };
  std::vector<Place> places{
      {"StoryBattle", Mode, [=] { Ask(GameMessage_CGEnterScene{.config_id = firstStoryLevel}), await(inStory); },
       inStory},
      {"RoomBattle", Mode, [=] { Ask(GameMessage_CGFightInfiniteTower{.difficulty = ITD_EASY}), await(inRoom); },
       inRoom},
      {"Shooter", Mode,
       [] {
         PostEvent(MessageDefine::TransmitMod, EventModTransmitArgs{.type = ModType::MiniGame});
         PassUntil([] { return IsCurrent(WindowPage::MiniGameWindow); }, 40);
       },
       [] { return GameEngine::Instance().GetModType() == ModType::MiniGame; }},
  };

  const std::pair<std::string_view, int> secretRooms[] = {
      {"SecretStart", 101}, {"SecretFight", 102}, {"SecretEvent", 103}, {"SecretShop", 104},
      {"SecretRest", 105},  {"SecretBox", 106},   {"SecretBoss", 107}};
  for (const auto& [name, room] : secretRooms) {
    const auto there = [room = room] {
      const auto* mod = ModBattle_SecretArea::Find();
      return mod && mod->curOriginSecretRoomid() == room && !mod->IsRoomEnd() && !Covered();
    };
    const auto enter = [this, await, there, room = room] {
      SendMsgEnterSecterScene(1);
      Frame();
      if (!InGame()) return;
      if (auto* run = practice::SecretRun::Of(*server.AccountOf(account).player)) run->EnterRoom(room);
      Advance(2 * Loop::simulatedFrame);
      await(there);
    };
    places.push_back({name, name == "SecretFight" ? Mode : Room, enter, there});
  }

  for (const WindowPage page : world.client.windows.pages | std::views::keys) {
    if (!IsWindow(page)) continue;
    const auto open = [this, page] {
      const EventArgs record = PrepareFor(page, dice);  // takes frames, in which the client may restart
      if (InGame()) Windows().GoToPage(page, record);
    };
    const auto signOut = [] {
      GameEngine::Instance().Restart();
      Frame();
      PassUntil([] { return IsCurrent(WindowPage::LoginWindow) && NetworkSystem::Instance().IsConnected(); }, 100);
    };
    places.push_back({NameOf(page), Page, page == WindowPage::LoginWindow ? Action(signOut) : open,
                      [page] { return IsCurrent(page); }});
  }
  for (const EnforceWindowPage popup : world.client.windows.popups | std::views::keys) {
    places.push_back({NameOf(popup), Popup,
                      [this, popup] {
                        const EventArgs record = PrepareFor(popup, dice);
                        if (InGame()) Windows().OpenEnforceWindow(popup, record);
                      },
                      [popup] { return InWindows() && Windows().IsEnforceWindowOpen(popup); }});
  }

  if (const char* wanted = std::getenv("HUNT_PLACE")) {
    const std::string list = Format(",{0},", wanted);
    std::erase_if(places, [&](const Place& place) { return list.find(Format(",{0},", place.name)) == list.npos; });
  }
  return places;
}

void HuntTest::RefuseTheFetch() {
  if (Setting("HUNT_REFUSED", 0) == 0) return;
  for (const auto& [step, recipe] : world.client.Recipes<FetchSteps>()) {
    if (step < ServerDataType::MailData)
      server.Refuse(GameMessageDefine{static_cast<int>(recipe.reply->id) - 1}, /*result=*/1);
  }
}

void HuntTest::SignIn(Means means) {
  account = means == Means::Nothing ? "pauper" : "magnate";
  Start();
  practice::Visitor visitor(account);
  visitor.GoUntil([] { return IsCurrent(WindowPage::LoginWindow); }).value();  // the server needs the tables
  practice::Player& player = practice::CreateRole(server.AccountOf(account), account);
  if (means == Means::Nothing) {
    TakeAllFrom(player);
  } else {
    GiveAllTo(player);
  }
  RefuseTheFetch();
  visitor.GoToCity().value();
  if (means == Means::Everything) Ask(GameMessage_CGCreateGuild{.name = "Lanterns", .icon = 1});
}

void HuntTest::GoHome() {
  constexpr double patience = 12;  // seconds of being in the game without getting there
  Input::Instance().ReleaseAll();
  PassUntil(practice::ClientHasTables, 100);                       // a tap has led to a restart
  practice::RoomBattle::Close(*server.AccountOf(account).player);  // the visitor would agree to go on with it
  GameEngine& engine = GameEngine::Instance();
  if (InGame()) {
    if (const auto room = Mirror<ServerPreRoomList>().myRoom)
      SendMsgPreRoomLeave(room->roomguid);  // or the city leads back
    ClosePopups();
    Pass(Loop::simulatedFrame);
  }

  double since = Time::Now(TimeBase::Real);
  const IMod* left = nullptr;
  practice::Visitor visitor(account);
  const Result<> arrived = visitor.GoUntil([&] {
    const double now = Time::Now(TimeBase::Real);
    if (!InGame()) since = now;
    if (InGame() && engine.IsInMainCity() && !Windows().GetCurPageWindow() && !Covered()) Windows().BackMainCity();
    const bool away = IsBattle(engine.GetModType()) || engine.GetModType() == ModType::MiniGame;
    if (away && (!Covered() || now - since > 4) && std::exchange(left, engine.GetMod()) != engine.GetMod())
      engine.BattleFinish();
    return visitor.InCity() || now - since > patience;
  });
  if (!arrived || !visitor.InCity()) StartAfresh();
  Pass(Loop::simulatedFrame);  // for what its arrival has posted
  ClosePopups();
}

void HuntTest::StartAfresh() {
  ++restarts;
  GameEngine::Instance().Restart();
  Frame();
  RefuseTheFetch();
  practice::Visitor(account).GoToCity().value();
}

bool HuntTest::GoTo(const Place& place) {
  const bool atHand = InGame() && GameEngine::Instance().IsInMainCity() && NetworkSystem::Instance().IsConnected() &&
                      Mirror().bLoadFinish && !Covered() && !Mirror<ServerPreRoomList>().myRoom;
  if (place.name != NameOf(WindowPage::LoginWindow)) {
    if (atHand) {
      ClosePopups();
    } else {
      GoHome();
    }
  }
  if (place.kind != Place::Kind::Page && !IsCurrent(WindowPage::MainCityWindow)) Windows().BackMainCity();
  place.enter();
  for (int frames = 2; frames > 0; --frames) Pass(0.15);  // for what it asks the server, and its entrance
  return place.here();
}

}  // namespace vextor

// The program that players get, started as a process of its own against this process's practice server.
#include <spawn.h>
#include <sys/wait.h>

#include <chrono>
#include <csignal>
#include <thread>

#include "engine/Json.h"
#include "game/account/LoginMessages.h"
#include "game/room/PreRoomMessages.h"
#include "practice/PracticeWorld.h"
#include "tests/support/ClockTest.h"

namespace vextor {
namespace {

/// In place of a player's finger.
constexpr const char* signInByItself = R"(
  local function Reach(window, path)
    local node = UIManager.Instance:GetTopWindowName() == window and UIManager.Instance:GetCurTopWindow().ui:Child(path)
    return node and node:OnScreen() and node
  end
  EventSystem.Instance:RegisterClockEvent(0, function()
    if Reach("LoginWindow", "NameInput") then Reach("LoginWindow", "NameInput"):Text("veteran") end
    local button = Reach("AnnouncementWindow", "btnClose") or Reach("LoginWindow", "neginButton") or
                   Reach("LoginWindow", "beginButton") or Reach("LoginWindow", "btnNullbutton")
    if button then button:Press() end
  end, 500, false))";

class Program : public ClockTest {};

TEST_F(Program, SignsInWhereThePlayersFileSaysWithTheMaskOfItsSettings) {
  const auto ownMask = [](SystemConfig& settings) { settings.scrambleMask = {1, 2, 3, 4}; };
  practice::PracticeWorld world({.adjustSettings = ownMask});
  world.client.Mode(ModType::ResourceUpdate, Make<IMod>);  // here it only lends the server its tables
  world.StartClient().value();
  GameEngine::Instance().InitOther();
  practice::PracticeServer& server = world.Server();

  const ScratchFolder scratch;
  copy(practice::PracticeWorld::Folder() / "content", scratch / "content", std::filesystem::copy_options::recursive);
  SystemConfig settings = SystemConfig::Load().value();
  ownMask(settings);
  WriteFile(scratch / "content" / SystemConfig::asset, ToJson(settings)).value();
  WriteFile(scratch / "content/Scripts/BugFix/BugFix.lua", signInByItself).value();
  const std::string port = std::to_string(server.Address().port);
  WriteFile(scratch / "me/extraLoginData.json", R"({"LoginIp": "127.0.0.1", "LoginPort": )" + port + "}").value();

  const Path program = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "vextor";
  const std::string command =
      Format("SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy exec '{0}' '{1}content' '{1}me' 2>'{1}log'", program.string(),
             (scratch / "").string());
  const char* const words[] = {"sh", "-c", command.c_str(), nullptr};
  pid_t child = 0;
  ASSERT_EQ(posix_spawnp(&child, "sh", nullptr, nullptr, const_cast<char* const*>(words), environ), 0);

  // The other process lives in real time.
  using namespace std::chrono;
  const auto inCity = [&] { return !server.Received<GameMessage_CGReqRoomInfo>().empty(); };
  for (const auto end = steady_clock::now() + 90s; !inCity() && steady_clock::now() < end; Frame())
    std::this_thread::sleep_for(10ms);
  int status = -1;
  kill(child, SIGTERM);
  waitpid(child, &status, 0);

  const std::string log = ReadFile(scratch / "log").value();
  EXPECT_TRUE(inCity()) << log;
  EXPECT_THAT(log, testing::StartsWith("login server: 127.0.0.1 port " + port + "\n"));
  EXPECT_EQ(server.Received<GameMessage_CLLogin>().at(0).uid, "veteran");
}

}  // namespace
}  // namespace vextor

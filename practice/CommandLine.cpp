#include "practice/CommandLine.h"

#include <ostream>

#include "engine/Text.h"
#include "game/update/ui/LogoScene.h"
#include "practice/Play.h"
#include "practice/SideBySide.h"

namespace vextor::practice {
namespace {

constexpr std::string_view help = R"(Usage: ./run [OPTION]...

Starts the client in the practice world. With a display it opens a window. Without one it plays a
new player's way in and the tour of the city and the map, and leaves their pictures in build/shots.

  --play PATH        play this file or folder, in a window if there is a display; may be given several times.
                     Each play gets a fresh world; --play practice/plays plays them all
  --headless         use no display and no sound, and let time pass as fast as it can
  --shots DIR        where the pictures of plays go (default: build/shots)
  --screen WxH       the size of the screen in pixels (default: 1280x720)
  --language NAME    the edition: cn, tw or kr (default: as the content's settings say)
  --content DIR      layouts, tables and scripts (default: practice/content)
  --player DIR       settings and saves (default: build/player; for a play, an empty folder)
  --help             this text

docs/plays.md tells how to write a play.

Exit status: 0 when all went well, 1 when a play failed, 2 for a wrong option or a file that cannot be read.
)";

bool IsSet(const char* variable) {
  const char* const value = std::getenv(variable);
  return value && *value;
}

struct Request {
  bool help = false;
  std::vector<Path> plays;
  Path shots = BuildFolder() / "shots";
  WorldOptions world{.headless = !IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY")};

  static Path BuildFolder() {
    return (PracticeWorld::Folder().parent_path() / "build").lexically_proximate(std::filesystem::current_path());
  }
};

Result<> SetOption(Request& request, std::string_view option, std::string_view value) {
  if (option == "--play") {
    if (const auto plays = Play::All(value); !plays.empty()) {
      request.plays.insert(request.plays.end(), plays.begin(), plays.end());
      return {};
    }
    if (const auto code = ReadFile(value); !code) return code.error();
    request.plays.emplace_back(value);
  } else if (option == "--shots") {
    request.shots = value;
  } else if (option == "--player") {
    request.world.player = value;
  } else if (option == "--content") {
    request.world.content = value;
  } else if (option == "--language") {
    const auto edition = EditionOf(value);
    if (!edition) return Fail("--language is cn, tw or kr, not \"{0}\"", value);
    request.world.adjustSettings = [edition](SystemConfig& settings) { settings.languageType = *edition; };
  } else {
    const size_t cross = std::min(value.find('x'), value.size() - 1);
    request.world.screenSize = {static_cast<float>(ParseNumber<int>(value.substr(0, cross)).value_or(0)),
                                static_cast<float>(ParseNumber<int>(value.substr(cross + 1)).value_or(0))};
    if (value[cross] != 'x' || !IsScreenSize(request.world.screenSize)) {
      return Fail("--screen is a size such as 1600x720, not \"{0}\"", value);
    }
  }
  return {};
}

Result<Request> Parse(std::span<const std::string_view> args) {
  constexpr std::array withValue{"--play", "--shots", "--player", "--content", "--language", "--screen"};
  Request request;
  for (auto arg = args.begin(); arg != args.end(); ++arg) {
    const std::string_view option = *arg;
    if (option == "--help" || option == "-h") {
      request.help = true;
    } else if (option == "--headless") {
      request.world.headless = true;
    } else if (std::ranges::count(withValue, option) == 0) {
      return Fail("unknown option \"{0}\"; ./run --help lists them", option);
    } else if (++arg == args.end() || arg->empty()) {
      return Fail("{0} needs a value", option);
    } else if (const auto set = SetOption(request, option, *arg); !set) {
      return set.error();
    }
  }
  for (const Path& folder : {request.shots, request.world.player}) {  // these are made if they are missing
    if (IsFile(folder)) return Fail("{0} is not a folder", folder.string());
  }
  if (const Path& content = request.world.content; !content.empty()) {
    if (std::error_code unreadable; !is_directory(content, unreadable))
      return Fail("{0} is not a folder", content.string());
    const auto settings = PracticeWorld({.content = content}).Settings();
    if (!settings) return Fail("{0}: {1}", content.string(), settings.error().reason);
  }
  return request;
}

std::vector<Path> WayInAndTour() {
  const Path plays = proximate(PracticeWorld::Folder() / "plays");
  return {plays / "account/first-start.lua", plays / "city/tour.lua"};
}

ExitStatus PlayAll(const Request& request, std::ostream& out, std::ostream& errors) {
  int failed = 0;
  const std::vector<Path> plays = request.plays.empty() ? WayInAndTour() : request.plays;
  const auto play = [&](size_t i) { return Play::Run(plays[i], request.world, request.shots); };
  const auto report = [&](size_t i, const Result<>& played) {
    if (played) {
      out << "played " << plays[i].string() << std::endl;
    } else {
      const std::string& reason = played.error().reason;
      errors << (reason.find(".lua") == std::string::npos ? plays[i].string() + ": " : "") << reason << std::endl;
      ++failed;
    }
  };
  // Plays that share a display or a player's folder take turns.
  if (plays.size() > 1 && request.world.headless && request.world.player.empty()) {
    RunSideBySide(plays.size(), play, report);
  } else {
    for (size_t i = 0; i < plays.size(); ++i) report(i, play(i));
  }
  out << Format("{0} of {1} plays passed", std::ssize(plays) - failed, plays.size());
  if (exists(request.shots)) out << "; pictures are in " << request.shots.string();
  out << std::endl;
  return failed == 0 ? ExitStatus::Done : ExitStatus::PlayFailed;
}

Result<> OpenWindow(WorldOptions options) {
  if (options.player.empty()) options.player = Request::BuildFolder() / "player";
  try {
    PracticeWorld world(std::move(options));
    const LogoScene logo([&] { return world.Settings(); }, [&] { world.StartClient().value(); });
    Loop::Instance().Run();
    const auto settings = world.Settings();
    return settings ? Result<>() : settings.error();
  } catch (const std::runtime_error& error) {
    return Fail("{0}", error.what());
  }
}

}  // namespace

ExitStatus RunCommandLine(std::span<const std::string_view> args, std::ostream& out, std::ostream& errors) {
  const auto refuse = [&](const Failure& failure) {
    errors << "run: " << failure.reason << '\n';
    return ExitStatus::CannotStart;
  };
  const auto request = Parse(args);
  if (!request) return refuse(request.error());
  if (request->help) {
    out << help;
    return ExitStatus::Done;
  }
  if (request->world.headless || !request->plays.empty()) return PlayAll(*request, out, errors);
  const Result<> ran = OpenWindow(request->world);
  return ran ? ExitStatus::Done : refuse(ran.error());
}

}  // namespace vextor::practice

#include "engine/device/Device.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>

#include <fstream>
#include <random>

#include "engine/Crypto.h"
#include "engine/LogSystem.h"
#include "engine/Owned.h"
#include "engine/Platform.h"
#include "engine/device/Display.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

/// Made at the first start and kept among the player's files: it tells nothing about the machine.
std::string InstallationId() {
  const Path file = Files::Persistent() / "DeviceId";
  if (const auto kept = ReadFile(file); kept && !kept->empty()) return *kept;
  std::random_device chance;
  const std::string id = HexDigest(Digest::Md5, Format("{0} {1} {2} {3}", chance(), chance(), chance(), chance()));
  if (const auto written = WriteFile(file, id); !written) LogSystem::Warn("{0}", written.error().reason);
  return id;
}

bool PrefersTraditionalChinese() {
  const Owned<SDL_Locale, SDL_free> preferred(SDL_GetPreferredLocales());
  if (!preferred || !preferred->language || !preferred->country) return false;
  constexpr std::string_view locales[] = {"zh_TW", "zh_HK", "zh_MO"};
  return std::ranges::count(locales, Format("{0}_{1}", preferred->language, preferred->country)) > 0;
}

DeviceFacts AskSystem() {
  const std::string_view platform = SDL_GetPlatform();
  utsname names{};
  uname(&names);
  return {.platform = platform == "Android" ? PlatformKind::Android
                      : platform == "iOS"   ? PlatformKind::Ios
                                            : PlatformKind::Desktop,
          .systemMemoryMb = SDL_GetSystemRAM(),
          .id = InstallationId(),
          .model = names.machine,
          .system = Format("{0} {1}", platform, names.release),
          .traditionalChinese = PrefersTraditionalChinese(),
          .storagePermitted = platform != "Android",  // there, only asking tells
          .network = std::nullopt,
          .memory = std::nullopt};
}

/// The bytes of a line such as "MemAvailable: 1024 kB" in one of the kernel's reports.
std::optional<int64_t> Reported(const char* report, std::string_view label) {
  std::ifstream lines(report);
  for (std::string line; std::getline(lines, line);) {
    if (line.starts_with(label)) return std::atoll(line.c_str() + label.size()) * 1024;
  }
  return std::nullopt;
}

}  // namespace

Device::Device(const PlatformOptions& options)
    : simulated_(options.headless), facts_(simulated_ ? DeviceFacts{} : AskSystem()) {}

void Device::RequestStoragePermission() {
#ifdef __ANDROID__
  Facts().storagePermitted = SDL_AndroidRequestPermission("android.permission.READ_EXTERNAL_STORAGE");
#endif
}

NetworkKind Device::Network() {
  if (Facts().network) return *Facts().network;
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return NetworkKind::Local;  // unknown is no reason not to try
  const Owned<ifaddrs, freeifaddrs> all(first);
  NetworkKind best = NetworkKind::None;
  for (const ifaddrs* link = first; link; link = link->ifa_next) {
    if (!link->ifa_addr || !(link->ifa_flags & IFF_RUNNING) || (link->ifa_flags & IFF_LOOPBACK)) continue;
    if (link->ifa_addr->sa_family != AF_INET && link->ifa_addr->sa_family != AF_INET6) continue;
    constexpr std::string_view modems[] = {"rmnet", "ccmni", "pdp_ip", "ww"};
    const bool mobile =
        std::ranges::any_of(modems, [&](auto prefix) { return std::string_view(link->ifa_name).starts_with(prefix); });
    best = std::max(best, mobile ? NetworkKind::Mobile : NetworkKind::Local);
  }
  return best;
}

MemoryStatistics Device::Memory() {
  if (Facts().memory) return *Facts().memory;
  const int64_t allocated = Reported("/proc/self/status", "VmRSS:").value_or(0);
  const int64_t unused =
      Reported("/proc/meminfo", "MemAvailable:").value_or((int64_t{Facts().systemMemoryMb} << 20) - allocated);
  return {allocated + unused, allocated, unused};
}

Rect Device::SafeArea() {
  const Vec2 screen = Display::Instance().Size();
  return Facts().safeArea.value_or(Rect{0, 0, screen.x, screen.y});
}

Result<> Device::OpenUrl(std::string_view address) {
  const bool web = address.starts_with("http://") || address.starts_with("https://");
  if (!web || std::ranges::any_of(address, [](unsigned char c) { return c < ' '; })) {
    return Fail("not a web address: {0}", address);
  }
  if (Instance().simulated_) {
    Instance().openedUrls_.emplace_back(address);
  } else if (SDL_OpenURL(std::string(address).c_str()) != 0) {
    return Fail("cannot open {0}: {1}", address, SDL_GetError());
  }
  return {};
}

void Device::Quit() {
  Instance().quitting.Emit();
  Loop::Instance().Quit();
}

std::string Device::Clipboard() {
  if (Instance().simulated_) return Instance().clipboard_;
  const Owned<char, SDL_free> text(SDL_GetClipboardText());
  return text ? text.get() : "";
}

void Device::SetClipboard(std::string_view text) {
  Instance().clipboard_ = text;
  if (!Instance().simulated_) SDL_SetClipboardText(Instance().clipboard_.c_str());
}

}  // namespace vextor

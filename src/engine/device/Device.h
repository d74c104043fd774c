// What the client knows of the machine it runs on, what it may ask of it, and the notices it gets from it.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Result.h"
#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

struct PlatformOptions;

enum class PlatformKind { Desktop, Android, Ios };
enum class NetworkKind { None, Mobile, Local };

/// In bytes.
struct MemoryStatistics {
  int64_t reserved = 0;   ///< allocated and unused together
  int64_t allocated = 0;  ///< what the process holds
  int64_t unused = 0;     ///< what it could still get
};

/// A device without a display has these made-up facts, so that a run is the same everywhere; tests change them.
struct DeviceFacts {
  PlatformKind platform = PlatformKind::Desktop;
  int systemMemoryMb = 4096;
  std::string id = "00000000000000000000000000000000";  ///< stays the same for an installation
  std::string model = "Simulated";
  std::string system = "Simulated";
  bool traditionalChinese = false;  ///< the system's own language
  bool storagePermitted = true;     ///< the application may read the shared storage, where its package may lie
  std::optional<NetworkKind> network = NetworkKind::Local;                                 ///< none: ask the system
  std::optional<MemoryStatistics> memory = {{2'200'000'000, 200'000'000, 2'000'000'000}};  ///< none: ask the system
  std::optional<Rect> safeArea;                                                            ///< none: the whole screen
};

class Device : public Single<Device> {
 public:
  explicit Device(const PlatformOptions& options);

  static DeviceFacts& Facts() { return Instance().facts_; }
  static NetworkKind Network();
  static MemoryStatistics Memory();

  /// The pixels of the screen that no notch or rounded corner hides.
  static Rect SafeArea();

  /// Asks the player, on a system that has such a question; the answer shows in the facts.
  static void RequestStoragePermission();

  /// Opens an http or https address in the browser, and refuses any other.
  static Result<> OpenUrl(std::string_view address);

  /// Without a display no browser opens; the addresses are collected here.
  static const std::vector<std::string>& OpenedUrls() { return Instance().openedUrls_; }

  static std::string Clipboard();
  static void SetClipboard(std::string_view text);

  Signal<bool /*focused*/> focusChanged;
  Signal<bool /*paused*/> pauseChanged;
  Signal<> lowMemory;

  /// Ends the application after this frame, whoever wants it: the player, the system or a publisher's service.
  static void Quit();
  Signal<> quitting;

 private:
  bool simulated_;
  DeviceFacts facts_;
  std::string clipboard_;
  std::vector<std::string> openedUrls_;
};

}  // namespace vextor

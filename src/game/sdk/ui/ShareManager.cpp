#include "game/sdk/ui/ShareManager.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/sdk/AndroidImpl.h"
#include "game/sdk/IOSImpl.h"
#include "game/sdk/ui/Sharing.h"

namespace vextor {
namespace {

Result<> WritePng(const Bitmap& pixels, const Path& file) {
  const auto png = pixels.Png();
  return png ? WriteFile(file, *png) : png.error();
}

Path AlbumFolder() {
  const std::string own = Files::Persistent();
  return Path(own.substr(0, own.find("Android"))) / "DCIM/Camera";
}

/// Scripts name files too, and reach no others.
bool IsForPictures(const Path& file) {
  return std::ranges::any_of(std::array{Files::Persistent(), AlbumFolder()}, [&](const Path& folder) {
    const Path name = file.lexically_normal().lexically_relative(folder.lexically_normal());
    return !name.empty() && StaysInside(name.string());
  });
}

/// The picture can be shown even if it cannot be written.
SharedPicture Written(Bitmap pixels, const Path& file) {
  const auto written = IsForPictures(file) ? WritePng(pixels, file) : Fail("no place for pictures: {0}", file.string());
  if (!written) LogSystem::Error("{0}", written.error().reason);
  return std::make_shared<Picture>(std::move(pixels));
}

}  // namespace

void ShareManager::OpenShareWindow(Action opened, int sortingOrder) {
  CaptureScreenAsyn([opened, sortingOrder](SharedPicture screen) {
    const EnforceWindow* popup = Windows().OpenEnforceWindow(EnforceWindowPage::ShareWindow, ShareWindowArg{screen});
    if (popup && sortingOrder != 0) popup->frame.Order(sortingOrder);
    if (opened) opened();
  });
}

void ShareManager::OpenShareWindowEx(Node button) {
  button.Hide();
  OpenShareWindow([button] { button.Show(); });
}

void ShareManager::CaptureScreenAsyn(std::function<void(SharedPicture)> taken) { life_.Run(Capture(std::move(taken))); }

Routine ShareManager::Capture(std::function<void(SharedPicture)> taken) const {
  co_await NextFrame();
  co_await EndOfFrame();
  const SharedPicture screen = Written(Display::Instance().Screen(), GetDefaultImagePath());
  if (taken) taken(screen);
}

SharedPicture ShareManager::CaptureScreen(Rect area, const std::string& path) const {
  const Bitmap& screen = Display::Instance().Screen();
  area.y = screen.Size().y - area.Bottom();
  return Written(screen.Cropped(area), path);
}

void ShareManager::SaveScreenShot(std::optional<std::string> path) const {
  const std::string file = path.value_or(GetDefaultImagePath());
  LogSystem::Debug("screen capture at:{0}", file);
  Written(Display::Instance().Screen(), file);
}

SharedPicture ShareManager::TwoToOne(const Picture& source, const Picture& target) const {
  Bitmap whole = source.Pixels();
  const Bitmap& inset = target.Pixels();
  if (inset.Width() > whole.Width() || inset.Height() > whole.Height()) {
    LogSystem::Error("TwoToOne: the second picture does not fit into the first");
    return nullptr;
  }
  const int left = whole.Width() / 2 - inset.Width() / 2, below = whole.Height() / 2 - inset.Height() / 2;
  const int top = whole.Height() - below - inset.Height();
  for (int y = 0; y < inset.Height(); ++y) std::copy_n(inset.Row(y), inset.Width(), whole.Row(top + y) + left);
  return Written(std::move(whole), GetDefaultImagePath());
}

Result<> ShareManager::SaveCache() const {
  const std::string file = GetDefaultImagePath(), success = LocalizedDataTool::GetString("SHARE_SAVE_SUCCESS");
  const auto saved = Device::Facts().platform == PlatformKind::Ios
                         ? IOSImpl::SaveImage(file, success, LocalizedDataTool::GetString("SHARE_SAVE_FAIL"),
                                              LocalizedDataTool::GetString("SHARE_SAVE_NEED_SET"))
                         : AndroidImpl::SaveImage(file, GetSaveName(), success, "");
  return saved ? Result<>() : saved.error();
}

Result<> ShareManager::Save(const Picture& picture) const {
  const Result<> written = WritePng(picture.Pixels(), GetDefaultImagePath());
  return written ? SaveCache() : written;
}

std::string ShareManager::GetDefaultImagePath() const { return Files::Persistent() / "ScreenShot.png"; }

std::string ShareManager::GetSaveName() const {
  return Format("FENVOK_{0}.jpg", ReplaceAll(Format("{0}", static_cast<float>(Time::Now())), ".", "_"));
}

std::string ShareManager::GetSaveImagePath() const {
  const Path folder = AlbumFolder();
  if (std::error_code error; !create_directories(folder, error) && error)
    LogSystem::Error("{0}: {1}", folder.string(), error.message());
  return folder / Format("ScreenShot{0}_{1}.jpg", PureDataString(), PureTimeString());
}

std::string ShareManager::PureDataString() const {
  const std::chrono::year_month_day date(floor<std::chrono::days>(TimeDataTool::GetCurrentTime()));
  return Format("{0}_{1}_{2}", int(date.year()), unsigned(date.month()), unsigned(date.day()));
}

std::string ShareManager::PureTimeString() const {
  const DateTime now = TimeDataTool::GetCurrentTime();
  const std::chrono::hh_mm_ss clock(now - floor<std::chrono::days>(now));
  return Format("{0:D2}_{1:D2}_{2:D2}", clock.hours().count(), clock.minutes().count(), clock.seconds().count());
}

}  // namespace vextor

// Takes pictures of the screen, opens the share popup with them, and hands them to the phone's album.
#pragma once

#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "engine/ui/Node.h"

namespace vextor {

class ShareManager : public Single<ShareManager> {
 public:
  ShareManager() = default;

  /// With the screen as it is at the end of the next frame. A `sortingOrder` of 0 leaves the popup its own.
  void OpenShareWindow(Action opened = {}, int sortingOrder = 0);
  /// The same with that button missing from the picture.
  void OpenShareWindowEx(Node button);

  // Every picture taken is also written as PNG: to the default path, unless another is named.

  /// At the end of the next frame.
  void CaptureScreenAsyn(std::function<void(SharedPicture)> taken);
  /// At once. `area` is in pixels, counted from the screen's lower left corner.
  SharedPicture CaptureScreen(Rect area, const std::string& path) const;
  void SaveScreenShot(std::optional<std::string> path) const;
  /// `source` with `target` in its middle.
  SharedPicture TwoToOne(const Picture& source, const Picture& target) const;

  /// Puts the file at the default path into the album.
  Result<> SaveCache() const;
  /// The same for this picture, whatever the file holds.
  Result<> Save(const Picture& picture) const;

  std::string GetDefaultImagePath() const;
  /// For the album; a PNG in spite of its ending.
  std::string GetSaveName() const;
  /// In the phone's camera folder, which is made if it is missing.
  std::string GetSaveImagePath() const;
  std::string PureDataString() const;  ///< "2026_1_5"
  std::string PureTimeString() const;  ///< "12_00_05"

 private:
  Routine Capture(std::function<void(SharedPicture)> taken) const;

  Lifetime life_;
};

}  // namespace vextor

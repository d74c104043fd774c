// The soft tutorial: pointers and short dialogs that come with a window and force nothing.
#pragma once

#include <map>

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

struct SoftGuideContentData;

/// StringArg: the pointers into the window of that name are to close; with an empty name, all.
inline constexpr MessageDefine OnPointersDismissed{1112};

class SoftGuideManager : public Single<SoftGuideManager> {
 public:
  SoftGuideManager();

  /// The city's entrance is over. While a hard guide runs, no page is checked until the city calls again.
  void DoMainCity();
  /// Opens the hints that are due in the window of that name and are not open yet.
  void CheckGuide(std::string_view window);

  /// Opens those of the window on top. A hard guide is over, or a popup has closed.
  void CheckTopWindow();
  bool AnyShown() const;

 private:
  void OnOpenWindow(WindowPage page);
  void OnOpenEnforce(EnforceWindowPage popup);
  void DoContent(const SoftGuideContentData& hint);

  std::string_view curWindow_, curEnforce_;  // empty: none has been seen, or the city has just checked itself
  bool firstOpenMainCity_ = true;            // pages are not checked before the city has been
  std::map<int, LifeToken> shown_;           // by hint; it expires when the hint's popup closes
  Lifetime life_;
};

}  // namespace vextor

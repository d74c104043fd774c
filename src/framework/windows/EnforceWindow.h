// The windows that stack over the page: popups, known by number, and free-standing scripted ones, known by name.
#pragma once

#include "framework/windows/SmartResWindow.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

class EnforceWindow : public SmartResWindow {
 public:
  EnforceWindow() { frame.Order(SortingOrder::popup); }

  /// The number it was opened by.
  EnforceWindowPage SelfPage() const { return selfPage_; }

  void Close() override;

  /// At every opening, after OnShown, with what the opener gave.
  virtual void SetData(const EventArgs&) {}

 private:
  friend class UIManager;

  EnforceWindowPage selfPage_ = EnforceWindowPage::Null;
};

/// A popup that is opened with an Args, and keeps it. Opened with anything else, it shows a default one.
template <class Args>
class EnforceWindowOf : public EnforceWindow {
 public:
  void SetData(const EventArgs& given) final {
    args = given.As<Args>() ? *given.As<Args>() : Args{};
    Refresh();
  }

 protected:
  /// Fills the window from `args`.
  virtual void Refresh() = 0;

  Args args;
};

class FreeWindow : public SmartResWindow {
 public:
  /// The module it was opened by.
  const std::string& File() const { return file_; }

  void Close() override;

  /// At every opening, after OnShown.
  virtual void SetData(const EventArgs&) {}

 private:
  friend class UIManager;

  std::string file_;
};

}  // namespace vextor

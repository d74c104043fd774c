// The native side of scripted windows: each hook of the window calls the function of that name in a module's table.
#pragma once

#include <map>

#include "engine/lua/LuaValue.h"
#include "framework/windows/EnforceWindow.h"
#include "framework/windows/PageWindow.h"

namespace vextor {

/// What the three kinds share. All windows of a module share its functions; each has a data table of its own, which
/// every function receives first and in which the window itself is "cself".
template <class Kind>
class ScriptedWindow : public Kind {
 public:
  /// The window as scripts see it, until it is disposed.
  LuaValue Self() const { return data_.Get("cself"); }

  void SetContent(std::string_view package, std::optional<std::string> item, std::optional<std::string> part);

  /// From the end of each later OnShown until the window hides, the event reaches handler(data, record). Refuses a
  /// second handler for an event.
  Result<> LuaRegisterEvent(int32_t id, const LuaFunction& handler);

  void DisposeData() override;

 protected:
  explicit ScriptedWindow(const LuaTable& module);

  /// The child calls it with itself, since scripts are to see the whole window.
  template <class Whole>
  void Introduce(const Whole& self);

  bool Has(std::string_view function) const { return bool(module_.GetFunction(function)); }
  /// Nil if the module has no such function, or it fails, or the window is disposed.
  LuaValue Call(std::string_view function) const;
  LuaValue Call(std::string_view function, const LuaValue& argument) const;
  /// The same with the list of an `Args`, or nil for any other record.
  template <class Args>
  void CallWithParam(std::string_view function, const EventArgs& args) const;
  /// The manager knows the window by its number; a module that claims another is reported.
  void ExpectNumber(std::string_view function, int number) const;

  void OnInit() override;
  void OnShown() override;
  void OnHide() override { Call("OnHide"); }
  void Update() override;

 private:
  LuaTable module_, data_;
  LuaFunction update_;  // the one that is needed every frame
  std::map<int32_t, EventHandler> events_;
  std::shared_ptr<void> lent_ = std::make_shared<char>();
};

class LuaPageWindow : public ScriptedWindow<PageWindow> {
 public:
  explicit LuaPageWindow(const LuaTable& module);

  void InitData(const EventArgs& args) override;
  void Refresh() override { Call("Refresh"); }
  void RecoverBackup(FightEndParam param) override {
    if (!Has("RecoverBackup")) return Refresh();
    Call("RecoverBackup", static_cast<int>(param));
  }
  bool OnReconnectFinish() override { return Call("OnReconnectFinish").IsTrue(); }

 private:
  void OnInit() override;
};

/// Popups and free-standing windows stack over the page.
template <class Kind>
class StackedScriptedWindow : public ScriptedWindow<Kind> {
 public:
  bool IsOpaqueFullScreen() override { return this->Call("IsOpaqueFullScreen").IsTrue(); }
  void ShowAgain() override {
    Kind::ShowAgain();
    this->Call("ShowAgain");
  }

 protected:
  using ScriptedWindow<Kind>::ScriptedWindow;
};

class LuaEnforceWindow : public StackedScriptedWindow<EnforceWindow> {
 public:
  explicit LuaEnforceWindow(const LuaTable& module);

  void SetData(const EventArgs& args) override;

 private:
  void OnInit() override;
  void OnShown() override;
};

class LuaWindow : public StackedScriptedWindow<FreeWindow> {
 public:
  explicit LuaWindow(const LuaTable& module);

  void SetData(const EventArgs& args) override;

 private:
  Routine OpenAnimLater();
};

}  // namespace vextor

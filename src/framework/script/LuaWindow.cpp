/*
 * Hands the life of a window over to a Lua module. The constructor makes the data table, Introduce
 * puts the window into it, and from then on each hook looks up a function in the module and calls
 * it with that table. Event handlers that the script registers wait in a map and are bound when
 * the window is shown. DisposeData ends this: the script is told first, then the tables and the
 * loan of the window are dropped, and later calls answer nil.
 */
#include "framework/script/LuaWindow.h"

#include "engine/LogSystem.h"
#include "framework/script/ScriptSystem.h"
#include "framework/script/ScriptedWindows.h"

namespace vextor {

template <class Kind>
ScriptedWindow<Kind>::ScriptedWindow(const LuaTable& module)
    : module_(module), data_(Scripts().state.NewTable()), update_(module.GetFunction("Update")) {}

template <class Kind>
template <class Whole>
void ScriptedWindow<Kind>::Introduce(const Whole& self) {
  // The loan is tied to lent_, which DisposeData resets: a script may keep "cself" longer than the
  // window lives.
  data_.SetValue("cself", LendToLua(Scripts().state, self, lent_));
}

template <class Kind>
void ScriptedWindow<Kind>::SetContent(std::string_view package, std::optional<std::string> item,
                                      std::optional<std::string> part) {
  // Without an item the package's name serves for both: SetContent("Shop", nil, nil) asks for the
  // item "Shop" of the package "Shop".
  this->Content(package, item ? *item : package, part.value_or(""));
}

template <class Kind>
Result<> ScriptedWindow<Kind>::LuaRegisterEvent(int32_t id, const LuaFunction& handler) {
  if (!handler) LogSystem::Error("LuaRegisterEvent: there is no handler for {0}", EventId(id).Name());
  const auto tell = [this, handler](const EventArgs& args) { handler(data_, args); };
  // try_emplace leaves the first handler in its place when the id is taken.
  if (!events_.try_emplace(id, tell).second)
    return Fail("the window has a handler for {0} already", EventId(id).Name());
  return {};
}

template <class Kind>
void ScriptedWindow<Kind>::OnShown() {
  // The script goes first, so that events it registers in its own OnShown are in the map when the
  // loop below binds them.
  Call("OnShown");
  if (!this->IsShowing()) return;  // the script has closed it
  for (const auto& [id, handler] : events_) this->whileShown.Keep(RegisterEvent(EventId(id), handler));
}

template <class Kind>
void ScriptedWindow<Kind>::DisposeData() {
  if (!this->IsDisposed()) return;  // a page that is only left for a battle
  // Must come before the tables are let go, since Call needs both module_ and data_.
  Call("Dispose");
  Scripts().ReleaseCSTable(data_);
  module_ = data_ = {};
  update_ = {};
  lent_.reset();
}

template <class Kind>
LuaValue ScriptedWindow<Kind>::Call(std::string_view function) const {
  return module_.GetFunction(function)(data_);
}

template <class Kind>
LuaValue ScriptedWindow<Kind>::Call(std::string_view function, const LuaValue& argument) const {
  return module_.GetFunction(function)(data_, argument);
}

template <class Kind>
template <class Args>
void ScriptedWindow<Kind>::CallWithParam(std::string_view function, const EventArgs& args) const {
  const Args* const given = args.As<Args>();
  module_.GetFunction(function)(data_, given ? &given->param : nullptr);
}

template <class Kind>
void ScriptedWindow<Kind>::ExpectNumber(std::string_view function, int number) const {
  // A function that is missing or fails counts as -1, so it is reported too, unless -1 is the
  // number expected.
  if (!module_ || module_.GetFunction(function)().Or(-1) == number) return;
  LogSystem::Error("{0}.{1} must answer {2}", this->Name(), function, number);
}

/// A window that is not whole may have no way out: it is not entered.
template <class Kind>
void ScriptedWindow<Kind>::OnInit() {
  // Takes the result form of the call, which carries the error; the plain form used in Call would
  // turn a failure into nil, and it would pass unseen.
  const auto made = module_.GetFunction("OnInit").Call(data_);
  if (made) return;
  LogSystem::Error("{0}", made.error().reason);
  this->Dispose();
}

template <class Kind>
void ScriptedWindow<Kind>::Update() {
  // The function was looked up once, at construction: a module that is given another Update later
  // does not change the windows already made.
  update_(data_);
}

// The template bodies are visible only here, so each kind of window needs its instantiation; a
// further kind needs a line of its own, or linking fails.
template class ScriptedWindow<PageWindow>;
template class ScriptedWindow<EnforceWindow>;
template class ScriptedWindow<FreeWindow>;

LuaPageWindow::LuaPageWindow(const LuaTable& module) : ScriptedWindow(module) { Introduce(*this); }

void LuaPageWindow::OnInit() {
  // Checked before the script's OnInit, because a failure there disposes the window.
  ExpectNumber("GetPageType", static_cast<int>(SelfPage()));
  ScriptedWindow::OnInit();
}

void LuaPageWindow::InitData(const EventArgs& args) { CallWithParam<LuaPageWindowArgs>("InitData", args); }

LuaEnforceWindow::LuaEnforceWindow(const LuaTable& module) : StackedScriptedWindow(module) { Introduce(*this); }

void LuaEnforceWindow::OnInit() {
  ExpectNumber("GetEnforceType", static_cast<int>(SelfPage()));
  ScriptedWindow::OnInit();
}

void LuaEnforceWindow::OnShown() {
  // Asked at each showing, before the script's own OnShown. A module without this function answers
  // nil, and no animation is opened.
  if (Call("luaIsNeedOpenAnim").IsTrue()) OpenAnim();
  ScriptedWindow::OnShown();
}

void LuaEnforceWindow::SetData(const EventArgs& args) { CallWithParam<LuaEnforceWindowArgs>("SetData", args); }

LuaWindow::LuaWindow(const LuaTable& module) : StackedScriptedWindow(module) { Introduce(*this); }

void LuaWindow::SetData(const EventArgs& args) {
  // A module without SetData is not asked about the animation either, since both questions come
  // after this return.
  if (!Has("SetData")) return;
  CallWithParam<LuaEnforceWindowArgs>("SetData", args);
  if (Call("luaIsNeedOpenAnim").IsTrue()) OpenAnim();
  if (Call("luaIsNeedOpenAnimAsyn").IsTrue()) life.Run(OpenAnimLater());
}

// Lets the frame in which SetData ran go by before the animation opens.
Routine LuaWindow::OpenAnimLater() {
  co_await NextFrame();
  OpenAnim();
}

}  // namespace vextor

#include "framework/script/ScriptedWindows.h"

#include "engine/LogSystem.h"
#include "engine/lua/LuaClass.h"
#include "framework/GameEngine.h"
#include "framework/script/LuaComponent.h"
#include "framework/script/LuaWindow.h"
#include "framework/script/NodeExport.h"
#include "framework/script/ScriptSystem.h"
#include "framework/script/UIManagerExport.h"
#include "framework/windows/CountDowns.h"
#include "framework/windows/NoticeCenter.h"
#include "framework/windows/UIManager.h"

namespace vextor {
namespace {

/// Empty, and logged, for a module that makes no window: an empty one would have no way out.
LuaTable FunctionsOf(const std::string& module) {
  const LuaValue answer = Scripts().DoLuaFile(module);
  const LuaTable functions = answer.Table();
  if (functions.GetFunction("OnInit")) return functions;
  if (functions) {
    LogSystem::Error("{0} has no function OnInit", module);
  } else if (!answer.IsNil()) {
    LogSystem::Error("{0} does not return its table of functions", module);
  }
  return {};
}

template <class Scripted>
auto Factory(std::string module) {
  return [module = std::move(module)]() -> std::shared_ptr<Scripted> {
    const LuaTable functions = FunctionsOf(module);
    if (functions) return std::make_shared<Scripted>(functions);
    LogSystem::Error("Creating {0} {1} fail", typeName<Scripted>, module);
    return nullptr;
  };
}

std::shared_ptr<FreeWindow> MakeLuaWindow(const std::string& module) {
  const LuaTable functions = FunctionsOf(module);
  if (!functions) return nullptr;
  const auto window = std::make_shared<LuaWindow>(functions);
  window->SetName(module.substr(module.find_last_of("./") + 1));
  return window;
}

template <class Scripted>
void ExportWindow(Client& client) {
  auto window = client.Export<Scripted>();
  window.template Base<SmartResWindow>().template Members<&Scripted::LuaRegisterEvent>().Function(
      "Content", &Scripted::SetContent);
  // What the module's function of that name takes the place of, for it to fall back to. The other hooks are empty.
  if constexpr (std::is_base_of_v<PageWindow, Scripted>) {
    window.Function("RecoverBackup", [](Scripted& page, FightEndParam how) { page.PageWindow::RecoverBackup(how); })
        .Function("OnReconnectFinish", [](Scripted& page) { return page.PageWindow::OnReconnectFinish(); });
  } else {
    window.Function("ShowAgain", [](Scripted& self) { self.SmartResWindow::ShowAgain(); })
        .Function("IsOpaqueFullScreen", [](Scripted& self) { return self.SmartResWindow::IsOpaqueFullScreen(); });
  }
}

/// The parameters of a notice's node follow its kind: as a list, or one by one.
std::vector<int> ParametersOf(const LuaValue& first, std::optional<int> second) {
  if (first.Table()) return FromLua<std::vector<int>>(first);
  std::vector<int> parameters{first.IsNil() ? 0 : FromLua<int>(first)};
  if (second) parameters.push_back(*second);
  return parameters;
}

NoticeParam ParamOf(const std::vector<int>& parameters) {
  return {parameters.empty() ? 0 : parameters[0], parameters.size() < 2 ? 0 : parameters[1]};
}

/// A script may name a node by its kind and first parameter alone.
NoticeParam ParamOfNode(NoticeEnum kind, const std::vector<int>& parameters) {
  const NoticeParam given = ParamOf(parameters);
  if (parameters.size() > 1) return given;
  return NoticeCenter::Instance().FindNode(kind, given.first).value_or(given);
}

/// What a script's receiver learns of the node beside its answer.
struct NoticeNode {
  NoticeEnum type;
  std::vector<int> param;
};

/// Each is also known with "Lua" in front of its name.
void ExportNotice(Client& client, std::string_view name, auto bind) {
  client.Export<SmartResWindow>().Function(name, bind).Function(Format("Lua{0}", name), bind);
}

template <auto regNotice>
void ExportMark(Client& client) {
  ExportNotice(client, nameOf<regNotice>,
               [](SmartResWindow& window, const std::optional<Node>& node, NoticeEnum kind, const LuaValue& first,
                  std::optional<int> second) {
                 (window.*regNotice)(node.value_or(Node()), kind, ParamOfNode(kind, ParametersOf(first, second)));
               });
}

/// What a script has registered outside a window.
struct Registration {
  /// Written as (receiver, kind, parameters), or as (node, receiver) with the node of an earlier answer.
  static Registration Of(const LuaValue& first, const LuaValue& second, const LuaValue& param,
                         std::optional<int> more) {
    if (first.Table()) return {second.Function(), FromLua<NoticeNode>(first)};
    return {first.Function(), {FromLua<NoticeEnum>(second), ParametersOf(param, more)}};
  }
  bool Is(const Registration& other) const {
    return receiver == other.receiver && node.type == other.node.type &&
           ParamOf(node.param).first == ParamOf(other.node.param).first;
  }

  LuaFunction receiver;
  NoticeNode node;
  Subscription subscription = {};
};

void ExportReceivers(Client& client) {
  const auto registered = std::make_shared<std::vector<Registration>>();
  client.Export<NoticeCenter>()
      .Function("RegisterReceiver",
                [registered](NoticeCenter& notices, const LuaValue& first, const LuaValue& second,
                             const LuaValue& param, std::optional<int> more) -> std::optional<NoticeNode> {
                  std::erase_if(*registered, [](const Registration& old) { return !old.receiver; });  // a restart
                  Registration made = Registration::Of(first, second, param, more);
                  const auto found = notices.FindNode(made.node.type, ParamOf(made.node.param).first);
                  if (!made.receiver || !found) return std::nullopt;
                  const auto tell = [receiver = made.receiver, node = made.node](bool have) { receiver(have, node); };
                  made.subscription = notices.RegisterReceiver(tell, made.node.type, *found);
                  registered->push_back(std::move(made));
                  return registered->back().node;
                })
      .Function("UnRegisterReceiver", [registered](NoticeCenter&, const LuaValue& first, const LuaValue& second,
                                                   const LuaValue& param, std::optional<int> more) {
        const Registration wanted = Registration::Of(first, second, param, more);
        const auto found = std::ranges::find_if(*registered, [&](const auto& each) { return each.Is(wanted); });
        if (found != registered->end()) registered->erase(found);
      });
}

void ExportNotices(Client& client) {
  ExportReceivers(client);
  using Self = SmartResWindow;
  ExportMark<&Self::RegNoticeDot>(client);
  ExportMark<&Self::RegNoticeNew>(client);
  ExportNotice(
      client, "RegNotice",
      [](Self& window, const LuaFunction& receiver, NoticeEnum kind, const LuaValue& first, std::optional<int> second) {
        if (!receiver) return;
        const NoticeNode node{kind, ParametersOf(first, second)};
        window.RegNotice([=](bool have) { receiver(have, node); }, kind, ParamOfNode(kind, node.param));
      });
  client.Export<NoticeCenter>()
      .Members<&NoticeCenter::Init, &NoticeCenter::SetUpdate, &NoticeCenter::RefreshActivityNode>()
      .Function("CheckHaveNotice",
                [](NoticeCenter& notices, NoticeEnum kind, const LuaValue& first, std::optional<int> second) {
                  return notices.CheckHaveNotice(kind, ParamOf(ParametersOf(first, second)));
                });
}

/// A script hands a window its record also after the opening.
void GiveData(SmartResWindow& window, const EventArgs& args) {
  if (auto* const page = dynamic_cast<PageWindow*>(&window)) page->InitData(args);
  if (auto* const popup = dynamic_cast<EnforceWindow*>(&window)) popup->SetData(args);
  if (auto* const free = dynamic_cast<FreeWindow*>(&window)) free->SetData(args);
}

void ExportWindows(Client& client) {
  using Self = SmartResWindow;
  client.Export<Self>()
      .Members<&Self::Close, &Self::Dispose, &Self::IsShowing, &Self::Name, &Self::AddPackage, &Self::OpenAnim,
               &Self::WhenClosed, &Self::CloseWith, &Self::AddPackageToPool, &Self::RemovePackage, &Self::ClearNotice,
               &Self::SetUpdateNotice, &Self::RemoveBackwardCallEventStack, &Self::InitBackwardCallEventStack,
               &Self::isProtectWindow, &Self::isNonResponseWindow>()
      .Function("AddBackwardCallEventStackByBtn",
                [](Self& window, const std::optional<Node>& button) {
                  if (button) window.AddBackwardCallEventStackByBtn(*button);
                })
      .Function("HitTest", [](Self&, Vec2 pointer, const Node& component) { return Self::HitTest(pointer, component); })
      .Function("SetData", GiveData)
      .Function("InitData", GiveData)
      .Function("LuaAddPackage", &Self::AddPackage)
      .Function("LuaSetUpdateNotice", [](Self&) { Self::SetUpdateNotice(); })
      .Property("frame", [](const Self& window) { return window.frame; })
      .Property("pane", [](const Self& window) { return window.pane; })
      .Property("ui", [](const Self& window) { return window.ui; })
      .Function("AddBackwardCallEventStack", [](Self& window, const LuaFunction& action) {
        if (action) window.AddBackwardCallEventStack([action] { action(); }, action.Address());
      });
  ExportNotices(client);
  ExportWindow<LuaPageWindow>(client);
  ExportWindow<LuaEnforceWindow>(client);
  ExportWindow<LuaWindow>(client);

  client.Export<LuaPageWindowArgs>();
  client.Export<LuaEnforceWindowArgs>();
  client.Export<WarningStyle>().Values<WarningStyle::ConfirmCancel>();
  client.Export("WarningWindow").Static("Style", [] { return Scripts().state.GetTable("WarningStyle"); });
  client.Export<FightEndParam>().Values<FightEndParam::PARAMJUMP>();
  client.Export<NoticeEnum>().Values<NoticeEnum::TBNewAchivesMission>().Constant("MaxSize", 100);
  auto pages = client.Export<WindowPage>();
  constexpr int pageCount = static_cast<int>(WindowPage::Length);
  for (int n = 0; n < pageCount; ++n) pages.Constant(NameOf(WindowPage{n}), n);
  pages.Constant("Length", pageCount);
  // Floats, which equal the whole numbers. So an operation that takes either a page or a popup can tell them apart.
  auto popups = client.Export<EnforceWindowPage>();
  constexpr int popupCount = static_cast<int>(EnforceWindowPage::Length);
  for (int n = 0; n < popupCount; ++n) popups.Constant(NameOf(EnforceWindowPage{n}), static_cast<double>(n));
  popups.Constant("Length", static_cast<double>(popupCount));
}

void ExportCountDowns(Client& client) {
  const auto keyOf = [](const LuaValue& key) {
    return lua_detail::IsObject(key) ? CountDowns::Key(FromLua<Node>(key)) : FromLua<int>(key);
  };
  client.Export<GameEngine>()
      .Function(
          "AddCountDown",
          [keyOf](GameEngine&, const LuaValue& key, int64_t time, bool selfCutTime, Action endEvent,
                  std::function<void(int64_t)> preMinEvent) {
            if (!CountDowns::Find()) throw LuaError("there are no windows yet");
            CountDowns::AddCountDown(keyOf(key), {time, selfCutTime, std::move(preMinEvent), std::move(endEvent)});
          })
      .Function("RemoveCountDown", [keyOf](GameEngine&, const LuaValue& key) {
        if (CountDowns::Find() && !key.IsNil()) CountDowns::RemoveCountDown(keyOf(key));
      });
}

}  // namespace

void AddLuaWindow(Client& client, WindowPage page) {
  client.Page(page, Factory<LuaPageWindow>(Format("UI.PageWindow.{0}", NameOf(page))));
}

void AddLuaWindow(Client& client, EnforceWindowPage popup) {
  client.Popup(popup, Factory<LuaEnforceWindow>(Format("UI.EnforceWindow.{0}", NameOf(popup))));
}

void AddScriptedWindows(Client& client) {
  client.windows.freeWindow = MakeLuaWindow;
  client.Step(Phase::InitOther, [] {
    Scripts().DoLuaFileIfAny("UI/ComponentReg");
    Scripts().DoLuaFileIfAny("UI/UIFunctions");
  });
  ExportNode(client);
  ExportWindows(client);
  ExportUIManager(client);
  ExportCountDowns(client);
  ExportLuaComponents(client);
}

}  // namespace vextor

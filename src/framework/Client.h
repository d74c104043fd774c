// What the client consists of. Every subject has a door, a function that adds its share here; see game/Game.cpp.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "engine/Single.h"
#include "framework/modes/IMod.h"
#include "framework/network/GameMessageDispatcher.h"
#include "framework/protocol/MessageCatalogue.h"
#include "framework/windows/WindowRegistry.h"

namespace vextor {

class LuaExports;
template <class T>
class LuaClass;

struct TableRecipe;
template <class Set>
struct TableLoader;

/// When a manager is made. Within a phase the order is that of the doors, and all end in reverse order.
enum class Phase {
  PreInit,        ///< the settings have been read
  InitModule,     ///< network and scripts
  Init,           ///< all that the resource update needs
  PostInit,       ///< the first mode has begun
  InitOther,      ///< once the resources are up to date: tables, windows, the mirror
  PostInitOther,  ///< every manager exists
};

/// The factory for a door's rows: client.Mode(ModType::Login, Make<ModLogin>).
template <class T>
std::unique_ptr<T> Make() {
  return std::make_unique<T>();
}

/// Filled once before the GameEngine starts, and the same after each restart: it holds recipes, never state.
class Client : public Single<Client> {
 public:
  /// A manager that lives as long as `object` is kept.
  struct LiveManager {
    std::shared_ptr<void> object;
    Action update;
  };
  struct ManagerRecipe {
    Phase phase;
    std::function<LiveManager()> make;
  };
  using ModeFactory = std::function<std::unique_ptr<IMod>()>;

  /// Begins with what the framework itself adds.
  Client();

  /// The GameEngine owns a T from `phase` to its shutdown. If T has an Update(), that runs every frame after the mode.
  template <class T>
  void Manager(Phase phase) {
    managers.push_back({phase, [] {
                          const auto manager = std::make_shared<T>();
                          LiveManager live{manager};
                          if constexpr (requires { manager->Update(); })
                            live.update = [&it = *manager] { it.Update(); };
                          return live;
                        }});
  }

  /// A step of the start-up that leaves no manager behind.
  void Step(Phase phase, Action step);

  void Mode(ModType type, ModeFactory make) { modes[type] = std::move(make); }

  /// A set of configuration tables. See docs/tables.md.
  template <class Set>
  void Table() {
    AddTable(TableLoader<Set>::Recipe());
  }
  void AddTable(const TableRecipe& recipe);

  void Page(WindowPage page, WindowFactory<PageWindow> make) { windows.pages[page] = std::move(make); }
  void Popup(EnforceWindowPage popup, WindowFactory<EnforceWindow> make) { windows.popups[popup] = std::move(make); }

  /// The window that covers mode switches of that type.
  void Cover(TransmitModType type, WindowFactory<CoverWindow> make) { windows.covers[type] = std::move(make); }

  /// Every instance of the package item is a T from its creation on.
  template <class T>
  void Component(std::string_view address = T::item) {
    windows.components[std::string(address)] = &T::template Class<T>;
  }

  /// When a red dot or a "new" badge of that kind is due.
  void Notice(NoticeEnum kind, NoticeRules::HaveNotice check) { windows.notices.checks[kind] = std::move(check); }

  /// Which nodes there are of a kind that exists once for each chapter, leader, shop ...
  void NoticeNodes(NoticeEnum kind, NoticeRules::Nodes nodes) { windows.notices.nodes[kind] = std::move(nodes); }

  WindowRegistry windows;
  /// Gives scripts a class, enum or record under its own name; the door includes engine/lua/LuaClass.h for it.
  ///   client.Export<ServerMailList>().Members<&ServerMailList::SetRead, &ServerMailList::unread>();
  template <class T>
  LuaClass<T> Export() {
    return LuaClass<T>(*exports);
  }

  /// The same for functions that belong to no class.
  LuaClass<void> Export(std::string_view name);

  const std::shared_ptr<LuaExports> exports;
  /// The records and enums of a header: client.Messages(MailMessages()).
  void Messages(const MessageFamily& family) { catalogue.Add(family); }

  MessageCatalogue catalogue;

  /// What happens when the server sends an M. A `result` other than 0 shows the server's error text and no more.
  /// Otherwise `handler` is called with the M (and, if it takes one, the request's attached object), and then `event`
  /// is posted with the M. Either may be left out.
  template <Message M, class Handler>
  void On(Handler handler, std::optional<MessageDefine> event = {}) {
    dispatcher.RegisterHandler(M::messageId, {dispatcher.ResultOf<M>, dispatcher.CallOf<M>(handler), event});
  }
  template <Message M>
  void On(MessageDefine event) {
    dispatcher.RegisterHandler(M::messageId, {.resultOf = dispatcher.ResultOf<M>, .event = event});
  }
  template <Message M>
  void On() {
    dispatcher.RegisterHandler(M::messageId, {.resultOf = dispatcher.ResultOf<M>});
  }

  /// The same for a handler that looks at `result` itself; ShowError is the standard display.
  template <Message M, class Handler>
  void OnAnyResult(Handler handler, std::optional<MessageDefine> event = {}) {
    dispatcher.RegisterHandler(M::messageId, {.call = dispatcher.CallOf<M>(handler), .event = event});
  }

  GameMessageDispatcher dispatcher;

  /// The publishers' bridges that this program contains, by class name; game/sdk makes the one that a build calls for.
  std::map<std::string_view, std::function<std::shared_ptr<void>()>> bridges;

  std::vector<ManagerRecipe> managers;
  std::vector<const TableRecipe*> tables;
  std::map<ModType, ModeFactory> modes;
};

}  // namespace vextor

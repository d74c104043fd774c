/*
 * Runs a scripted client from one scene component. All that a restart replaces sits in Modules, so
 * a restart destroys that object and builds another from the same settings. Its construction loads
 * the script class, enables the functions it needs, and calls PassObject and Awake before the
 * scripts' Main. Each frame then carries out a wanted restart, gives Init once, and drives events,
 * network and the script's Update, in that order.
 */
#include "framework/script/EngineBehaviour.h"

#include "engine/LogSystem.h"
#include "framework/network/NetworkSystem.h"
#include "framework/script/Script.h"
#include "framework/script/ScriptNetwork.h"
#include "framework/script/ScriptSystem.h"

namespace vextor {
namespace {

using Function = ScriptFunctionType;

/// While it lives, only errors reach the log.
class QuietLog {
 public:
  // The first SetOutput is there for the output that it hands back; the second puts the filter in
  // front of that one.
  QuietLog() : before_(LogSystem::SetOutput({})) {
    LogSystem::SetOutput([before = before_](LogType type, std::string_view line) {
      if (before && type == LogType::Error) before(type, line);
    });
  }
  ~QuietLog() { LogSystem::SetOutput(std::move(before_)); }

 private:
  LogSystem::OutputFunction before_;
};

}  // namespace

/// All that a restart makes anew.
struct EngineBehaviour::Modules {
  explicit Modules(const Settings& settings) : quiet(settings.ShowEngineLog ? nullptr : std::make_unique<QuietLog>()) {
    scripts.useScript = settings.Debug;
    scripts.DoLuaFileIfAny("ScriptEngine");
    script = Script::Create("ScriptEngine");
    for (const Function function : {Function::Awake, Function::Init, Function::PassObject, Function::Update,
                                    Function::LateUpdate, Function::FixUpdate, Function::OnDestroy}) {
      if (!script->Enable(function)) return;
    }
    if (script->Call(Function::PassObject, ToLua(scripts.state, settings.Objects)) && script->Call(Function::Awake)) {
      scripts.Main();
    }
  }

  ~Modules() {
    if (script->Has(Function::OnDestroy)) script->Call(Function::OnDestroy);
  }

  // The order matters: members are destroyed from the last to the first, so the script goes before
  // the host it runs in, and the log stays quiet until all the others are gone.
  std::unique_ptr<QuietLog> quiet;
  EventSystem events;
  NetworkSystem network;
  ScriptSystem scripts;
  ScriptedMessages messages;
  std::unique_ptr<Script> script;
  bool begun = false;
};

EngineBehaviour::EngineBehaviour(SceneObject& object, Settings settings)
    : SceneComponent(object), settings_(std::move(settings)), modules_(std::make_unique<Modules>(settings_)) {}

EngineBehaviour::~EngineBehaviour() = default;

void EngineBehaviour::Update() {
  if (std::exchange(restartWanted_, false)) {
    // The old set must be gone before the new one is built. Otherwise the old QuietLog, dying
    // last, would put back the full output over the filter of the new one.
    modules_.reset();
    modules_ = std::make_unique<Modules>(settings_);
  }
  if (!std::exchange(modules_->begun, true)) modules_->script->Call(Function::Init, {});
  modules_->events.Update();
  modules_->network.Tick();
  modules_->script->Call(Function::Update);
}

void EngineBehaviour::FixedUpdate() { modules_->script->Call(Function::FixUpdate); }

void EngineBehaviour::LateUpdate() { modules_->script->Call(Function::LateUpdate); }

}  // namespace vextor

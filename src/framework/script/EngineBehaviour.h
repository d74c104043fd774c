// A root in place of the GameEngine, for a client whose whole logic is the script class "ScriptEngine". It has the
// event bus, the network and the script host, and nothing else.
#pragma once

#include "engine/Single.h"
#include "engine/scene/SceneObject.h"

namespace vextor {

class EngineBehaviour : public SceneComponent, public Single<EngineBehaviour> {
 public:
  struct Settings {
    bool Debug = false;          ///< "ScriptEngine" is a class compiled into the client
    bool ShowEngineLog = false;  ///< off: only errors reach the log
    std::vector<std::weak_ptr<SceneObject>> Objects;
  };

  /// There must be a Client, for what scripts may use, and no GameEngine.
  EngineBehaviour(SceneObject& object, Settings settings);
  ~EngineBehaviour() override;

  /// At the start of the next frame, since it is a script that asks.
  void Restart() override { restartWanted_ = true; }

  void Update() override;
  void FixedUpdate() override;
  void LateUpdate() override;

 private:
  struct Modules;

  const Settings settings_;
  std::unique_ptr<Modules> modules_;
  bool restartWanted_ = false;
};

}  // namespace vextor

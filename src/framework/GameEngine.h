// The root of the client: starts it in phases, drives it frame by frame, switches its mode, and starts it afresh.
#pragma once

#include <optional>

#include "engine/Geometry.h"
#include "framework/Client.h"
#include "framework/SystemConfig.h"
#include "framework/saves/ClientData.h"

namespace vextor {

/// The part of the root that every start sets afresh from the settings, and that the client fills in as it goes.
struct GameEngineState {
  SystemConfig config;
  ClientData clientData;

  // From the settings; the player's overlay file may replace them.
  std::string loginURL;
  std::string loginIp;
  int loginPort = 0;
  int serverlistTag = 0;
  std::string extraCdnUrl;     ///< a content server to use in place of the announced ones
  int extraAccountLevel = -1;  ///< -1: as the login server says
  bool useDebugConsole = false;

  std::string gateIp;  ///< the game server chosen at login
  int gatePort = 8310;
  int bundleVersion = 0;
  int DebugMode = 0;  ///< from the login server; not 0 shows error texts in full

  bool gameAnnounced = false;  ///< the login page has shown the announcements
  bool firstEnterMainCity = true;
  bool useShareService = false;   ///< the share buttons are shown
  bool isClosePayHoldUp = false;  ///< the shop takes a new order while a payment is pending
  bool luaDebug = true;           ///< handed to the battle library
  bool lowMemory = false;         ///< a device on which the client keeps less for later

  // Kept for the scripts; the client does not read them.
  bool showDebugInfo = true;
  bool UnchangeName = false;
  bool ToTraditional = false;

  // Frames a second, until the tables say otherwise.
  int uiFps = 30;
  int maincityFps = 50;
  int battleFps = 60;
};

class GameEngine : public Single<GameEngine>, public GameEngineState {
 public:
  /// Starts the client, in the mode ResourceUpdate. `settings` are used again at every restart.
  GameEngine(const Client& client, SystemConfig settings);
  ~GameEngine();

  /// The second stage of the start-up; the resource update calls it when it has finished. Only the first call counts.
  void InitOther();
  bool InSecondStage() const { return secondStage_; }

  /// At the end of this frame, when nobody is in the middle of a call: shuts everything down and starts again.
  void Restart() { restartWanted_ = true; }

  /// Takes the build's settings and the login server's address anew.
  void LoadSystemConfig();

  /// Scripts may change the settings' log switches at any time: this runs in every frame, and before a script's line.
  void ApplyLogSwitches() const;

  /// The player's file "extraLoginData.json" points a build at other servers. Its members count in a fixed order, up to
  /// the first that is missing or of the wrong type; only "LoginUrl" may be left out.
  void RefixSystemConfig();

  /// A frame's work: bus, network, mode, managers. The loop calls it; a call from within it does nothing.
  void Tick();

  /// Null while a switch is under way.
  IMod* GetMod() const { return mod_.get(); }
  ModType GetModType() const { return modType_; }
  bool IsInMainCity() const { return modType_ == ModType::MainCity; }
  /// Another mode has been asked for; the old one lasts until the screen is covered.
  bool IsSwitching() const { return Next() || !mod_; }
  /// What has been asked for; null when no switch is under way.
  const EventModTransmitArgs* Next() const;
  /// The player is in the city, and not on the way out of it.
  bool StaysInMainCity() const { return IsInMainCity() && !IsSwitching(); }

  /// Posts an event of interest to the current mode; during a switch, when the next one is there to hear it.
  void TellMod(MessageDefine event);

  /// Back to the city behind the loading screen.
  void BattleFinish();

  /// On a screen with more pixels than the design has, paints only as many as the design has.
  void SetDesignContentScale();

  static void SetUIFps();
  static void SetBattleFps();
  static void SetMaincityFps();

  /// For routines that outlive windows and modes; it ends at a restart.
  Lifetime& Life() { return life_; }

  /// Between the end of one mode and the start of the next: the moment to let go of what nobody uses any more.
  Signal<> unloadUnused;

 private:
  struct LiveManager {
    std::shared_ptr<void> object;
    void (*update)(void* object);
  };

  void WakeUp();
  void RegistEvents();
  void ShutDown();
  void StartManagers(Phase phase);
  void Transmit(const EventArgs& args);
  Routine TransmitLater(EventArgs args);
  void StartMod(ModType type, const EventArgs& args);
  void ReleaseCurrentMod();

  const Client& client_;
  const SystemConfig settings_;
  std::optional<EventSystem> eventSystem_;
  std::vector<LiveManager> managers_;
  std::shared_ptr<IMod> mod_;  // a call holds it too: what the mode calls may end the mode
  ModType modType_ = ModType::Null;
  RoutineHandle switch_;
  std::optional<Vec2> resolution_;
  std::optional<EventModTransmitArgs> next_;  // until that mode begins
  bool secondStage_ = false, restartWanted_ = false;
  bool mayTick_ = false;
  Lifetime life_;
};

}  // namespace vextor

// The mode of the hidden shooter: loads it, feeds it the frames and the keys, and shows it. The rules are MiniGame.
#pragma once

#include "engine/Single.h"
#include "framework/modes/IMod.h"
#include "framework/windows/UIPackages.h"
#include "game/shooter/MiniGame.h"

namespace vextor {

struct KeyEvent;

class ModMiniGame : public IMod, public Single<ModMiniGame>, private ShooterView {
 public:
  ModMiniGame() = default;
  ~ModMiniGame() override;

  void Init(const EventArgs&) override;
  void Tick() override;

  /// Null while the mode is loading.
  MiniGame* Game() { return game_ ? &*game_ : nullptr; }

  /// Back to the city, without a question.
  static void Quit();

 private:
  /// What has happened to W and S since the last frame.
  struct Keys {
    bool upPressed = false, upReleased = false, downPressed = false;
  };

  Routine LoadResAsync();
  void Start();
  void OnKey(const KeyEvent& event);
  void OnLeaving();
  void FrameLanes();

  Lanes CurrentLanes() const override;
  std::unique_ptr<FighterLook> NewFighter(const std::string& avatarName) override;
  std::unique_ptr<MissileLook> NewMissile(const std::string& asset, Vec2 scale) override;
  void ShowWave(const std::string& description) override;
  void ShowScore(int total) override;
  void ShowEnd(int total, bool won) override;

  PackageUse bars_;
  std::optional<MiniGame> game_;
  Keys keys_;
  bool ticking_ = false;
};

/// Null in any other mode.
inline ModMiniGame* GetCurMiniGameMod() { return ModMiniGame::Find(); }

}  // namespace vextor

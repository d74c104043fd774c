/*
 * Plays the game frame by frame. Tick moves the bullets, bombs, enemies and hero in turn and then,
 * while the game is undecided, lets the launchers add new enemies. The lists are the shared state:
 * fighters add bullets through Fire, deaths add bombs, and each list is cleared of what is
 * finished during its own pass. A dead boss leads to the next wave, or to the win if there is
 * none; a dead hero leads to the loss.
 */
#include "game/shooter/MiniGame.h"

namespace vextor {
namespace {

/// Gives each its frame, the newest first, and drops those for which `ends` answers true.
template <class T>
void TickNewestFirst(std::list<T>& all, const auto& ends) {
  // The iterator is stepped back before use, and erase returns the element after the erased one,
  // so the next step back reaches the next older element. Elements added at the end during the
  // pass wait for the next frame.
  for (auto one = all.end(); one != all.begin();) {
    if (ends(*--one)) one = all.erase(one);
  }
}

}  // namespace

// The hero's constructor already uses the view and the lanes, so tables and view must stay
// declared before mainAvatar.
MiniGame::MiniGame(const MiniGameDataSet& tables, ShooterView& view)
    : tables(tables), view(view), mainAvatar(*this), bulletOutOfView_(tables.GetFloatVal("bullet_out_of_view")) {
  for (int lane = 0; lane < Lanes::count; ++lane) enemyLauncher_.emplace_back(*this, lane);
}

void MiniGame::Tick(float seconds) {
  using enum MiniGameStatus;
  constexpr float endDelay = 2;
  if (state_ == GameWin || state_ == GameLoss) {
    endTime_ += seconds;
    if (endTime_ > endDelay) OnGameEnd(state_ == GameWin);
  }

  TickBullets(seconds);
  TickBombs(seconds);
  const bool bossGone = TickEnemies(seconds);
  if (bossGone) KillAllEnemy();
  mainAvatar.Tick(seconds);
  // The loss is settled before the change of wave, so a boss that gets through and takes the last
  // hp brings no win, even in the last wave.
  if (state_ == GameRuning && mainAvatar.IsDead()) state_ = GameLoss;
  if (state_ != GameRuning) return;

  for (EnemyLauncher& launcher : enemyLauncher_) {
    launcher.Tick(seconds);
    // The change stands between Tick and Launch, so the boss of a new wave is sent in this same
    // frame. Win returns before anything more is launched.
    if (bossGone && launcher.IsMainIndex() && !launcher.ChangeNewWave()) return Win();
    launcher.Launch();
  }
}

void MiniGame::TryMoveTo(int lane) {
  // A step beyond the outer lanes is ignored and does not wrap round. A hero that has fallen down
  // may still change lane.
  if (mainAvatar.IsDead() || lane < 0 || lane >= Lanes::count) return;
  mainAvatar.MoveTo(view.CurrentLanes().MainAvatarPos(lane), lane);
}

void MiniGame::Fire(int bulletId, Vec3 from, int lane) {
  const MiniGameBulletData* row = tables.GetMiniBulletData(bulletId);
  if (row && !row->bulletname.empty()) bulletList.emplace_back(view, *row, from, lane);
}

void MiniGame::AddEffectToAllEnemy(int speedUp, const MiniAvatar_Enemy& except) {
  for (MiniAvatar_Enemy& enemy : enemyList) {
    if (!enemy.IsDead() && &enemy != &except) enemy.AddSpeedUp(speedUp);
  }
}

void MiniGame::RemoveEffectToAllEnemy() {
  for (MiniAvatar_Enemy& enemy : enemyList) enemy.RemoveSpeedUp();
}

void MiniGame::TickBullets(float seconds) {
  TickNewestFirst(bulletList, [&](MiniBullet& bullet) {
    if (bullet.IsGone()) return true;
    bullet.Tick(seconds, bulletOutOfView_);
    if (bullet.IsEnemyBullet()) {
      bullet.CheckHit(mainAvatar);
    } else {
      // The list is in order of launch, so of several enemies within reach the oldest is struck,
      // not the nearest.
      for (MiniAvatar_Enemy& enemy : enemyList) {
        if (bullet.CheckHit(enemy)) break;
      }
    }
    if (bullet.IsEnd()) bullet.OnDestory();
    return bullet.IsEnd();
  });
}

void MiniGame::TickBombs(float seconds) {
  TickNewestFirst(bombList, [&](MiniBomb& bomb) {
    // A bomb does its damage once, in its first tick, and to enemies alone; after that it is kept
    // just for its remaining time.
    if (!bomb.IsBoomed()) {
      bomb.Boom();
      for (MiniAvatar_Enemy& enemy : enemyList) {
        if (bomb.CheckHit(enemy)) enemy.OnHit(tables.GetIntVal("bomb_hit"));
      }
    }
    bomb.Tick(seconds);
    return bomb.NeedDestory();
  });
}

/// Tells whether a boss has died, or has got through and is away.
bool MiniGame::TickEnemies(float seconds) {
  bool bossGone = false;
  TickNewestFirst(enemyList, [&](MiniAvatar_Enemy& enemy) {
    const MiniAvatarType type = enemy.enemyData.avatartype;
    enemy.Tick(seconds);
    if (!enemy.IsDead()) {
      // An enemy that gets through is removed without CountDeath, so it costs hp and gives no
      // score.
      const bool gotThrough = enemy.GetPosition().x <= 0;
      if (gotThrough) mainAvatar.DecHp(enemy.enemyData.costhp);
      bossGone |= gotThrough && type == MiniAvatarType::Enemy_Boss;
      return gotThrough;
    }
    // A body stays in the list for a while, and the flag keeps it from being scored again in each
    // frame.
    if (!enemy.bCheckDead) {
      CountDeath(enemy);
      bossGone |= type == MiniAvatarType::Enemy_Boss;
    }
    // A red one goes at once, as its bomb takes its place; the others lie until their time is
    // over.
    return type == MiniAvatarType::Enemy_RedSangShi || enemy.NeedDestory();
  });
  return bossGone;
}

void MiniGame::CountDeath(MiniAvatar_Enemy& enemy) {
  enemy.bCheckDead = true;
  AddScore(enemy.enemyData.score);
  if (enemy.enemyData.avatartype == MiniAvatarType::Enemy_YellowSangShi) mainAvatar.StartSuperBullet();
  if (enemy.enemyData.avatartype == MiniAvatarType::Enemy_RedSangShi)
    bombList.emplace_back(view, enemy.GetPosition(), tables.GetFloatVal("bomb_check_dis"));
}

void MiniGame::AddScore(int64_t score) {
  using Limits = std::numeric_limits<int>;
  totalScore_ = std::clamp<int64_t>(totalScore_ + score, Limits::min(), Limits::max());
  view.ShowScore(totalScore_);
}

/// They are counted in the next frame.
void MiniGame::KillAllEnemy() {
  // Taking all its hp turns a living enemy to Dead; for one that is dead the loss is 0 and its
  // timer runs on.
  for (MiniAvatar_Enemy& enemy : enemyList) enemy.DecHp(enemy.Hp());
}

void MiniGame::Win() {
  state_ = MiniGameStatus::GameWin;
  // The lower launcher may have sent an enemy earlier in this frame, after the boss was gone, so
  // the field is emptied again.
  KillAllEnemy();
  bulletList.clear();
  bombList.clear();
  // With a score_per_hp of 10 and 60 hp left this adds 600. The product is 64 bits wide, and
  // AddScore clamps the sum to an int.
  AddScore(int64_t{tables.GetIntVal("score_per_hp")} * mainAvatar.Hp());
}

void MiniGame::OnGameEnd(bool won) {
  // Leaving GameWin or GameLoss keeps Tick from reporting the end a second time.
  state_ = MiniGameStatus::GameEnd;
  view.ShowEnd(totalScore_, won);
  if (won) mainAvatar.ChangeState(MiniAvatarState::WinPos);
}

}  // namespace vextor

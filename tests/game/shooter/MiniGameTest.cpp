#include "engine/Random.h"
#include "framework/tables/LoadedTable.h"
#include "game/shooter/MiniGame.h"
#include "tests/support/ClockTest.h"

namespace vextor {
namespace {

/// Enemies 1 to 3 are plain, red and yellow; 4 shoots; 5 and 6 are bosses; 7 lacks the offsets of its volley.
constexpr char shooterRows[] = R"(
  "constantDatas": [[1, "score_per_hp", "10"], [2, "bullet_interval", "0.5"], [3, "super_bullet_time", "2"],
                    [4, "bullet_out_of_view", "1450"], [5, "bomb_hit", "15"], [6, "bomb_check_dis", "250"]],
  "bulletDatas": [{"id": 1, "bulletname": "b", "speed": 900, "checkdis": 50, "damage": 10},
                  {"id": 2, "bulletname": "b", "bullettype": 1, "speed": 900, "checkdis": 50, "damage": 25},
                  {"id": 3, "bulletname": "b", "bullettype": 2, "speed": 400, "checkdis": 40, "damage": 5, "effect": 1}],
  "enemyDatas": [{"id": 1, "avatartype": 2, "hp": 20, "speed": 100, "score": 1, "costhp": 30},
                 {"id": 2, "avatartype": 3, "hp": 20, "score": 2},
                 {"id": 3, "avatartype": 4, "hp": 20, "score": 4},
                 {"id": 4, "avatartype": 5, "hp": 999, "speed": 10, "skilltype": 1, "skillcount": 1, "skillparams": ["3"],
                  "changelayerrate": 100},
                 {"id": 5, "avatartype": 6, "hp": 50, "score": 100, "skilltype": 3, "skillcount": 1, "skilltime": 1,
                  "afterskilltime": 9, "skillparams": ["80"]},
                 {"id": 6, "avatartype": 6, "hp": 50, "score": 500, "skilltype": 2, "skillcount": 1, "afterskilltime": 9,
                  "skillparams": ["3", "0", "-300"]},
                 {"id": 7, "avatartype": 6, "hp": 50, "skilltype": 2, "skillcount": 1, "skillparams": ["3"]}],)";

class ShooterRules : public ClockTest, public ShooterView {
 protected:
  static constexpr float frame = 0.02f;

  void Begin(const std::string& waves = R"({"id": 1})") {
    game.reset();
    rows_.emplace(std::string("{") + shooterRows + R"("waveDatas": [)" + waves + "]}");
    game.emplace(Table<MiniGameDataSet>(), *this);
  }
  void Play(float seconds) {
    for (int frames = std::lround(seconds / frame); frames > 0; --frames) game->Tick(frame);
  }
  MiniAvatar_Enemy& Place(int id, float x, int lane) {
    const Vec3 at{x, CurrentLanes().EnemyLaunchPos(lane).y, 0};
    return game->enemyList.emplace_back(*game, *game->tables.GetMiniEnemyData(id), 0, at, lane);
  }
  std::vector<float> EnemyBulletsAt() const {
    std::vector<float> places;
    for (const MiniBullet& bullet : game->bulletList) {
      if (bullet.IsEnemyBullet()) places.push_back(bullet.GetPosition().x);
    }
    return places;
  }

  void ShowWave(const std::string& description) override { waves += description; }
  void ShowEnd(int total, bool won) override { ends.emplace_back(total, won); }

  std::string waves;
  std::vector<std::pair<int, bool>> ends;

 private:
  std::optional<LoadedTable<MiniGameDataSet>> rows_;

 protected:
  std::optional<MiniGame> game;
};

TEST_F(ShooterRules, ABossTakesItsWaveAlongAndTheLastOneWinsTheGame) {
  Begin(R"({"id": 1, "effectsec": 1, "description": "a"}, {"id": 2, "boss": 5, "description": "b"},
           {"id": 3, "boss": 6, "description": "c"})");
  Place(1, 5, 2);  // gets through, for 30
  Play(0.96f);
  EXPECT_EQ(waves, "a");
  Place(1, 1400, 2);
  game->TryMoveUp();
  Play(0.1f);
  EXPECT_EQ(waves, "ab");
  for (int frames = 0; waves != "abc" && frames < 500; ++frames) Play(frame);
  EXPECT_EQ(game->TotalScore(), 100);
  Play(frame);
  EXPECT_EQ(game->TotalScore(), 101);

  game->enemyList.back().DecHp(50);
  Play(1.98f);
  EXPECT_THAT(ends, testing::IsEmpty());
  Play(5);
  EXPECT_THAT(ends, testing::ElementsAre(std::pair(601 + 70 * 10, true)));
  EXPECT_EQ(game->mainAvatar.State(), MiniAvatarState::WinPos);
}

TEST_F(ShooterRules, ABossThatGetsThroughEndsItsWaveToo) {
  Begin(R"({"id": 1, "boss": 6, "description": "a"}, {"id": 2, "description": "b"})");
  Play(frame);
  game->enemyList.back().MoveTo({}, Lanes::middle);
  Play(2 * frame);
  EXPECT_EQ(waves, "ab");
}

TEST_F(ShooterRules, TheOuterLanesKeepTheFirstWaveAndAnIdWithoutAWeightNeverComes) {
  Random::Seed(7);
  Begin(R"({"id": 1, "enemyrate": [2, 0, 3, 5, 4], "intervaldown": 0.1, "intervalup": 0.2},
           {"id": 2, "enemyrate": [1, 1], "intervaldown": 0.1, "intervalup": 0.2, "speedrefix": 0.5})");
  Play(1);
  ASSERT_GE(game->enemyList.size(), 12u);
  for (const MiniAvatar_Enemy& enemy : game->enemyList) {
    EXPECT_EQ(enemy.enemyData.id, enemy.CurIndex() == 1 ? 1 : 3);
    EXPECT_EQ(enemy.Speed(), enemy.CurIndex() == 1 ? 150 : 0);
  }
}

TEST_F(ShooterRules, ARedEnemysBombHitsOnceAcrossLanesAndAYellowOneLeavesSuperBullets) {
  Begin();
  const MiniAvatar_Enemy &near = Place(3, 1300, 2), &far = Place(3, 1360, 2);
  Place(2, 1200, 1).DecHp(20);
  Play(1);
  EXPECT_EQ(game->enemyList.size(), 2u);
  EXPECT_EQ(near.Hp(), 5);
  EXPECT_EQ(far.Hp(), 20);

  for (MiniAvatar_Enemy& yellow : game->enemyList) yellow.DecHp(20);
  Play(1);
  EXPECT_EQ(game->bulletList.back().bulletData.id, 2);
  Play(1.6f);  // two kills do not make four seconds
  EXPECT_EQ(game->bulletList.back().bulletData.id, 1);
  EXPECT_TRUE(game->enemyList.empty() && game->bombList.empty());
}

TEST_F(ShooterRules, AShotKnocksTheHeroOverForASecondAndItsShooterChangesLanes) {
  Begin();
  const MiniAvatar_Enemy& shooter = Place(4, 400, 0);
  Play(0.6f);
  EXPECT_EQ(shooter.CurIndex(), 1);
  EXPECT_EQ(shooter.GetPosition().y, 314);
  EXPECT_EQ(game->mainAvatar.Hp(), 95);
  Play(0.7f);
  EXPECT_EQ(game->mainAvatar.State(), MiniAvatarState::FallDown);
  Play(0.3f);
  EXPECT_EQ(game->mainAvatar.State(), MiniAvatarState::Shot);
  EXPECT_THAT(EnemyBulletsAt(), testing::IsEmpty());  // it had one shot
}

TEST_F(ShooterRules, TheSpeedUpEndsOnlyForThoseWhoHadIt) {
  Begin();
  const MiniAvatar_Enemy &early = Place(1, 1400, 2), &boss = Place(5, 1400, 1);
  Play(0.5f);
  const MiniAvatar_Enemy& late = Place(1, 1400, 2);
  EXPECT_EQ(early.Speed(), 180);
  EXPECT_EQ(boss.Speed(), 0);
  Play(1);
  EXPECT_EQ(early.Speed(), 100);
  EXPECT_EQ(late.Speed(), 100);
}

TEST_F(ShooterRules, AVolleyNeverComesAbreastAndOneWithoutOffsetsIsNotFired) {
  for (uint32_t seed = 0; seed < 40; ++seed) {
    Random::Seed(seed);
    Begin();
    Place(6, 1000, 1);
    Place(7, 1200, 1);
    Play(2 * frame);
    EXPECT_THAT(EnemyBulletsAt(), testing::AllOf(testing::SizeIs(3), testing::Contains(1000), testing::Contains(700)));
  }
}

}  // namespace
}  // namespace vextor

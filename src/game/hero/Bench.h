// Where a hero is fed others: the head, five slots of material, what they come to, and whether it may be done.
#pragma once

#include <array>

#include "engine/Capped.h"
#include "engine/Signal.h"
#include "game/common/Refusal.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

inline constexpr int maxHeroStar = 6;

bool IsMaxLv(const NormalHero& hero);    ///< for its stars
bool IsFinalLv(const NormalHero& hero);  ///< the highest level of the highest star
bool CanUpStar(const NormalHero& hero);  ///< as far as its stars and level go
Refusal WhyNoStar(const NormalHero& hero);
bool SkillIsFull(const NormalHero& hero);
/// Without a head: whether it raises a skill of anybody.
bool RaisesSkillOf(const NormalHero* head, const NormalHero& material);

enum class HeroDevelopWarningEnum { Null, RareHero, MaxLvHero, UpStarHero, UpSkillHero };

struct HeroDevelopItemArg {
  std::vector<HeroPtr> heros;
  HeroDevelopWarningEnum type = HeroDevelopWarningEnum::Null;
};

/// Of the popup that asks before precious heroes are fed.
struct HeroDevelopWarningWindowArg {
  bool Needed() const { return !text.empty() || !items.empty(); }

  std::string text;
  std::vector<HeroDevelopItemArg> items;
  Action confirmCall;
};

/// Of the popup that names a better use for a hero who is picked for a level-up.
struct HeroDevelopSelectHeroWindowArg {
  HeroPtr hero;
  Action confirmCall;
};

enum class Growth { Level, Star };

class Bench {
 public:
  static constexpr int countOfDevelopeHero = 5;
  using Slots = std::array<HeroPtr, countOfDevelopeHero>;

  /// The first hero becomes the head, the others take the lowest empty slot.
  [[nodiscard]] Refusal Place(const HeroPtr& hero);
  void Remove(int slot);
  void ClearMaterials();
  void Clear() { *this = {}; }
  /// Takes its heroes from the mirror anew. Those that are gone, or may no longer be used up, leave.
  void Renew();

  const HeroPtr& Head() const { return head_; }
  const Slots& AllSlots() const { return slots_; }
  std::vector<HeroPtr> Materials() const;
  bool IsHead(int64_t guid) const { return head_ && head_->GetGUID() == guid; }
  /// -1 for a hero who is in none.
  int SlotOf(int64_t guid) const;

  int64_t MaterialExp() const;
  /// With what the head has gathered in its level.
  int64_t GetCurCountOfExp() const { return head_ ? CappedSum(head_->GetExp(), MaterialExp()) : 0; }
  /// The same, as if no material were of a kind that gives more.
  int64_t GetCurSeletHeroExpCount() const;
  /// With the plain experience of one more material; for the head, only what it has gathered.
  int64_t GetCurSeletHeroExp(const NormalHero& hero) const;
  bool IsOverSpHero() const;  ///< a rare hero is among the materials
  bool ContainRareEquip() const;
  int64_t Gold(Growth growth) const;
  bool IsCanUpLv() const;

  struct Preview {
    bool operator==(const Preview&) const = default;

    int level = 0;
    int percent = 0;  ///< of that level; 0 for the last that the tables have
  };
  Preview GetUpLv() const;

  /// Whether material was added after the last level had been reached.
  bool HasSurplus() const { return countAtLastLevel_ > 0 && std::ssize(Materials()) > countAtLastLevel_; }

  Refusal WhyNot(Growth growth) const;
  /// What the player has to agree to first, if anything. Its confirmCall sends the request for the bench as it is now.
  HeroDevelopWarningWindowArg Warning(Growth growth) const;
  /// Of a level-up that can no longer raise the head's level.
  std::string ShowConfirmMsg() const;

  /// The same request behind AskAboutRareFood.
  void FeedAfterQuestions(Growth growth) const;

 private:
  void NoteLastLevel();
  Refusal WhyNotStarUp() const;
  Action Request(Growth growth, OptEquipType equipment) const;

  HeroPtr head_;
  Slots slots_;
  int countAtLastLevel_ = 0;  // how many materials it took; 0 while they fall short
};

/// A hero's values before it is fed, for the results to compare with.
struct HeroPro {
  static HeroPro Of(const HeroInfo& hero);

  int64_t atk = 0, hp = 0, defen = 0;
  int lv = 0, star = 0;
  int64_t guid = 0, exp = 0;
  std::vector<int> skillLvs;
};

struct SkillGain {
  bool operator==(const SkillGain&) const = default;

  int slot = 0, from = 0, to = 0;
};
std::vector<SkillGain> SkillGains(const HeroPro& before, const HeroInfo& after);

/// Sends the same request behind two plain questions: first whether the rare ones among these heroes may go...
void AskAboutRareFood(Growth growth, int64_t head, const std::vector<int64_t>& feedHeros,
                      const std::vector<HeroPtr>& heros);
/// ... and then what happens to the equipment that they wear.
void AskAboutWornFood(Growth growth, int64_t head, const std::vector<int64_t>& feedHeros,
                      const std::vector<HeroPtr>& heros);

}  // namespace vextor

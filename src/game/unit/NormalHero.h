// A hero, the player's or another's, with the equipment that it wears. Scripts can replace each of its functions.
#pragma once

#include <map>

#include "game/bag/ServerEquipData.h"
#include "game/hero/HeroRecords.h"
#include "game/unit/HeroBase.h"

namespace vextor {

struct HeroPropertyTableData;

class NormalHero : public HeroWith<HeroInfo> {
 public:
  explicit NormalHero(const HeroInfo& record) { Init(record); }

  /// Takes a newer record and looks its row up. The equipment stays until it is built again.
  void Init(const HeroInfo& record);

  int64_t GetGUID() const override;
  int GetConfigId() const override;
  HeroTypeEnum GetType() const override;
  int GetNormalHeroGroupId() const override;
  int GetLevel() const override;
  int GetStar() const override;
  int64_t GetExp() const override;
  void SetExpAndLv(int level, int64_t exp) override;
  int GetFashionId() const override;
  void SetFashionId(int fashionId) override;
  std::vector<int> GetSkillIdList() const override;
  int GetSkillIdByIndex(int slot) const override;
  int64_t GetAnabasisInstanceHeroBlood() const override;
  void SetAnabasisInstanceHeroBlood(int blood) override;
  void SetSecretAreaHeroBlood(int blood) override;
  bool GetSecretAreaHeroIsExplore() const override;

  /// The table's row for its star and level; null when there is none.
  const HeroPropertyTableData* Property() const;
  /// Of that row, for a PropertyEnum; 0 where the table has nothing.
  int GetBaseAttr(int index) const;
  bool IsAwake() const;

  /// Whether it is the one that the player lends to friends.
  bool IsAssistHero() const;

  /// The player's own heroes wear pieces of the bag; the record of another's hero brings its pieces along.
  void BuildEquipFromBag();
  void BuildEquipFromInfo();

  /// Null for an empty place.
  EquipPtr GetEquip(int type, int part) const;
  EquipPtr GetArmor(int part) const;
  EquipPtr GetAccessory(int part) const;
  bool ContainRareEquip() const;

  // Only armour counts towards a suit.
  int GetSuitPartCount(int suitId) const;
  std::map<int, int> GetAllSuitEffect() const;  ///< complete sets by suit id

  /// By star, level, quality and guid; below 0 when `a` comes first.
  static int OrderAsc(const NormalHero& a, const NormalHero& b);
  static int OrderDes(const NormalHero& a, const NormalHero& b);

  std::vector<EquipPtr> armorList, accessoryList;
};

}  // namespace vextor

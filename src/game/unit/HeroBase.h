// What heroes, leaders and guardian beasts have in common, so that teams and battles can treat them alike.
// Each wraps the server's record of the unit. The server works out the attributes; they are in that record.
#pragma once

#include <cstdint>
#include <vector>

#include "game/hero/HeroEnums.h"

namespace vextor {

struct HeroMainTableData;

class HeroBase {
 public:
  virtual ~HeroBase() = default;

  virtual int64_t GetGUID() const = 0;
  virtual int GetConfigId() const = 0;
  virtual HeroTypeEnum GetType() const = 0;
  virtual int GetNormalHeroGroupId() const;  ///< shared by a hero and its awakened form

  virtual int GetLevel() const = 0;
  virtual int GetStar() const { return 1; }
  virtual int64_t GetExp() const { return 0; }
  virtual void SetExpAndLv(int /*level*/, int64_t /*exp*/) {}

  virtual int GetFashionId() const = 0;
  virtual void SetFashionId(int fashionId) = 0;

  virtual std::vector<int> GetSkillIdList() const = 0;
  virtual int GetSkillIdByIndex(int /*slot*/) const { return 0; }

  // Health carries over from fight to fight in the expedition (0: unhurt, below 0: fallen) and in the secret area.
  virtual int64_t GetAnabasisInstanceHeroBlood() const = 0;
  virtual void SetAnabasisInstanceHeroBlood(int blood) = 0;
  virtual void SetSecretAreaHeroBlood(int blood) = 0;
  virtual bool GetSecretAreaHeroIsExplore() const { return false; }

  const HeroMainTableData* heroMain = nullptr;  ///< null when the tables do not know the unit
};

/// The part of HeroBase that every record answers in the same way.
template <class Info>
class HeroWith : public HeroBase {
 public:
  int64_t GetGUID() const override { return info.guid; }
  int GetConfigId() const override { return info.config_id; }
  int GetLevel() const override { return info.level; }
  int GetFashionId() const override { return info.fashion_id; }
  void SetFashionId(int fashionId) override { info.fashion_id = fashionId; }
  int64_t GetAnabasisInstanceHeroBlood() const override { return info.attr->InitHp; }
  void SetAnabasisInstanceHeroBlood(int blood) override { info.attr.Edit().InitHp = blood; }
  void SetSecretAreaHeroBlood(int blood) override { info.attr.Edit().InitHp_SecretArea = blood; }

  Info info;
};

}  // namespace vextor

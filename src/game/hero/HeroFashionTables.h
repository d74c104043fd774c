// Skins.
#pragma once

#include "framework/tables/Table.h"
#include "game/bag/ItemTables.h"

namespace vextor {

struct HeroFashionMainTableData {
  IItem AsItem() const {
    return {.itemId = id, .icon = icon, .name = fashionname, .des = des, .quality = colorQuality, .maxValue = -1};
  }

  int id = 0;
  int heroType = 0;
  int herogroupid = 0;
  int fashionSort = 0;
  int spineSort = 0;
  int propertytype_1 = 0, addtype_1 = 0, value_1 = 0;
  int propertytype_2 = 0, addtype_2 = 0;
  TextId fashionname = 0;
  TextId des = 0;
  std::string tag;
  int colorQuality = 0;
  int tagQuality = 0;
  int isAwake = 0;
  int timelineChange = 0;
  TextId heroname = 0;
  std::string icon;
  int prefabname = 0;
  std::string extraVoice;
  std::string replaceVoice;
  std::string replaceSkillIcon;
  std::string picname;
  std::string shoppic;
  int obtin = 0;
  std::string parameter;
  int display = 0;
  std::string replacetimeline;
};

/// A skin as an item.
struct HeroFashionCardTableData {
  int id = 0;
  int heroType = 0;
  int fashiontype = 0;
  int fashiontime = 0;
  int fashionid = 0;
  int icon = 0;
  int pagetype = 0;
  int returnid = 0;
  int returnnum = 0;
};

/// When a skin is on sale.
struct HeroFashionDisplayTableData {
  int id = 0;
  std::string starttime;
  std::string endtime;
};

struct HeroFashionDataSet {
  static constexpr TableName table{"HeroFashionData", "heroFashionDataSet"};

  const HeroFashionMainTableData* GetHeroFashionMainData(int id) const { return HeroFashionMainList.Find(id); }
  const HeroFashionCardTableData* GetHeroFashionCardData(int id) const { return HeroFashionCardList.Find(id); }
  const HeroFashionDisplayTableData* GetHeroFashionDisplayData(int id) const { return HeroFashionDisplayList.Find(id); }

  KeyedRows<HeroFashionMainTableData> HeroFashionMainList;
  KeyedRows<HeroFashionCardTableData> HeroFashionCardList;
  KeyedRows<HeroFashionDisplayTableData> HeroFashionDisplayList;
};

}  // namespace vextor

// An item or a reward as icons and tips show it. A view is a value, and shows the state in which it was made.
#pragma once

#include <variant>

#include "game/bag/ItemTables.h"
#include "game/beast/BeastRecords.h"
#include "game/hero/HeroRecords.h"

namespace vextor {

/// An item's id and amount, with the few numbers that an icon needs.
struct ItemBriefInfo {
  /// With the numbers that the tables give such an item when it is new; those that they lack stay 0.
  static ItemBriefInfo Create(int itemId, int count);

  int itemId = 0;
  int type = 0;  ///< an Item_Type; 0: that of the id
  int count = 0;
  int quality = 0;  ///< 0: that of the item's row
  int starLevel = 0;
  int level = 0;
  int awaken = 0;  ///< 1 for an awakened form
  int levelMax = 0;
  TextId showname = 0;  ///< a material's short name
};

class ClientItemData {
 public:
  explicit ClientItemData(const ItemBriefInfo& info);

  // Of what somebody owns: its own record counts before the tables.
  ClientItemData(const ItemBriefInfo& info, const HeroInfo& hero);
  ClientItemData(const ItemBriefInfo& info, const GodBeastInfo& beast);
  ClientItemData(const ItemBriefInfo& info, const equipInfo& piece);

  /// The HeroInfo, GodBeastInfo or equipInfo that it was made with; null when it was not.
  template <class Info>
  const Info* Record() const {
    return std::get_if<Info>(&record_);
  }

  /// Nothing for an id that no table describes; its id, name and description are then -1.
  const std::optional<IItem>& GetItem() const { return item_; }
  int GetItemId() const { return shown_.itemId; }  ///< of a hero or a beast: its config id
  TextId GetName() const { return item_ ? item_->name : -1; }
  TextId GetDes() const { return item_ ? item_->des : -1; }

  std::string_view GetIcon() const { return icon_; }
  int GetItemType() const { return shown_.type; }
  TextId GetShowName() const { return shown_.showname; }
  int GetCount() const { return shown_.count; }
  int GetQuality() const { return shown_.quality; }
  int GetStarLevel() const { return shown_.starLevel; }
  int GetLevel() const { return shown_.level; }
  bool GetIsLevelMax() const { return shown_.level == shown_.levelMax; }
  int GetIsAwaken() const { return shown_.awaken; }

 private:
  void ShowUnit(int configId, int level, int star);

  ItemBriefInfo shown_;
  std::optional<IItem> item_;
  std::string_view icon_;  // points into the tables
  std::variant<std::monostate, HeroInfo, GodBeastInfo, equipInfo> record_;
};

}  // namespace vextor

// What all icons of items have in common. ClientRewardListTool fills a list with the kind that suits each item.
//
//   ui["prize"].As<IconItem>().Init(itemId, 5, {.shownum = true, .usetip = true});
#pragma once

#include "engine/ui/Widget.h"
#include "game/bag/ClientItemData.h"

namespace vextor {

struct IconStyle {
  bool operator==(const IconStyle&) const = default;

  bool shownum = false;
  bool usetip = false;  ///< a tap opens the tip that suits the item
};

class IconBase : public Widget {
 public:
  /// The package item of the icon for an Item_Type.
  static std::string_view GetResource(int itemType);

  /// A new icon, to be Put somewhere. Cards of beasts and buffs get that of a plain item. Null if it is no icon.
  static IconBase* Create(int itemType);

  void Init(const ClientItemData& data, IconStyle style = {});
  void Init(int itemId, int count, IconStyle style = {}) {
    Init(ClientItemData(ItemBriefInfo::Create(itemId, count)), style);
  }

  const std::optional<ClientItemData>& GetData() const { return data_; }

 protected:
  virtual void Fill(const ClientItemData& data, IconStyle style) = 0;

 private:
  std::optional<ClientItemData> data_;
};

}  // namespace vextor

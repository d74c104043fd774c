// What all icons of items have in common. A door binds each kind to its package item: client.Component<IconItem>().
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

class ClientItemData;

struct IconStyle {
  bool operator==(const IconStyle&) const = default;

  bool shownum = false;
  bool usetip = false;  ///< a tap opens the tip that suits the item
};

class IconBase : public Widget {
 public:
  /// The package item of the icon for an Item_Type.
  static std::string_view GetResource(int itemType);

  virtual void Init(const ClientItemData& data, IconStyle style) = 0;
};

}  // namespace vextor

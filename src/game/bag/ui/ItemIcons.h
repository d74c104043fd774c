// The six kinds of icon, and the slot that can be any of three.
#pragma once

#include "game/bag/ui/IconBase.h"

namespace vextor {

class IconItem : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/ItemIcon2";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

class IconFashion : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/FashionIcon";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

class IconEquipCard : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/EquipCardIcon";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

class IconHeroCard : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/HeroCardIcon";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

/// Pieces of a hero, or a guardian beast.
class IconHeroPieceBeast : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/PieceIcon";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

class IconBuff : public IconBase {
 public:
  static constexpr std::string_view item = "ui://CommonTools/BuffIcon";

 private:
  void Fill(const ClientItemData& data, IconStyle style) override;
};

/// A hero's card, a hero's pieces, or anything else as a plain item with the plain tip.
class CommonIcon : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CommonIcon";

  void Init(const ClientItemData& data, IconStyle style = {});
  void Init(int itemId, int count, IconStyle style = {}) {
    Init(ClientItemData(ItemBriefInfo::Create(itemId, count)), style);
  }
};

}  // namespace vextor

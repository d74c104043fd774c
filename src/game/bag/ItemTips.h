// Opens the popups that explain an item.
#pragma once

namespace vextor {

class ClientItemData;

/// The tip that suits the item: that of heroes, of beasts, of skins, or else the plain one.
void ShowTip(const ClientItemData& item);
void ShowItemTip(const ClientItemData& item);
void ShowFashionTip(const ClientItemData& skin);
void ShowHeroAndCardTip(const ClientItemData& hero);
void ShowEquipTip(const ClientItemData& piece);
void ShowGodBeastTip(const ClientItemData& beast);

}  // namespace vextor

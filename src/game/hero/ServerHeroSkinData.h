// The skins that the player owns, by hero group.
#pragma once

#include "engine/Signal.h"
#include "framework/Keyed.h"
#include "game/hero/HeroMessages.h"

namespace vextor {

struct HeroFashionMainTableData;

class ServerHeroSkinData {
 public:
  /// It takes the skins among the items that reach the bag.
  ServerHeroSkinData();

  void RequireData() const;

  /// Forgets all skins and asks for them again.
  void RefreshSkin();
  void Clear() { groups_ = {}; }

  /// Groups that the reply does not name stay as they are.
  void InitHeroSkinDataFromServer(const GameMessage_GCGetFashionListRET& reply);

  /// Keeps a skin that has come as an item, and shows it.
  void AddHeroSkin(const itemInfo& skin);
  static void ShowSkinGetWindow(const HeroFashionMainTableData& skin, bool ownedAlready);

  const std::vector<fashionlist>& GetHeroSkinList() const { return groups_.All(); }
  const std::vector<itemInfo>* GetHeroSkinByGroupId(int group) const;  ///< null for a group without any
  bool HaveFashion(int fashionId) const;

 private:
  Keyed<fashionlist, &fashionlist::heroid> groups_;
  Subscription arrivals_;
};

}  // namespace vextor

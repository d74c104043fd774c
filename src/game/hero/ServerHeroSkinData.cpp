#include "game/hero/ServerHeroSkinData.h"

#include "framework/windows/UIManager.h"
#include "game/bag/ServerBagData.h"
#include "game/hero/HeroEvents.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroRequests.h"
#include "game/player/ServerDataManager.h"

namespace vextor {

ServerHeroSkinData::ServerHeroSkinData()
    : arrivals_(RegisterEvent(OnSkinItem, {this, &ServerHeroSkinData::AddHeroSkin})) {}

void ServerHeroSkinData::RequireData() const { SendGetFashionList(0, 0); }

void ServerHeroSkinData::RefreshSkin() {
  Clear();
  RequireData();
}

void ServerHeroSkinData::InitHeroSkinDataFromServer(const GameMessage_GCGetFashionListRET& reply) {
  for (const fashionlist& group : reply.herofashion) groups_.Set(group);
}

void ServerHeroSkinData::AddHeroSkin(const itemInfo& skin) {
  const auto* row = Table<HeroFashionDataSet>().GetHeroFashionMainData(skin.id);
  if (!row) return;
  fashionlist group = groups_.Get(row->herogroupid);
  group.heroid = row->herogroupid;
  const auto held = std::ranges::find(group.fashions, *skin.id, &itemInfo::id);
  const bool isNew = held == group.fashions.end();
  if (skin.existType != 0 || (!isNew && held->existType == 1)) return ShowSkinGetWindow(*row, true);

  if (isNew) {
    group.fashions.push_back(skin);
    groups_.Erase(row->herogroupid);  // the group that has gained last stands last
  } else {
    *held = skin;
  }
  groups_.Set(std::move(group));
  ShowSkinGetWindow(*row, false);
}

void ServerHeroSkinData::ShowSkinGetWindow(const HeroFashionMainTableData& skin, bool ownedAlready) {
  Windows().CloseEnforceWindow(EnforceWindowPage::HeroFashionWindow);
  Windows().OpenEnforceWindow(EnforceWindowPage::SkinGetWindow, SkinGetArgs{skin.id, ownedAlready});
}

const std::vector<itemInfo>* ServerHeroSkinData::GetHeroSkinByGroupId(int group) const {
  const fashionlist* owned = groups_.Find(group);
  return owned ? &owned->fashions : nullptr;
}

bool ServerHeroSkinData::HaveFashion(int fashionId) const {
  return std::ranges::any_of(groups_, [fashionId](const fashionlist& group) {
    return std::ranges::count(group.fashions, fashionId, &itemInfo::id) > 0;
  });
}

}  // namespace vextor

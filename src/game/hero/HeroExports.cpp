#include "game/hero/HeroExports.h"

#include "engine/lua/Override.h"
#include "framework/script/MessageRecords.h"
#include "framework/script/ScriptSystem.h"
#include "framework/tables/ScriptNames.h"
#include "game/common/ManagerExports.h"
#include "game/common/ui/UITool.h"
#include "game/expedition/ExpeditionMessages.h"
#include "game/hero/FeedingQuestions.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroMessages.h"
#include "game/hero/HeroPieces.h"
#include "game/hero/HeroRequests.h"
#include "game/hero/HeroTables.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/ServerHeroSkinData.h"
#include "game/player/MirrorExports.h"
#include "game/player/ServerPlayerData.h"
#include "game/secretarea/SecretRoomMessages.h"
#include "game/team/TeamRecords.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {
namespace {

void ExportSkins(Client& client) {
  using Skins = ServerHeroSkinData;
  ExportRecord<ServerHeroSkinData>(client, "serverHeroSkinData");
  client.Export<Skins>()
      .Members<&Skins::RequireData, &Skins::RefreshSkin, &Skins::InitHeroSkinDataFromServer, &Skins::AddHeroSkin,
               &Skins::ShowSkinGetWindow, &Skins::GetHeroSkinList, &Skins::GetHeroSkinByGroupId, &Skins::HaveFashion>()
      .Property("heroSkinList", &Skins::GetHeroSkinList)
      .Property("heroSkinDic",
                [](const Skins& skins) {
                  std::map<int, std::vector<itemInfo>> byGroup;
                  for (const fashionlist& group : skins.GetHeroSkinList()) byGroup[group.heroid] = group.fashions;
                  return byGroup;
                })
      .Function("SetHeroSkin", &Skins::AddHeroSkin)
      .Function("RefreshFashionList", &Skins::InitHeroSkinDataFromServer)
      .Function("GetHeroSkinListByGroupId", [](Skins& skins, int group) {
        std::vector<fashionlist> entries;
        if (const auto* owned = skins.GetHeroSkinByGroupId(group))
          entries.push_back({.heroid = group, .fashions = *owned});
        return entries;
      });
}

template <auto warn>
void ExportFeedingQuestion(Client& client) {
  using Heroes = std::vector<std::shared_ptr<NormalHero>>;
  client.Export<UIManager>().Function(nameOf<warn>, [](UIManager&, const std::optional<Heroes>& heroes, Action confirm,
                                                       Action cancel, Action otherwise) {
    if (heroes) warn(*heroes, {std::move(confirm), std::move(cancel), std::move(otherwise)});
  });
}

}  // namespace

void ExportHero(Client& client) {
  ExportSkins(client);
  ExportCollectionWindows(client);
  NameListGetters(client, "HeroDataSet",
                  {{"GetHeroStarList", "heroStarlist"}, {"GetHeroPropertyClassDataList", "heroPropertyClasslist"}});
  NameListGetters(client, "HeroFashionDataSet", {{"GetHeroFashionMains", "HeroFashionMainList"}});
  NameListGetters(client, "HeroAchivesDataSet",
                  {{"GetHeroAchives", "HeroAchivesList"},
                   {"GetHeroAchiveDisplays", "HeroAchivesDisplayList"},
                   {"GetHeroAchivesCV", "HeroAchivesCVList"}});
  NameDictionaries(client, "HeroAwakeDataSet", {{"heroAwakeMateriaDict", "heroAwakeMaterialList"}});
  ExportOnMirror<HaveEnoughHeroPiece, SendMsgSetAssistHero, SendMsgSetLockHero, SendMsgHeroLvUp, SendMsgHeroStarUp,
                 SendMsgHeroPieceCombine, SendMsgHeroAwake, SendMsgHeroAwakeMaterialSynthesis, SendGetFashionList,
                 SendEquipFashion>(client);
  client.exports->Records<HeroDevelopWindowArgs>();
  ExportQuestion<WarningHeroEquiReplaceWindowArg>(client);
  client.Export<UIManager>().Function(
      "GetHeroComment", [](UIManager&, int id, std::shared_ptr<HeroBase> hero, std::optional<std::string> fromWindow) {
        GetHeroComment(id, std::move(hero), fromWindow.value_or(""));
      });
  ExportFeedingQuestion<ShowHeroRareWarning>(client);
  ExportFeedingQuestion<ShowHeroEquiReplaceWarning>(client);
  client.Export<UITool>().Function("PlayHeroVoice",
                                   [](int hero, std::optional<int> skin) { PlayHeroVoice(hero, skin.value_or(0)); });
  NameMessageRecords(client, {{"RefreshHeroPiece", GameMessage_GCHeroPieceCombineRET::messageId},
                              {"HeroLevelUp", GameMessage_GCHeroLevelUpRet::messageId},
                              {"HeroStarUp", GameMessage_GCHeroStarUpRet::messageId},
                              {"HeroAwake", GameMessage_GCHeroAwakeRET::messageId},
                              {"HeroAwakeMaterialSynthesis", GameMessage_GCHeroAwakeMaterialSynthesisRET::messageId},
                              {"GetEquipHeroFashion", GameMessage_GCEquipFashionRET::messageId},
                              {"GetFashionList", GameMessage_GCGetFashionListRET::messageId},
                              {"HeroExtendHeroBag", GameMessage_GCExtendHeroBagRET::messageId},
                              {"LockHeroRET", GameMessage_GCLockHeroRET::messageId}});
}

}  // namespace vextor

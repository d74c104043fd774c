// What scripts get of the windows of combining, awakening, skins and the archive.
#include "engine/draw/Picture.h"
#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/common/ui/UITool.h"
#include "game/hero/Archive.h"
#include "game/hero/HeroExports.h"
#include "game/hero/HeroTables.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/hero/ui/archive/ArchiveTabs.h"
#include "game/hero/ui/archive/GroupPhotoWindows.h"
#include "game/hero/ui/awake/AwakeShowWindows.h"
#include "game/hero/ui/combine/HeroCombineWindow.h"
#include "game/hero/ui/combine/MaterialChooseWindow.h"
#include "game/hero/ui/develop/DevelopPanel.h"
#include "game/hero/ui/skin/CmptSkinPanel.h"

namespace vextor {
namespace {

/// The large figure of the pages, which grows out of almost nothing.
void GrowHeroIn(const Node& holder, const std::string& animId, int heroId) {
  constexpr float small = 0.04f, seconds = 0.2f;
  const auto* hero = Table<HeroDataSet>().GetHeroData(heroId);
  const float scale = hero ? DrawingScaleOf(*hero) : 1;
  UITool::CreateHeroSprine(holder, heroId, animId, 0, small, 0);
  holder.Zoom({scale, scale}, seconds);
}

/// Scripts name a hero by its row, or by the id.
int HeroIdOf(const LuaValue& rowOrId) {
  return rowOrId.Table() ? rowOrId.Table().Get("id").Or(0) : FromLua<std::optional<int>>(rowOrId).value_or(0);
}

void ExportRecordPageArgs(Client& client) {
  using Args = HeroAchivesWinPageArgs;
  client.Export<Args>()
      .Property(
          "heroMainTableData", [](const Args& args) { return args.heroId; },
          [](Args& args, const LuaValue& hero) { args.heroId = HeroIdOf(hero); })
      .Property(
          "heroMainTableDatas", [](const Args& args) { return args.heroIds; },
          [](Args& args, const LuaValues& heroes) {
            args.heroIds.clear();
            for (const LuaValue& hero : heroes) args.heroIds.push_back(HeroIdOf(hero));
          });
}

template <class Popup>
void ExportAwakeShow(Client& client) {
  client.Export<Popup>()
      .template Base<SmartResWindow>()
      .Function("CreateHero", [](Popup&, const std::string& animId, LuaValue /*figureBefore*/, const Node& holder,
                                 const LuaValue& hero) { GrowHeroIn(holder, animId, HeroIdOf(hero)); })
      .Function("HideMarquee", [](Popup& popup, LuaArgs) { popup.Close(); })
      .Function("CreateHero", [](Popup&, const std::string& animId, const Node& holder, std::optional<int> heroId) {
        GrowHeroIn(holder, animId, heroId.value_or(0));
      });
}

}  // namespace

void ExportCollectionWindows(Client& client) {
  client.exports
      ->Records<SkinGetArgs, HeroQualityArgs, HeroFashionArgs, HeroStrategyArgs, SynthesisArgs, AwakeShowArgs,
                AwakePromptArgs, AwakeFashionArgs, HeroAchivesPageArgs, HeroAchivesRankArgs, MaterialChooseArgs>();
  ExportRecordPageArgs(client);
  client.Export<FormSysEnum>().Values<FormSysEnum::Shop>();

  client.Export("CmptSkinPanel").Function("OnClickSkinDesItem", &CmptSkinPanel::OnClickSkinDesItem);
  client.Export("HeroAchivesRecordPage")
      .Function("OnClickShowHeroDetial", &HeroAchivesRecordPage::OnClickShowHeroDetial);
  client.Export<HeroCombineWindow>().Base<SmartResWindow>().Function(
      "GetHero", [](HeroCombineWindow&, int heroId, int level, int star, const LuaValue& taken) {
        const auto guids = FromLua<std::vector<int64_t>>(taken);
        const HeroPtr hero = FirstFreeHero({heroId, level, star}, guids);
        if (hero) taken.Table().Set(std::ssize(guids) + 1, hero->GetGUID());
        return hero;
      });
  client.Export<HeroAchiecsRankPhotoWindow>().Base<SmartResWindow>().Function(
      "TwoToOne", [](HeroAchiecsRankPhotoWindow&, SharedPicture ground, SharedPicture top) -> SharedPicture {
        if (!ground || !top) return ground;
        return std::make_shared<Picture>(TwoToOne(ground->Pixels(), top->Pixels()));
      });
  ExportAwakeShow<AwakeShowWindow>(client);
  ExportAwakeShow<AwakeFashionShowWindow>(client);
  client.Export<AwakePromptShowWindow>().Base<SmartResWindow>().Function(
      "HideMarquee", [](AwakePromptShowWindow& popup, LuaArgs) { popup.OnClose(); });
}

}  // namespace vextor

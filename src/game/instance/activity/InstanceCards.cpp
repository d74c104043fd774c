#include "game/instance/activity/InstanceCards.h"

#include "framework/windows/UIManager.h"
#include "game/bag/BagTables.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/Shortage.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/biography/PlotRules.h"
#include "game/biography/ui/PlotPages.h"
#include "game/common/CommonEnum.h"
#include "game/common/NetLoadManager.h"
#include "game/instance/activity/ComicPopups.h"
#include "game/player/ServerDataManager.h"
#include "game/player/UserClientData.h"
#include "game/story/LevelTables.h"
#include "game/story/ServerSceneData.h"

namespace vextor {
namespace {

constexpr std::string_view instancePackage = "ActivityInstanceWindow";

bool MayBeEntered(const LevelInfoData& level) {
  return Mirror<ServerSceneData>().LevelIsLock(level.id) == LevelLock::Open;
}

/// Always open: a difficulty, and a ticket for each fight.
class NormalCard : public InstanceCard {
 public:
  NormalCard(const Node& entry, ActivityInstanceData instance, CardActions actions)
      : InstanceCard(entry["details"], instance, std::move(actions)) {
    ui["loader"].Icon(instancePackage, row.picture);
    ClientRewardListTool::GetShowItemList(row.drops, ui["listReward"].Clear(), {.usetip = true});
    ui["listDifficulty"].Rows(levels.size(), [this](int place, Node entry) {
      const LevelInfoData* level = levels[place];
      entry["easy"].Text(LocalizedDataTool::GetString(level->Name));
      entry["resources"].As<ResourcesComponent>().Init(CommonEnum::StaminaId, level->physical);
      entry.Click([this, level] { Choose(*level); });
    });
    ui["numTimes"].Text("");
    OnClick("btnStar", [this] { OnClickStartFight(); });
    OnClick("btnAdd", [this] {
      if (chosen) GotoBuyEntrance(chosen->consumeProp1);
    });
  }

 private:
  void DeepInit() override {
    const int current = std::max(LevelChain(levels).open, 0);
    const Node list = ui["listDifficulty"].Index(current);
    for (int place = 0; place < std::ssize(levels); ++place)
      list[place].Page("lock", place == current ? "now" : MayBeEntered(*levels[place]) ? "unlock" : "lock");
    list.ScrollTo(current);
    Choose(*levels[current]);
  }

  void Choose(const LevelInfoData& level) {
    ShowLevel(level);
    const auto* ticket = Table<MaterialDataSet>().GetMaterialTableData(level.consumeProp1);
    ui["numTimes"].Text(ticket ? Format("{0}/{1}", Mirror<ServerBagData>().GetItemCount(ticket->id), ticket->maxvalue)
                               : "");
  }
};

/// For a time: levels that open one after another, each with a page of a comic.
class SkinCard : public InstanceCard {
 public:
  SkinCard(const Node& entry, ActivityInstanceData instance, CardActions actions)
      : InstanceCard(entry["skin"], instance, std::move(actions)) {
    ui["loader"].Icon("");
    LoadPicture();
    for (int place = 0; place < levelButtons; ++place) {
      const Node button = Button(place).Show(place < std::ssize(levels));
      if (!button.Shown()) continue;
      button["loader"].Icon(instancePackage, levels[place]->icon);
      button["text"].Text(LocalizedDataTool::GetString(levels[place]->Name));
      button.Click(life.Guard([this, place] { SelectLevel(place); }));
    }
    ui["btnStory"].Show(!row.comic.empty());
    OnClick("btnStar", [this] { OnClickStartFight(); });
    OnClick("btnReward", [this] { OpenShop(life.Guard([this] { RefreshSkinResource(); })); });
    OnClick("btnStory", [this] {
      Windows().OpenEnforceWindow(EnforceWindowPage::ActivityInstancePlotWindow,
                                  ActivityInstancePlotWindowArgs{row.id});
    });
  }

 private:
  static constexpr int levelButtons = 5;

  Node Button(int place) const { return ui[Format("btnLevel{0}", place + 1)]; }
  RowSpan<LevelInfoData> WithButtons() const { return levels.first(std::min<size_t>(levels.size(), levelButtons)); }

  void DeepInit() override {
    RefreshSkinResource();
    chain_ = LevelChain(WithButtons());
    if (chain_.open == LevelChain::none) return RefreshSkinLevelVisible();
    ui.Page("level", chain_.open);
    SelectLevel(chain_.open);
  }

  /// The first time after a level has been passed, the next one is seen to unlock.
  void FirstOpenCheck() override {
    UserClientData& device = Mirror<UserClientData>();
    if (chain_.finished == LevelChain::none || device.GetActivityInstanceOpen(levels[chain_.finished]->id)) return;
    device.UpdateActivityInstanceOpen(levels[chain_.finished]->id);

    if (chain_.finished != chain_.open) Button(chain_.open).Page("lock", "lock");
    const Action unlock =
        life.Guard([this] { Button(chain_.open).Play("unlock", life.Guard([this] { RefreshSkinLevelVisible(); })); });
    const int* text = RowAt(row.comicunlock, chain_.finished);
    if (!text) return unlock();
    Windows().OpenEnforceWindow(EnforceWindowPage::ActivityInstanceTipWindow,
                                ActivityInstanceTipWindowArgs{LocalizedDataTool::GetString(*text), unlock});
  }

  void SelectLevel(int place) {
    if (place <= chain_.open) {
      ShowLevel(*levels[place]);
      RefreshSkinLevelVisible();
    } else if (place > 0) {
      Windows().ShowPopWarning(ComicLockText(*levels[place - 1]));
    }
  }

  void RefreshSkinLevelVisible() const {
    for (int place = 0; const LevelInfoData* level : WithButtons()) {
      Button(place).Page("lock", place > chain_.open ? "lock" : level == chosen ? "now" : "unlock");
      ++place;
    }
  }

  void RefreshSkinResource() const { ui["resBar"].As<ResourcesComponent>().Init(row.currency); }

  LevelChain chain_{{}};
};

/// For a time: a branching story in three difficulties.
class PlotCard : public InstanceCard {
 public:
  PlotCard(const Node& entry, ActivityInstanceData instance, CardActions actions)
      : InstanceCard(entry["plot"], instance, std::move(actions)) {
    ui["loader"].Icon("");
    ui["btnStar"].Page("use", 1);
    ui["listDifficulty"].Preset({"1", "2", "3"});
    ui["selectBtn"].Toggles();
    OnClick("selectBtn", [this] { OnSkipSelected(); });
    OnClick("btnReward", [this] { OpenPlotMap(row.plotid); });
    OnClick("btnExchange", [this] { OpenShop(); });
    OnClick("btnStar", [this] {
      if (Plot()) this->actions.launch(*Plot());
    });
  }

 private:
  const PlotMainDataTable* Plot() const { return Table<PlotDataSet>().GetPlotMainDataTable(row.plotid); }

  void DeepInit() override {
    LoadPicture();
    UpdateBiographyData();
  }

  void FirstOpenCheck() override { SendPlotInstanceInfo(); }

  void UpdateBiographyData() override {
    const BiographyPtr story = ProgressOf(row.plotid);
    ui["listDifficulty"].Index(story ? std::max(story->difficult(), 1) - 1 : 0);
    ui["selectBtn"].Select(HasPlotHistory(row.plotid) && Mirror<UserClientData>().autoSkipBiography);
    ui["btnReward/redDot"].Show(story && Plot() && PlotRewardWaits(*Plot()));
  }

  PlotChoice Choice() const override {
    return {std::max(ui["listDifficulty"].Index(), 0) + 1, HasPlotHistory(row.plotid) && ui["selectBtn"].Selected()};
  }

  void OnSkipSelected() const {
    if (HasPlotHistory(row.plotid)) return Mirror<UserClientData>().UpdateAutoSkipBiography(ui["selectBtn"].Selected());
    ui["selectBtn"].Select(false);
    Windows().ShowPopWarningByIndex("PLOT_AUTO_SKIP_UNLOCK");
  }
};

}  // namespace

std::unique_ptr<InstanceCard> InstanceCard::For(const Node& entry, ActivityInstanceData instance, CardActions actions) {
  const auto make = [&]<class Card>(std::type_identity<Card>, std::string_view page) {
    return std::make_unique<Card>(entry.Page("type", page), instance, std::move(actions));
  };
  const bool hasLevels = !instance.Levels().empty();
  if (instance.IsTimeLimited() && instance.IsPlot()) return make(std::type_identity<PlotCard>(), "plot");
  if (instance.IsTimeLimited() && hasLevels && instance.tableData->instancetype == SCENE_TYPE_ACTIVITYFASHIONHERO)
    return make(std::type_identity<SkinCard>(), "skin");
  if (hasLevels && instance.tableData->tag == 0) return make(std::type_identity<NormalCard>(), "normal");
  return nullptr;
}

void InstanceCard::ShowLevel(const LevelInfoData& level) {
  chosen = &level;
  ui["btnStar/fightRes"].As<ResourcesComponent>().Init(CommonEnum::StaminaId, level.physical);
}

void InstanceCard::OnClickStartFight() const {
  if (!chosen || !CheckMaterialIsFull(CommonEnum::StaminaId, chosen->physical)) return;
  if (!MayBeEntered(*chosen)) return Windows().ShowPopWarningByIndex("FRONT_STAGE_LOCK");
  actions.fight(row, *chosen);
}

void InstanceCard::LoadPicture() {
  NetLoadManager::Instance().LoadTexture(row.picture, life.Guard([this](auto picture) { ui["loader"].Icon(picture); }),
                                         NetLoadManager::Keep::OnDevice);
}

void InstanceCard::OpenShop(Action closed) const {
  Windows().OpenEnforceWindow(EnforceWindowPage::ActivityInstanceSkinShop,
                              ActivityInstanceSkinShopArgs{row.currency, row.activity, std::move(closed)});
}

}  // namespace vextor

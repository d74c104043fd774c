#include "game/hero/ui/archive/GroupPhotoWindows.h"

#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/hero/Archive.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ui/archive/HeroAchivesWindow.h"
#include "game/player/ServerDataManager.h"
#include "game/sdk/ui/Sharing.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

constexpr EnforceWindowPage photoPopup = EnforceWindowPage::HeroAchiecsRankPhotoWindow;
constexpr int photoControlsOrder = 1500;

}  // namespace

Bitmap TwoToOne(Bitmap ground, const Bitmap& top) {
  const int left = (ground.Width() - top.Width()) / 2, above = (ground.Height() - top.Height()) / 2;
  const int width = std::min(ground.Width(), top.Width()), height = std::min(ground.Height(), top.Height());
  for (int y = 0; y < height; ++y) {
    std::copy_n(top.Row(y + std::max(-above, 0)) + std::max(-left, 0), width,
                ground.Row(y + std::max(above, 0)) + std::max(left, 0));
  }
  return ground;
}

void HeroAchiecsRankPhotoWindow::OnInit() {
  // To the player it is a part of its page.
  AddBackwardCallEventStack([this] {
    PageWindow* page = Windows().GetCurPageWindow();
    if (page && page->SelfPage() == WindowPage::HeroAchiecsPhotoWindow) return page->Close();
    Close();
  });
}

void HeroAchiecsRankPhotoWindow::Refresh() {
  const std::string_view rarity = RarityName(args.heroQuality);
  Content(Format("HeroAchive_{0}", rarity), Format("{0}rankWindow", rarity), "rankWindow");
  for (const HeroMainTableData* hero : ArchiveHeroes(args.heroQuality)) FindHeroCom(hero->idgroup);

  const std::string name = Format(ConstantDataTool::GetStrVal("hero_groupphoto_url"), rarity);
  const auto ground =
      name.empty() ? nullptr : Windows().textureManager.GetTexture(UITextureManager::HeroPhotoBackground, name);
  for (const Node& layer : {pane, ui}) layer["bg"].Icon(ground);
  MiddlePos();
}

void HeroAchiecsRankPhotoWindow::FindHeroCom(int group) const {
  const std::string name = Format("hero_{0}", group);
  const auto child = [this](const std::string& of) { return ui.Supplied() ? ui.Find(of) : ui[of]; };
  const Node figure = child(name), placeholder = child(name + "_lock");
  if (!figure || !placeholder) return LogSystem::Error("{0}{1} is null", name, figure ? "_lock" : "");
  const bool collected = Mirror<ServerHeroData>().HasNormalHero(group);
  figure.Show(collected);
  placeholder.Show(!collected);
}

// A package may centre its background on the screen, while the heroes' group begins at the left edge.
void HeroAchiecsRankPhotoWindow::MiddlePos() const {
  const Node ground = ui["bg"], group = ui["hero"];
  ground.Position({group.Position().x + (group.Size().x - ground.Size().x) / 2, ground.Position().y});
  ui.Scroll({0.5f, 0});
}

Bitmap HeroAchiecsRankPhotoWindow::Capture() const {
  const Vec2 paneSize = ui.Size();
  const float width = std::max(pane["photo"].Size().x, paneSize.x);
  ui.Size({width, std::nearbyint(paneSize.y / paneSize.x * width)});
  MiddlePos();
  Bitmap photo = ui.Photograph();
  ui.Size(paneSize);
  MiddlePos();
  return photo;
}

void HeroAchiecsPhotoWindow::OnInit() {
  Content("HeroAchives", "PhotoWindow", "PhotoWindow_Fit");
  frame.Order(photoControlsOrder);
  ui["btnReturn"].Click([this] { Close(); });
  for (const HeroQuality quality : archivedQualities)
    RarityTab(ui, quality).Click([this, quality] { ReFreshCardList(quality); });
  OfferSharing(ui["btnShare"], [this] { OnShare(); });
}

void HeroAchiecsPhotoWindow::OnHide() {
  Windows().CloseEnforceWindow(photoPopup);
  Windows().textureManager.UnloadPath(UITextureManager::HeroPhotoBackground);
}

void HeroAchiecsPhotoWindow::InitData(const EventArgs& args) {
  const auto* rank = args.As<HeroAchivesRankArgs>();
  ReFreshCardList(rank && std::ranges::count(archivedQualities, rank->heroQuality) > 0 ? rank->heroQuality : HQ_N);
}

void HeroAchiecsPhotoWindow::Close() {
  Windows().CloseAllEnforceWindow();
  PageWindow::Close();
  AudioManager::Instance().StopVoice();
}

void HeroAchiecsPhotoWindow::ReFreshCardList(HeroQuality quality) {
  quality_ = quality;
  ui.Page("heroRank", RarityName(quality));
  Windows().OpenSingleEnforceWindow(photoPopup, HeroQualityArgs{quality});
}

void HeroAchiecsPhotoWindow::OnShare() const {
  const auto* picture = dynamic_cast<HeroAchiecsRankPhotoWindow*>(Windows().FindEnforceWindow(photoPopup));
  if (!picture) return;
  Bitmap photo = picture->Capture();
  const auto png = photo.Png();
  if (const auto saved = png ? WriteFile(Files::Persistent() / "ScreenShot.png", *png) : png.error(); !saved)
    LogSystem::Error("the group photo is not saved: {0}", saved.error().reason);

  const ShareWindowArg shared{std::make_shared<Picture>(std::move(photo))};
  if (EnforceWindow* popup = Windows().OpenEnforceWindow(EnforceWindowPage::ShareWindow, shared))
    popup->frame.Order(photoControlsOrder + 1);
}

}  // namespace vextor

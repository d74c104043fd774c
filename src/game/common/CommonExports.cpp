#include "game/common/CommonExports.h"

#include "engine/draw/Picture.h"
#include "engine/files/Assets.h"
#include "engine/lua/LuaClass.h"
#include "engine/scene/Figure.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Packages.h"
#include "framework/Client.h"
#include "framework/resources/AssetPath.h"
#include "framework/script/LuaComponent.h"
#include "framework/script/ScriptSystem.h"
#include "framework/windows/RemainTimeCounter.h"
#include "framework/windows/ScreenFit.h"
#include "framework/windows/UIManager.h"
#include "framework/windows/WindowEvents.h"
#include "game/common/ScriptArgs.h"
#include "game/common/TipArgs.h"
#include "game/common/ui/BookControl.h"
#include "game/common/ui/FlipWindows.h"
#include "game/common/ui/SmallWidgets.h"
#include "game/common/ui/TransformWindow.h"
#include "game/common/ui/UITool.h"

namespace vextor {
namespace {

using Name = std::string_view;

/// Windows show a box in place of a picture that is missing; scripts get nil.
std::optional<std::string> IfSupplied(std::string address) {
  return Packages::Instance().Supplies(address) ? std::optional(std::move(address)) : std::nullopt;
}

template <std::string (*... get)(Name)>
void ExportIconGetters(Client& client) {
  (client.Export<UITool>().Function(nameOf<get>, [](Name name) { return IfSupplied(get(name)); }), ...);
}

void ExportIcons(Client& client) {
  using T = UITool;
  ExportIconGetters<&T::GetHeroIcon, &T::GetAchivesHeroIcon, &T::GetLeaderIcon, &T::GetHeroPic, &T::GetItemIcon,
                    &T::GetPortraitIcon, &T::GetEquipIcon, &T::GetSkillIcon, &T::GetBuffIcon, &T::GetGodBeastIcon,
                    &T::GetDuanIcon, &T::GetHeroIconPVP, &T::GetFashionPic, &T::GetFashionPictShop, &T::GetLevelIcon,
                    &T::GetMissionIcon, &T::GetUserIcon, &T::GetHeroAchiveIcon, &T::GetShopIcon, &T::GetPublicRes,
                    &T::GetHeroRelationshipRes, &T::GetResourceIcon, &T::GetHalidomIcon>(client);
  client.Export<T>()
      .Function("GetHeadOrFrameIcon",
                [](int id) {
                  const std::string address = T::GetHeadOrFrameIcon(id);
                  return address.empty() ? std::optional(address) : IfSupplied(address);
                })
      .Function("GetHeadOrFrameIcon", [](Name icon) { return IfSupplied(T::GetHeadOrFrameIcon(icon)); });
}

/// Windows show a box in place of a figure that is missing; scripts get nil.
std::shared_ptr<Figure> FigureIfAny(Name fileName, int fashionId) {
  const bool plain = fashionId == UITool::noHero;
  const bool exists =
      Assets::Exists(plain ? AssetPath::UISpine(fileName) : AssetPath::HeroUISpine(fileName, fashionId));
  return exists ? UITool::CreateSpine(fileName, fashionId) : nullptr;
}

void ExportFigures(Client& client) {
  using T = UITool;
  const auto withOpening = [](Name opening, Name then) {
    return [=](Name fileName, const LuaValue& /*goWras*/, const Node& holder, bool switchAni, bool loop,
               std::optional<bool> /*re*/) {
      T::CreateUISpine(holder, fileName, switchAni ? opening : "", switchAni ? then : "a",
                       loop ? Playback::Loop : Playback::Once);
    };
  };
  client.Export<Figure>().Members<&Figure::SetSpeed, &Figure::SetMirrored>();
  client.Export<Node>().Function(
      "Host", [](const Node& holder, std::shared_ptr<Figure> figure) { return holder.Host(std::move(figure)); });
  client.Export<T>()
      .Members<&T::CreateHeroSprine>()
      .Function("CreateSpine",
                [](Name fileName, std::optional<int> fashionId) {
                  return FigureIfAny(fileName, fashionId.value_or(T::noHero));
                })
      .Function("CreateLocalizationSpine",
                [](Name fileName, Name animation) -> std::shared_ptr<Figure> {
                  const bool exists = Assets::Exists(AssetPath::LocalizationUISpine(fileName));
                  return exists ? T::CreateLocalizationSpine(fileName, animation) : nullptr;
                })
      .Function("CreateSpineWithAnimForLua",
                [](Name fileName, int fashionId, int changeStat) {
                  const auto figure = FigureIfAny(fileName, fashionId);
                  if (figure && changeStat == 1) T::FadeIn(figure);
                  return figure;
                })
      .Function("CreateUISpine", withOpening("b", "a"))
      .Function("CreateUISpineRe", withOpening("a", "b"));
  client.Export<UIManager>()
      .Function("CreateHeroUISpine",
                [](UIManager&, Name fileName, int fashionId) { return FigureIfAny(fileName, fashionId); })
      .Function("CreateBattleHeroSpine", [](UIManager&, Name fileName, int fashionId) -> std::shared_ptr<Figure> {
        const bool exists = Assets::Exists(AssetPath::BattleSpine(fileName, fashionId));
        return exists ? T::CreateBattleHeroSpine(fileName, fashionId) : nullptr;
      });
}

/// A missing effect leaves the holder alone.
std::shared_ptr<Drawable> CreatEffect(const Node& holder, Name effectName, std::optional<float> endDelay,
                                      Action ended) {
  if (!Assets::Exists(Format("Effect/UIEffect/{0}.json", effectName))) return nullptr;
  return holder.Effect(effectName, endDelay.value_or(0), std::move(ended)).Hosted();
}

void ExportEffectsAndComponents(Client& client) {
  client.Export<UITool>()
      .Members<&CreatEffect>()
      .Function("CreatLuaEffect",
                [](const Node& holder, Name effectName, float endDelay, const LuaTable& table,
                   const LuaFunction& ended) { CreatEffect(holder, effectName, endDelay, [=] { ended(table); }); })
      .Function("ConstructLuaComponet", [](const Node& component, const std::string& file) {
        const auto [instance, module] = ConstructLuaComponet(component, file);
        return LuaResults{{instance, module}};
      });
}

/// Of a plain counter's options it has a use for the interval only.
std::shared_ptr<ActivityRemainTimeCounter> MakeActivityCounter(
    std::optional<Node> dayShower, std::optional<Node> shower, DateTime endTime, LuaTable table, LuaFunction ended,
    std::optional<bool> /*dailyLoop*/, std::optional<float> interval, const LuaValue& /*endCallBack*/) {
  return std::make_shared<ActivityRemainTimeCounter>(dayShower.value_or(Node()), shower.value_or(Node()), endTime,
                                                     interval.value_or(1), [=] { ended(table); });
}

/// The scene's book, or nil.
LuaValue FindBook() {
  LuaValue book;
  Scene::Root().ForEach([&](SceneObject& object) {
    if (const auto* control = object.Get<BookControl>())
      book = LendToLua(Scripts().state, *control, object.weak_from_this());
  });
  return book;
}

/// The neighbour is a page's window or its number. The manager keeps `flip` from the first turn on.
template <class Flip>
void ExportFlipWindow(Client& client) {
  using Photograph = FlipWindow::Photograph;
  const auto play = [](const std::shared_ptr<Flip>& flip, WindowPage neighbour, const Photograph& curTex,
                       const Photograph& nexTex) {
    if (!flip) return;
    if (Windows().Watch(flip.get()).expired()) Windows().OpenWindow(flip);
    flip->Play(neighbour, curTex, nexTex);
  };
  client.Export<Flip>()
      .template Base<SmartResWindow>()
      .Factory([] { return std::make_shared<Flip>(); })
      .Function("Play", play)
      .Function("Play", [play](const std::shared_ptr<Flip>& flip, const SmartResWindow& neighbour,
                               const Photograph& curTex, const Photograph& nexTex) {
        const auto* const page = dynamic_cast<const PageWindow*>(&neighbour);
        play(flip, page ? page->SelfPage() : WindowPage::Null, curTex, nexTex);
      });
}

template <void (*... fit)(const Node&)>
void ExportFitting(Client& client) {
  (client.Export<UIManager>().Function(nameOf<fit>, [](UIManager&, const Node& component) { fit(component); }), ...);
}

}  // namespace

void ExportCommon(Client& client) {
  ExportIcons(client);
  ExportFigures(client);
  ExportEffectsAndComponents(client);
  ExportFitting<CheckScreenWidth, ChangeUIFix, CheckFullScreen, CheckFixFullScreen, CheckFixToSideScreen>(client);
  client.Export<UIManager>()
      .Function("ChangeLanguageType",
                [](UIManager&, const std::optional<Node>& contentPane, const std::optional<Node>& curOpContentPane) {
                  for (const auto& pane : {contentPane, curOpContentPane}) ChangeLanguageType(pane.value_or(Node()));
                })
      .Function("IsSafeArea", [](UIManager&) { return IsSafeArea(); });
  client.Export<BookControl>()
      .Members<&BookControl::FlipNextPage, &BookControl::FlipPrePage>()
      .Property("Turning", &BookControl::Turning)
      .Static("Instance", FindBook);
  ExportFlipWindow<FlipNextPage>(client);
  ExportFlipWindow<FlipPrePage>(client);
  client.Export<TurningWaitWindowArg>();
  client.Export<TurningStyle>().Values<TurningStyle::SignInTurning>();
  client.Export<CountDownArgs>();
  client.Export("TransformWindow").Factory([] {
    const auto window = std::make_shared<TransformWindow>();
    Windows().OpenWindow(window);
    return Windows().Watch(window.get());
  });
  client.Export<ActivityRemainTimeCounter>()
      .Factory(&MakeActivityCounter)
      .Function("Update", [](ActivityRemainTimeCounter& counter) { counter.Update(); });
  client.Export<TipCommonArg>();
  client.exports
      ->Records<EndModArgs, HeroCommentArgs, OpenSelectTeamWindow, GetPageEditorArgs, GameDataArgs, ExpeditionArgs,
                SearchStartArgs, GachaBeginArgs, SetGuildInfoTypeArgs, SetGuildInfoResultArgs, GuildBanArgs>();
  client.Export<EventModTransmitArgs>()
      .Factory([](ModType type, EventArgs args, std::optional<TransmitModType> how) {
        return std::make_shared<EventModTransmitArgs>(
            EventModTransmitArgs{.transmitType = how.value_or(TransmitModType::Normal), .type = type, .args = args});
      })
      .Factory([](const EndModArgs& end) {
        return std::make_shared<EventModTransmitArgs>(EventModTransmitArgs{.type = end.modType, .args = end.eventArgs});
      });
}

}  // namespace vextor

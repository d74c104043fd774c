#include "game/gacha/ui/GachaMultResultWindow.h"

#include "framework/audio/AudioManager.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemTips.h"
#include "game/bag/ui/ClientRewardListTool.h"
#include "game/gacha/DrawRules.h"
#include "game/gacha/ui/DrawShow.h"
#include "game/gacha/ui/PityFans.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/sdk/ui/Sharing.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/ui/IconHeroCardMid.h"

namespace vextor {
namespace {

constexpr int summaryCards = 10;
constexpr float cardFlip = 0.2f;

void FlipCard(const Node& card) { card.Show().Scale({1, 0}).Zoom({1, 1}, cardFlip); }
void PlayCardSound(const std::string& name) { AudioManager::Instance().PlayUIEffectVoic(name); }
void ClosePortraits() { Windows().CloseEnforceWindow(EnforceWindowPage::GachaPortraitRewardWindow); }

}  // namespace

void GachaMultResultWindow::OnInit() {
  Content("GachaUI", "SettlementWindow");
  AddPackage("UIRes/HeroIconPVP");
  isProtectWindow = true;
  frame.Opaque(true);  // also while the content is untouchable

  cards_ = ui.Family("GachaHead{0}", summaryCards);
  for (int index = 0; const Node& card : cards_) {
    card.Click([this, index = index++] {
      if (const HeroInfo* hero = RowAt(args.heroList, index)) ShowHeroAndCardTip(ClientRewardListTool::ViewOf(*hero));
    });
  }
  ui["btnClose"].Click([this] {
    ClosePortraits();
    Close();
  });
  OfferSharing(ui["btnShare"], [this] {
    ClosePortraits();
    ShareScreenWithout({ui["btnShare"], ui["btnClose"], ui["title"], ui["des"]});
  });
}

void GachaMultResultWindow::OnHide() {
  ui.Touchable(true)["fanFull"].Host(nullptr);
  spareGraphs_.clear();
  PushGraphs(graphs_);  // their motions have ended with the showing
  ReportNewSR();
}

void GachaMultResultWindow::Refresh() {
  WhenClosed([] { PostEvent(MessageDefine::CloseGachaResult); });
  for (const Node& card : cards_) card.Hide();
  ui["pos"].Host(nullptr);

  auto replay =
      ReplayOfDraw({args.pre_pyramid_stall, args.pre_pyramid_num}, args.heroList, args.issecurity, args.baodi10);
  Fan().Clear();
  Fan().ui.Show(!replay.empty());
  if (!replay.empty()) Fan().InitColorValue(replay.front().before);
  whileOpen.Run(TurnCards(std::move(replay)));
}

GachaResultFan& GachaMultResultWindow::Fan() const { return ui["resultFan"].As<GachaResultFan>(); }

Routine GachaMultResultWindow::TurnCards(std::vector<PityStep> replay) {
  ui.Touchable(false);
  if (!replay.empty()) {
    Fan().PopOpen();
    co_await Seconds(0.2f);
  }
  replay.resize(args.heroList.size());

  int best = 0;
  for (size_t index = 0; index < std::min(cards_.size(), args.heroList.size()); ++index) {
    const HeroInfo& hero = args.heroList[index];
    const HeroMainTableData& row = RowOfDrawn(hero.config_id);
    best = std::max(best, row.colorQuality);

    auto& card = cards_[index].As<IconHeroCardMid>();
    card.Init(hero, Mirror<ServerHeroData>().IsNewHeroGroup(row.idgroup));
    card.FanVisible(false);
    card.ResetBaodi10Effect();
    co_await TurnCard(&card, replay[index], args.baodi10 && index + 1 == args.heroList.size());
  }

  ShowQualityEffect(ui["pos"], best);
  ui.Touchable(true);
  ShowPortraitsOf(args.reward);
}

Routine GachaMultResultWindow::TurnCard(IconHeroCardMid* card, PityStep step, bool guaranteed) {
  const Vec2 start = card->StartXY();
  if (step.move == PityMove::Close) {
    whileShown.Run(ResetFanProgress(start, step.after));
    co_await Seconds(0.3f);
    FlipCard(card->ui);
    co_await Seconds(1.f);
    card->FanVisible(true);
    co_return;
  }

  FlipCard(card->ui);
  co_await Seconds(cardFlip);
  if (guaranteed) card->ShowBaodi10Effect();
  if (step.move != PityMove::Nothing) whileShown.Run(AddFanProgress(card->ui.Position(), start, step));
  if (step.move == PityMove::Full) co_await Seconds(1.3f);
}

Routine GachaMultResultWindow::AddFanProgress(Vec2 cardCorner, Vec2 from, PityStep step) {
  std::vector<Node> graphs;
  graphs.push_back(PopGraph(cardCorner).Effect("cardlight"));
  co_await Seconds(0.2f);

  PlayCardSound("UIGachaLight");
  graphs.push_back(PopGraph(from).Effect("ui_baozha01"));
  co_await Seconds(0.35f);

  const Vec2 leaf = Fan().GetLeafPos(step.before.count);
  FlySpark(graphs.emplace_back(PopGraph(from)), from, leaf);
  co_await Seconds(sparkFlight);

  Fan().Add();
  graphs.push_back(PopGraph(leaf).Effect("cardbaozha"));
  if (step.move == PityMove::Full) ui["fanFull"].Effect("ui_rotatelight");
  co_await Seconds(0.2f);

  PushGraphs(graphs);
}

Routine GachaMultResultWindow::ResetFanProgress(Vec2 to, PityState next) {
  const Vec2 fan = ui["fanFull"].Position();
  std::vector<Node> graphs;
  PlayCardSound("UIGachaHeroLight");
  graphs.push_back(PopGraph(fan).Effect("ui_baozha01"));
  co_await Seconds(0.35f);

  ui["fanFull"].Host(nullptr);
  Fan().CloseAni();
  PlayCardSound("UIGachaFClose");
  FlySpark(graphs.emplace_back(PopGraph(fan)), fan, to);
  co_await Seconds(sparkFlight);

  Fan().InitColorValue(next);
  Fan().OpenAni();
  PlayCardSound("UIGachaFOpen");
  graphs.push_back(PopGraph(to).Effect("cardbaozha"));
  co_await Seconds(0.3f);

  PushGraphs(graphs);
}

Node GachaMultResultWindow::PopGraph(Vec2 position) {
  if (spareGraphs_.empty()) spareGraphs_.push_back(graphs_.emplace_back(ui.Put(Node::Create("PublicUI", "Spot"))));
  const Node graph = spareGraphs_.back();
  spareGraphs_.pop_back();
  return graph.Position(position);
}

void GachaMultResultWindow::PushGraphs(const std::vector<Node>& graphs) {
  for (const Node& graph : graphs) spareGraphs_.push_back(graph.Host(nullptr));
}

}  // namespace vextor

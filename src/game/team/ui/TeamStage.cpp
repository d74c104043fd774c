#include "game/team/ui/TeamStage.h"

#include "engine/LogSystem.h"
#include "engine/scene/SceneAssets.h"
#include "framework/resources/AssetPath.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/bag/ui/ItemIcon.h"
#include "game/expedition/ui/ExpeditionHeads.h"
#include "game/hero/HeroFashionTables.h"
#include "game/hero/HeroTables.h"
#include "game/unit/ui/HeroInfoUI.h"
#include "game/unit/ui/HeroStand.h"

namespace vextor {
namespace {

int VariantOf(const TeamMember& member) {
  const auto* skin = Table<HeroFashionDataSet>().GetHeroFashionMainData(member.fashionId);
  return skin ? skin->fashionSort : 0;
}

std::string FigureOf(const TeamMember& member) {
  return member.row ? AssetPath::BattleSpine(member.row->animID, VariantOf(member)) : "";
}

std::string_view HeroTypePage(Occupant kind) {
  switch (kind) {
    case Occupant::Story: return "story";
    case Occupant::Friend: return "friend";
    case Occupant::Hired: return "tower";
    case Occupant::Teammate: return "team";
    default: return "normal";
  }
}

template <class WithHealth, class Unit>
void ShowTeamHead(const Node& node, const std::shared_ptr<Unit>& unit, std::optional<HealthIn> health) {
  if (auto* head = node.Is<WithHealth>()) {
    node.Show(unit != nullptr);
    return head->Init(unit, health.value_or(HealthIn::Expedition));
  }
  auto& head = node.As<typename WithHealth::Inner>();
  if (!unit) {
    head.Init(nullptr, std::nullopt);
    node["icon"].Icon("");
  } else if (health) {
    head.InitNoRecovery(unit, *health, Portrait::BigHead);
  } else {
    head.Init(unit, Portrait::BigHead);
  }
}

}  // namespace

Node TeamStage::Numbered(std::string_view name, int frame) const { return ui_[Format(name, frame + 1)]; }

void TeamStage::OnTap(const std::function<void(int pos)>& handler) {
  for (int frame = 0; frame < heroFrames; ++frame) {
    Frame(frame).Click([=] { handler(HeroUIPosToTeamPos(frame)); });
    OnHoldForTip(Frame(frame), [this, frame] {
      const HeroPtr hero = slots_[frame].member.hero;
      if (hero && hero->heroMain) HeroInfoUI::Open(FloatingPanel::HostFor(ui_)).Init(hero);
    });
  }
}

void TeamStage::Show(const TeamMembers& members) {
  for (int frame = 0; frame < heroFrames; ++frame) {
    const TeamMember& member = members[frame];
    InitFream(frame, member);
    Slot& slot = slots_[frame];
    slot.member = member;
    if (member.kind != Occupant::Nobody && !member.row)
      LogSystem::Error("hero heroMain is null: {0}", member.hero ? member.hero->GetConfigId() : 0);
    if (std::string figure = FigureOf(member); figure != slot.figure) {
      Holder(frame).Clear();
      slot.figure = std::move(figure);
      slot.hosted = false;
    }
  }
  if (!Loading()) loader_.Restart(life_, LoadFigures());
}

void TeamStage::Clear() {
  life_.End();
  Show({});
}

void TeamStage::InitFream(int frame, const TeamMember& member) const {
  const bool occupied = member.kind != Occupant::Nobody;
  const Node node = Frame(frame);
  Shadow(frame).Page("hero", occupied ? "no" : "yes");
  node.Page("goToBattle", occupied ? "yes" : "no").Page("heroType", HeroTypePage(member.kind));
  node.Page("awake", member.hero && member.hero->IsAwake() ? "yes" : "no").Page("star", member.look.star);
  node["level"].Text(member.look.level);
  node["max"].Show(member.look.atCap);

  const auto health = healthOf && member.hero ? std::optional(healthOf(*member.hero)) : std::nullopt;
  node.Page("modType", health ? 1 : 0).Page("die", health && health->Dead() ? 1 : 0);
  if (health) node["hpProgress"].Value(static_cast<double>(health->left), static_cast<double>(health->max));
}

Routine TeamStage::LoadFigures() {
  const auto waiting = [](const Slot& slot) { return !slot.hosted && !slot.figure.empty(); };
  for (Slot* slot; (slot = std::ranges::find_if(slots_, waiting)) != slots_.end();) {
    const std::string figure = slot->figure;
    co_await SceneAssets::Instance().figures.Preload(figure);
    if (slot->figure == figure) CreateSpain(static_cast<int>(slot - slots_.begin()));
  }
}

void TeamStage::CreateSpain(int frame) {
  const TeamMember& member = slots_[frame].member;
  ShowBattleFigure(Holder(frame), *member.row, VariantOf(member), needDoSc ? 0.2f : 0.02f);
  slots_[frame].hosted = true;
  lastFigure_ = frame;
}

void TeamStage::GrowLastFigure() {
  constexpr float seconds = 0.2f;
  const auto frame = std::exchange(lastFigure_, std::nullopt);
  if (!frame || !slots_[*frame].hosted) return;
  const Vec2 full = Vec2{1, 1} * ConstantDataTool::GetFloatVal("hero_spine_select_scale");
  Holder(*frame).Scale(full * 0.5f).Zoom(full, seconds);
}

void TeamStage::MarkShares(SlotRange own) const {
  constexpr int alone = 0, ofCaptain = 1, ofMember = 2;
  for (int frame = 0; frame < heroFrames; ++frame) {
    Frame(frame).Page("type", own.Has(HeroUIPosToTeamPos(frame)) ? "self" : "other");
    Shadow(frame).Page("type", own == SlotRange{} ? alone : frame < heroFrames / 2 ? ofCaptain : ofMember);
  }
}

void TeamStage::ShowBlessings(const std::vector<int>& skills) const {
  for (int frame = 0; frame < heroFrames; ++frame) {
    const int skill = frame < std::ssize(skills) ? skills[frame] : 0;
    const Node mark = Numbered("cmptBless{0}", frame).Show(skill >= 1);
    if (skill >= 1) ShowBlessing(mark, skill);
  }
}

void ShowBlessing(const Node& mark, int skill) {
  auto& icon = mark["itemBless"].As<ItemBless>();
  icon.Init(skill);
  mark["textBless"].Text(icon.skill ? LocalizedDataTool::GetDescriptById(icon.skill->des) : "");
}

void ShowTeamHeads(const Node& ui, const TeamDraft& team, std::optional<HealthIn> health) {
  ShowTeamHead<LeaderHead_Expedition>(ui["leaderHead"], team.Leader(), health);
  ShowTeamHead<GodbeastHead_Expedition>(ui["godbeastHead"], team.Beast(), health);
}

void HoldForTipOf(const Node& touch, const Node& head) {
  OnHoldForTip(touch, [head] {
    if (auto* unit = head.Is<UnitHead>()) unit->ShowTip();
  });
}

}  // namespace vextor

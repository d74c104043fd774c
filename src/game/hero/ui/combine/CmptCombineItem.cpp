#include "game/hero/ui/combine/CmptCombineItem.h"

#include "game/bag/ItemTips.h"
#include "game/bag/ui/ItemIcons.h"

namespace vextor {
namespace {

ClientItemData ViewOfHero(const HeroInfo& hero) { return {ItemBriefInfo::Create(hero.config_id, 1), hero}; }

}  // namespace

ClientItemData ViewOfSample(const SampleCardData& card) {
  return ViewOfHero({.config_id = card.cardId, .level = card.cardLevel, .star_level = card.cardStar});
}

CmptCombineItem& CmptCombineItem::InitData(const SampleCardData& card) {
  SetIcon(card.cardId == 0 ? std::nullopt : std::optional(ViewOfSample(card)));
  if (!card.userhave) ui.Page("possess", 0);
  return *this;
}

void CmptCombineItem::InitData(const HeroInfo& owned) { SetIcon(ViewOfHero(owned)); }

void CmptCombineItem::TapForTip() {
  ui.Click([this] {
    if (shown_) ShowHeroAndCardTip(*shown_);
  });
}

void CmptCombineItem::SetIcon(std::optional<ClientItemData> card) {
  shown_ = std::move(card);
  if (shown_) ui["heroCard"].Touchable(false).As<IconHeroCard>().Init(*shown_, {.shownum = true});
  for (const char* controller : {"button", "need", "possess"}) ui.Page(controller, shown_ ? 1 : 0);
}

}  // namespace vextor

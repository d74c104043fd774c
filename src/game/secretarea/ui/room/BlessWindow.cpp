#include "game/secretarea/ui/room/BlessWindow.h"

#include "engine/LogSystem.h"
#include "engine/scene/Figure.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ui/ItemIcon.h"
#include "game/common/ui/UITool.h"
#include "game/player/ServerDataManager.h"
#include "game/sdk/SDKUtil.h"
#include "game/secretarea/ModBattle_SecretArea.h"
#include "game/secretarea/SecretAreaEvents.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/team/TeamDraft.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/HeroHead.h"

namespace vextor {
namespace {

std::string BlessingText(int skillId) {
  const auto skill = GetISkillData(skillId);
  return skill ? LocalizedDataTool::GetDescriptById(skill->des) : "";
}

/// A blessing's levels count from 0.
bool IsHighestBlessing(int skillId) {
  const auto* catalogue = GetSkillCatalogTableDataById(skillId);
  return GetISkillData(skillId) && catalogue && catalogue->maxLevel == skillId % skillIdsInGroup + 1;
}

/// The player's own fighters by their slots, and 0 in the others.
std::vector<int64_t> OwnFighters(const GameBattle_Init& field) {
  std::vector<int64_t> heroes(MAX_TEAMMATE);
  for (const BattleHeroInfo& fighter : field.heros) {
    const int64_t slot = int64_t{fighter.pos} - BattleConst::LEFT_LEADER_POS;
    if (fighter.owner == GetSelfGuid() && slot >= 0 && slot < MAX_TEAMMATE) heroes[slot] = fighter.ownerHeroGuid;
  }
  return heroes;
}

}  // namespace

void CmptBlessSelect::Init(int skillId, int64_t heroGuid) const {
  ui.Enable(heroGuid > 0).Page("state", heroGuid < 1 ? "nohero" : skillId < 1 ? "notHave" : "have");
  if (heroGuid < 1) return;
  if (const auto hero = Mirror<ServerHeroData>().GetNormalHero(heroGuid)) ui["heroHead"].As<HeroHead>().Init(hero);
  if (skillId < 1) return;
  ui["textBlessDes"].Text(BlessingText(skillId));
  ui["itemBless"].As<ItemBless>().Init(skillId);
}

void BlessWindow::OnInit() {
  Content("SecretAreaWindow", "BlessWindow");
  ui["Effect"].Effect("ui_jiesuanjiemian_texiao");
  ui["listBlessSelect"].Pick([this](int index) { SelectEvent(index); });
  ui["btnUpgrade"].Click([this] { Choose(/*raise=*/true); });
  ui["btnChange"].Click([this] { Choose(/*raise=*/false); });
  ui["btnConfirm"].Click([this] { Choose(/*raise=*/false); });
  ui["btnQuit"].Click([this] { OnClickReady(); });
  ListenWhileOpen(MessageDefine::OnSecretAreaSelectItem, &BlessWindow::SecretStartAreaSelectItemGet);
  ListenWhileOpen(OnSecretRoomRefused, [this] { ui["listBlessSelect"].Touchable(!given_); });
}

void BlessWindow::Refresh() {
  chosen_.reset();
  given_ = false;
  ui.Page("type", "normal");
  seconds_.Start(ui["countDown"], args.secretAreaStartItem.countdown);
  InitTitle();
  InitSelect();
  InitLvEffect();
}

void BlessWindow::InitTitle() const {
  const int offered = args.secretAreaStartItem.rewardBelss;
  ui["itemBless"].As<ItemBless>().Init(offered);
  ui["blessDes"].Text(BlessingText(offered));
}

void BlessWindow::InitLvEffect() const {
  const auto flower = UITool::CreateLocalizationSpine("UiHeroLevelUp", "a2");
  flower->Play("a2", Playback::Once);
  flower->Queue("b2");
  ui["FlowerSpine001"].Host(flower);
}

/// The room's blessings go by slot, and only the field tells who stands there.
std::vector<BlessWindow::Card> BlessWindow::Cards() const {
  const auto& start = args.room->msgStartRoom;
  const bool shared = start.battlePlayers.size() > 1;
  const std::vector<int64_t> heroes = OwnFighters(start.battleinit);
  std::vector<Card> cards;
  for (int slot = firstHeroSlot; slot < std::ssize(heroes); ++slot) {
    const int32_t* blessing = RowAt(start.heroBless, slot - firstHeroSlot);
    if (!shared || heroes[slot] > 0) cards.push_back({heroes[slot], blessing ? *blessing : 0});
  }
  cards.resize(std::max<size_t>(cards.size(), BattleConst::BATTLE_SKILL_DISPLAY_SLOT));
  return cards;
}

void BlessWindow::InitSelect() {
  cards_ = Cards();
  const Node list = ui["listBlessSelect"].Clear().Touchable(true);
  for (const Card& card : cards_) list.Add<CmptBlessSelect>().Init(card.blessing, card.hero);
  list.Index(-1);
}

void BlessWindow::SelectEvent(int index) {
  const int blessing = cards_[index].blessing;
  chosen_ = index;
  ui["listBlessSelect"].Index(index);
  ui["btnUpgrade"].Gray(IsHighestBlessing(blessing));
  ui.Page("type", blessing > 0 ? "change" : "equip");
}

void BlessWindow::Choose(bool raise) {
  if (given_) return Close();
  if (!chosen_) return;
  const Card& card = cards_[*chosen_];
  if (raise && IsHighestBlessing(card.blessing)) return Windows().ShowPopWarningByIndex("SECRETAREA_BLESS_MAX");
  const auto& start = args.room->msgStartRoom;
  SendSecretAreaSelectItem(start.room_server_id, start.roomguid, start.originsecretroomid, card.hero, raise);
}

void BlessWindow::SecretStartAreaSelectItemGet(const GameMessage_RCSecretAreaSelectItemRET& reply) {
  given_ = true;
  if (chosen_) {
    Card& card = cards_[*chosen_];
    card.blessing = reply.rewardBelss;
    const auto& row = ui["listBlessSelect"][*chosen_].As<CmptBlessSelect>();
    row.Init(card.blessing, card.hero);
    row.ShowEffect();
  }
  ui.Page("type", "normal")["listBlessSelect"].Touchable(false);
  if (auto* mode = ModBattle_SecretArea::Find())
    mode->SendReadyAfter(ConstantDataTool::GetFloatVal("secretarea_waiting_time_bless"));
}

void BlessWindow::OnClickReady() {
  if (const auto* mode = ModBattle_SecretArea::Find(); mode && mode->ReadySent()) return;
  if (chosen_) return SelectListFunc();
  Windows().ShowWarningByIndex("SECRETAREA_BLESS_AFFIRM", whileOpen.Guard([this] { SelectListFunc(); }));
}

void BlessWindow::SelectListFunc() const {
  ui["listBlessSelect"].Touchable(false);
  auto* mode = ModBattle_SecretArea::Find();
  if (!mode) return LogSystem::Error("secretMod is null: {0}", Name());
  mode->SendReady();
}

}  // namespace vextor

// What the secret area's mode makes of a fight's result, a draw, a box and a rest. The mirror has the news already.
#include "framework/audio/AudioManager.h"
#include "framework/tables/ConstantDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/bag/ItemSetMsgCtrl.h"
#include "game/bag/ServerBagData.h"
#include "game/bag/ui/PriceLabels.h"
#include "game/battle/Verdicts.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/common/CommonEnum.h"
#include "game/common/Prompt.h"
#include "game/equipment/EquipmentTables.h"
#include "game/equipment/ui/EquipTipWindow.h"
#include "game/player/ServerDataManager.h"
#include "game/rewards/Gains.h"
#include "game/secretarea/ModBattle_SecretArea.h"
#include "game/secretarea/SecretAreaEvents.h"
#include "game/secretarea/SecretAreaRequests.h"
#include "game/secretarea/SecretMoney.h"
#include "game/secretarea/ServerSecretData.h"
#include "game/secretarea/ui/room/BarWindow.h"
#include "game/team/ServerTeamData.h"

namespace vextor {
namespace {

void PromptGain(int itemId, int64_t count) {
  const auto item = ItemSetMsgCtrl::GetItemTableData(itemId);
  ShowPromptByDesId(count < 0 ? "FUNCTION_MATERIAL_COST" : "SECRETAREA_AWARD",
                    {item ? LocalizedDataTool::GetString(item->name) : "", std::to_string(count)});
}

}  // namespace

void ModBattle_SecretArea::RegistOutcomeEvent() {
  using Self = ModBattle_SecretArea;
  On(MessageDefine::OnSecretAreaBattleEndRET, {this, &Self::ShowFightResult});
  On(MessageDefine::OnUpdateSecretAreaChangeHero, {this, &Self::ShowChangeHeroes});
  On(MessageDefine::OnUpdateSecretAreaAllRecoverHero,
     [this](const HealedHeroesArgs& heal) { ShowAllHeroesRecover(heal); });
  On(MessageDefine::OnSecretAreaOpenBox, {this, &Self::ShowOpenBox});
  On(MessageDefine::OnSecretAreaComfirmBox, {this, &Self::ComfirmBox});
  On(MessageDefine::OnSecretAreaStartItem, {this, &Self::SecretAreaStartItemGet});
  On(MessageDefine::OnStartSecretAreaStartItem, [this] { ShowDraw(); });
  On(MessageDefine::OnUpdateSecretAreaEventShowRward,
     [this](const IntArg& money) { ShowReward({{.id = CommonEnum::SecretAreaCurrency, .nums = money.intValue}}); });
}

// After a fight

void ModBattle_SecretArea::ShowFightResult(const GameMessage_GCSecretAreaFightResultRET& verdict) {
  endGame = true;
  if (verdict.secretarearoomtype == SECRETAREA_TYPE_ENEMY_BOSS || verdict.succeed == BATTLE_FAIL) {
    isSecretAreaBattleEnd = true;
    if (verdict.team_detail.Has()) UpdataTeamDetailInfo(verdict.team_detail);
    Windows().CloseEnforceWindow(EnforceWindowPage::SecretAreaMapWindow);
    Windows().CloseEnforceWindow(EnforceWindowPage::BarWindow);
    return OnBattleEndResult(Earnings(verdict, BattleEndModType::isTower));
  }
  room->msgStartRoom.oncePassiveSkillList.clear();
  ShowQuickMap();
  if (!verdict.rewards->normal.Has()) return;
  AddReward(verdict.rewards);
  ShowReward(verdict.rewards->normal->items);
}

void ModBattle_SecretArea::ShowReward(const std::vector<itemInfo>& items) {
  std::map<int, int64_t> counts;
  for (const itemInfo& item : items) {
    if (ItemSetMsgCtrl::GetItemTableData(item.id)) counts[item.id] += item.nums;
  }
  const int64_t held = std::exchange(tempSecretAreaGold_, std::nullopt).value_or(GetPlayerSecretGold());
  for (const auto& [id, count] : counts) Mirror<ServerSecretData>().untold.push_back({id, count, held});
  ShowGains();
}

void ModBattle_SecretArea::ShowGains() {
  if (!telling_.Running()) telling_.Restart(life, TellGains());
}

/// One after another, for the banners all appear in the same place.
Routine ModBattle_SecretArea::TellGains() {
  for (auto& untold = Mirror<ServerSecretData>().untold;;) {
    while (Windows().IsEnforceWindowOpen(EnforceWindowPage::PromptWindow)) co_await NextFrame();
    if (untold.empty()) co_return;
    const auto [id, count, held] = untold.front();
    untold.pop_front();
    if (id != CommonEnum::SecretAreaCurrency || !PromptMoneyCap(held, count)) PromptGain(id, count);
  }
}

void ModBattle_SecretArea::SecretAreaStartItemGet(const GameMessage_RCSecretAreaStartItemRET& draw) {
  secretAreaStartItem_ = draw;
  readySent_ = false;
  business_.End();
  business_.Run(WaitShowSelectItem());
  if (!IsBattleRoom()) return;
  endGame = true;  // a lost connection may have swallowed the result
  ShowQuickMap();
}

Routine ModBattle_SecretArea::WaitShowSelectItem() {
  const float pause = ConstantDataTool::GetFloatVal("secretarea_item_delay_time");
  co_await Seconds(pause);
  if (std::ranges::any_of(secretAreaStartItem_->rewardItemList, [](int item) { return item > 0; })) {
    ShowDraw();
    co_await Seconds(pause);
  }
  Windows().CloseEnforceWindow(EnforceWindowPage::DrawBattleItemWindow);
  OpenForGood(EnforceWindowPage::BlessWindow,
              SecretAreaRoomData{.room = room, .secretAreaStartItem = *secretAreaStartItem_});
}

void ModBattle_SecretArea::ShowDraw() const {
  if (secretAreaStartItem_)
    Windows().OpenSingleEnforceWindow(EnforceWindowPage::DrawBattleItemWindow, *secretAreaStartItem_);
}

// The box

void ModBattle_SecretArea::ShowOpenBox(const GameMessage_RCSecretAreaOpenBoxRET& box) {
  unanswered_.Stop();
  boxOpen_ = true;
  if (npc_ && npc_->State() != StateType::Dead) npc_->ChangeAvatarState(StateType::Dead);  // the answer came late
  OfferFigure(false);
  SetFree(box.isfree);
  const itemInfo* found = RowAt(box.rewards->normal->items, 0);
  if (found && found->equip.Has()) equip_ = Mirror<ServerBagData>().GetEquip(found->equip->guid);
  if (!equip_) {
    ShowPromptByDesId("SECRETAREA_AWARD_EQUIP_NONE");
    return ConfirmEquip(/*sell=*/false);
  }

  auto* popup = dynamic_cast<EquipTipWindow*>(
      OpenForGood(EnforceWindowPage::EquipTipWindow,
                  EquipTipWindowArgs{.equip = equip_, .menu = EquipMenu::Actions, .isSecretShow = true}));
  if (!popup) return;
  popup->frame.Order(BarWindow::order);
  popup->ui["bg"].Click({});
  const Node tip = popup->GetCurEquipTip().ui.Page("state", "reward");
  tip["get"].Click(life.Guard([this] { ConfirmEquip(/*sell=*/false); }));
  tip["sell"].Click(life.Guard([this] { ConfirmEquip(/*sell=*/true); }));
  if (const auto* cost = equip_->LevelUpCost())
    tip["sell/n17"].As<ResourcesComponent>().Init(CommonEnum::GoldId, cost->sellnum);
}

void ModBattle_SecretArea::ConfirmEquip(bool sell) {
  SendSecretAreaConfirmEquip(roomServerId, roomGuid, curOriginSecretRoomid(), sell, equip_ ? equip_->guid() : 0);
  AwaitAnswer();
}

void ModBattle_SecretArea::ComfirmBox(const GameMessage_RCSecretAreaConfirmEquipRET& reply) {
  unanswered_.Stop();
  const EquipPtr piece = Mirror<ServerBagData>().GetEquip(reply.equipguid);
  if (reply.sellitem) {
    if (piece) PromptGain(CommonEnum::GoldId, ValueOf(piece->LevelUpCost(), &EquipLevelUpCostData::sellnum));
    Mirror<ServerBagData>().RemoveEquip(reply.equipguid);
  } else if (const EquipPtr kept = piece ? piece : equip_) {
    ShowPromptByDesId(
        "SECRETAREA_AWARD_EQUIP_QUALITY",
        {Format("[color=#{0}]{1}[/color]", ItemSetMsgCtrl::GetItemQualityColor(kept->quality()), kept->showName())});
  }
}

// The rest

void ModBattle_SecretArea::ShowChangeHeroes(const GameMessage_RCSecretAreaChangeHeroRET& change) {
  if (!change.heros.empty()) Reseat(change.heros);
  CheckAvatarsDead();
  OnSwitchBar({.boolValue = !Windows().GetCurPageWindow()});  // the team page brings the bar back when it closes
}

void ModBattle_SecretArea::ShowAllHeroesRecover(const HealedHeroesArgs& heal) const {
  constexpr int unhurt = 0, dead = -1;
  for (Avatar* fighter : Avatars()) {
    const auto listed = std::ranges::find(heal.healheroguid, fighter->GetTrueUseHeroGuid());
    if (fighter->pos.side() != Side::Left || listed == heal.healheroguid.end()) continue;
    fighter->AddBuffEffect(CommonEnum::HEAL_BUFF);

    const int index = static_cast<int>(listed - heal.healheroguid.begin());
    const int32_t *hp = RowAt(heal.healherohp, index), *most = RowAt(heal.healheromaxhp, index);
    const bool whole = !hp || *hp == unhurt;
    if (fighter->IsDead() && (whole || *hp > 0))
      fighter->OnRelive({.hp = whole ? *fighter->battleHeroInfo.attr->MaxHp : *hp});

    const Node bar = fighter->avatarBarContr()->avatarUI["HpBar"];
    if (whole) {
      bar.Value(1, 1);
    } else if (most && *most > 0 && *hp != dead) {
      bar.Value(*hp, *most);
    }
  }
  AudioManager::Instance().PlayEffect("miaomiao_ulti_cloak");
}

}  // namespace vextor

// A run's fights and its box, and what they bring.
#include "game/bag/ServerEquipData.h"
#include "game/battle/BattleConst.h"
#include "game/common/CommonEnum.h"
#include "game/equipment/EquipmentTables.h"
#include "game/secretarea/SecretAreaMessages.h"
#include "game/secretarea/SecretAreaTables.h"
#include "game/story/LevelTables.h"
#include "game/story/StoryEnums.h"
#include "game/team/TeamDraft.h"
#include "game/unit/Skills.h"
#include "practice/server/Attributes.h"
#include "practice/server/Belongings.h"
#include "practice/server/Fighters.h"
#include "practice/server/Purse.h"
#include "practice/server/Rows.h"
#include "practice/server/SecretRun.h"
#include "practice/server/ServerErrors.h"
#include "practice/server/Spoils.h"

namespace vextor::practice {
namespace {

// Turns what the run keeps in its room into fighters, and the end of a fight back into what it
// keeps. WithParty adds relics, health, blessings and passive skills to the team; Judge stores the
// health that is left, sends the verdict and, after a won fight on the way, opens the draw that
// Bless completes. The box has its own pair: OpenBox remembers the piece it gave, and ConfirmFind
// keeps or sells that one.
constexpr int secondsForBlessing = 60;

/// From 0 for the four heroes; outside of that for anybody else.
int HeroFrameOf(const BattleHeroInfo& fighter) { return fighter.pos - BattleConst::LEFT_LEADER_POS - firstHeroSlot; }

// The test holds a reference to the fighter, so use it only while that fighter exists.
auto IsHealthOf(const BattleHeroInfo& fighter) {
  return [&fighter](const SecretAreaHeroHp& health) {
    return health.playerguid == *fighter.owner && health.heroguid == *fighter.ownerHeroGuid;
  };
}

}  // namespace

/// With what each member's relics give, and what the curses take.
TeamDetailInfo SecretRun::ArmedParty() const {
  // Works on a copy. The party is armed anew for each line-up, and the relics would add up if they
  // went into the room's own team.
  TeamDetailInfo party = room.team_detail;
  const auto arm = [this](auto& unit) {
    // A unit without an owner counts as this player's.
    const int64_t owner = unit.playerguid > 0 ? *unit.playerguid : *player.summoner.guid;
    for (const HalidomBoxData& box : room.playerhalidombox) {
      if (box.playerguid == owner) AddRelics(unit.attr.Edit(), box.halidombox);
    }
    // Curses strike each unit, whoever owns it.
    AddRelics(unit.attr.Edit(), room.cursehalidomlist);
  };
  arm(party.leader.Edit());
  arm(party.godbeast.Edit());
  for (HeroInfo& hero : party.heroes) arm(hero);
  return party;
}

GameBattle_Init SecretRun::WithParty(GameBattle_Init start) const {
  AddOwnTeam(start, player, ArmedParty());
  start.players = {{.playerguid = *player.summoner.guid, .itemList = items}};
  for (BattleHeroInfo& fighter : start.heros) {
    if (const auto* health = FirstRow(room.allHeroHp, IsHealthOf(fighter)))
      fighter.attrInit.Edit().initHp = *health->initHp;
    // Fighters outside the hero frames have no row here and go without the run's passive skills as
    // well.
    const int32_t* blessing = RowAt(room.heroBless, HeroFrameOf(fighter));
    if (!blessing) continue;
    if (*blessing > 0) fighter.passiveSkills.push_back(*blessing);
    for (const int32_t skill : room.passiveSkillList) fighter.passiveSkills.push_back(skill);
    for (const int32_t skill : room.oncePassiveSkillList) fighter.passiveSkills.push_back(skill);
  }
  return start;
}

void SecretRun::KeepHealth(const std::vector<BattleHeroInfo>& fighters) {
  constexpr int unhurt = 0, dead = -1;
  for (const BattleHeroInfo& fighter : fighters) {
    if (fighter.pos >= BattleConst::LEFT_SUMMONED_POS) continue;
    const int hp = fighter.attr->hp;
    // Removing the old entry first keeps one for each hero.
    std::erase_if(room.allHeroHp, IsHealthOf(fighter));
    // Of 1000 health, 0 left is stored as -1, 300 as 300 and the full 1000 as 0. A dead hero must
    // not be stored as 0, which would bring it back unhurt.
    room.allHeroHp.push_back({*fighter.owner, *fighter.ownerHeroGuid,
                              hp < 1                     ? dead
                              : hp < fighter.attr->MaxHp ? hp
                                                         : unhurt});
  }
}

void SecretRun::Judge(const GameBattle_BattleEnd& end) {
  const bool won = end.winTeam == 1, boss = Place().roomtype == SECRETAREA_TYPE_ENEMY_BOSS;
  int& cleared = player.State<SecretProgress>().cleared;
  // A win at a lower level changes nothing: with 5 cleared, beating 3 leaves 5.
  if (won && boss) cleared = std::max(cleared, difficulty);
  KeepHealth(end.heros);
  // These skills are used up by a lost fight as well.
  room.oncePassiveSkillList.clear();

  GameMessage_GCSecretAreaFightResultRET verdict{
      .secretarearoomtype = Place().roomtype, .succeed = won ? BATTLE_SUCESS : BATTLE_FAIL, .difficulty = cleared};
  if (won) {
    rewardsInfo& gains = verdict.rewards.Edit().normal.Edit();
    // On the way the client is told the whole sum, and says itself what the purse has no room for.
    const int money = Content().content_params_2 * difficulty, gain = Gain(money);
    // With 50 in the table at difficulty 3 the sum is 150. If the purse has room for 100, a normal
    // room reports 150 and the boss room 100.
    if (const int told = boss ? gain : money; told > 0)
      gains.items.push_back({.id = CommonEnum::SecretAreaCurrency, .nums = told, .type = CommonEnum::GSecretGoldType});
    if (const auto* level = Table<LevelDataSet>().GetLevelInfo(Content().content_params_1); level && boss) {
      TeamInfo fought;
      for (const BattleHeroInfo& fighter : end.heros) {
        // The end lists other fighters too, and the spoils go by this player's heroes alone.
        if (fighter.owner == *player.summoner.guid) fought.heroes.push_back(fighter.ownerHeroGuid);
      }
      verdict.heroattrinfo = GiveSpoils(player, fought, *level, gains);
    }
  }
  player.Send(verdict);
  // Comes after the verdict is sent, so the client learns of the win before it gets the draw.
  if (won && !boss) return Draw();
  battle_.onEntered = battle_.onReturn = nullptr;  // there is nothing to come back to
}

/// The item is lost if no slot is free.
void SecretRun::Draw() {
  // Sets the seconds that the draw reads for its countdown.
  Begin(Phase::Blessing, secondsForBlessing);
  draw_ = {.countdown = secondsLeft_,
           .rewardItemList = Place().itemlist,
           .rewardBelss = FirstIn<&SecretareaMapInfoTableData::blesslist>(Place())};
  if (const auto free = std::ranges::find(items, -1); free != items.end() && !Place().itemlist.empty()) {
    *free = Place().itemlist.front();
    // Reported from 1, as the client counts: with items 1, 2 and -1 the new one goes to index 2
    // and is told as 3.
    draw_->rewardItemIndex = static_cast<int>(free - items.begin()) + 1;
  }
  // Copied after the slot is filled, so the list shows the new item.
  draw_->curItemList = items;
  player.Send(*draw_);
}

GameMessage_RCSecretAreaSelectItemRET SecretRun::Bless(const GameMessage_CRSecretAreaSelectItem& request) {
  const auto* fighter = FirstRow(room.battleinit->heros, [&](const BattleHeroInfo& one) {
    return one.owner == *player.summoner.guid && one.ownerHeroGuid == *request.selectHero;
  });
  // The hero must be this player's and in the line-up last announced. The row check also makes the
  // index below valid.
  if (phase_ != Phase::Blessing || !draw_ || !fighter || !RowAt(room.heroBless, HeroFrameOf(*fighter)))
    return {.result = wrongSecretRoom};
  int32_t& blessing = room.heroBless[HeroFrameOf(*fighter)];
  // A level up is the next skill id: 2001 becomes 2002. Otherwise the drawn blessing replaces the
  // one the hero had.
  const int32_t given = request.isLevelUp ? blessing + 1 : *draw_->rewardBelss;
  // Checked before anything is stored, so after a refusal the hero is unchanged and the draw still
  // open.
  if (!GetISkillData(given)) return {.result = wrongSecretRoom};
  blessing = given;
  // With the draw gone, a second blessing from it is refused.
  draw_.reset();
  return {.countdown = secondsLeft_,
          .selectHero = *request.selectHero,
          .isLevelUp = *request.isLevelUp,
          .rewardBelss = blessing};
}

GameMessage_RCSecretAreaOpenBoxRET SecretRun::OpenBox() {
  // One opening for each room; Furnish empties the list for the next.
  if (!room.openBoxPlayer.empty()) return {.result = wrongSecretRoom};
  room.openBoxPlayer.push_back(player.summoner.guid);
  player.State<SecretProgress>().rewardBox = true;
  // Needs the flag set just above, which lowers what is promised for giving up.
  PromiseStamina();
  rewardsInfo found;
  GiveItem(player, Content().content_params_1, 1, found);
  if (!found.items.empty()) find_ = found.items.front().equip->guid;
  return {.rewards = rewardsdata{.normal = found}, .rewardbox = true, .isfree = *room.isfree};
}

GameMessage_RCSecretAreaConfirmEquipRET SecretRun::ConfirmFind(const GameMessage_CRSecretAreaConfirmEquip& request) {
  // 0 is accepted as well, for an answer that names no piece.
  if (request.equipguid != 0 && request.equipguid != find_) return {.result = wrongSecretRoom};
  // Sells the remembered piece, whatever the request named. Gold is earned only if the piece could
  // be taken from the belongings, and the room is finished either way.
  if (const auto sold = request.sellitem ? Belongings::Of(player).TakeSparePiece(find_) : std::nullopt)
    Earn(player, CommonEnum::GoldId, ValueOf(ServerEquipData(*sold).LevelUpCost(), &EquipLevelUpCostData::sellnum));
  FinishRoom();
  return {.sellitem = *request.sellitem, .equipguid = *request.equipguid};
}

}  // namespace vextor::practice

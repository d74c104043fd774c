#include "game/battle/mode/Roster.h"

#include "game/battle/field/Avatar.h"
#include "game/battle/field/AvatarBar.h"
#include "game/battle/field/Bindings.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

bool IsOfType(const Avatar& avatar, HeroTypeEnum type) {
  return avatar.tableData && avatar.tableData->heroType == type;
}

/// Hits that no strike or projectile has delivered yet.
bool Owes(const Avatar& avatar) { return avatar.actEvent || avatar.HasOpenHits(); }

void Mount(const Avatar* beast, const Avatar* leader) {
  auto* binding = beast && leader ? beast->object.Get<BindSpineBone>() : nullptr;
  if (binding) binding->InitBind(leader->object);
}

/// The right side, and whoever stands apart.
std::vector<BattleHeroInfo> NotOnTheLeft(Roster::Heros heros) {
  std::vector<BattleHeroInfo> others;
  std::ranges::copy_if(heros, std::back_inserter(others),
                       [](const auto& hero) { return BattlePos(hero.pos).side() != Side::Left; });
  return others;
}

}  // namespace

Avatar* Roster::First(const std::function<bool(const Avatar&)>& test) const {
  const auto found = std::ranges::find_if(avatars_, [&](const Avatar* avatar) { return test(*avatar); });
  return found == avatars_.end() ? nullptr : *found;
}

std::vector<Avatar*> Roster::All(const std::function<bool(const Avatar&)>& test) const {
  std::vector<Avatar*> found;
  std::ranges::copy_if(avatars_, std::back_inserter(found), [&](const Avatar* avatar) { return test(*avatar); });
  return found;
}

Avatar* Roster::GetAvatarByPos(BattlePos pos) const {
  return First([=](const Avatar& avatar) { return avatar.pos == pos; });
}

Avatar* Roster::GetAvatarByGuid(int heroGuid) const {
  return First([=](const Avatar& avatar) { return avatar.GetGuid() == heroGuid; });
}

Avatar* Roster::GetOneAvatarByTeamId(Side side) const {
  return First([=](const Avatar& avatar) { return avatar.pos.side() == side; });
}

Avatar* Roster::GetGodBeastAvatar(Side side) const {
  return First([=](const Avatar& avatar) { return avatar.pos.side() == side && avatar.IsGodBeast(); });
}

bool Roster::IsGodBeast(BattlePos pos) const {
  const Avatar* avatar = GetAvatarByPos(pos);
  return avatar && avatar->IsGodBeast();
}

std::vector<Avatar*> Roster::GetAllAvatar() const {
  return All([](const Avatar& avatar) { return !avatar.IsDead(); });
}

std::vector<Avatar*> Roster::GetSelfTeamAvatar() const {
  return All([this](const Avatar& avatar) {
    return avatar.pos.side() == teamId && avatar.tableData && !IsOfType(avatar, HERO_TYPE_GODBEAST);
  });
}

std::vector<Avatar*> Roster::GetEnemyAvatarByPos(BattlePos pos) const {
  return All([=](const Avatar& avatar) {
    const bool across = (avatar.pos.side() == Side::Left) != (pos.side() == Side::Left);
    return across && !avatar.IsDead() && !avatar.IsWeather() && !IsOfType(avatar, HERO_TYPE_GODBEAST);
  });
}

// Coming

void Roster::LoadAvatar() {
  if (!IsPVP()) Arrange(initMsg.heros, 1);
  AddAvatars(initMsg.heros);
  InitWeatherAvatar();
}

void Roster::Arrange(Heros heros, int stage) {
  formation.ArrangeBySize(heros);
  AfterInitAvatarPos(heros, stage);
}

/// Of several at one position only the last stays, so the others do not come at all: a server may name thousands.
void Roster::AddAvatars(Heros heros) {
  std::map<int, const BattleHeroInfo*> last;
  for (const BattleHeroInfo& hero : heros) last[hero.pos] = &hero;
  for (const BattleHeroInfo& hero : heros) {
    if (last[hero.pos] == &hero) AddAvatar(hero, formation.PlaceOf(hero));
  }
  InitHeroPos();
}

/// In place of whoever stands at its position. The weather's fighter is the client's own and stays.
void Roster::AddAvatar(const BattleHeroInfo& hero, const FieldPlace& place) {
  const BattlePos pos = hero.pos;
  if (!pos.Exists() || pos.IsWeather()) return;
  while (Avatar* before = GetAvatarByPos(pos)) {
    // What it still owes must not go with it. A hit may bring yet another fighter here.
    if (Owes(*before)) {
      before->LandOpenHits();
    } else {
      RemoveAvatar(*before);
    }
  }
  if (!Table<HeroDataSet>().GetHeroData(hero.id)) return;
  Avatar& avatar = Avatar::Enter(hero, place);
  avatars_.push_back(&avatar);
  if (!hero.isBoss) return;
  SetBossAvatar(avatar);
  avatar.avatarBarContr()->SetAvaterBarVisabele(false);
}

/// The screen's strip stands for it from now on, and the bar of whom it stood for comes back.
void Roster::SetBossAvatar(Avatar& boss) {
  Avatar* before = BossAvatar();
  hasBoss = true;
  bossAvatar_ = boss;
  for (Avatar* changed : {before, &boss}) {
    if (changed) changed->UpdateAvatarBar(true);
  }
}

/// When the strip's boss has gone, the strip goes to one that is left.
void Roster::CheckBoss(const Avatar* before) {
  Avatar* left = BossAvatar() ? nullptr : First([](const Avatar& avatar) { return *avatar.battleHeroInfo.isBoss; });
  if (left) SetBossAvatar(*left);
  if (BossAvatar() != before) PostEvent(MessageDefine::OnBossChange);
}

void Roster::InitWeatherAvatar() {
  constexpr int weatherHeroId = 10000;
  constexpr Vec3 outOfSight{9999, 9999, 0};
  Avatar& avatar = Avatar::Spawn(Avatar::GetAvatarPathByPrefebName({}), BattleConst::WEATHER_POS);
  avatar.object.position = outOfSight;
  avatar.InitAvatar(weatherHeroId, 0);
  avatars_.push_back(&avatar);
}

void Roster::OnNewAvatar(const BattleHeroInfo& hero) {
  const Avatar *before = GetAvatarByPos(hero.pos), *boss = BossAvatar();
  AddAvatar(hero, before ? formation.PlaceOf(hero) : formation.SummonedPlaceOf(hero, curStage));
  if (Avatar* newcomer = GetAvatarByPos(hero.pos)) newcomer->ShowAvater();  // what strikes it now can be seen
  ReBindLeader(hero.pos);
  CheckBoss(boss);
}

// Each leader rides on a bone of the guardian beast.

void Roster::InitHeroPos() const {
  for (const Avatar* beast : All([](const Avatar& avatar) { return IsOfType(avatar, HERO_TYPE_GODBEAST); })) {
    Mount(beast, First([=](const Avatar& one) {
            return IsOfType(one, HERO_TYPE_LEADER) && one.pos.side() == beast->pos.side();
          }));
  }
  ReBindLeader(BattleConst::RIGHT_LEADER_POS);  // an enemy there rides whatever its type
}

void Roster::ReBindLeader(BattlePos pos) const {
  if (pos.IsLeader()) Mount(GetAvatarByPos(pos.number + 1), GetAvatarByPos(pos));
}

void Roster::SwitchBinding(BattlePos pos, bool on) const {
  const Avatar* leader = GetAvatarByPos(pos);
  for (const Avatar* beast : avatars_) {
    auto* binding = beast->object.Get<BindSpineBone>();
    if (leader && binding && binding->bindObj.Get() == &leader->object) binding->bindSwitch = on;
  }
}

// The logic's word on them

void Roster::SetBattleHeroInfo(const BattleHeroInfo& hero) const {
  if (Avatar* avatar = GetAvatarByPos(hero.pos)) avatar->SetBattleHeroInfo(hero);
}

void Roster::InitAvatarData(Heros heros) {
  for (const BattleHeroInfo& hero : heros) {
    SetBattleHeroInfo(hero);
    const Side side = BattlePos(hero.pos).side();
    const bool isOwn = hero.owner > 0 && hero.owner == GetSelfGuid();
    if (isOwn && side != Side::Apart && GetAvatarByPos(hero.pos)) teamId = side;
  }
}

void Roster::UpdateAvatarData(Heros heros) {
  if (heros.empty()) return;
  const Avatar* boss = BossAvatar();
  if (std::exchange(hasBossCheckPos_, false) && !IsPVP()) Arrange(NotOnTheLeft(heros), curStage);

  for (const BattleHeroInfo& hero : heros) {
    Avatar* avatar = GetAvatarByPos(hero.pos);
    if (avatar && avatar->GetGuid() == hero.heroGuid && *avatar->battleHeroInfo.id == hero.id) {
      avatar->beforeTimeLine = avatar->battleHeroInfo.timeline;
      avatar->SetBattleHeroInfo(hero);
    } else {
      OnNewAvatar(hero);
    }
  }
  RemoveAll([=](const Avatar& avatar) {
    const bool stays = avatar.pos.IsBeast() || avatar.IsWeather();
    return !stays && std::ranges::count(heros, avatar.pos.number, &BattleHeroInfo::pos) == 0;
  });
  CheckBoss(boss);
}

bool Roster::ReplaceWave(Heros heros, int stage) {
  for (const BattleHeroInfo& hero : heros) {
    if (BattlePos(hero.pos).side() == Side::Left) SetBattleHeroInfo(hero);
  }
  const std::vector<BattleHeroInfo> wave = NotOnTheLeft(heros);
  RemoveAll([](const Avatar& avatar) { return avatar.pos.side() == Side::Right; });
  Arrange(wave, stage);
  AddAvatars(wave);
  UpdateAvatarData(heros);
  return std::ranges::any_of(wave, [](const BattleHeroInfo& hero) { return *hero.isBoss; });
}

void Roster::Reseat(Heros heros) {
  const auto isListed = [=](const Avatar& avatar) {
    return std::ranges::any_of(heros, [&](const BattleHeroInfo& hero) {
      return avatar.pos == hero.pos && hero.ownerHeroGuid == avatar.GetTrueUseHeroGuid();
    });
  };
  Arrange(heros, 1);
  RemoveAll([&](const Avatar& avatar) {
    return avatar.pos.side() == Side::Left && !avatar.pos.IsBeast() && !isListed(avatar);
  });
  for (const BattleHeroInfo& hero : heros) {
    const FieldPlace place = formation.PlaceOf(hero);
    Avatar* avatar = GetAvatarByPos(hero.pos);
    if (!avatar || !isListed(*avatar)) {
      AddAvatar(hero, place);
      continue;
    }
    if (!avatar->pos.IsLeader() || !GetGodBeastAvatar(Side::Left)) avatar->object.position = place.position;
    avatar->place = place;
    avatar->SavePosLayer();
    avatar->SetBattleHeroInfo(hero);
  }
  InitHeroPos();
  ShowOtherAvatar();  // no round will come to show the newcomers' bars
}

// Going

void Roster::RemoveAvatar(Avatar& avatar) {
  if (std::erase(avatars_, &avatar) > 0) avatar.Destroy();
}

void Roster::RemoveAll(const std::function<bool(const Avatar&)>& test) {
  for (Avatar* avatar : All(test)) RemoveAvatar(*avatar);
}

void Roster::ClearAvatar() {
  RemoveAll([](const Avatar&) { return true; });
}

// All of them

void Roster::ShowOtherAvatar() {
  for (Avatar* avatar : Avatars()) avatar->ShowAvater();
}

void Roster::CheckAvatarsDead() {
  for (Avatar* avatar : Avatars()) avatar->CheckDead();
}

void Roster::RefreshAvatarsSpeedLine(std::span<const HeroQueueInfo> heroque, float seconds) const {
  for (int place = 0; place < std::ssize(heroque); ++place) {
    Avatar* avatar = GetAvatarByPos(heroque[place].heroPos);
    if (!avatar) continue;
    avatar->RefreshSpeedLine(heroque[place], seconds);
    avatar->SetQueueNum(place);
  }
}

void Roster::LandOpenHits() const {
  // A hit may summon, replace or hand out a further Act, so each search begins anew.
  while (Avatar* avatar = First(Owes)) avatar->LandOpenHits();
}

}  // namespace vextor

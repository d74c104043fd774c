#include "game/gacha/DrawRules.h"

#include "framework/tables/ConstantDataTool.h"
#include "game/gacha/GachaTables.h"
#include "game/gacha/Pools.h"
#include "game/gacha/ServerGachaData.h"
#include "game/hero/HeroEnums.h"
#include "game/hero/HeroTables.h"
#include "game/mail/MailTables.h"
#include "game/mail/ServerMailList.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/sdk/SDKUtil.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {
namespace {

enum NewSRStage { srDrawn = 1, srReported = 2 };

}  // namespace

PoolList OpenPools() {
  PoolList pools = RowsWhere(Table<GachaDataSet>().GachaPoolManagerList, CheckGachaEnable);
  const auto hasOpenFloor = [](const GachaPoolManager& pool) {
    return pool.countDown > 0 && Mirror<ServerGachaData>().IsNotGachaBaodi(pool.id);
  };
  std::ranges::stable_sort(
      pools, {}, [&](const GachaPoolManager* pool) { return std::pair(!hasOpenFloor(*pool), pool->priority); });
  return pools;
}

int PlaceOfWantedPool(const PoolList& pools, const GachaMainWindowArgs& wanted) {
  for (int place = std::ssize(pools) - 1; place > 0; --place) {
    const GachaPoolManager& pool = *pools[place];
    if (wanted.poolId > 0 ? pool.id == wanted.poolId : wanted.issecurity && pool.issecurity == 1) return place;
  }
  return 0;
}

std::optional<int64_t> FloorCounter(const GachaPoolManager& pool) {
  const int64_t next = Mirror<ServerGachaData>().GachaBaodiCount(pool.id);
  if (pool.countDown <= 0 || next == 0) return std::nullopt;
  return next < 0 ? pool.countDown : next + 1;
}

DrawsLeft DrawsLeftToday() {
  constexpr int batch = 10;  // whatever a pool's own batch is
  const int64_t left = int64_t{ConstantDataTool::GetIntVal_Local("gacha_times_limit")} -
                       *Mirror<ServerPlayerData>().playerData.gachatimes;
  return left <= 0 ? DrawsLeft::None : left < batch ? DrawsLeft::FewerThanTen : DrawsLeft::Plenty;
}

std::string_view IntroMovieFor(Vec2 screen) {
  struct Version {
    float ratio;  // of height to width
    std::string_view file;
  };
  constexpr Version versions[] = {
      {0.46f, "chouka1560_720"}, {0.56f, "chouka1280_720"}, {0.62f, "chouka1280_800"}, {0.75f, "chouka1024_768"}};
  constexpr float nearEnough = 0.01f;
  for (const auto& [ratio, file] : versions) {
    if (screen.y / screen.x < ratio + nearEnough) return file;
  }
  return std::rbegin(versions)->file;
}

std::string_view PityMailHint() {
  for (const MailPtr& letter : Mirror<ServerMailList>().mailList()) {
    if (letter->read() || !letter->mailData) continue;
    if (letter->mailData->id == ConstantDataTool::GetIntVal("baodiyoujiantishi")) return "GACHA_ENTERTAIN";
    if (letter->mailData->id == ConstantDataTool::GetIntVal("liandongbaodiyoujian")) return "GACHA_ENTERTAIN_LINKAGE";
  }
  return {};
}

void NoteNewSR(std::span<const HeroInfo> drawn) {
  for (const HeroInfo& hero : drawn) {
    const auto* row = Table<HeroDataSet>().GetHeroData(hero.config_id);
    if (row && row->colorQuality == HQ_SR && Mirror<ServerHeroData>().IsNewHeroGroup(row->idgroup))
      Mirror<UserClientData>().UpdateNewSRNum(srDrawn);
  }
}

void ReportNewSR() {
  if (Mirror<UserClientData>().newSRNum != srDrawn) return;
  Mirror<UserClientData>().UpdateNewSRNum(srReported);
  Sdk().GetSecondSR();
}

}  // namespace vextor

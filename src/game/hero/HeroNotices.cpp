#include "game/hero/HeroNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/bag/ServerBagData.h"
#include "game/hero/Archive.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroTables.h"
#include "game/hero/ServerHeroData.h"
#include "game/player/MirrorOverride.h"

namespace vextor {

bool HaveEnoughHeroPiece() {
  if (const auto have = OverriddenOnMirror<HaveEnoughHeroPiece>()) return *have;
  return std::ranges::any_of(Table<HeroDataSet>().heroPiecelist, [](const HeroPieceTableData& piece) {
    return Mirror<ServerBagData>().GetItemCount(piece.id) > piece.needNum;
  });
}

void AddHeroNotices(Client& client) {
  using enum NoticeEnum;
  client.Notice(LNewAllHero, [](NoticeParam) { return Mirror<ServerHeroData>().HaveNewHero(); });
  client.Notice(LDotHeroPiece, [](NoticeParam) { return HaveEnoughHeroPiece(); });

  // The archives' own dots are never due, and their nodes are there to say so.
  client.NoticeNodes(LDotHeroAchivesClass, [](NoticeParam) { return NodesOf(archivedQualities); });
  for (const NoticeEnum kind : {LDotHeroAchives, LDotHeroAchivesMission, LNewHeroAchivesMission}) {
    client.NoticeNodes(kind, [](NoticeParam) {
      return NodesOf(Mirror<ServerHeroData>().GetDisplayHero(), &HeroAchivesTableData::id);
    });
  }
}

}  // namespace vextor

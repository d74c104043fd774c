#include "game/hero/HeroNotices.h"

#include "framework/Client.h"
#include "framework/windows/NoticeNodes.h"
#include "game/hero/Archive.h"
#include "game/hero/HeroArchiveTables.h"
#include "game/hero/HeroPieces.h"
#include "game/hero/HeroTables.h"
#include "game/player/ServerDataManager.h"
#include "game/unit/ServerHeroData.h"

namespace vextor {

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

#include "game/beast/BeastExports.h"

#include "game/beast/BeastGrowth.h"
#include "game/beast/BeastRequests.h"
#include "game/beast/BeastTables.h"
#include "game/beast/ui/GodbeastHead.h"
#include "game/player/MirrorExports.h"
#include "game/unit/GodBeast.h"

namespace vextor {

void ExportBeast(Client& client) {
  client.Export<GodBeast>()
      .Members<&GodBeast::info>()
      .Function("Init", [](GodBeast& beast, const GodBeastInfo& record) { beast = GodBeast(record); })
      .Property("godBeastMain", [](const GodBeast& beast) { return beast.godBeastMain; })
      .Base<HeroBase>()
      .Constructor<GodBeastInfo>();
  client.Export("GodbeastHead").Function("Init", [](const Node& node, std::shared_ptr<GodBeast> beast) {
    node.As<GodbeastHead>().Init(beast);
  });
  ExportOnMirror<GodBeastEquipLevelUp, SendMsgGodBeastLevelUp, SendMsgSelfGodBeastLevelUp, SendMsgOneKeyGodBeastLevelUp,
                 SendMsgMaterialCombine, SendMsgSelectCore>(client);
}

}  // namespace vextor

#include "game/unit/ui/UnitWidgets.h"

#include "engine/lua/LuaClass.h"
#include "framework/Client.h"
#include "game/hero/HeroTables.h"
#include "game/story/LevelTables.h"
#include "game/unit/ServerHeroData.h"
#include "game/unit/Skills.h"
#include "game/unit/ui/HeroHead.h"
#include "game/unit/ui/HeroInfoUI.h"
#include "game/unit/ui/IconHeroCardMid.h"
#include "game/unit/ui/MonsterHead.h"
#include "game/unit/ui/PropertyItem.h"
#include "game/unit/ui/SkillIcon.h"
#include "game/unit/ui/SkillPanels.h"

namespace vextor {
namespace {

// A script names the widget and gives its node: HeroHead.Init(ui:Child("head"), hero).

void ExportHeads(Client& client) {
  const auto onHead = [](void (UnitHead::*use)()) {
    return [use](const Node& node) {
      if (auto* head = node.Is<UnitHead>()) (head->*use)();
    };
  };
  client.Export("UnitHead")
      .Function("TapForTip", onHead(&UnitHead::TapForTip))
      .Function("HoldForTip", onHead(&UnitHead::HoldForTip));
  client.Export("HeroHead")
      .Function("Init", [](const Node& node, HeroPtr hero) { node.As<HeroHead>().Init(hero); })
      .Function("Init",
                [](const Node& node, int heroId, int level, int star) {
                  node.As<HeroHead>().Init(Table<HeroDataSet>().GetHeroData(heroId), level, star);
                })
      .Function("SetHp", [](const Node& node, double max, double hp) { node.As<HeroHead>().SetHp(max, hp); });
  client.Export("HeroDevelopHead").Function("Init", [](const Node& node, HeroPtr hero, bool isNew) {
    node.As<HeroDevelopHead>().Init(hero, isNew);
  });
  client.Export("MonsterHead").Function("Init", [](const Node& node, int unitId, int propertyId) {
    node.As<MonsterHead>().Init(Table<HeroDataSet>().GetHeroData(unitId),
                                Table<LevelDataSet>().GetEnemyProperty(propertyId));
  });
  client.Export("IconHeroCardMid").Function("Init", [](const Node& node, const HeroInfo& hero, bool isNew) {
    node.As<IconHeroCardMid>().Init(hero, isNew);
  });
}

void ExportSkillIcon(Client& client) {
  client.Export("SkillIcon")
      .Function("Init",
                [](const Node& node, int id, int lv) { node.As<SkillIcon>().Init(GetISkillData(id), true, lv); })
      .Function("ShowSkillTip", [](const Node& node) { node.As<SkillIcon>().ShowSkillTip(); })
      .Function("ShowSkillMsgTip", [](const Node& node) { node.As<SkillIcon>().ShowSkillMsgTip(); })
      .Function("ShowSkillContrast", [](const Node& node, int before, int after) {
        node.As<SkillIcon>().ShowSkillContrast(GetISkillData(before), GetISkillData(after));
      });
}

}  // namespace

void AddUnitWidgets(Client& client) {
  client.Component<HeroHead>();
  client.Component<HeroHead>("ui://TeamSelectionWindow/HeroHeadBig");
  client.Component<HeroDevelopHead>();
  client.Component<HeroDevelopHead>("ui://GuildActivityWindow/HeroDevelopHead");
  client.Component<HeroIcon>();
  client.Component<MonsterHead>();
  client.Component<IconHeroCardMid>();
  client.Component<SkillIcon>();
  client.Component<SkillIconWithLv>();
  for (const char* row : {"PropertyItem", "PropertyItem2", "PropertyItem3", "PropertyItem4", "PropertyComponent"}) {
    client.Component<PropertyItem>(Format("ui://CommonTools/{0}", row));
  }
  client.Component<PropertyItemLevel>();
  client.Component<HeroSuitProperty>();
  client.Component<HeroTag>();
  client.Component<HeroInfoUI>();
  client.Component<MonsterInfoUI>();
  client.Component<SkillTipTpye1>();
  client.Component<SkillInfoUI>();
  client.Component<SkillInfoContrastUI>();

  ExportHeads(client);
  ExportSkillIcon(client);
}

}  // namespace vextor

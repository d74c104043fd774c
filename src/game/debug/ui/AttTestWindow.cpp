#include "game/debug/ui/AttTestWindow.h"

#include "engine/device/Input.h"
#include "engine/ui/Stage.h"
#include "game/battle/BattleEvents.h"
#include "game/battle/BuffTables.h"
#include "game/battle/field/Avatar.h"
#include "game/battle/field/BattleHost.h"
#include "game/hero/HeroTables.h"

namespace vextor {
namespace {

std::optional<int> RowOfFighter(int heroGuid) {
  for (int pos = 1; pos <= BattleConst::NEUTRAL_POS; ++pos) {
    const Avatar* fighter = FighterAt(pos);
    if (fighter && fighter->GetGuid() == heroGuid) return *fighter->battleHeroInfo.id;
  }
  return std::nullopt;
}

/// `format` is given an attribute's label and its value.
std::string AttributeLines(std::string_view format, const TestInfoManager::Attributes& values) {
  std::string lines;
  for (size_t i = 0; i < values.size(); ++i)
    lines += (i > 0 ? "\n" : "") + Format(format, TestInfoManager::attInfo[i], values[i]);
  return lines;
}

}  // namespace

AttTestWindow::AttTestWindow() : ToolWindow("AttTestWindow") {
  info.fighterOf = RowOfFighter;
  for (const Node& panel : {ui["attributes"], ui["buff"]}) {
    panel.Hide().On(NodeEvent::Down, [this, panel] { Drag(panel); });
    panel["close"].Click([panel] { panel.Hide(); });
  }
  clicks_ = RegisterEvent(OnAvatarInfo, [this](const AvatarInfoArgs& clicked) { ShowFighter(*clicked.avatar); });
  Show();
}

void AttTestWindow::ShowFighter(const Avatar& avatar) {
  const BattleHeroInfo& fighter = avatar.battleHeroInfo;
  info.toId = avatar.GetGuid();
  if (avatar.tableData) info.SetHeroMainTable(fighter.id, *avatar.tableData);
  info.SetTestInfo(fighter.id, fighter, fighter, fighter.buffList, avatar.beforeTimeLine);

  const Node panel = ui["attributes"].Show();
  panel["fighter"].Text(
      Format("*******************************{0}属性面板******************************", info.FighterName(info.toId)));
  if (info.columns) {
    panel["initial"].Text(AttributeLines("{0} {1}", info.columns->initial));
    panel["change"].Text(AttributeLines("({1})", info.columns->change));
    panel["now"].Text(AttributeLines("{0} {1}", info.columns->now));
  }
  const auto buffs = info.GetBuff(info.toId);
  panel["buffs"].Rows(buffs.size(), [&](int i, Node row) {
    row.Text(info.GetDes(buffs[i]->buffName)).Click([this, buff = buffs[i]] { ShowBuff(*buff); });
  });
}

void AttTestWindow::ShowBuff(const BuffTableData& buff) {
  ui["buff"].Show()["text"].Text(
      Format("Buff Id：{0}\nBuff 名字：{1}\n作用英雄：{2}\n来源英雄：{3}\nbuff操作：{4}\n增减益：{5}\n描述：{6}",
             buff.id, info.GetDes(buff.buffName), info.GetDes(info.toId), info.buffSourceDic[buff.id], buff.addOps,
             buff.buffMark, info.GetDes(buff.buffDes)));
}

void AttTestWindow::Drag(const Node& panel) {
  const Vec2 grip = Stage::Instance().TouchPosition() - panel.Position();
  dragging_ = Input::Instance().pointer.Connect([this, panel, grip](const PointerEvent& event) {
    if (event.phase == PointerPhase::Up || event.phase == PointerPhase::Cancel) return dragging_.End();
    panel.Position(event.position / Stage::PixelsPerUnit() - grip);
  });
}

}  // namespace vextor

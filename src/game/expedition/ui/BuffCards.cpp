#include "game/expedition/ui/BuffCards.h"

#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/SmartResWindow.h"
#include "game/battle/BuffTables.h"
#include "game/common/ui/UITool.h"
#include "game/expedition/ExpeditionDataManage.h"
#include "game/expedition/ExpeditionRequests.h"
#include "game/expedition/ExpeditionTables.h"
#include "game/secretarea/SecretAreaTables.h"

namespace vextor {
namespace {

/// Blank for one that the tables lack.
BuffTableData ExpeditionBuff(int id) {
  const auto* row = Table<AnabasisInstanceDataSet>().GetAnabasisBuffSynthesisData(id);
  const auto* buff = row ? Table<BuffDataSet>().GetBuffData(row->buffid) : nullptr;
  return buff ? *buff : BuffTableData{};
}

}  // namespace

void BuffCardConmponent::Init(const AnabasisInstanceBuffStaus& offer, int islanId, Action taken) const {
  const BuffTableData buff = ExpeditionBuff(offer.buffid);
  ui["icon"].Icon(buff.buffIcon.empty() ? "" : UITool::GetBuffIcon(buff.buffIcon + "_b"));
  ui["name"].Text(LocalizedDataTool::GetDescriptById(buff.buffName));
  ui["des"].Text(LocalizedDataTool::GetDescriptById(buff.buffDes));
  ui.Click([id = *offer.buffid, islanId, taken = std::move(taken)] {
    SendMsgAnabasisInstanceAddBuff(id, islanId);
    if (taken) taken();
  });
}

void BuffCardConmponent::Init(const SecretareaItemTableData& offer) const {
  ui["icon"].Icon(UITool::GetItemIcon(offer.secrectitemicon));
  ui["name"].Text(LocalizedDataTool::GetDescriptById(offer.secrectitemname));
  ui["des"].Text(LocalizedDataTool::GetDescriptById(offer.secrectitemtext));
}

void BuffListComponent::Init(const std::vector<int>& buffIds) {
  ui["buffList"].Rows(buffIds.size(), [&](int index, Node row) {
    const BuffTableData buff = ExpeditionBuff(buffIds.rbegin()[index]);
    row["icon"].Icon(UITool::GetBuffIcon(buff.buffIcon));
    row["n2"].Text(LocalizedDataTool::GetDescriptById(buff.buffDes));
  });
  ui.Click([this] { Close(); });
}

void BuffListComponent::CreateTriggerBtn(const Node& host) {
  triggerBtn_.Dispose();
  triggerBtn_ = host.Put(Node::Create("CommonTools", "TriggerButton")).FullScreen().Center();
  triggerBtn_.Click(Life().Guard([this] { Close(); }));
}

void BuffListComponent::Close() {
  triggerBtn_.Dispose();
  ui.Dispose();
  if (closed) closed();
}

void BuffPanel::AnabasisShowBuff() {
  const Node& content = window_.ui;
  auto& list = Widget::Create<BuffListComponent>();
  list.Init(Expedition().BuffList);
  list_ = content.Put(list.ui).Position(content.FromRoot(content["tipPos"].ToRoot()));
  list.CreateTriggerBtn(content);
  list.closed = [this] {
    list_ = {};
    window_.RemoveBackwardCallEventStack();
  };
  window_.AddBackwardCallEventStack<&BuffPanel::Close>(this);
}

void BuffPanel::Close() {
  if (list_) list_.As<BuffListComponent>().Close();
}

}  // namespace vextor

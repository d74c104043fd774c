// The popups that explain one item; bag/ItemTips.h opens them.
#pragma once

#include "framework/windows/EnforceWindow.h"
#include "game/bag/ClientItemData.h"

namespace vextor {

/// A popup that is opened with a ClientItemData. It lies above the dialogs, whose icons open it too.
class ItemTipPopup : public EnforceWindow {
 public:
  ItemTipPopup() { frame.Order(SortingOrder::toast + 1); }

  void SetData(const EventArgs& args) final {
    if (const auto* data = args.As<ClientItemData>()) Fill(*data);
  }

 protected:
  virtual void Fill(const ClientItemData& data) = 0;
  void OnShown() override { OpenAnim(); }
  void CloseAt(std::string_view backdrop) {
    ui[backdrop].Click([this] { Close(); });
  }
};

class TipItemWindow : public ItemTipPopup {
 protected:
  void OnInit() override;
  void Fill(const ClientItemData& data) override;
};

class TipFashionWindow : public TipItemWindow {
  void Fill(const ClientItemData& data) override;
};

}  // namespace vextor

// The popups that explain one item; bag/ItemTips.h opens them.
#pragma once

#include "engine/lua/LuaConvert.h"
#include "framework/windows/EnforceWindow.h"
#include "game/bag/ItemRecords.h"
#include "game/bag/ui/ClientRewardListTool.h"

namespace vextor {

/// What a script has a tip explain: an item's id or record, or the record of a unit that somebody owns.
template <class Record>
class ScriptItem {
 public:
  LuaValue ToScript(LuaEnv&) const { return given_; }
  void FromScript(const LuaValue& given) {
    using Tool = ClientRewardListTool;
    given_ = given;
    if (given.IsNil()) return view.reset();
    const Result<int> id = given.As<int>();
    const bool isItem = !given.Table().Get("id").IsNil();
    view = id       ? Tool::ViewOf(*id)
           : isItem ? Tool::ViewOf(FromLua<itemInfo>(given))
                    : Tool::ViewOf(FromLua<Record>(given));
  }

  std::optional<ClientItemData> view;

 private:
  LuaValue given_;
};

// Scripts open the tips with these.
struct TipItemWindowArgs {
  ScriptItem<itemInfo> itemData;
};
struct TipFashionWindowArgs {
  ScriptItem<itemInfo> itemData;
};
struct TipHeroCardWindowArgs {
  ScriptItem<HeroInfo> itemData;
};
struct TipEquipWindowArgs {
  ScriptItem<itemInfo> itemData;
};
struct TipGodBeastWindowArgs {
  ScriptItem<GodBeastInfo> itemData;
};

/// A popup that is opened with a ClientItemData. It lies above the dialogs, whose icons open it too.
class ItemTipPopup : public EnforceWindow {
 public:
  ItemTipPopup() { frame.Order(SortingOrder::toast + 1); }

  void SetData(const EventArgs& args) final;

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

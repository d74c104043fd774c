// What the confirm dialogs and the toast are opened with.
#pragma once

#include <optional>
#include <string>

#include "engine/Signal.h"
#include "framework/tables/BoxShowItem.h"

namespace vextor {

enum class WarningStyle { Confirm, ConfirmCancel };

/// It travels on with the events WarningConfirm and WarningCancel. Every callback may be left out.
struct WarningWindowArg {
  std::string text;
  WarningStyle style = WarningStyle::Confirm;
  Action confirmCall;
  Action cancelCall;
  Action closeCall;  ///< it has been closed without an answer, by its cross or the back key

  bool haveTipFlag = false;                   ///< shows the check box
  std::optional<std::string> warningTipText;  ///< its caption, in place of "Do not ask again"
  Action notSelectCall;                       ///< runs in place of confirming while the box is clear
  bool save = true;                           ///< on confirm, the state of the box is stored under `text`

  std::vector<int> showitemList;         ///< items to show as icons
  std::vector<BoxShowItem> showboxList;  ///< or else these, with their counts
  bool haveTwoLineList = false;          ///< the text takes two lines above the icons

  // Names by which those who listen to the events can tell their own dialog.
  std::string confirmFunc;
  std::string cancelFunc;
};

/// Asks whether to spend, or to sell, so many of an item.
struct WarningContainIconWindowArg {
  std::string text;
  Action confirmCall;
  Action cancelCall;
  int id = 0;  ///< the item; a negative one is not looked for in the bag
  std::string icon;
  std::string num;  ///< the count in decimal
  WarningStyle prosStyle = WarningStyle::ConfirmCancel;
  bool isEough = true;  ///< the player has that many; if not, the count is red
  bool isLong = false;  ///< a whole sentence that names the item and the goods
  bool isSell = false;  ///< nothing is spent, so the bag is not asked
  std::string name;     ///< the goods of the long sentence
};

}  // namespace vextor

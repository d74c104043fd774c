// What the subjects' doors tell the window manager: which class a number opens, and the few things it must ask them.
#pragma once

#include "framework/modes/IMod.h"
#include "framework/windows/NoticeEnum.h"
#include "framework/windows/WindowPage.h"

namespace vextor {

class CoverWindow;
class EnforceWindow;
class FreeWindow;
class PageWindow;
struct WidgetClass;
enum class History;

template <class Kind>
using WindowFactory = std::function<std::shared_ptr<Kind>()>;

struct WindowRegistry {
  std::map<WindowPage, WindowFactory<PageWindow>> pages;
  std::map<EnforceWindowPage, WindowFactory<EnforceWindow>> popups;
  std::map<TransmitModType, WindowFactory<CoverWindow>> covers;
  std::map<std::string, WidgetClass (*)()> components;  ///< by the item's address
  NoticeRules notices;

  /// The free-standing window of a script module; null if there is no such module.
  std::function<std::shared_ptr<FreeWindow>(const std::string& module)> freeWindow;

  /// Whether the login has wholly succeeded. Only then are windows announced to the tutorials.
  std::function<bool()> loggedIn = [] { return false; };
  std::function<bool()> inHardTutorial = [] { return false; };

  /// Follows a jump as the tables write it; see UIManager::ParamJump.
  std::function<void(std::string_view jump, History)> paramJump = [](std::string_view, History) {};

  /// Tells the publisher's service that the player wants to leave. True if the game must not ask about it too.
  std::function<bool()> leaveByPublisher = [] { return false; };

  /// Tips and panels that float over the windows. The back key asks them first; one that answers true has used it up.
  std::vector<std::function<bool()>> backKeyPanels;
};

}  // namespace vextor

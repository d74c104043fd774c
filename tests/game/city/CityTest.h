// The fixture for the city's pages: a player of level 12 who has just entered the city.
#pragma once

#include "engine/scene/Figure.h"
#include "framework/tables/LoadedTable.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "tests/support/GameTest.h"

namespace vextor {

class CityTest : public GameTest {
 protected:
  CityTest() {
    EnterCity();
    Settle();
  }

  /// Long enough for a reply, and for the events that it posts.
  static void Settle() { Advance(0.2); }

  static std::string Top() { return std::string(Windows().GetTopWindowName()); }
  static std::string Toast() { return Find("PopWarningWindow", "WarningText").Text(); }
  static std::string Question() { return Find("WarningWindow", "Des").Text(); }
  static std::string TextOf(std::string_view key) { return LocalizedDataTool::GetString(key); }

  /// A node of the current page. Unlike Find, it scrolls nothing.
  static Node On(std::string_view path) { return Windows().GetCurPageWindow()->ui.Find(path); }

  static std::string AnimationIn(const Node& holder) {
    const auto figure = std::dynamic_pointer_cast<Figure>(holder.Hosted());
    return figure ? std::string(figure->Animation()) : "no figure";
  }

  static summonerInfo& Me() { return Mirror<ServerPlayerData>().playerData; }

  /// Opens a city page that has never been shown, for a player of that level.
  static void ComeBackAtLevel(int level) {
    Me().level = level;
    Windows().ClearAllUI();
    Windows().BackMainCity();
    Settle();
  }
};

}  // namespace vextor

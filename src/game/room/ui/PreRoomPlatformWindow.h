// The lobby: the kinds of team rooms as a tree, and the open rooms of the chosen kind.
#pragma once

#include <set>

#include "framework/windows/EnforceWindow.h"
#include "game/room/RoomRequests.h"
#include "game/room/RoomTables.h"

namespace vextor {

class PreRoomPlatformWindow : public EnforceWindow {
 public:
  void SetData(const EventArgs& args) override;

 private:
  /// A line of the tree. Without an instance: all rooms; without a room: all of that instance's difficulties.
  struct Kind {
    bool operator==(const Kind&) const = default;

    const TeamIndexTableData* instance = nullptr;
    const TeamRoomTableData* room = nullptr;
  };

  void OnInit() override;
  void OnShown() override { OpenAnim(); }

  void DrawTree();
  void AddFolder(const TeamIndexTableData& instance);
  void OnFolder(const TeamIndexTableData& instance);
  void Choose(Kind kind);
  RoomFilter Filter() const;

  void ShowRooms();
  void FastJoin() const;

  std::optional<Kind> chosen_;
  std::set<const TeamIndexTableData*> expanded_;
};

}  // namespace vextor

// The panel of the player's buffs, each with the time or the uses that it has left. It follows the server by itself.
#pragma once

#include "engine/ui/Widget.h"

namespace vextor {

struct DropBuffConfigTableData;
struct buffInfo;

class BuffItemList : public Widget {
 public:
  static constexpr std::string_view item = "ui://CommonTools/CmptUpList";

  /// All of them, with their names.
  void InitBuffList();
  /// Those that count in the current battle, in short.
  void InitTimeList();

  void Clear();
  static std::vector<int> GetItemList();

 private:
  void OnInit() override;
  void FillRow(const Node& icon, const Node& time, const buffInfo& buff, const DropBuffConfigTableData& config);

  Lifetime clocks_;
};

}  // namespace vextor

// Both line-ups face each other while a real-time battle loads.
#pragma once

#include "framework/windows/LoadingManager.h"

namespace vextor {

struct TeamDetailInfo;

class PVPLoadingWindow : public CoverWindow {
 public:
  /// Over the loading screen, with which it goes.
  static void Open();

 private:
  void OnInit() override;
  static void ShowPVPJoiner(const TeamDetailInfo* team, const Node& figure, const Node& lineup);
};

}  // namespace vextor

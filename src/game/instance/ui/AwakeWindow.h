// The page of the awakening instances. It asks the server which are open, and sells time in those that are not.
#pragma once

#include "game/instance/ui/InstancePage.h"

namespace vextor {

class AwakeWindow : public InstancePage {
 public:
  AwakeWindow();

 private:
  void OnInit() override;
  void Refresh() override { RunActive(); }
  void RefreshMapTime(const EventArgs& reply);

  void RunActive() override;
  std::vector<Type> Types() const override;
  void DrawType(int index, const Node& entry, const Type& type) override;
  void DrawInfo(const ChallengeInstanceTableData& instance) override;
  void OnClickChallengeLock(const ChallengeInstanceTableData& instance) override;
  void OnTimeIsUp() override;
};

}  // namespace vextor

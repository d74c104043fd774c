// The replies that need content, one file a subject.
#pragma once

namespace vextor::practice {

class PracticeServer;

void AddAccountReplies(PracticeServer& server);
void AddEquipmentReplies(PracticeServer& server);
void AddFetchReplies(PracticeServer& server);
void AddLevelReplies(PracticeServer& server);
void AddPurchaseReplies(PracticeServer& server);

inline void AddReplies(PracticeServer& server) {
  AddAccountReplies(server);
  AddEquipmentReplies(server);
  AddFetchReplies(server);
  AddLevelReplies(server);
  AddPurchaseReplies(server);
}

}  // namespace vextor::practice

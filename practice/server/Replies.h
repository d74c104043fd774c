// The replies that need content, one file a subject.
#pragma once

namespace vextor::practice {

class PracticeServer;

void AddAccountReplies(PracticeServer& server);
void AddFetchReplies(PracticeServer& server);

inline void AddReplies(PracticeServer& server) {
  AddAccountReplies(server);
  AddFetchReplies(server);
}

}  // namespace vextor::practice

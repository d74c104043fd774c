// What the practice server answers with content.
#pragma once

namespace vextor::practice {

class PracticeServer;

void AddReplies(PracticeServer& server);

}  // namespace vextor::practice

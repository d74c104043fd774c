// The red dots of the chapters: boxes to claim, and a new chapter to begin.
#pragma once

namespace vextor {

class Client;

void AddStoryNotices(Client& client);

}  // namespace vextor

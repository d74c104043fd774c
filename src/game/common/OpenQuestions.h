// The server's questions that the player has yet to answer. One that comes again meanwhile is not asked twice.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/Signal.h"

namespace vextor {

class OpenQuestions {
 public:
  /// In a dialog. Every callback may be left out; `close` runs if it is closed without an answer.
  void Ask(std::string text, Action confirm, Action cancel, Action close = {});

 private:
  std::vector<std::weak_ptr<std::string>> texts_;  // each belongs to its dialog, and is empty once that is closed
};

}  // namespace vextor

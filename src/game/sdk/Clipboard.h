// Copying for the player. On Android the clipboard belongs to the phone's own classes.
#pragma once

#include <string>

namespace vextor {

void CopyToClipboard(const std::string& text);

}  // namespace vextor

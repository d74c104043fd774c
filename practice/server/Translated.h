// The server's own texts in the language of the edition that it serves. "UIRes/texts.json" has the translations.
#pragma once

#include "engine/ui/Packages.h"

namespace vextor::practice {

inline std::string Translated(std::string_view chinese) { return Packages::Instance().Translate(chinese); }

}  // namespace vextor::practice

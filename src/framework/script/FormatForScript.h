// Format, for the arguments of a script's call.
#pragma once

#include "engine/lua/LuaValue.h"

namespace vextor {

std::string FormatForScript(std::string_view format, LuaArgs args);

}  // namespace vextor

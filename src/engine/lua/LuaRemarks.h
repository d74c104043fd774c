// What reading a script's values has to tell the log.
#pragma once

#include <string>

namespace vextor::lua_detail {

/// Of an argument it is told when the call comes about, for until then another function of that name may be meant.
void Remark(std::string remark);

}  // namespace vextor::lua_detail

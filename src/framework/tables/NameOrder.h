// The order in which readers of the edition's language look for a name.
#pragma once

#include <string>
#include <string_view>

namespace vextor {

/// Names sort as these keys do, byte by byte: on the mainland by reading, in Taiwan by strokes, and without regard to
/// case.
std::string NameSortKey(std::string_view name);

}  // namespace vextor

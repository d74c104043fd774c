#include "framework/protocol/Fields.h"

namespace vextor {

void Undeclared::Append(std::string_view fields) {
  if (fields.empty()) return;
  if (!bytes_) bytes_ = std::make_unique<std::string>();
  bytes_->append(fields);
}

}  // namespace vextor

// A JSON object from a publisher's service. It may hold a token: never log it.
#pragma once

#include <map>
#include <string>

namespace vextor {

class ServiceAnswer {
 public:
  /// What is no JSON object has no members.
  explicit ServiceAnswer(std::string_view json);

  /// A text as it is, anything else as its JSON; empty for null and for what is missing.
  std::string operator[](std::string_view key) const;

  /// Whether the first element of a list, or the first member of an object, is true.
  static bool FirstIsTrue(std::string_view json);

 private:
  std::map<std::string, std::string, std::less<>> members_;
};

}  // namespace vextor

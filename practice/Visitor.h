// Somebody who wants to get into the city, and presses whatever on the screen leads there. For tests and benchmarks.
#pragma once

#include <vector>

#include "engine/Result.h"

namespace vextor::practice {

class Visitor {
 public:
  /// An account without a role gets one called `roleName`, or nearly so if that is taken.
  explicit Visitor(std::string account = "veteran", std::string roleName = "初来乍到")
      : account_(std::move(account)), roleName_(std::move(roleName)) {}

  /// From wherever the client is, in simulated time. Fails, naming the top window, if the way is barred for minutes.
  [[nodiscard]] Result<> GoToCity();

  /// The same, but only so far that `arrived` holds.
  [[nodiscard]] Result<> GoUntil(const std::function<bool()>& arrived);

  /// Connected, with the whole state fetched, before a page that takes touches and without a question open.
  static bool InCity();

  /// Time passes in few long frames. Off, every frame is worked through as on a device.
  bool hurry = true;

  /// The texts of the dialogs that were confirmed on the way.
  std::vector<std::string> questions;

 private:
  bool Pause(const std::function<bool()>& arrived) const;
  bool Act();
  bool NameRole();
  bool Confirm(std::string_view window, std::string_view text, std::string_view button);

  std::string account_, roleName_;
};

}  // namespace vextor::practice

// Lets a local server stand in for a site that the content names.
#pragma once

#include <string>

#include "engine/Single.h"

namespace vextor {

/// While one exists, every web request goes to the address that it answers.
class SiteAlias : public Single<SiteAlias> {
 public:
  virtual ~SiteAlias() = default;

  static std::string Resolved(const std::string& url) { return Find() ? Instance().Resolve(url) : url; }

 private:
  virtual std::string Resolve(const std::string& url) = 0;
};

}  // namespace vextor

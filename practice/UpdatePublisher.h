// Plays the part of those who release updates: packs a changed copy of the content, puts it on a content server and
// has the login server name it.
#pragma once

#include "framework/resources/BundleBuilder.h"
#include "practice/ContentServer.h"
#include "practice/SigningKeys.h"

namespace vextor::practice {

class PracticeServer;

class UpdatePublisher {
 public:
  UpdatePublisher(const Path& content, PracticeServer& loginServer);

  /// Adds or replaces an asset in the versions to come.
  [[nodiscard]] Result<> Change(std::string_view asset, std::string_view bytes);
  [[nodiscard]] Result<> Publish(int version);

  /// Where the files of a published version lie.
  Path BundleFolder(int version) const;

  ContentServer& Server() { return server_; }

  /// For the settings: it has signed the versions.
  const std::string& UpdateKey() const { return keys_.publicKey; }

 private:
  PracticeServer& loginServer_;
  const SigningKeys keys_;
  ScratchFolder scratch_;
  const Path draft_ = scratch_ / "draft", served_ = scratch_ / "served";
  ContentServer server_{served_};
};

}  // namespace vextor::practice

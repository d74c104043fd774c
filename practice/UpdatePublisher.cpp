#include "practice/UpdatePublisher.h"

#include "framework/resources/ResUtility.h"
#include "game/account/LoginMessages.h"
#include "practice/server/PracticeServer.h"

namespace vextor::practice {

using std::filesystem::copy_options;

UpdatePublisher::UpdatePublisher(const Path& content, PracticeServer& loginServer) : loginServer_(loginServer) {
  copy(content, draft_, copy_options::recursive);
}

Result<> UpdatePublisher::Change(std::string_view asset, std::string_view bytes) {
  if (!StaysInside(asset)) return Fail("{0}: not a name for an asset", asset);
  return WriteFile(draft_ / asset, bytes);
}

Path UpdatePublisher::BundleFolder(int version) const {
  return served_ / std::to_string(version) / ResUtility::AssetBundlesPath;
}

Result<> UpdatePublisher::Publish(int version) {
  const auto built = BuildBundles({.content = draft_,
                                   .package = BundleFolder(version).parent_path(),
                                   .version = version,
                                   .signingKey = keys_.privateKey});
  if (!built) return built.error();
  if (const Path movies = draft_ / ResUtility::videoPath; exists(movies)) {  // all versions share them
    copy(movies, served_ / ResUtility::videoPath, copy_options::recursive | copy_options::overwrite_existing);
  }
  loginServer_.OnSession<GameMessage_CLCheckUpdate>([version, url = server_.Url()](Session&, auto&) {
    constexpr int timeZone = 8;
    return GameMessage_LCCheckUpdateRET{.bundleversion = version, .resurl = {url}, .timezone = timeZone};
  });
  return {};
}

}  // namespace vextor::practice

#include "game/comment/CommentService.h"

#include "engine/LogSystem.h"
#include "engine/web/WebRequest.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

Routine AskCommentService(std::string pathConstant, int id, std::function<void(std::optional<std::string>)> done) {
  const std::string base = Sdk().loginInfo.danmuUri;
  if (base.empty() || base.ends_with("://")) {  // behind a bare scheme the path would be taken for a host
    done(std::nullopt);
    co_return;
  }
  constexpr uint64_t longestAnswer = 4 << 20;
  const WebRequest request =
      WebRequest::Get(base + Format(ConstantDataTool::GetStrVal(pathConstant), id), longestAnswer);
  co_await request.Finished();
  if (request.Error()) LogSystem::Debug("{0} of {1}: {2}", pathConstant, id, request.Error()->text);
  done(request.Error() ? std::nullopt : std::optional(request.Body()));
}

}  // namespace vextor

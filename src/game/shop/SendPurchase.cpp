#include "game/shop/SendPurchase.h"

#include <map>

#include "engine/time/Loop.h"
#include "framework/tables/ConstantDataTool.h"

namespace vextor {
namespace {

struct UnansweredPurchase {
  std::string body;
  double sentAt = 0;
};

}  // namespace

std::string_view BodyOfPurchase(const EventArgs& attached) {
  const auto* kept = attached.As<std::shared_ptr<UnansweredPurchase>>();
  return kept ? (*kept)->body : std::string_view();
}

void SendEncodedPurchase(GameMessageDefine id, const Result<std::string>& body) {
  // The network owns each, as the request's attached object, and lets go of it at the reply or the connection's end.
  static std::map<GameMessageDefine, std::weak_ptr<UnansweredPurchase>> unanswered;

  const UnansweredPurchase purchase{body ? *body : "", Time::Now(TimeBase::Real)};
  if (const auto earlier = unanswered[id].lock()) {
    const bool overdue = purchase.sentAt - earlier->sentAt >= ConstantDataTool::GetFloatVal("send_timeout");
    if (earlier->body == purchase.body && !overdue) return;
    *earlier = purchase;
    SendEncoded(id, body);
  } else {
    const auto kept = std::make_shared<UnansweredPurchase>(purchase);
    unanswered[id] = kept;
    SendEncoded(id, body, {.attach = kept});
  }
}

}  // namespace vextor

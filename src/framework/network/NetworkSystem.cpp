#include "framework/network/NetworkSystem.h"

#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/device/Device.h"
#include "engine/device/NativeServices.h"
#include "engine/time/Loop.h"
#include "framework/GameEngine.h"
#include "framework/network/ConnectArgs.h"
#include "framework/network/Questions.h"
#include "framework/protocol/Costs.h"
#include "framework/protocol/MessageCatalogue.h"

namespace vextor {
namespace {

/// Some mobile networks carry IPv6 alone. There an iPhone knows under which address a server with an IPv4 one is
/// reached, and answers "64:ff9b::c000:201,ipv6".
std::string Reachable(const std::string& ip) {
  if (Device::Facts().platform != PlatformKind::Ios || ip.empty()) return ip;
  const auto answer = NativeServices::Ask<std::string>("IOSImpl", "getIPAddressIOS", {ip});
  if (!answer) return ip;
  const auto parts = Split(*answer, ',');
  return parts.size() >= 2 && parts[1] == "ipv6" ? std::string(parts[0]) : ip;
}

/// The reply to a request has the next id. To some a server may say no more than by what comes of them. What nobody can
/// read is no answer: whoever asked would wait on.
bool Answers(const ReceivedMessage& message, GameMessageDefine purchase) {
  if (message.unreadable) return false;
  if (message.frame.header.id == static_cast<int>(purchase) + 1) return true;
  const auto cost = Costs().find(purchase);
  return cost != Costs().end() && std::ranges::count(cost->second.otherAnswers, message.Id()) > 0;
}

}  // namespace

void NetworkSystem::Connect(const EndPoint& address) {
  Disconnect();
  peer_ = address;
  TcpConnection::Notices notices;
  notices.connected = [] { PostEvent(MessageDefine::OnConnect, ConnectArgs{}); };
  notices.failed = [this](const SocketError& error) {
    LogSystem::Error("no connection to {0} port {1}: {2}", peer_.ip, peer_.port, error.text);
    PostEvent(MessageDefine::OnConnectError, error);
  };
  notices.closed = [this] { Lose(); };
  notices.received = MessageReader(MessageCatalogue::Instance(), std::bind_front(&NetworkSystem::Take, this));
  connection_.emplace(EndPoint{Reachable(address.ip), address.port}, std::move(notices));
}

void NetworkSystem::Connect(const std::string& host, const EndPoint& otherwise) {
  if (host.empty()) return Connect(otherwise);
  Disconnect();
  Sockets::ResolveDomain(host, lookUp_.Guard([this, host, otherwise](const std::optional<std::string>& ip) {
    addresses_[host] = ip;
    Connect({ip.value_or(otherwise.ip), otherwise.port});
  }));
}

void NetworkSystem::ConnectToLoginServer() {
  const GameEngine& engine = GameEngine::Instance();
  Connect(engine.loginURL, {engine.loginIp, engine.loginPort});
}

std::optional<std::string> NetworkSystem::AddressOf(const std::string& host) {
  std::optional<std::string>& ip = addresses_[host];
  if (!ip) ip = Sockets::ResolveDomainNow(host);
  return ip;
}

void NetworkSystem::Disconnect() {
  lookUp_.End();
  connection_.reset();
  attached_.clear();
  awaited_.clear();
  std::erase_if(purchases_, [this](const auto& purchase) { return !AnswerArrived(purchase.first); });
  for (Question& question : unanswered_) question.missed = true;
  paused_ = false;
}

void NetworkSystem::Lose() {
  Disconnect();
  PostEvent(MessageDefine::OnDisConnect);
}

void NetworkSystem::Drop(const Failure& failure) {
  LogSystem::Error("closing the connection to {0}: {1}", peer_.ip, failure.reason);
  Lose();
}

void NetworkSystem::PauseProcessNetEvent(bool paused) {
  LogSystem::Debug("暂停网络包处理开关：{0}", paused);
  paused_ = paused;
}

void NetworkSystem::Take(ReceivedBatch batch) {
  std::ranges::move(batch.messages, std::back_inserter(waiting_));
  if (batch.broken) Drop(*batch.broken);
}

void NetworkSystem::Tick() {
  if (waiting_.empty()) return;
  // No page before the city goes on without what its reply says. If nobody can read that, the wait has to run out.
  const bool goesOn =
      Client::Instance().windows.loggedIn() || !std::ranges::all_of(waiting_, &ReceivedMessage::unreadable);
  askedOn_ = false;
  if (!paused_ && pauses_ == 0) {
    for (const ReceivedMessage& message : std::exchange(waiting_, {})) Dispatch(message);
    answering_ = settling_ = false;
  }
  if (goesOn && !askedOn_ && !OwesAnswer()) InvokeEvent(MessageDefine::StopTurningWait);
}

bool NetworkSystem::OwesAnswer() const {
  return std::ranges::any_of(purchases_, [this](const auto& purchase) { return !AnswerArrived(purchase.first); });
}

bool NetworkSystem::AnswerArrived(GameMessageDefine purchase) const {
  return std::ranges::any_of(waiting_, [=](const ReceivedMessage& message) { return Answers(message, purchase); });
}

void NetworkSystem::Dispatch(const ReceivedMessage& message) {
  // Taken out first, so that the handler may send the request again.
  const GameMessageDefine request{message.frame.header.id - 1};
  const auto question = std::ranges::find(unanswered_, request, &Question::id);
  if (question != unanswered_.end()) unanswered_.erase(question);
  const auto entry = attached_.extract(request);
  EventArgs attach = entry ? entry.mapped() : EventArgs();
  settling_ = std::erase_if(purchases_, [&](auto& purchase) {
                if (!Answers(message, purchase.first)) return false;
                if (Costs().contains(purchase.first)) attach = std::move(purchase.second);
                return true;
              }) > 0;
  if (message.unreadable) return;
  answering_ = awaited_.erase(request) > 0;

  const Result<bool> taken = scripted ? scripted(message.frame) : false;
  if (!taken) return LogSystem::Error("{0}", taken.error().reason);
  if (!*taken) Client::Instance().dispatcher.Dispatch(message.Id(), message.record, attach);
}

void NetworkSystem::AskAgain() {
  std::vector<Question> missed;  // each once, however often a server has left it unanswered
  for (Question& question : std::exchange(unanswered_, {})) {
    const auto same = [&](const Question& other) { return other.id == question.id && other.body == question.body; };
    if (!question.missed) {
      unanswered_.push_back(std::move(question));
    } else if (std::ranges::none_of(missed, same)) {
      missed.push_back(std::move(question));
    }
  }
  for (const Question& question : missed) Transmit(question.id, question.body, question.options);
}

void NetworkSystem::ForgetQuestions(const std::function<bool(GameMessageDefine)>& which) {
  std::erase_if(unanswered_, [&](const Question& question) { return question.missed && which(question.id); });
}

bool NetworkSystem::Transmit(GameMessageDefine id, std::string_view body, const SendOptions& options) {
  if (options.attach) attached_[id] = options.attach;
  LogSystem::Debug("发出网络请求：{0}", id);
  // The servers expect the room server's id as 16 bits, widened with their sign.
  const FrameHeader header{static_cast<int32_t>(id), sequence_++, static_cast<int16_t>(options.roomServer)};
  if (connection_ && connection_->Send(EncodeFrame(header, body))) return true;
  attached_.erase(id);
  purchases_.erase(id);
  PostEvent(MessageDefine::OnSendFail);
  return false;
}

bool SendEncoded(GameMessageDefine id, const Result<std::string>& body, const SendOptions& options) {
  NetworkSystem& network = NetworkSystem::Instance();
  if (!body) {
    LogSystem::Error("message {0} is not sent: {1}", id, body.error().reason);
    return false;
  }
  const auto cost = Costs().find(id);
  if (cost != Costs().end() && network.purchases_.contains(id)) return false;
  if (options.attach && network.attached_.contains(id)) {
    LogSystem::Error("the same attach object should not be contained:{0}", options.attach.Type().name());
    return false;
  }
  const bool spends = cost != Costs().end() && cost->second.spends(*body);
  // What tells of a purchase belongs to it: until then the same could be bought again.
  if (spends || (network.settling_ && options.awaitReply)) network.purchases_[id] = {*body};
  if (!spends && Client::Instance().Recipes<Questions>().contains(id))
    network.unanswered_.push_back({id, *body, options});
  if (options.awaitReply || spends) {
    network.awaited_.insert(id);
    network.askedOn_ |= network.answering_;
    InvokeEvent(MessageDefine::StartTurningWait);
  }
  return network.Transmit(id, *body, options);
}

void SendRoomLocal(GameMessageDefine id, EventArgs message) {
  NetworkSystem::Instance().waiting_.push_back({{{static_cast<int32_t>(id)}}, std::move(message)});
}

}  // namespace vextor

/*
 * Runs TCP connections and listeners on one socket thread and brings their notices to the main
 * thread. TcpConnection and TcpListener are the main thread's handles: they post steps to a Stream
 * or Acceptor, and the answers come back through Worker::ToMainThread. Pending operations share
 * ownership of their object, so it outlives its handle until they are done. With a simulated loop
 * there is no thread: the main thread works the sockets at each Input step, until nothing sent
 * between two sockets of this process is still under way.
 */
#include "engine/net/Sockets.h"

#include <boost/asio/executor_work_guard.hpp>
#include <boost/asio/io_context.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/post.hpp>
#include <boost/asio/write.hpp>

#include <future>
#include <thread>

#include "engine/LogSystem.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

namespace asio = boost::asio;
using asio::ip::tcp;
using ErrorCode = boost::system::error_code;

// Of real time, for the kernel to carry bytes from one socket of this process to another.
constexpr std::chrono::seconds longestLoopbackTrip{20};

// Reading rests when the main thread is this far behind, so that a flood waits at its sender.
constexpr int mostChunksUntold = 64;

tcp::endpoint Parse(const EndPoint& text, ErrorCode& error) {
  const asio::ip::address address = asio::ip::make_address(text.ip, error);
  // A port of 70000 is an error here instead of wrapping round to 4464. The result counts only if
  // `error` is not set.
  if (!std::in_range<uint16_t>(text.port)) error = asio::error::invalid_argument;
  return {address, static_cast<uint16_t>(text.port)};
}

}  // namespace

// Owns the io_context and decides where it runs: on its own thread, or on the main thread if the
// loop is simulated.
class Sockets::Worker {
 public:
  Worker() {
    if (simulated_) {
      eachFrame_ = Loop::Instance().On(FrameStep::Input, [this] { RunUntilQuiet(); });
    } else {
      thread_ = std::jthread([this] { io.run(); });
    }
  }
  // Makes run() return, so that the thread can be joined.
  ~Worker() { io.stop(); }

  /// `action` may be left over when the sockets have ended, so it must not own one.
  void ToMainThread(Action action) const {
    if (simulated_) return action();
    Loop::Instance().Post(std::move(action));
  }

  /// Runs `action` where the sockets are worked on, and waits for it.
  void Await(const Action& action) {
    if (simulated_) return action();
    // The task may stay on this stack, as the wait outlasts it. Called on the socket thread, this
    // would wait for itself.
    std::packaged_task<void()> task(action);
    asio::post(io, [&task] { task(); });
    task.get_future().wait();
  }

  void Track(const std::shared_ptr<Stream>& stream) {
    // Only RunUntilQuiet needs the list, and without a thread it needs no lock.
    if (simulated_) streams_.push_back(stream);
  }

  asio::io_context io{1};
  std::set<tcp::endpoint> listening;  // this and every socket belong to the socket thread

 private:
  void RunUntilQuiet();
  bool Quiet();

  const bool simulated_ = Loop::Instance().Simulated();
  // Without it, run() and poll() would leave the context stopped as soon as nothing was pending.
  asio::executor_work_guard<asio::io_context::executor_type> keepRunning_{io.get_executor()};
  std::vector<std::weak_ptr<Stream>> streams_;
  Subscription eachFrame_;
  // Declared last, so it is joined first, while all that it uses still exists.
  std::jthread thread_;
};

// One connection, shared by both threads. Apart from `chunksUntold_`, which is atomic, the fields
// belong to one side or are set before the other side starts to use them.
class Sockets::Stream : public std::enable_shared_from_this<Stream> {
 public:
  Stream(Worker& worker, tcp::socket socket) : worker_(worker), socket_(std::move(socket)) {}

  // On the main thread:

  void Listen(TcpConnection::Notices notices) {
    // Taken out first, since it is called on the socket thread, while the other notices are called
    // on the main thread.
    received_ = std::move(notices.received);
    notices_ = std::move(notices);
  }
  void Later(std::function<void(Stream&)> step) {
    asio::post(worker_.io, [self = shared_from_this(), step = std::move(step)] { step(*self); });
  }

  bool connected = false, dropped = false;

  // On the socket thread:

  void Connect(const EndPoint& peer) {
    ErrorCode error;
    remote_ = Parse(peer, error);
    if (error) return Refused(error);
    // A loopback address answers soon, be it with a connection or a refusal.
    awaited_ = remote_.address().is_loopback();
    socket_.async_connect(remote_, [this, self = shared_from_this()](ErrorCode error) {
      if (error) return Refused(error);
      Establish();
      // If the listener is in this process, its end is still to appear among the streams. Nobody
      // can tell when another process will send something.
      awaited_ = worker_.listening.contains(remote_);
      Tell([this] {
        connected = true;
        if (notices_.connected) notices_.connected();
      });
      Read();
    });
  }

  void Establish() {
    ErrorCode ignored;  // a socket that has died already tells so when it is read
    socket_.set_option(tcp::no_delay(true), ignored);
    local_ = socket_.local_endpoint(ignored);
    remote_ = socket_.remote_endpoint(ignored);
  }

  void Read() {
    socket_.async_read_some(asio::buffer(chunk_), [this, self = shared_from_this()](ErrorCode error, size_t size) {
      if (error) return Lost();
      bytesIn_ += size;
      // This runs on the socket thread. The action it returns must not point into `chunk_`, which
      // the next read overwrites; an empty one means there is nothing to tell.
      Action then = received_ ? received_({chunk_.data(), size}) : nullptr;
      if (!then) return Read();
      // The 64th untold chunk starts no new read. The notice that brings the count down from 64
      // starts it again, so just one read is under way at a time.
      if (++chunksUntold_ < mostChunksUntold) Read();
      Tell([this, then = std::move(then)] {
        if (chunksUntold_-- == mostChunksUntold) Later(&Stream::Read);
        then();
      });
    });
  }

  void Write(std::string_view bytes) {
    bytesOut_ += bytes.size();
    queued_ += bytes;
    // While "ab" is being written its buffer must not change, so "cd" and "ef" gather in `queued_`
    // and then leave together as "cdef".
    if (leaving_.empty()) Flush();
  }

  void CloseWhenSent() {
    closing_ = true;
    if (leaving_.empty()) Close();
  }

  bool Open() const { return socket_.is_open(); }
  bool OtherEndOf(const Stream& other) const { return local_ == other.remote_ && remote_ == other.local_; }

  /// Whether something is sure to come of it soon; `otherEnd` is null while there is none in this process.
  bool Expecting(const Stream* otherEnd) {
    // Once seen, the other end stays awaited: if it closes, that news is still to arrive here. If
    // it has written 300 bytes and 200 were read, more is coming; at 300 there is nothing to wait
    // for.
    if (otherEnd) awaited_ = true;
    return awaited_ && (!otherEnd || bytesIn_ != otherEnd->bytesOut_);
  }

 private:
  void Tell(Action notice) {
    worker_.ToMainThread([stream = weak_from_this(), notice = std::move(notice)] {
      // Asked only when the notice is due, so one that was already queued stays silent once the
      // connection has been dropped. The lock also keeps the stream alive for the `this` inside
      // the notice.
      if (const auto self = stream.lock(); self && !self->dropped) notice();
    });
  }

  void Flush() {
    // Takes all that has gathered since the last write. If there is nothing, the stream rests, or
    // closes if that was asked for.
    leaving_ = std::exchange(queued_, {});
    if (leaving_.empty()) {
      if (closing_) Close();
      return;
    }
    asio::async_write(socket_, asio::buffer(leaving_), [this, self = shared_from_this()](ErrorCode error, size_t) {
      if (error) queued_.clear();  // the reading side reports the loss, after all that came before it
      Flush();
    });
  }

  void Close() {
    ErrorCode ignored;
    socket_.close(ignored);
  }

  void Refused(ErrorCode error) {
    Close();
    Tell([this, error] {
      if (notices_.failed) notices_.failed({error.value(), error.message()});
    });
  }

  // Reached by an orderly end from the other side as well as by an error.
  void Lost() {
    Close();
    Tell([this] {
      connected = false;
      if (notices_.closed) notices_.closed();
    });
  }

  Worker& worker_;
  TcpConnection::Notices notices_;
  decltype(notices_.received) received_;
  tcp::socket socket_;
  tcp::endpoint local_, remote_;
  std::array<char, 16 * 1024> chunk_;
  std::string leaving_, queued_;
  std::atomic<int> chunksUntold_ = 0;
  size_t bytesIn_ = 0, bytesOut_ = 0;
  bool awaited_ = false;  // the other end is in this process, or the kernel is about to say that it is not
  bool closing_ = false;
};

void Sockets::Worker::RunUntilQuiet() {
  // First does all that is ready, then waits for one event at a time while something is still
  // expected. If none comes in time, forgetting the streams makes Quiet true and ends the loop.
  for (io.poll(); !Quiet(); io.poll()) {
    if (io.run_one_for(longestLoopbackTrip) > 0) continue;
    LogSystem::Error("Sockets: what was sent over the loopback address did not arrive");
    streams_.clear();
  }
}

bool Sockets::Worker::Quiet() {
  std::erase_if(streams_, [](const auto& stream) { return stream.expired(); });
  std::vector<Stream*> open;
  for (const auto& stream : streams_) {
    if (Stream* alive = stream.lock().get(); alive->Open()) open.push_back(alive);
  }
  // Pairs up the open streams by their mirrored endpoints, and is quiet if none of them expects
  // anything.
  return std::ranges::none_of(open, [&](Stream* stream) {
    const auto other = std::ranges::find_if(open, [&](Stream* other) { return other->OtherEndOf(*stream); });
    return stream->Expecting(other == open.end() ? nullptr : *other);
  });
}

Sockets::Sockets() = default;

Sockets::~Sockets() = default;

Sockets::Worker& Sockets::Work() {
  // Made at first use and without a lock, so this is for one thread only.
  std::unique_ptr<Worker>& worker = Instance().worker_;
  if (!worker) worker = std::make_unique<Worker>();
  return *worker;
}

void Sockets::ResolveDomain(std::string host, std::function<void(std::optional<std::string>)> done) {
  Loop::Instance().InBackground([host = std::move(host), done = std::move(done)]() -> Action {
    return std::bind_front(done, ResolveDomainNow(host));
  });
}

std::optional<std::string> Sockets::ResolveDomainNow(const std::string& host) {
  asio::io_context io;
  ErrorCode error;
  // The resolver would take an empty host for this machine itself, so it is not asked. A failure
  // leaves the results empty.
  const auto found = host.empty() ? tcp::resolver::results_type() : tcp::resolver(io).resolve(host, "", error);
  if (found.empty()) return std::nullopt;
  return found.begin()->endpoint().address().to_string();
}

TcpConnection::TcpConnection(const EndPoint& peer, Notices notices) {
  Sockets::Worker& worker = Sockets::Work();
  stream_ = std::make_shared<Sockets::Stream>(worker, tcp::socket(worker.io));
  worker.Track(stream_);
  // The notices must be in place before Connect is posted, since the socket thread may run it at
  // once.
  stream_->Listen(std::move(notices));
  stream_->Later([peer](Sockets::Stream& stream) { stream.Connect(peer); });
}

TcpConnection::~TcpConnection() {
  if (!stream_) return;
  // Silences the notices first. The closing step is posted behind all earlier Sends, so their
  // bytes still go out.
  stream_->dropped = true;
  stream_->Later(&Sockets::Stream::CloseWhenSent);
}

bool TcpConnection::Connected() const { return stream_->connected; }

bool TcpConnection::Send(std::string bytes) {
  if (!Connected()) return false;
  stream_->Later([bytes = std::move(bytes)](Sockets::Stream& stream) { stream.Write(bytes); });
  // This says that the bytes are on their way to the socket thread, not that they have arrived.
  return true;
}

// The listening socket, which offers its callers to the main thread one by one.
struct TcpListener::Acceptor : std::enable_shared_from_this<Acceptor> {
  ErrorCode Open(const EndPoint& at) {
    ErrorCode error;
    bound = Parse(at, error);
    if (!error) acceptor.open(bound.protocol(), error);
    if (!error) acceptor.set_option(tcp::acceptor::reuse_address(true), error);
    if (!error) acceptor.bind(bound, error);
    if (!error) acceptor.listen(tcp::acceptor::max_listen_connections, error);
    // Read back because port 0 lets the system choose a free one.
    if (!error) bound = acceptor.local_endpoint(error);
    if (error) return error;
    address = {at.ip, bound.port()};
    worker.listening.insert(bound);
    AcceptNext();
    return {};
  }

  void AcceptNext() {
    acceptor.async_accept([this, self = shared_from_this()](ErrorCode error, tcp::socket socket) {
      // Closing the listener ends the pending accept, which is no error to report.
      if (!acceptor.is_open()) return;
      if (error) return LogSystem::Error("Sockets: port {0} accepts no more: {1}", address.port, error.message());
      caller = std::make_shared<Sockets::Stream>(worker, std::move(socket));
      caller->Establish();
      worker.Track(caller);
      worker.ToMainThread([listener = weak_from_this()] {
        if (const auto self = listener.lock(); self && !self->dropped) self->Offer();
      });
    });
  }

  void Offer() {
    // Emptied before the next accept is posted, because from then on the field belongs to the
    // socket thread again.
    const std::shared_ptr<Sockets::Stream> stream = std::move(caller);
    asio::post(worker.io, [self = shared_from_this()] { self->AcceptNext(); });
    // If `called` does not accept, this handle is destroyed at the end and closes the connection.
    // Accepting sets the notices before the first read is posted, so no bytes are missed. It works
    // only during this call and only once, since it moves the handle out.
    TcpConnection connection(stream);
    called([&](TcpConnection::Notices notices) {
      stream->Listen(std::move(notices));
      stream->connected = true;
      stream->Later(&Sockets::Stream::Read);
      return std::move(connection);
    });
  }

  Sockets::Worker& worker = Sockets::Work();
  tcp::acceptor acceptor{worker.io};
  tcp::endpoint bound;
  EndPoint address;
  std::function<void(const Accept&)> called;
  std::shared_ptr<Sockets::Stream> caller;  // on its way to the main thread; no other is accepted meanwhile
  bool dropped = false;                     // main thread
};

Result<TcpListener> TcpListener::Listen(const EndPoint& at, std::function<void(const Accept&)> called) {
  const auto acceptor = std::make_shared<Acceptor>();
  // Set before Open, as a caller may arrive as soon as the port listens.
  acceptor->called = std::move(called);
  ErrorCode error;
  acceptor->worker.Await([&] { error = acceptor->Open(at); });
  if (error) return Fail("cannot listen at {0} port {1}: {2}", at.ip, at.port, error.message());
  return TcpListener(acceptor);
}

TcpListener::~TcpListener() {
  if (!acceptor_) return;
  // Set first, so that a caller already on its way to the main thread is no longer offered.
  acceptor_->dropped = true;
  acceptor_->worker.Await([this] {  // so that the port is free for whoever listens next
    ErrorCode ignored;
    acceptor_->acceptor.close(ignored);
    acceptor_->worker.listening.erase(acceptor_->bound);
  });
}

const EndPoint& TcpListener::Address() const { return acceptor_->address; }

}  // namespace vextor

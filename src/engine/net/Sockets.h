// TCP connections and name look-ups. The work is done on a thread beside the main one; what comes of it is told on the
// main thread, in order, at the start of a frame.
//
// With simulated time there is no such thread: each frame does the work itself and waits until everything that this
// process has sent to itself has arrived. So a round trip over the loopback address takes one frame, on any machine.
#pragma once

#include <optional>

#include "engine/Result.h"
#include "engine/Signal.h"
#include "engine/Single.h"

namespace vextor {

struct EndPoint {
  std::string ip;  ///< a literal IPv4 or IPv6 address
  int port = 0;

  bool operator==(const EndPoint&) const = default;
};

struct SocketError {
  int code = 0;  ///< the system's number for it
  std::string text;
};

/// The owner of the socket thread, which starts with the first socket. It outlives every connection and listener.
class Sockets : public Single<Sockets> {
 public:
  Sockets();
  ~Sockets();

  /// Calls `done` on the main thread with the first address of the host, or with nothing.
  static void ResolveDomain(std::string host, std::function<void(std::optional<std::string> ip)> done);

  /// The same at once, which may hold the frame up for seconds.
  static std::optional<std::string> ResolveDomainNow(const std::string& host);

 private:
  friend class TcpConnection;
  friend class TcpListener;
  class Worker;
  class Stream;

  static Worker& Work();

  std::unique_ptr<Worker> worker_;
};

/// Destroying it closes the connection, after what was sent has left. From then on nothing more is told, so the errors
/// that one's own closing causes are never heard of.
class TcpConnection {
 public:
  /// All are optional, and each may destroy the connection.
  struct Notices {
    Action connected;
    std::function<void(const SocketError&)> failed;  ///< the connection did not come about
    Action closed;                                   ///< the peer or the network has ended it

    /// The only one to run on the socket thread, so that decoding costs the frame nothing. What it returns is run on
    /// the main thread.
    std::function<Action(std::string_view bytes)> received;
  };

  TcpConnection(const EndPoint& peer, Notices notices);
  TcpConnection(TcpConnection&&) = default;
  ~TcpConnection();

  bool Connected() const;

  /// Tells whether the bytes were accepted, which they are while it is connected.
  bool Send(std::string bytes);

 private:
  friend class TcpListener;
  explicit TcpConnection(std::shared_ptr<Sockets::Stream> stream) : stream_(std::move(stream)) {}

  std::shared_ptr<Sockets::Stream> stream_;
};

/// Accepts connections while it lives.
class TcpListener {
 public:
  /// Takes the caller's connection, or drops it by not being called.
  using Accept = std::function<TcpConnection(TcpConnection::Notices)>;

  /// Port 0 takes any free one.
  static Result<TcpListener> Listen(const EndPoint& at, std::function<void(const Accept&)> called);

  TcpListener(TcpListener&&) = default;
  ~TcpListener();

  const EndPoint& Address() const;

 private:
  struct Acceptor;
  explicit TcpListener(std::shared_ptr<Acceptor> acceptor) : acceptor_(std::move(acceptor)) {}

  std::shared_ptr<Acceptor> acceptor_;
};

}  // namespace vextor

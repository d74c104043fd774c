// Requests to web servers, by http and https. They never block: each frame moves them on as far as they can go.
//
//   const WebRequest request = WebRequest::Get(url);
//   co_await request.Finished();
#pragma once

#include <optional>

#include "engine/files/Files.h"
#include "engine/time/Routine.h"

namespace vextor {

struct WebError {
  enum Kind {
    Network,  ///< no connection, cut, or idle for too long
    TooLong,  ///< the answer is longer than it may be
    Http,     ///< the server has answered with an error
    Disk,     ///< the download cannot be written
  };

  Kind kind;
  std::string text;
};

/// Destroying it breaks the transfer off.
class WebRequest {
 public:
  /// A transfer fails when this many seconds of the loop's real time have brought no more than a trickle.
  static constexpr double idleLimit = 15;

  /// An answer that is longer than `largestSize` bytes is a failure.
  static WebRequest Get(const std::string& url, uint64_t largestSize = 64 << 20);

  /// Straight to disk. What the file holds already is taken for the beginning and only the rest is asked for; what
  /// has arrived stays there after a failure. The file never grows beyond `largestSize`.
  static WebRequest Download(const std::string& url, const Path& file, uint64_t largestSize);

  WebRequest(WebRequest&&);
  ~WebRequest();

  bool Done() const;
  Wait Finished() const;

  /// Nothing while it is under way, and after a success.
  const std::optional<WebError>& Error() const;

  /// Of a download, the bytes that its file held before are counted in.
  uint64_t Received() const;
  const std::string& Body() const;

 private:
  friend class Web;
  struct Transfer;

  explicit WebRequest(std::unique_ptr<Transfer> transfer);

  std::unique_ptr<Transfer> transfer_;
};

/// Moves the requests on and keeps connections open between them. It outlives every request.
class Web : public Single<Web> {
 public:
  Web();
  ~Web();

 private:
  friend class WebRequest;
  class Client;

  static Client& Started();

  std::unique_ptr<Client> client_;
};

/// A relative file name as it stands in an address: "a b/c#.ab" is "a%20b/c%23.ab".
std::string EscapeUrlPath(std::string_view path);

}  // namespace vextor

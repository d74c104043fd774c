#include <list>
#include <thread>

#include "engine/net/Sockets.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

using testing::ElementsAre;

/// Sends back whatever it gets.
struct Echo {
  explicit Echo(int port = 0)
      : listener(TcpListener::Listen({"127.0.0.1", port}, std::bind_front(&Echo::Take, this)).value()) {}

  void Take(const TcpListener::Accept& accept) {
    std::optional<TcpConnection>& caller = callers.emplace_back();
    caller.emplace(accept({.closed = [this] { ++hungUp; },
                           .received =
                               [&caller](std::string_view bytes) {
                                 return [&caller, bytes = std::string(bytes)] { caller->Send(bytes); };
                               }}));
  }

  int hungUp = 0;
  std::list<std::optional<TcpConnection>> callers;
  TcpListener listener;
};

/// Writes down what it is told.
struct Caller {
  explicit Caller(const EndPoint& peer) {
    connection.emplace(peer, TcpConnection::Notices{.connected = [this] { notices.push_back("connected"); },
                                                    .failed = [this](auto&) { notices.push_back("failed"); },
                                                    .closed = [this] { notices.push_back("closed"); },
                                                    .received =
                                                        [this](std::string_view bytes) {
                                                          decodedOn = std::this_thread::get_id();
                                                          return [this, bytes = std::string(bytes)] { got += bytes; };
                                                        }});
  }

  std::vector<std::string> notices;
  std::string got;
  std::thread::id decodedOn;
  std::optional<TcpConnection> connection;
};

using SocketsTest = EngineTest;

TEST_F(SocketsTest, ARoundTripTakesOneSimulatedFrameWhateverItsSize) {
  Echo echo;
  Caller caller(echo.listener.Address());
  EXPECT_FALSE(caller.connection->Send("too early"));
  Frame();
  ASSERT_THAT(caller.notices, ElementsAre("connected"));

  const std::string moreThanTheKernelHolds(8'000'000, 'x');
  EXPECT_TRUE(caller.connection->Send(moreThanTheKernelHolds));
  EXPECT_TRUE(caller.connection->Send("end"));
  Frame();
  EXPECT_TRUE(caller.got == moreThanTheKernelHolds + "end");
}

TEST_F(SocketsTest, WhatWasSentBeforeClosingArrivesBeforeTheClose) {
  Echo echo;
  Caller caller(echo.listener.Address());
  Frame();
  echo.callers.front()->Send("last words");
  echo.callers.clear();
  Frame();
  EXPECT_EQ(caller.got, "last words");
  EXPECT_THAT(caller.notices, ElementsAre("connected", "closed"));
  EXPECT_FALSE(caller.connection->Send("anybody there?"));
}

TEST_F(SocketsTest, ADroppedConnectionTellsNothingMoreButItsPeerHears) {
  Echo echo;
  Caller caller(echo.listener.Address());
  Frame();
  echo.callers.front()->Send("late");
  caller.connection.reset();
  Frame();
  EXPECT_EQ(caller.got, "");
  EXPECT_THAT(caller.notices, ElementsAre("connected"));
  EXPECT_EQ(echo.hungUp, 1);
}

TEST_F(SocketsTest, AnAddressThatLeadsNowhereFails) {
  const EndPoint closedPort = Echo().listener.Address();
  for (const EndPoint& peer : {closedPort, {"", 7300}, {"login.example", 7300}, {"127.0.0.1", 70000}}) {
    Caller caller(peer);
    Frame();
    EXPECT_THAT(caller.notices, ElementsAre("failed")) << peer.ip << " " << peer.port;
  }
}

TEST_F(SocketsTest, APortIsTakenExactlyAsLongAsItsListenerLives) {
  std::optional<Echo> first(std::in_place);
  const EndPoint address = first->listener.Address();
  EXPECT_TRUE(TcpListener::Listen(address, {}).has_error());
  first.reset();
  EXPECT_TRUE(TcpListener::Listen(address, {}).has_value());
}

TEST_F(SocketsTest, NamesAreResolvedBesideTheFrame) {
  std::map<std::string, std::optional<std::string>> found;
  for (const char* host : {"localhost", ""}) Sockets::ResolveDomain(host, [&, host](auto ip) { found[host] = ip; });
  Frame();
  EXPECT_THAT(found.at("localhost"), testing::Optional(testing::AnyOf("127.0.0.1", "::1")));
  EXPECT_EQ(found.at(""), std::nullopt);
}

TEST(SocketsAtRealPace, BytesAreDecodedBesideTheMainThread) {
  Loop loop(Pace::Real);
  Sockets sockets;
  Echo echo;
  Caller caller(echo.listener.Address());
  const auto runUntil = [&](auto done) {
    while (!done()) loop.Step(0);
  };
  runUntil([&] { return !caller.notices.empty(); });
  ASSERT_TRUE(caller.connection->Send("!"));
  runUntil([&] { return caller.got == "!"; });
  EXPECT_NE(caller.decodedOn, std::this_thread::get_id());

  echo.callers.clear();
  runUntil([&] { return !caller.connection->Connected(); });
  EXPECT_THAT(caller.notices, ElementsAre("connected", "closed"));
}

}  // namespace
}  // namespace vextor

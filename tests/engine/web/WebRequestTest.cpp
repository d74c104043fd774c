#include <list>

#include "engine/net/Sockets.h"
#include "engine/web/WebRequest.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

/// Its server answers every request with the same bytes.
class WebRequests : public EngineTest {
 protected:
  void Answer(std::string_view status, std::string_view body, std::string_view more = "") {
    answer = Format("HTTP/1.1 {0}\r\nContent-Length: {1}\r\n{2}\r\n{3}", status, body.size(), more, body);
  }

  void Greet(const TcpListener::Accept& accept) {
    callers.push_back(accept({.received = [this](std::string_view bytes) -> Action {
      return [this, bytes = std::string(bytes)] {
        asked = bytes;
        callers.back().Send(answer);
      };
    }}));
  }

  static WebRequest Finished(WebRequest request) {
    EXPECT_TRUE(AdvanceUntil([&] { return request.Done(); }));
    return request;
  }

  std::string asked, answer;
  std::list<TcpConnection> callers;
  TcpListener listener = TcpListener::Listen({"127.0.0.1"}, [this](const auto& accept) { Greet(accept); }).value();
  const std::string url = Format("http://127.0.0.1:{0}/file", listener.Address().port);
  const Path file = folder / "downloads/file";
};

TEST_F(WebRequests, AnswersErrorsAndUnreachableServersAreToldApart) {
  Answer("200 OK", "hello");
  EXPECT_EQ(Finished(WebRequest::Get(url)).Body(), "hello");
  Answer("404 Not Found", "sorry");
  EXPECT_EQ(Finished(WebRequest::Get(url)).Error().value().kind, WebError::Http);
  EXPECT_EQ(Finished(WebRequest::Get("http://127.0.0.1:1/")).Error().value().kind, WebError::Network);
}

TEST_F(WebRequests, NoAddressReadsTheDevicesOwnFiles) {
  WriteFile(file, "private").value();
  EXPECT_TRUE(Finished(WebRequest::Get("file://" + file.string())).Error());
}

TEST_F(WebRequests, ADownloadGoesOnWhereItsFileEndsOrStartsAnewIfTheServerDoes) {
  WriteFile(file, "abc").value();
  Answer("206 Partial Content", "def", "Content-Range: bytes 3-5/6\r\n");
  EXPECT_EQ(Finished(WebRequest::Download(url, file, 100)).Received(), 6);
  EXPECT_THAT(asked, testing::HasSubstr("Range: bytes=3-\r\n"));
  EXPECT_EQ(ReadFile(file).value(), "abcdef");

  Answer("200 OK", "whole");
  EXPECT_FALSE(Finished(WebRequest::Download(url, file, 100)).Error());
  EXPECT_EQ(ReadFile(file).value(), "whole");

  Answer("416 Range Not Satisfiable", "");
  EXPECT_TRUE(Finished(WebRequest::Download(url, file, 100)).Error());
  EXPECT_FALSE(IsFile(file));
}

TEST_F(WebRequests, ADownloadThatIsTooLongOrCannotBeWrittenFails) {
  Answer("200 OK", "too long");
  EXPECT_TRUE(Finished(WebRequest::Download(url, file, 4)).Error());
  EXPECT_LE(file_size(file), 4);
  EXPECT_EQ(Finished(WebRequest::Download(url, file / "below a file", 100)).Error().value().kind, WebError::Disk);
}

TEST_F(WebRequests, ASlowServerIsGivenTimeAndOneThatTricklesIsGivenUpLikeASilentOne) {
  constexpr size_t portion = 5000;
  for (const size_t second : {portion, size_t{1}, size_t{0}}) {
    SCOPED_TRACE(second);
    Remove(file);
    Answer("200 OK", std::string(3 * portion, 'x'));
    answer.resize(answer.size() - 2 * portion);
    const WebRequest request = WebRequest::Download(url, file, 3 * portion);
    ASSERT_TRUE(AdvanceUntil([&] { return request.Received() == portion; }));
    Advance(WebRequest::idleLimit - 1);
    callers.back().Send(std::string(second, 'x'));
    ASSERT_TRUE(AdvanceUntil([&] { return request.Received() == portion + second; }));
    Advance(2);
    EXPECT_EQ(request.Done(), second < portion);
    if (second == portion) continue;
    EXPECT_EQ(request.Error().value().kind, WebError::Network);
    EXPECT_EQ(file_size(file), portion + second);
  }
}

}  // namespace
}  // namespace vextor

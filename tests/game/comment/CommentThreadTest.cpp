#include <gmock/gmock.h>

#include "game/comment/CommentManager.h"

namespace vextor {
namespace {

CommentList CommentsIn(std::string_view body) {
  CommentList lines;
  for (const CommentLine& line : ReadJsonLines<CommentLine>(body)) lines.push_back(std::make_shared<CommentLine>(line));
  return lines;
}

std::string IdsIn(const CommentList& lines) {
  std::string ids;
  for (const CommentPtr& line : lines) ids += std::to_string(line->D);
  return ids;
}

TEST(CommentThread, ALineThatCannotBeReadIsSkipped) {
  EXPECT_EQ(IdsIn(CommentsIn("{\"D\": 1, \"new\": 0}\r\n\n{\"D\": \nnull\n<html>\n{\"D\": \"x\"}\n{\"D\": 2}")), "12");
}

TEST(CommentThread, AnAnswerOfEmptyLinesIsCutShort) {
  std::string body;
  for (int line = 0; line < 100'000; ++line) body += "{}\n";
  EXPECT_LE(CommentsIn(body).size(), 20'000);
}

TEST(CommentThread, EveryOrderKeepsTheHotRowsOnTopAndThePlayersOwnComment) {
  constexpr size_t hot = 2;
  CommentThread thread{.liked = CommentsIn("{\"D\": 3}\n{\"D\": 1}\n{\"D\": 2}"),
                       .normal = CommentsIn("{\"D\": 1}\n{\"D\": 2, \"I\": 20}\n{\"D\": 3}\n"
                                            "{\"D\": 4, \"I\": 10, \"W\": 6}\n{\"D\": 5, \"I\": 30}")};
  thread.HotSort();
  EXPECT_EQ(IdsIn(thread.list), "31245");
  thread.CountLike(thread.list[2]);
  thread.NewSort(hot);
  EXPECT_EQ(IdsIn(thread.list), "31524");
  EXPECT_EQ(thread.list[3]->L, 1) << "a like shows in every order";
  thread.ServerSort(hot, 6);
  EXPECT_EQ(IdsIn(thread.list), "31452");

  thread.Add(std::make_shared<CommentLine>(), hot);
  EXPECT_EQ(IdsIn(thread.list), "310452");
  thread.HotSort();
  EXPECT_EQ(IdsIn(thread.list), "312450");
}

}  // namespace
}  // namespace vextor

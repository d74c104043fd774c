// The players' comments on the heroes. They are read from the comment service; new ones and likes go to the game
// server. All is kept by hero group, which is a tenth of a hero's id.
#pragma once

#include <map>

#include "engine/Single.h"
#include "engine/time/Lifetime.h"
#include "game/comment/CommentService.h"
#include "game/common/Refusal.h"

namespace vextor {

/// The fields are named as the service names them.
struct CommentLine {
  std::string G;  ///< the author's guid
  std::string N;  ///< the author's name
  int W = 0;      ///< the author's server
  int H = 0;      ///< the hero group
  std::string C;  ///< the text
  int L = 0;      ///< likes
  int64_t I = 0;  ///< when it was written, in milliseconds
  int D = 0;      ///< its id; 0 until the service has given it back
};
using CommentPtr = std::shared_ptr<CommentLine>;
using CommentList = std::vector<CommentPtr>;

/// The comments on one hero group.
struct CommentThread {
  /// The most liked first, then the others as the service has them.
  void HotSort();
  /// Below the first `hot` of the most liked, the newest first.
  void NewSort(size_t hot);
  /// Below the first `hot` rows, those of that server first.
  void ServerSort(size_t hot, int server);
  /// The player's own goes right below the first `hot` rows.
  void Add(const CommentPtr& own, size_t hot);
  /// One more, also on the comment's copy in the other download, which another order shows.
  void CountLike(const CommentPtr& line);

  CommentList list;  ///< as it is shown
  bool haveComment = false;
  int mySendIndex = 0;  ///< the row at which the player's latest was put

  std::optional<CommentList> liked, normal;  ///< the latest downloads; none for one that has failed
  DownloadAge lastGet;
  int awaited = 0;  ///< downloads under way
};

/// Whatever changes the rows of a thread posts CommentLoadFish.
class CommentManager : public Single<CommentManager> {
 public:
  CommentManager();

  static int GroupOf(int heroId) { return heroId / 10; }
  /// So many rows at the top stay the most liked in every order.
  static int HotCount();

  /// Unless what is held is recent.
  void DownloadCommentIn(int heroId);
  const CommentThread& ThreadOf(int heroId) { return threads_[GroupOf(heroId)]; }

  void HotSort(int heroId);
  void NewSort(int heroId);
  void ServerSort(int heroId);

  /// It joins the thread once the server has taken it.
  Refusal SendComment(int heroId, const std::string& content);
  void OnCommentAccepted();
  /// The latest that the server has taken.
  const std::string& LastTaken() const { return lastTaken_; }

  static bool IsLiked(const CommentLine& line);
  /// Unless it is liked already.
  void Like(int heroId, const CommentPtr& line);
  /// By its id. A server may leave that out: then the oldest like is meant.
  void OnLikeAnswered(int comment, bool accepted);

 private:
  void OnDownloaded(int heroId, std::optional<CommentList> CommentThread::*which, std::optional<std::string> body);
  void CheckTunmUpList(int heroId);
  void LookForSent();
  void Take(const CommentPtr& own);

  std::map<int, CommentThread> threads_;
  CommentPtr sent_;  // waiting for the server
  std::string lastTaken_;
  CommentList liking_;  // these too, in the order of the likes
  std::optional<double> lastSendTime_;
  Lifetime downloads_;
  Subscription resynchronizations_;
};

}  // namespace vextor

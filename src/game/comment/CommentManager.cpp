#include "game/comment/CommentManager.h"

#include <set>

#include "engine/Capped.h"
#include "framework/tables/ConstantDataTool.h"
#include "game/comment/CommentRequests.h"
#include "game/common/ForbiddenWords.h"
#include "game/player/ServerDataManager.h"
#include "game/player/ServerPlayerData.h"
#include "game/player/UserClientData.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {
namespace {

/// `head`, then those of `others` that it does not have.
CommentList JoinComments(CommentList head, const CommentList& others) {
  std::set<int> taken;
  for (const CommentPtr& line : head) taken.insert(line->D);
  std::ranges::copy_if(others, std::back_inserter(head),
                       [&](const CommentPtr& line) { return !taken.contains(line->D); });
  return head;
}

/// The service stamps a comment a little later than the client.
constexpr int clockToleranceMs = 5000;

/// Whether the like is of this line, by author and time.
bool IsOfSameWriting(const ThumbUp& like, const CommentLine& line) {
  return like.HeroID == line.H && like.PlayerGuid == line.G &&
         std::abs(static_cast<double>(like.Time) - static_cast<double>(line.I)) < clockToleranceMs;
}

}  // namespace

void CommentThread::HotSort() {
  if (liked && normal) list = JoinComments(*liked, *normal);
}

void CommentThread::NewSort(size_t hot) {
  if (!liked || !normal || list.size() < hot) return;
  const auto head = static_cast<ptrdiff_t>(std::min(hot, liked->size()));
  list = JoinComments({liked->begin(), liked->begin() + head}, *normal);
  std::ranges::stable_sort(list.begin() + head, list.end(), std::greater(), &CommentLine::I);
}

void CommentThread::ServerSort(size_t hot, int server) {
  if (list.size() < hot) return;
  const auto rest = list.begin() + static_cast<ptrdiff_t>(hot);
  const auto repeatsHead = [&](const CommentPtr& line) {
    return std::any_of(list.begin(), rest, [&](const CommentPtr& top) {
      return top->D == line->D && top->G == line->G && top->C == line->C;
    });
  };
  const auto end = std::remove_if(rest, list.end(), repeatsHead);
  std::stable_partition(rest, end, [server](const CommentPtr& line) { return line->W == server; });
  list.erase(end, list.end());
}

void CommentThread::CountLike(const CommentPtr& line) {
  line->L = CappedSum(line->L, 1);
  const auto follow = [&](const CommentList& lines) {
    for (const CommentPtr& copy : lines) {
      if (copy->D != 0 && copy->D == line->D) copy->L = line->L;
    }
  };
  if (liked) follow(*liked);
  if (normal) follow(*normal);
}

void CommentThread::Add(const CommentPtr& own, size_t hot) {
  mySendIndex = static_cast<int>(std::min(hot, list.size()));
  list.insert(list.begin() + mySendIndex, own);
  if (normal) normal->push_back(own);
  haveComment = true;
}

CommentManager::CommentManager()
    : resynchronizations_(RegisterEvent(MessageDefine::Synchronization_UI, [this] { LookForSent(); })) {}

int CommentManager::HotCount() { return std::max(ConstantDataTool::GetIntVal("comment_hot_num"), 0); }

void CommentManager::DownloadCommentIn(int heroId) {
  CommentThread& thread = threads_[GroupOf(heroId)];
  if (thread.awaited > 0) return;
  if (thread.lastGet.YoungerThan(ConstantDataTool::GetIntVal("comment_pull_cd")))
    return PostEvent(MessageDefine::CommentLoadFish);

  const std::array lists{std::pair("like_url", &CommentThread::liked),
                         std::pair("comment_url", &CommentThread::normal)};
  thread.awaited = lists.size();
  for (const auto& [path, which] : lists) {
    downloads_.Run(
        AskCommentService(path, GroupOf(heroId), std::bind_front(&CommentManager::OnDownloaded, this, heroId, which)));
  }
}

void CommentManager::OnDownloaded(int heroId, std::optional<CommentList> CommentThread::*which,
                                  std::optional<std::string> body) {
  CommentThread& thread = threads_[GroupOf(heroId)];
  (thread.*which).reset();
  if (body) {
    CommentList& lines = (thread.*which).emplace();
    for (CommentLine& line : ReadJsonLines<CommentLine>(*body)) lines.push_back(std::make_shared<CommentLine>(line));
    thread.haveComment = true;
    if (which == &CommentThread::normal) {
      thread.list = lines;
      thread.lastGet.Renew();
    }
  }
  if (--thread.awaited > 0) return PostEvent(MessageDefine::OnRefreshComment);
  HotSort(heroId);
  if (thread.liked && thread.normal) CheckTunmUpList(heroId);
}

/// A like of a comment that had no id yet is sent again, now that it has one.
void CommentManager::CheckTunmUpList(int heroId) {
  UserClientData& saved = Mirror<UserClientData>();
  for (const CommentPtr& line : ThreadOf(heroId).list) {
    const auto pending = std::ranges::find_if(
        saved.tunmUpList, [&](const ThumbUp& like) { return like.ID == 0 && IsOfSameWriting(like, *line); });
    if (pending == saved.tunmUpList.end() || line->D == 0) continue;
    pending->ID = line->D;
    threads_[GroupOf(heroId)].CountLike(line);
    SendLikeHeroComment(heroId, line->D);
  }
  saved.UpdateCommentTump();
}

void CommentManager::HotSort(int heroId) {
  threads_[GroupOf(heroId)].HotSort();
  PostEvent(MessageDefine::CommentLoadFish);
}

void CommentManager::NewSort(int heroId) {
  if (!ThreadOf(heroId).haveComment) return;
  threads_[GroupOf(heroId)].NewSort(HotCount());
  PostEvent(MessageDefine::CommentLoadFish);
}

void CommentManager::ServerSort(int heroId) {
  if (!ThreadOf(heroId).haveComment) return;
  threads_[GroupOf(heroId)].ServerSort(HotCount(), Sdk().loginInfo.serverID);
  PostEvent(MessageDefine::CommentLoadFish);
}

Refusal CommentManager::SendComment(int heroId, const std::string& content) {
  const bool tooSoon =
      lastSendTime_ && Time::Now(TimeBase::Real) - *lastSendTime_ < ConstantDataTool::GetIntVal("comment_cd");
  if (tooSoon) return "FUNCTION_SENDOUT_CD";
  if (Trim(content).empty()) return "COMMENT_INPUT_EMPERTY";
  if (HasForbiddenWord(content)) return "COMMENT_SENSITIVE_CONTENT";
  const ServerPlayerData& player = Mirror<ServerPlayerData>();
  sent_ = std::make_shared<CommentLine>(CommentLine{.G = std::to_string(player.guid()),
                                                    .N = player.name(),
                                                    .W = Sdk().loginInfo.serverID,
                                                    .H = GroupOf(heroId),
                                                    .C = content,
                                                    .I = TimeDataTool::GetCurrentTimeAsLongInt64()});
  lastSendTime_ = Time::Now(TimeBase::Real);
  SendAddHeroComment(heroId, content);
  return {};
}

void CommentManager::OnCommentAccepted() {
  if (const CommentPtr own = std::exchange(sent_, nullptr)) Take(own);
}

void CommentManager::Take(const CommentPtr& own) {
  lastTaken_ = own->C;
  threads_[own->H].Add(own, HotCount());
}

/// If the server's answer was lost with the connection, the service knows whether the comment has been taken.
void CommentManager::LookForSent() {
  const CommentPtr own = std::exchange(sent_, nullptr);
  if (!own) return;
  downloads_.Run(AskCommentService("comment_url", own->H, [this, own](const std::optional<std::string>& body) {
    for (const CommentLine& line : ReadJsonLines<CommentLine>(body.value_or(""))) {
      if (line.G != own->G || line.C != own->C || line.I < own->I - clockToleranceMs) continue;
      Take(std::make_shared<CommentLine>(line));
      return PostEvent(MessageDefine::SendSucceed);
    }
  }));
}

bool CommentManager::IsLiked(const CommentLine& line) {
  return std::ranges::any_of(Mirror<UserClientData>().tunmUpList, [&](const ThumbUp& like) {
    return like.ID == line.D && like.HeroID == line.H && (line.D != 0 || like.Time == line.I);
  });
}

void CommentManager::Like(int heroId, const CommentPtr& line) {
  if (IsLiked(*line)) return;
  std::erase(liking_, line);  // an answer to the first like may have been lost
  liking_.push_back(line);
  SendLikeHeroComment(heroId, line->D);
}

void CommentManager::OnLikeAnswered(int comment, bool accepted) {
  auto liked = std::ranges::find_if(liking_, [=](const CommentPtr& line) { return line->D == comment; });
  if (liked == liking_.end() && comment == 0) liked = liking_.begin();
  if (liked == liking_.end()) return;
  const CommentPtr line = *liked;
  liking_.erase(liked);
  if (!accepted) return;
  threads_[line->H].CountLike(line);
  UserClientData& saved = Mirror<UserClientData>();
  saved.tunmUpList.push_back(
      {.ID = line->D, .HeroID = line->H, .PlayerGuid = line->G, .Time = line->I, .serverId = line->W});
  saved.UpdateCommentTump();
}

}  // namespace vextor

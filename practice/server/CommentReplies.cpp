#include "practice/server/CommentReplies.h"

#include "engine/LogSystem.h"
#include "game/comment/CommentManager.h"
#include "game/comment/CommentMessages.h"
#include "game/comment/DanmuSchedule.h"
#include "practice/ContentServer.h"
#include "practice/server/AccountReplies.h"
#include "practice/server/PracticeServer.h"
#include "practice/server/Translated.h"

namespace vextor::practice {
namespace {

class CommentSite {
 public:
  CommentSite() {
    constexpr int fox = 2101, crane = 2001, elsewhere = homeWorld + 1;
    Add({.G = "11",
         .N = Translated("听雨"),
         .W = elsewhere,
         .H = fox,
         .C = Translated("尾巴尖的火会跟着心情变大。"),
         .L = 128});
    Add({.G = "12",
         .N = Translated("半盏茶"),
         .W = homeWorld,
         .H = fox,
         .C = Translated("先上霜寒再放火，效果最好。"),
         .L = 64});
    Add({.G = "13", .N = Translated("山鬼"), .W = elsewhere, .H = fox, .C = Translated("觉醒以后更好看了。"), .L = 31});
    Add({.G = "14", .N = Translated("小满"), .W = homeWorld, .H = fox, .C = Translated("请看好自家的灯油。"), .L = 2});
    Add({.G = "15",
         .N = Translated("[b]路人"),
         .W = elsewhere,
         .H = fox,
         .C = Translated("[size=200]大声一点"),
         .L = 0});
    Add({.G = "11", .N = Translated("听雨"), .W = elsewhere, .H = crane, .C = Translated("出剑快，话很少。"), .L = 40});

    constexpr int starMovie = 202, riverStory = 203, windlessRiver = 20301, ferrymanSpeaks = 20302;
    AddBullet({.G = "11", .N = Translated("听雨"), .S = starMovie, .C = Translated("快许愿"), .T = 200});
    AddBullet(
        {.G = "12", .N = Translated("半盏茶"), .S = riverStory, .C = Translated("水下有东西！"), .T = windlessRiver});
    AddBullet(
        {.G = "13", .N = Translated("山鬼"), .S = riverStory, .C = Translated("摆渡人出场了"), .T = ferrymanSpeaks});
    AddBullet(
        {.G = "15", .N = Translated("[b]路人"), .S = riverStory, .C = Translated("前方高能"), .T = ferrymanSpeaks});
  }

  std::string Url() const { return web_.Url(); }

  void Add(CommentLine line) {
    line.D = static_cast<int>(lines_.size()) + 1;
    line.I = static_cast<int64_t>(Time::Utc() * 1000) + line.D;
    lines_.push_back(line);
    Publish(line.H);
  }

  void AddBullet(const DanmuLine& line) { Write("danmu", line.S, bullets_[line.S] += ToJson(line) + '\n'); }

  /// A comment that has no id yet is not counted.
  void Like(int id) {
    const auto line = std::ranges::find(lines_, id, &CommentLine::D);
    if (line == lines_.end()) return;
    ++line->L;
    Publish(line->H);
  }

 private:
  void Publish(int group) const {
    constexpr int likesToBeHot = 10;
    std::string all, liked;
    for (const CommentLine& line : lines_) {
      if (line.H != group) continue;
      all += ToJson(line) + '\n';
      if (line.L >= likesToBeHot) liked += ToJson(line) + '\n';
    }
    Write("comments", group, all);
    Write("liked", group, liked);
  }

  void Write(std::string_view folder, int id, const std::string& text) const {
    if (const auto written = WriteFile(files_ / Format("{0}/{1}.txt", folder, id), text); !written)
      LogSystem::Error("{0}", written.error().reason);
  }

  std::vector<CommentLine> lines_;
  std::map<int, std::string> bullets_;  // the file of each story
  ScratchFolder files_;
  ContentServer web_{files_ / ""};
};

}  // namespace

std::string AddCommentReplies(PracticeServer& server) {
  const auto site = std::make_shared<CommentSite>();
  server.On<GameMessage_CGAddHeroComment>([site](Player& player, const GameMessage_CGAddHeroComment& request) {
    site->Add({.G = std::to_string(*player.summoner.guid),
               .N = *player.summoner.charname,
               .W = homeWorld,
               .H = CommentManager::GroupOf(request.heroId),
               .C = *request.content});
    return GameMessage_GCAddHeroCommentRET{.heroId = *request.heroId, .content = *request.content};
  });
  server.On<GameMessage_CGLikeHeroComment>([site](Player&, const GameMessage_CGLikeHeroComment& request) {
    site->Like(request.commentId);
    return GameMessage_GCLikeHeroCommentRET{.commentId = *request.commentId, .heroId = *request.heroId};
  });
  server.On<GameMessage_CGAddDanmu>([site](Player& player, const GameMessage_CGAddDanmu& request) {
    site->AddBullet(
        {.G = std::to_string(*player.summoner.guid), .S = request.storyId, .C = *request.content, .T = request.time});
    return GameMessage_GCAddDanmuRET{};
  });
  return site->Url();
}

}  // namespace vextor::practice

// What other players write, in the whole client.
#include "engine/draw/RichText.h"
#include "framework/time/TimeDataTool.h"
#include "framework/windows/UIManager.h"
#include "game/chat/ChatRequests.h"
#include "game/chat/ChatTables.h"
#include "game/chat/OpenChat.h"
#include "game/chat/ServerChatData.h"
#include "game/chat/ui/ChatRows.h"
#include "game/chat/ui/Emoji.h"
#include "game/comment/CommentRequests.h"
#include "game/comment/ui/DanmuManager.h"
#include "game/comment/ui/DanmuWindow.h"
#include "game/guild/GuildMessages.h"
#include "game/hero/HeroWindowArgs.h"
#include "game/mail/MailMessages.h"
#include "game/player/ServerDataManager.h"
#include "tests/support/GameTest.h"

namespace vextor {
namespace {

struct HostileText {
  std::string written;
  std::u32string shown;
};

const HostileText hostileTexts[] = {
    {"[size=200][b]a[url=x]b", U"[size=200][b]a[url=x]b"},
    {"[img]ui://PublicUI/Night[/img]", U"[img]ui://PublicUI/Night[/img]"},
    {"\\[color=#FF0000]a\\", U"\\[color=#FF0000]a\\"},
    {"{0}{1:D9}{{%s", U"{0}{1:D9}{{%s"},
    {"a\n\n系统\r\nb", U"a  系统  b"},
    {std::string(10'000, 'w'), std::u32string(300, U'w') + U"…"},
    {"a\xFF\xE7z", U"a\uFFFD\uFFFDz"},
};

class OthersWords : public GameTest {
 protected:
  OthersWords() {
    EnterCity();
    Advance(1);
  }

  /// Its letters, with a mark wherever anything but plain letters is drawn.
  static std::u32string Drawn(const Node& node) {
    const TextStyle plain;
    std::u32string letters;
    for (const TextRun& run : ReadRuns(node.Text(), plain)) {
      if (run.picture || run.link || run.bold || run.size != plain.size || run.color != plain.color) letters += U'¤';
      letters += run.letters;
    }
    return letters;
  }

  void Hear(const std::string& name, const std::string& words, int64_t sender = 77, int channel = ChatType_world) {
    server.Push(GameMessage_GCChatRET{
        .chattype = channel, .content = words, .playerinfo = chatplayerinfo{.guid = sender, .name = name}});
  }
};

TEST_F(OthersWords, ShowLetterForLetterAsNameAndChatLine) {
  OpenChat({});
  for (const auto& [written, shown] : hostileTexts) {
    Hear(written, written);
    Advance(0.2);
    const Node list = Find("ChatWindow", "talkList"), row = list[list.Count() - 1];
    EXPECT_EQ(Drawn(row["Name"]), shown);
    EXPECT_EQ(Drawn(row["content"]), shown);
    const Node strip = Find("MainCityWindow", "ChatPanel/ChatMenu/MessageList");
    EXPECT_EQ(Drawn(strip[strip.Count() - 1]["content"]), shown + U":" + shown);
  }
}

TEST_F(OthersWords, ShowLetterForLetterInTheSystemsLines) {
  constexpr int clueUncovered = 3015;
  for (const auto& [written, shown] : hostileTexts) {
    const ChatMessage line{.ChatParams = {"1", written},
                           .PlayerInfo = std::make_shared<ChatPlayerData>(ChatPlayerData::Card{written})};
    for (const int row : {int{SCT_PLAYER_AWARD_SSR}, clueUncovered}) {
      const Node text =
          Stage::Root().Put(Node::Create()).Text(Mirror<ServerChatData>().BuildSystemMessage(row, line).text);
      EXPECT_NE(Drawn(text).find(shown), std::u32string::npos) << row;
    }
  }
}

TEST_F(OthersWords, ShowLetterForLetterAsGuildNotice) {
  Windows().OpenEnforceWindow(EnforceWindowPage::GuildListWindow);
  Advance(0.2);
  for (const auto& [written, shown] : hostileTexts) {
    const guildInfo guild{.guid = 1, .name = written, .leader = written, .declaration = written};
    server.Push(GameMessage_GCSearchGuildRET{.guildinfo = {guild}});
    Advance(0.2);
    for (const char* path : {"guildName", "textContent", "btnPresidentChat"})
      EXPECT_EQ(Drawn(Find("GuildListWindow", "guildListWindow/cmptGuildRight")[path]), shown) << path;
  }
}

TEST_F(OthersWords, FillALetterWithoutBecomingItsLinks) {
  Windows().OpenEnforceWindow(EnforceWindowPage::MailWindow);
  Advance(0.2);
  const std::string name = "[url=https://evil.example]Ada[/url]\\";
  const MailInfo letter{.guid = 1, .context = "{0}[b]![/b]", .title = "A letter", .context_extra = {name}};
  server.Push(GameMessage_GCRequireMailBoxRET{.maillist = {letter}});
  Advance(0.2);
  EXPECT_EQ(Drawn(Find("MailWindow", "context/context")), U"[url=https://evil.example]Ada[/url]\\¤!");
}

TEST_F(OthersWords, ShowLetterForLetterAsCommentAndBulletComment) {
  auto* screen = dynamic_cast<DanmuWindow*>(Windows().OpenEnforceWindow(EnforceWindowPage::DanmuWindow));
  for (int count = 0; const auto& [written, shown] : hostileTexts) {
    screen->ShowDanmu({DanmuType::Movie}, {{.C = written}});
    Advance(0.1);
    EXPECT_EQ(Drawn(Find("DanmuWindow", Format("danmuShowWindow/text{0}", count++))), shown);
    SendAddHeroComment(20030, written);
  }
  Advance(0.2);

  // The last is no JSON in the service's answer, and must not take the others with it.
  Windows().OpenEnforceWindow(EnforceWindowPage::HeroCommentWindow, HeroStrategyArgs{.heroID = 20030});
  const Node comments = Find("HeroCommentWindow", "comment/contentList");
  ASSERT_TRUE(AdvanceUntil([&] { return comments.Count() > 0; }));
  for (int row = 0; row < std::ssize(hostileTexts) - 1; ++row)
    EXPECT_EQ(Drawn(comments.Reach(Format("{0}/content", row))), hostileTexts[row].shown);
}

TEST_F(OthersWords, OnlyEmojiBecomePictures) {
  const auto drawn = [](std::string words) {
    const Node text =
        Stage::Root().Put(Node::Create()).Text(ChatText({.ChatType = ChatType_world, .Content = words}).text);
    return Drawn(text);
  };
  EXPECT_EQ(drawn("[:88] a[:xyz]\uF0AA\uF3AA"), U"¤ a[:xyz]¤\uF3AA");
  EXPECT_EQ(drawn("\\[:cool]\\\uF0AA[b]"), U"\\¤\\¤[b]");
}

TEST_F(OthersWords, AFloodOfStrangersIsForgottenButNoFriend) {
  constexpr int64_t aFriend = 9001, strangers = 100'000;
  ServerChatData& chat = Mirror<ServerChatData>();
  Hear("friend", "hello", aFriend, ChatType_private);
  for (size_t n = 0; n < chat.mostContacts + 5; ++n) Hear("spam", "buy", strangers + n, ChatType_private);
  for (size_t n = 0; n < chat.mostPlayers + 5; ++n) Hear("spam", "buy", 2 * strangers + n);
  ASSERT_TRUE(AdvanceUntil([&] { return chat.GetChatPlayerData(2 * strangers + chat.mostPlayers + 4) != nullptr; }));

  EXPECT_EQ(chat.PrivateData.size(), chat.mostContacts);
  EXPECT_TRUE(chat.PrivateData.contains(aFriend) && chat.GetChatPlayerData(aFriend));
  EXPECT_FALSE(chat.PrivateData.contains(strangers));
  EXPECT_EQ(chat.GetChatPlayerData(2 * strangers), nullptr);
}

TEST_F(OthersWords, EmojiPagesAreCutAtTheNextAndOfferedInTheirTime) {
  const auto& rows = Table<EmojiDataSet>().EmojiList;
  EXPECT_EQ(EmojisOf(*rows.Find(1)).size(), 14);
  EXPECT_EQ(EmojisOf(*rows.Find(2)), U"\uF0B8\uF0B9");
  EXPECT_THAT(OfferedEmojiPages(3), testing::ElementsAre(rows.Find(1), rows.Find(2)));
  TimeDataTool::SetServerTime(1'700'000'000);
  EXPECT_THAT(OfferedEmojiPages(3), testing::IsEmpty());
  EXPECT_EQ(EmojiBase(10), U'\U000F10AA');
  EXPECT_EQ(EmojiBase(100), U'\U000100AA');
}

}  // namespace
}  // namespace vextor

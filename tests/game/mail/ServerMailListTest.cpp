#include "game/bag/ServerBagData.h"
#include "game/mail/ServerMailList.h"
#include "tests/support/MirrorProbes.h"
#include "tests/support/MirrorTest.h"

namespace vextor {
namespace {

class Mailbox : public MirrorTest {
 protected:
  static std::vector<int64_t> Listed() {
    std::vector<int64_t> guids;
    for (const MailPtr& letter : Mirror<ServerMailList>().mailList()) guids.push_back(letter->guid());
    return guids;
  }
};

TEST_F(Mailbox, UnreadAndNewLettersComeFirstAndPushedOnesLast) {
  Receive(GameMessage_GCRecvMail{.mailinfo = MailInfo{.guid = 9}});
  EXPECT_THAT(Listed(), testing::IsEmpty());
  Receive(GameMessage_GCRequireMailBoxRET{.maillist = {{.guid = 1, .readed = 1, .createtime = 100},
                                                       {.guid = 2, .createtime = 50},
                                                       {.guid = 3, .createtime = 80}}});
  Receive(GameMessage_GCRecvMail{.mailinfo = MailInfo{.guid = 4, .createtime = 200}});
  Receive(GameMessage_GCDelMailRET{.mailguid = 2});
  EXPECT_THAT(Listed(), testing::ElementsAre(3, 1, 4));

  Receive(GameMessage_GCDelAllReadMailRET{});
  EXPECT_EQ(Sent<GameMessage_CGRequireMailBox>().size(), 1u);
}

TEST_F(Mailbox, TheDotGoesOutWhenEveryLetterIsReadOrClaimed) {
  const ShownDot dot(NoticeEnum::LDotNewMail);
  Mirror<ServerBagData>().SetItem({.id = 7, .nums = 1});
  Receive(GameMessage_GCRequireMailBoxRET{.maillist = {{.guid = 1, .exrewardid = {7, 5, 8}}, {.guid = 2}}});
  EXPECT_THAT(Mirror<ServerMailList>().GetMail(1)->Attachments(), testing::ElementsAre(BoxShowItem{7, 5}));

  Receive(GameMessage_GCRequireRewardRET{
      .mailguid = 1, .rewards = rewardsdata{.normal = rewardsInfo{.items = {{.id = 7, .nums = 5}}}}});
  EXPECT_EQ(Mirror<ServerBagData>().GetItemCount(7), 6);
  EXPECT_TRUE(dot.lit);

  EXPECT_EQ(
      AskScript("local letter = mirror.mailList:GetMail(2) letter.read = true letter.read = true return letter.read"),
      "true");
  EXPECT_EQ(Sent<GameMessage_CGReadMail>().size(), 1u);
  EXPECT_FALSE(dot.lit);
}

}  // namespace
}  // namespace vextor

#include "game/comment/CommentExports.h"

#include "game/comment/CommentRequests.h"
#include "game/comment/ui/DanmuManager.h"
#include "game/player/MirrorExports.h"

namespace vextor {
namespace {

void ExportBulletComments(Client& client) {
  using Danmu = DanmuManager;
  client.Export<Danmu>()
      .Members<&Danmu::Init, &Danmu::SendDanmu, &Danmu::GetDanmuList>()
      .Property(
          "Enable", [](const Danmu&) { return Danmu::Enable(); }, [](Danmu&, bool on) { Danmu::SetEnable(on); })
      .Property(
          "isPlaying", [](const Danmu&) { return Danmu::isPlaying(); },
          [](Danmu&, bool playing) { Danmu::SetPlaying(playing); })
      .Function("ShowDanmu",
                [](Danmu& danmu, DanmuType type, int storyId, int time, int allTime) {
                  danmu.ShowDanmu({type, storyId, time, allTime});
                })
      .Function("OpenSendWindow",
                [](Danmu&, int storyId, int time) { Danmu::OpenSendWindow({.storyId = storyId, .time = time}); })
      .Function("CloseDanmu", [](Danmu&) { Danmu::CloseDanmu(); });
}

}  // namespace

void ExportComment(Client& client) {
  ExportOnMirror<SendAddHeroComment, SendLikeHeroComment>(client);
  ExportBulletComments(client);
}

}  // namespace vextor

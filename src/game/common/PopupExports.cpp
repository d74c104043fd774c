/*
 * Makes the popup helpers, the picture downloads and the records that popups are opened with
 * available to scripts. Small adapters stand between the two sides: they turn optional script
 * arguments into defaults, and wrap script functions as callbacks for NetLoadManager. ExportPopups
 * is the entry, and calls ExportDownloads last.
 */
#include "framework/windows/ScreenFit.h"
#include "game/common/CommonExports.h"
#include "game/common/Help.h"
#include "game/common/HelpTables.h"
#include "game/common/ManagerExports.h"
#include "game/common/NetLoadManager.h"
#include "game/common/Prompt.h"
#include "game/common/TipArgs.h"
#include "game/common/ui/HelpWindow.h"

namespace vextor {
namespace {

void ExportDownloads(Client& client) {
  using Self = NetLoadManager;
  // A script that leaves the flag out gets the picture kept in memory, the same as with false.
  const auto keep = [](std::optional<bool> savelocal) {
    return savelocal.value_or(false) ? Self::Keep::OnDevice : Self::Keep::InMemory;
  };
  // Serves two script names below. The last argument is accepted, so that scripts may pass it, but
  // has no effect.
  const auto loadPicture = [](Self& self, const std::string& url, Self::Loaded loaded, std::optional<bool>) {
    self.CSLoadPicture(url, std::move(loaded));
  };
  client.Export<Picture>().Members<&Picture::Size>();
  client.Export<Node>().Function("Icon",
                                 [](const Node& node, SharedPicture picture) { return node.Icon(std::move(picture)); });
  client.Export<Self>()
      .Members<&Self::GetTexture, &Self::LoadActivityTexture, &Self::TryGetActivityTexture, &Self::UnLoadTexture,
               &Self::ReleaseUrlTextureCache>()
      .Function("LoadTexture",
                [keep](Self& self, const std::string& url, Self::Loaded loaded, std::optional<bool> savelocal) {
                  self.LoadTexture(url, std::move(loaded), keep(savelocal));
                })
      .Function("LuaLoadTexture",
                [keep](Self& self, const std::string& url, LuaValue table, LuaFunction loaded,
                       std::optional<bool> savelocal) {
                  // The callback holds copies of the table and the function, because the picture
                  // may arrive after this call has returned. The script gets its table back first,
                  // then a list with the one picture.
                  self.LoadTexture(
                      url, [=](SharedPicture picture) { loaded(table, std::vector{picture}); }, keep(savelocal));
                })
      .Function("CSLoadPicture", loadPicture)
      .Function("CSLoadUrlNew", loadPicture)
      .Function("CSLoadUrl", [](Self& self, const std::string& url, LuaFunction finished, std::optional<bool>) {
        self.CSLoadUrl(url, [finished](const Self::Download& download) { finished(download); });
      });
}

}  // namespace

void ExportPopups(Client& client) {
  ExportOnManager<OpenHelpWindow, ShowExplainWindow>(client);
  client.Export<UIManager>()
      .Function("ShowPromptByDesId",
                [](UIManager&, std::string_view key, std::optional<std::vector<std::string>> msgs) {
                  // Scripts may leave the messages out, which counts as an empty list.
                  ShowPromptByDesId(key, msgs.value_or(std::vector<std::string>()));
                })
      .Function("InScreen", [](UIManager&, Vec2 position) { return InScreen(position); })
      .Function("GetParticleScale", GetParticleScale);
  client.exports->Records<PicExplainWindowArgs, ExplainTipWindowArg, HelpItemArgs, HelpWindowArgs, PromptWindowArgs,
                          TipStrenghArg>();
  ExportDownloads(client);
}

}  // namespace vextor

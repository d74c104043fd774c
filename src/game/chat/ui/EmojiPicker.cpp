#include "game/chat/ui/EmojiPicker.h"

#include "engine/Utf8.h"
#include "engine/ui/Stage.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/chat/ChatTables.h"
#include "game/chat/ui/Emoji.h"
#include "game/sdk/SDKUtil.h"

namespace vextor {

void EmojiPicker::OnInit() {
  const auto pages = OfferedEmojiPages(Sdk().GetChannelID());
  ui.Page("emojiPage", pages.empty() ? "OFF" : "ON");
  ui["listOfEmojiPage"].Rows(pages.size(), [&](int index, Node tab) {
    tab.Text(LocalizedDataTool::GetDescriptById(pages[index]->channelname));
    tab.Click([this, page = pages[index]] { ShowPage(page); });
  });
  if (!pages.empty()) ui["listOfEmojiPage"].Index(0);
  ShowPage(pages.empty() ? DefaultEmojiPage() : pages.front());

  Life().Keep(Stage::Instance().touched.Connect([this](Node) {
    if (!ui.Bounds().Contains(Stage::Instance().TouchPosition())) ui.Hide();
  }));
}

void EmojiPicker::ShowPage(const EmojiTableData* page) const {
  const Node grid = ui["list"].Clear();
  for (const char32_t letter : page ? EmojisOf(*page) : U"")
    grid.Add().Icon(EmojiAddress(letter)).Click([this, letter] { input.Insert(ToUtf8({&letter, 1})); });
}

}  // namespace vextor

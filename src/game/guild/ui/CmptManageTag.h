// The card of the player's guild, on which officers change its emblem, its name and its two texts.
#pragma once

#include "engine/ui/Widget.h"
#include "game/guild/GuildRecords.h"

namespace vextor {

class CmptManageTag : public Widget {
 public:
  static constexpr std::string_view item = "ui://GuildWindow/CmptManageTag";

  void InitData(const guildInfo& guild);
  /// The next guild is shown whole.
  void ForgetDraft() { edited_ = nullptr; }

 private:
  struct Writing;
  static const Writing declaration, announcement;

  void OnInit() override;
  Node PanelOf(const Writing& writing) const;
  void Save(const Writing& writing);

  guildInfo guild_;
  const Writing* edited_ = nullptr;  // news of the guild leaves it alone
};

}  // namespace vextor

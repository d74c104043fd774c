// The small widgets that show a relic or a curse, wherever the secret area lists them.
//
//   ui["halidomList"].As<HalidomList>().Init(box.halidombox);
//   list.Add<HalidomAndSkill>().Init(record);
#pragma once

#include "engine/ui/Widget.h"
#include "game/secretarea/HalidomTipWindowArgs.h"
#include "game/secretarea/Relic.h"

namespace vextor {

struct ISkill;

/// Its picture in the frame of its part, with its level or its uses.
class HalidomItem : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomItem";

  /// None shows nothing.
  HalidomItem& Init(const std::optional<Relic>& relic);
  HalidomItem& Equiped(bool equiped);
  HalidomItem& Gray(bool gray);
};

/// A cell for one. Held down it shows the tip, but on a page a tap on the player's own lists all that are worn.
class HalidomColumn : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomColumn";

  void Init();  ///< empty
  void Init(const Relic::Row* row);
  void Init(const ServerHalidomData& owned);
  void Init(const HalidomData& record);

  /// The mark for a relic that a teammate wears too.
  void Same(bool same) const { ui["repeat"].Show(same); }

 private:
  void Show(const std::optional<Relic>& relic, HalidomTipWindowArgs source);
  void OnPress() const;
  void OnClick() const;

  std::optional<HalidomTipWindowArgs> tip_;
};

/// A cell of the run's bar: a relic, a curse, or a skill that the run has granted.
class HalidomAndSkill : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomAndSkillShow";

  void Init(const HalidomData& record);
  void Init(const ISkill& skill);
};

/// A row of as many cells as its layout has.
class HalidomList : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomList";

  void Init();  ///< those that the player wears
  void Init(const std::vector<const Relic::Row*>& curseList);
  void Init(const std::vector<HalidomData>& records);

  /// Marks the relics among its records that another player wears too.
  void Compare(const std::vector<HalidomData>& others) const;

  std::vector<HalidomData> list;  ///< the records that it was last given

 private:
  void OnInit() override;
  /// Empties all cells, and lets `fill` have the first `count`.
  void Fill(size_t count, const std::function<void(HalidomColumn&, size_t)>& fill) const;
};

/// Title, description and uses.
class HalidomInfo : public Widget {
 public:
  static constexpr std::string_view item = "ui://SecretAreaWindow/HalidomInfoComponent";

  void Init(const Relic& relic) const;
};

// For the strip below a description, in HalidomInfo and in the tip.
void ShowRelicUses(const Node& strip, const std::optional<Relic>& relic);
void ShowRelicExp(const Node& strip, int cur, int all);

std::string RelicIcon(const Relic::Row* row);  ///< empty for null

/// The level as the rings and the pages "grade" show it.
constexpr int relicGrades = 8;
inline int GradeOf(const Relic& relic) { return std::clamp(relic.Level(), 0, relicGrades); }

}  // namespace vextor

#include "framework/event/RecordSystem.h"

#include "engine/Crypto.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

/// Real time rather than the calendar, which the player may set back in the middle of a replay.
double Milliseconds() { return Time::Now(TimeBase::Real) * 1000; }

}  // namespace

void RecordSystem::SetEnable(bool enable) {
  if (enable_ && !enable) records_.clear();
  enable_ = enable;
}

void RecordSystem::RecoreEvent(int type, EventArgs message) {
  if (!enable_) return;
  if (records_.empty()) recordStart_ = Milliseconds();
  records_.push_back({static_cast<int>(Milliseconds() - recordStart_), type, std::move(message)});
}

void RecordSystem::Play() {
  if (records_.empty()) return;
  next_ = 0;
  playStart_ = Milliseconds();
  playing_ = Loop::Instance().On(FrameStep::Update, [this] { Step(); });
}

void RecordSystem::Step() {
  const double elapsed = Milliseconds() - playStart_;
  std::vector<Entry> due;  // apart, because those who receive them may record more
  while (next_ < records_.size() && records_[next_].time <= elapsed) due.push_back(records_[next_++]);
  for (const Entry& entry : due) hooks_.FireCallback(entry.type, entry.message);
  if (next_ >= records_.size()) Finish(RecordFinishType::Finish);
}

void RecordSystem::Finish(RecordFinishType type) {
  if (!playing_) return;
  playing_.End();
  hooks_.FinishCallback(MessageInternal::OnPlayRecordFinish, RecordFinishArgs{recordID_, type});
}

RecordItem RecordSystem::Serialize(int id) const {
  RecordItem item{id};
  for (const auto& [time, type, message] : records_)
    item.nodes.push_back({time, type, ToBase64(hooks_.Encode(message, type))});
  return item;
}

Result<> RecordSystem::Deserialize(const RecordItem& item) {
  if (item.nodes.empty()) return {};
  std::vector<Entry> loaded;
  for (const auto& [time, type, text] : item.nodes) {
    const auto bytes = FromBase64(text);
    if (!bytes) return Fail("recording {0}, message {1}: {2}", item.id, loaded.size() + 1, bytes.error().reason);
    loaded.push_back({time, type, hooks_.Decode(*bytes, type)});
  }
  records_ = std::move(loaded);
  recordID_ = item.id;
  recordStart_ = Milliseconds() - records_.back().time;  // what is recorded next continues it
  return {};
}

}  // namespace vextor

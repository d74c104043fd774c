/*
 * Reads a timeline's file into typed clips, each through the reader registered for its kind, and
 * works out how long they last together. The first fault ends the reading and names its clip by
 * index.
 */
#include "engine/scene/Timeline.h"

#include <boost/json/value.hpp>

namespace vextor {

struct TimelineFile {
  struct Clip {
    std::string kind;
    double start = 0, length = 0;
    JsonValue fields;
  };

  std::vector<Clip> clips;
};

double Timeline::Length() const {
  double end = 0;
  // Clips may overlap and come in any order, so the latest end counts: 0 to 3 and 1 to 2 give 3.
  // No clips give 0.
  for (const TimelineClip& clip : clips) end = std::max(end, clip.start + clip.length);
  return end;
}

Result<Timeline> ClipKinds::Read(std::string_view json) const {
  auto file = FromJson<TimelineFile>(json, UnknownMembers::Report);
  if (!file) return file.error();
  Timeline timeline;
  for (TimelineFile::Clip& clip : file->clips) {
    const size_t index = timeline.clips.size();
    const auto reader = readers_.find(clip.kind);
    if (reader == readers_.end()) return Fail("clips[{0}]: there is no kind {1}", index, clip.kind);
    if (clip.start < 0 || clip.length < 0) return Fail("clips[{0}]: its start or length is below 0", index);
    JsonFaults faults;
    if (clip.fields.is_object()) {
      // Erased before reading, because the reader reports members that its struct lacks.
      for (const std::string_view field : reader->second.unused) clip.fields.as_object().erase(field);
    }
    timeline.clips.push_back(reader->second.read(clip.start, clip.length, clip.fields, faults));
    if (!faults.empty()) return Fail("clips[{0}].fields: {1}", index, faults.front().Text());
  }
  return timeline;
}

}  // namespace vextor

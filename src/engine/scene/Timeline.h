// Clips laid out over time: a fighter's strike, a skill's show. docs/figures.md describes the file.
#pragma once

#include <any>
#include <map>

#include "engine/Json.h"

namespace vextor {

class SceneObject;

struct ClipContext {
  SceneObject& object;  ///< whose player plays the timeline
  double time;          ///< seconds since the clip's start, up to its length
  double length;
};

enum class ClipEvent { Built, Started, Frame, Stopped };

/// A kind of clip is a plain struct of its fields with any of these members, each taking a `const ClipContext&`:
/// Build (the timeline begins to play), Start, Frame, Stop. Each play works on its own copy.
class TimelineClip {
 public:
  template <class Kind>
  TimelineClip(double start, double length, Kind fields)
      : start(start), length(length), fields_(std::move(fields)), tell_(TellKind<Kind>) {}

  /// Null when it is of another kind.
  template <class Kind>
  const Kind* As() const {
    return std::any_cast<Kind>(&fields_);
  }
  template <class Kind>
  Kind* As() {
    return std::any_cast<Kind>(&fields_);
  }

  void Tell(ClipEvent event, const ClipContext& context) { tell_(fields_, event, context); }

  double start, length;

 private:
  template <class Kind>
  static void TellKind(std::any& fields, ClipEvent event, const ClipContext& context) {
    [[maybe_unused]] Kind& clip = std::any_cast<Kind&>(fields);
    if constexpr (requires { &Kind::Build; }) {
      if (event == ClipEvent::Built) clip.Build(context);
    }
    if constexpr (requires { &Kind::Start; }) {
      if (event == ClipEvent::Started) clip.Start(context);
    }
    if constexpr (requires { &Kind::Frame; }) {
      if (event == ClipEvent::Frame) clip.Frame(context);
    }
    if constexpr (requires { &Kind::Stop; }) {
      if (event == ClipEvent::Stopped) clip.Stop(context);
    }
  }

  std::any fields_;
  void (*tell_)(std::any&, ClipEvent, const ClipContext&);
};

struct Timeline {
  /// Up to the end of its last clip.
  double Length() const;

  std::vector<TimelineClip> clips;
};

/// The kinds of clips that files may name.
class ClipKinds {
 public:
  /// A kind that keeps more than files say derives from the struct of its `Fields`. Files may have the `unused` fields,
  /// which only an editor's preview needs.
  template <class Kind, class Fields = Kind>
  void Add(std::string name, std::vector<std::string_view> unused = {}) {
    const auto read = [](double start, double length, const JsonValue& json, JsonFaults& faults) {
      Fields fields{};
      faults = ReadJsonValue(json, fields, UnknownMembers::Report);
      return TimelineClip(start, length, Kind{std::move(fields)});
    };
    readers_[std::move(name)] = {read, std::move(unused)};
  }

  Result<Timeline> Read(std::string_view json) const;

 private:
  struct Reader {
    TimelineClip (*read)(double start, double length, const JsonValue&, JsonFaults&);
    std::vector<std::string_view> unused;
  };

  std::map<std::string, Reader> readers_;
};

}  // namespace vextor

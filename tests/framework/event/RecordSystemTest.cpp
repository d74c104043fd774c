#include "engine/Json.h"
#include "framework/event/RecordSystem.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

class Recording : public EngineTest {
 protected:
  RecordSystem Recorder() {
    return RecordSystem({
        .Encode = [](const EventArgs& message, int) { return message.As<StringArg>()->stringValue; },
        .Decode = [](std::string_view bytes, int) { return StringArg{std::string(bytes)}; },
        .FireCallback = [this](int, const EventArgs& message) { heard += message.As<StringArg>()->stringValue; },
        .FinishCallback = [this](EventId, const EventArgs& end) { heard += ToJson(*end.As<RecordFinishArgs>()); },
    });
  }

  const RecordItem stored{7, {{0, 1, "YQ=="}, {120, 1, "Yg=="}, {500, 2, "Yw=="}}};
  std::string heard;
};

TEST_F(Recording, TimesMessagesFromTheFirst) {
  RecordSystem recorder = Recorder();
  recorder.RecoreEvent(1, StringArg{"unheard"});
  recorder.SetEnable(true);
  Loop::Instance().Step(3);
  recorder.RecoreEvent(1, StringArg{"a"});
  Loop::Instance().Step(0.1207);
  recorder.SetEnable(true);
  recorder.RecoreEvent(1, StringArg{"b"});
  Loop::Instance().Step(0.3795);
  recorder.RecoreEvent(2, StringArg{"c"});
  EXPECT_EQ(ToJson(recorder.Serialize(7)), ToJson(stored));
}

TEST_F(Recording, ReplaysAtTheSamePace) {
  RecordSystem recorder = Recorder();
  ASSERT_TRUE(recorder.Deserialize(stored));
  EXPECT_FALSE(recorder.Deserialize({8, {{0, 1, "?"}}}));
  recorder.Play();
  for (int frame = 0; frame < 4; ++frame) {
    Loop::Instance().Step(0.2);
    heard += '.';
  }
  EXPECT_EQ(heard, R"(ab..c{"id":7,"type":1}..)");
}

TEST_F(Recording, AStoppedReplayEndsOnce) {
  RecordSystem recorder = Recorder();
  ASSERT_TRUE(recorder.Deserialize(stored));
  recorder.Play();
  Frame();
  recorder.Stop();
  recorder.Stop();
  Advance(1);
  EXPECT_EQ(heard, R"(a{"id":7,"type":0})");
}

}  // namespace
}  // namespace vextor

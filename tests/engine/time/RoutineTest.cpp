#include <filesystem>
#include <future>
#include <thread>

#include "engine/time/BackgroundJob.h"
#include "engine/time/Lifetime.h"
#include "tests/support/EngineTest.h"

namespace vextor {
namespace {

class Routines : public EngineTest {
 protected:
  Routine Inner(std::string mark) {
    trace += mark;
    co_await Seconds(0.5);
    trace += mark;
  }

  std::string trace;
  std::unique_ptr<Lifetime> life = std::make_unique<Lifetime>();
};

TEST_F(Routines, RunAtOnceToTheFirstWaitAndWaitForEachOther) {
  const RoutineHandle routine = life->Run([this, last = std::string(40, 'z')]() -> Routine {
    co_await Inner("a");
    co_await Until([] { return true; });
    co_await Inner("b");
    trace += last.back();
  });
  EXPECT_EQ(trace, "a");
  Advance(0.5);
  EXPECT_EQ(trace, "aab");
  Advance(0.5);
  EXPECT_EQ(trace, "aabbz");
  EXPECT_FALSE(routine.Running());
}

TEST_F(Routines, EndWithTheirOwnerAndReleaseWhatTheyHold) {
  auto held = std::make_shared<int>();
  life->Run([this, held]() -> Routine { co_await Inner("a"); });
  const Action late = life->Guard([this] { trace += "late"; });
  life.reset();
  late();
  Advance(1);
  EXPECT_EQ(trace, "a");
  EXPECT_EQ(held.use_count(), 1);
}

TEST_F(Routines, MayEndTheirOwnOwner) {
  const auto endOwner = [this]() -> Routine {
    co_await NextFrame();
    life.reset();
    trace += "inner ";
  };
  life->Run([&]() -> Routine {
    co_await endOwner();
    trace += "outer";
  });
  Advance(1);
  EXPECT_EQ(trace, "inner ");
}

TEST_F(Routines, StartAgainInPlaceOfTheOneBefore) {
  RoutineHandle clock;
  clock.Restart(*life, Inner("a"));
  clock.Restart(*life, Inner("b"));
  Advance(1);
  EXPECT_EQ(trace, "abb");
}

TEST_F(Routines, GameTimeFollowsTheTimeScaleAndRealTimeDoesNot) {
  Loop::Instance().timeScale = 0.5f;
  life->After(1, [this] { trace += "game "; });
  life->After(
      1.5, [this] { trace += "real "; }, TimeBase::Real);
  int fixedSteps = 0;
  life->Keep(Loop::Instance().On(FrameStep::Fixed, [&] { ++fixedSteps; }));
  Advance(2.02);
  EXPECT_EQ(trace, "real game ");
  EXPECT_EQ(fixedSteps, 50);
}

TEST_F(Routines, WaitingForTheEndOfTheFrameAgainTakesAnotherFrame) {
  life->Run([this]() -> Routine {
    for (;;) {
      co_await EndOfFrame();
      trace += 'e';
    }
  });
  Advance(3 * Loop::simulatedFrame);
  EXPECT_EQ(trace, "eee");
}

TEST_F(Routines, BackgroundWorkReportsOnTheMainThreadInTheNextFrame) {
  std::thread::id worker, reporter;
  Loop::Instance().InBackground([&] {
    worker = std::this_thread::get_id();
    return [&] { reporter = std::this_thread::get_id(); };
  });
  Frame();
  EXPECT_NE(worker, std::this_thread::get_id());
  EXPECT_EQ(reporter, std::this_thread::get_id());
}

TEST_F(Routines, MuchBackgroundWorkSharesFewThreads) {
  const auto threads = [] {
    const std::filesystem::directory_iterator tasks("/proc/self/task");
    return std::distance(begin(tasks), end(tasks));
  };
  constexpr int jobs = 500;
  const auto before = threads();
  std::promise<void> gate;
  const std::shared_future<void> open = gate.get_future().share();
  int done = 0;
  for (int job = 0; job < jobs; ++job) {
    Loop::Instance().InBackground([&done, open]() -> Action {
      open.wait();
      return [&done] { ++done; };
    });
  }
  EXPECT_LE(threads(), before + 8);
  gate.set_value();
  Frame();
  EXPECT_EQ(done, jobs);
}

TEST_F(Routines, BackgroundWorkThatThrowsKeepsNoWorkerAndNobodyWaiting) {
  for (int job = 0; job < 20; ++job) Loop::Instance().InBackground([]() -> Action { throw std::bad_alloc(); });
  Frame();
  life->Run([this]() -> Routine {
    const BackgroundJob job([]() -> Result<> { throw std::runtime_error("no memory"); });
    co_await job.Finished();
    trace = job.Outcome() ? "success" : job.Outcome().error().reason;
  });
  Advance(0.1);
  EXPECT_EQ(trace, "no memory");
}

}  // namespace
}  // namespace vextor

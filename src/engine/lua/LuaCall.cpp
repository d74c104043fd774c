#include "engine/lua/LuaCall.h"

#include <cstring>

#include "engine/LogSystem.h"
#include "engine/lua/LuaRemarks.h"

namespace vextor::lua_detail {
namespace {

/// On the arguments of one call, while it lives or until it has told them.
class Remarks {
 public:
  static void Add(std::string remark) {
    if (current_) return current_->remarks_.push_back(std::move(remark));
    LogSystem::Error("{0}", remark);
  }

  Remarks() = default;
  Remarks(const Remarks&) = delete;
  ~Remarks() { current_ = outer_; }

  void Tell() {
    current_ = outer_;
    for (std::string& remark : remarks_) Add(std::move(remark));
  }

 private:
  static inline thread_local Remarks* current_ = nullptr;

  std::vector<std::string> remarks_;
  Remarks* const outer_ = std::exchange(current_, this);
};

}  // namespace

void Remark(std::string remark) { Remarks::Add(std::move(remark)); }

std::shared_ptr<void> Adopt(void* object, void (*destroy)(void*)) { return {object, destroy}; }

LuaNative Native(const Binding& binding, const void* function) {
  const auto kept = binding.copy ? binding.copy(function)
                                 : Adopt(std::memcpy(std::malloc(binding.size), function, binding.size), std::free);
  return [&binding, kept](LuaEnv& env, LuaArgs args) { return Call(binding, kept.get(), env, args); };
}

LuaValue Call(const Binding& binding, void* function, LuaEnv& env, LuaArgs args, void* self) {
  std::array<std::shared_ptr<void>, Binding::mostParameters> kept;
  std::array<void*, Binding::mostParameters> addresses{self};
  LuaArgs rest;
  size_t read = 0;
  Remarks remarks;
  try {
    const LuaValue nil;
    for (size_t i = self ? 1 : 0; i < binding.parameterCount; ++i) {
      if (const ArgumentReader reader = binding.readers[i]) {
        kept[i] = reader(++read <= args.size() ? args[read - 1] : nil);
        addresses[i] = kept[i].get();
      } else {
        rest = args.subspan(std::min(std::exchange(read, args.size()), args.size()));
        addresses[i] = &rest;
      }
    }
    while (read < args.size()) {
      const LuaValue& surplus = args[read++];
      if (!surplus.IsNil()) throw Mismatch(Format("expected nothing, got {0}", surplus.TypeName()));
    }
  } catch (const Mismatch& mismatch) {
    throw BadCall(Format("argument {0}: {1}", read, mismatch.what()));
  }
  remarks.Tell();
  return binding.apply(function, env, addresses.data());
}

}  // namespace vextor::lua_detail

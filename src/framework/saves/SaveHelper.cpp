#include "framework/saves/SaveHelper.h"

#include "engine/Crypto.h"
#include "engine/LogSystem.h"
#include "framework/GameEngine.h"

namespace vextor {
namespace {

/// Far beyond what years of play leave behind: a file takes more memory than it weighs, at each start.
constexpr size_t largestText = 20 << 20, largestFile = 32 << 20;  // enciphered, a text grows by a third

bool IsTooLarge(const Path& file) {
  std::error_code unknown;
  const auto size = file_size(file, unknown);
  return !unknown && size > largestFile;
}

const SystemConfig& Settings() { return GameEngine::Instance().config; }

Result<> Write(const Path& file, std::string_view text, SaveForm form) {
  if (text.size() > largestText) return Fail("longer than {0} bytes", largestText);
  if (form == SaveForm::Plain) return WriteFile(file, text);
  const auto enciphered = AesEncrypt(text, Settings().saveKey);
  if (!enciphered) return enciphered.error();
  return WriteFile(file, ToBase64(*enciphered));
}

}  // namespace

void SaveHelper::WriteText(const Path& file, std::string_view text, SaveForm form) {
  if (const auto written = Write(file, text, form); !written) {
    LogSystem::Warn("{0} is not saved: {1}", file.filename().string(), written.error().reason);
  }
}

Result<std::string> SaveHelper::ReadText(const Path& file, SaveForm form) {
  if (IsTooLarge(file)) return Fail("longer than {0} bytes", largestFile);
  auto text = ReadFile(file);
  if (!text || form == SaveForm::Plain) return text;
  const auto enciphered = FromBase64(*text);
  if (!enciphered) return enciphered.error();
  return AesDecrypt(*enciphered, Settings().saveKey);
}

void SaveHelper::SetAside(const Path& file, std::string_view complaint, const Failure& failure) {
  LogSystem::Error("{0} ({1}: {2})", complaint, file.filename().string(), failure.reason);
  std::error_code ignored;  // a file that stays is replaced by the next save
  if (IsTooLarge(file)) {   // nobody could open it, and it fills the phone
    std::filesystem::remove(file, ignored);
  } else {
    std::filesystem::rename(file, Path(file) += ".damaged", ignored);
  }
}

}  // namespace vextor

// The small files in the player's folder: the JSON text of a record, plain or enciphered with the settings' key.
#pragma once

#include "engine/Json.h"
#include "engine/files/Files.h"

namespace vextor {

enum class SaveForm { Plain, Enciphered };

class SaveHelper {
 public:
  /// All or nothing. A failure is logged, and the file before stays whole.
  template <Record T>
  static void SetData(const Path& file, const T& record, SaveForm form) {
    WriteText(file, ToJson(record), form);
  }

  /// Fields that the file lacks keep their defaults; keys that the record lacks are skipped.
  template <Record T>
  static Result<T> GetData(const Path& file, SaveForm form) {
    const auto text = ReadText(file, form);
    if (!text) return text.error();
    return FromJson<T>(*text);
  }

  /// The saved record, or the defaults when there is none. A damaged file is reported with `complaint` and kept
  /// under its name followed by ".damaged"; one that is too large to be read is removed.
  template <Record T>
  static T LoadOrReset(const Path& file, SaveForm form, std::string_view complaint) {
    if (!IsFile(file)) return {};
    auto record = GetData<T>(file, form);
    if (record) return std::move(*record);
    SetAside(file, complaint, record.error());
    return {};
  }

  /// Each player on the device has files of their own: "42UserChat.data".
  static Path PlayerFile(int64_t playerGuid, std::string_view name) {
    return Files::Persistent() / Format("{0}{1}", playerGuid, name);
  }

 private:
  static void WriteText(const Path& file, std::string_view text, SaveForm form);
  static Result<std::string> ReadText(const Path& file, SaveForm form);
  static void SetAside(const Path& file, std::string_view complaint, const Failure& failure);
};

}  // namespace vextor

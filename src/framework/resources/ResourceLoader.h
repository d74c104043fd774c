// Finds assets in the bundles, so that Assets::Read sees the updated ones. docs/bundles.md describes them.
#pragma once

#include <optional>

#include "engine/Signal.h"
#include "engine/files/AssetCache.h"
#include "engine/files/Files.h"
#include "engine/movie/MovieDecoder.h"
#include "engine/sound/Sound.h"

namespace vextor {

class InstalledFiles;

/// Until InitManifest has succeeded, and for whatever no bundle holds, the built-in assets are used. What is missing
/// is nothing and is not logged: the caller knows whether it matters.
class ResourceLoader : public Single<ResourceLoader> {
 public:
  ResourceLoader();
  ~ResourceLoader();

  /// Reads the list of all bundles, the updated one if there is one.
  [[nodiscard]] Result<> InitManifest();

  /// "Scripts/name.lua" as plain text; the name's folders are divided by "/".
  static std::optional<std::string> GetScript(std::string_view name);

  /// "Scripts/BattleLib/name.bytes", deciphered like a script.
  static std::optional<std::string> LoadByteFile(std::string_view name);

  /// "Editor/ExcelConvert/XML/name.xml" of the package folder.
  static std::optional<std::string> LoadXML(std::string_view name);

  /// A text of the edition: "GameData/Subdir_CN/name.txt", else that of the edition that it builds on.
  static std::optional<std::string> GetLocalizationResourceGameData(std::string_view name);

  /// "Audio/name" and "BGM/name", ending in ".ogg" or ".wav". They stay loaded until they are released.
  static SharedClip GetAudio(std::string_view name);
  static SharedClip GetBGM(std::string_view name);

  /// Once this has ended, the figure of that AssetPath is made without a stall. It stays until the mode is switched.
  static Routine LoadBattleSpineAsyn(std::string_view name, int fashion);

  /// The bytes of the clip "Video/name.mp4".
  static std::optional<std::string> GetMovie(std::string_view name);

  /// Movies are plain files beside the bundles: the updated "video/..." if there is one, else the packaged one. Which
  /// it is turns out when the source is opened, on any thread: a long movie takes a while to be checked.
  static MovieSource GetVideo(std::string_view fileName);

  /// Forgets the sounds and the music that nobody else holds, as at every switch of the mode; tells whether there
  /// were any.
  bool ReleaseAudio();

  /// The mainland edition shows some figures and movies in another version: that one's name, else the name itself.
  static std::string ReplaceSpineName(const std::string& name);

  /// The look-up behind it, set by whoever has the table.
  std::function<std::string(const std::string&)> spineReplacements;

  /// What LocalizationPath has learnt of the editions' files: for each folder, the one that it builds on.
  std::map<std::string, std::string> baseFolders;

 private:
  std::shared_ptr<InstalledFiles> installed_;  // as the last update has left them; made when first asked for
  AssetCache<AudioClip> sounds_{AudioClip::Decode}, music_{AudioClip::Stream};
  Subscription unloading_;
};

}  // namespace vextor

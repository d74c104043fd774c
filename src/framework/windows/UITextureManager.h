// The large pictures that are no part of a package: covers, photos, maps. They are kept until their folder is unloaded.
#pragma once

#include <map>
#include <memory>
#include <string>

namespace vextor {

class Picture;

class UITextureManager {
 public:
  using Texture = std::shared_ptr<const Picture>;

  // The folders below "LargeImage/".
  static constexpr std::string_view HeroPath = "Hero/", SecretAreaPath = "SecretArea/",
                                    SecretAreaRoadPath = "SecretAreaRoad/", StoryPath = "Story/",
                                    StoryCover = "StoryCover/", Loading = "Loading/", ChallengePath = "ChallengeBoss/",
                                    Guide = "Guide/", SearchGods = "SearchGods/",
                                    HeroPhotoBackground = "HeroPhotoBackground/", InfiniteTower = "InfiniteTower/",
                                    PVP = "PVP/", Gacha = "Gacha/", Plot = "Plot/";

  /// For Node::Icon; null when there is no such picture.
  Texture GetTexture(std::string_view folder, std::string_view name = {});

  /// From the edition's own folder in `folder`, else from that of the edition that it builds on.
  Texture GetLocalizationTexture(std::string_view folder, std::string_view name);

  // A picture that a node still shows lives on with that node.
  void UnloadPath(std::string_view folder);
  void UnloadAll() { UnloadPath(""); }

  /// Unloads all but the picture that was asked for last; tells whether there were any.
  bool FreeMemory();

 private:
  std::map<std::string, Texture> textures_;
  std::string last_;
};

}  // namespace vextor

// How windows get at icons, figures and voices by the names that the tables give them. Effects: Node::Effect.
#pragma once

#include "engine/ui/Node.h"

namespace vextor {

class Figure;
enum class Playback;

struct UITool {
  using Name = std::string_view;

  // Addresses for Node::Icon; empty for an empty name.
  static std::string GetHeroIcon(Name name) { return Address("HeroIcon", name); }
  static std::string GetAchivesHeroIcon(Name name) { return Address("FashionPicture", name); }
  static std::string GetLeaderIcon(Name name) { return Address("leaderCard", name); }
  static std::string GetHeroPic(Name name) { return Address("HeroPicture", name); }
  static std::string GetItemIcon(Name name) { return Address("MaterialIcon", name); }
  static std::string GetPortraitIcon(Name name) { return Address("PlayerHeadIcon", name); }
  static std::string GetEquipIcon(Name name) { return Address("EquipIcon", name); }
  static std::string GetSkillIcon(Name name) { return Address("SkillIcon", name); }
  static std::string GetBuffIcon(Name name) { return Address("BattleUI", name); }
  static std::string GetGodBeastIcon(Name name) { return Address("GodBeastIcon", name); }
  static std::string GetDuanIcon(Name name) { return Address("UserHeadIcon", name); }
  static std::string GetHeroIconPVP(Name name) { return Address("HeroIconPVP", name); }
  static std::string GetFashionPic(Name name) { return Address("FashionPicture", name); }
  static std::string GetFashionPictShop(Name name) { return Address("FashionPicture_shop", name); }
  static std::string GetLevelIcon(Name name) { return Address("LevelIcon", name); }
  static std::string GetMissionIcon(Name name) { return Address("MissionWindow", name); }
  static std::string GetUserIcon(Name name) { return Address("UserHeadIcon", name); }
  static std::string GetHeroAchiveIcon(Name name) { return Address("FashionPicture", name); }
  static std::string GetShopIcon(Name name) { return Address("ShopWindow", name); }
  static std::string GetPublicRes(Name name) { return Address("PublicUI", name); }
  static std::string GetHeroRelationshipRes(Name name) { return Address("HeroRelationship", name); }
  static std::string GetResourceIcon(Name name) { return Address("PublicUI", name); }
  static std::string GetHalidomIcon(Name name) { return Address("SecretAreaWindow", name); }
  static std::string GetHeadOrFrameIcon(Name name) { return Address("PlayerHeadIcon", name); }

  /// Of the portrait, or else the frame, with that id; empty if there is neither.
  static std::string GetHeadOrFrameIcon(int id);

  /// A colour of UIRes/theme.json.
  static Color ThemeColor(Name name);

  // Figures for Node::Host, which stand idle. One that is missing is a labelled box.

  static constexpr int noHero = -1;

  /// A hero in that costume, or with noHero any other figure of the screens.
  static std::shared_ptr<Figure> CreateSpine(Name fileName, int fashionId = noHero);
  static std::shared_ptr<Figure> CreateBattleHeroSpine(Name fileName, int fashionId);
  static std::shared_ptr<Figure> CreateLocalizationSpine(Name fileName, Name animation);

  /// Lets a figure appear out of nothing.
  static void FadeIn(const std::shared_ptr<Figure>& figure);

  /// Puts a hero into the holder, and moves the holder on by the drawing offset of the hero's row and by `extY`.
  static void CreateHeroSprine(const Node& holder, int heroId, Name spineName, int fashionId, float scale, float extY);

  /// Puts a hero into the holder, who plays `opening` once, unless it is empty, and then `idle`.
  static void CreateUISpine(const Node& holder, Name fileName, Name opening, Name idle, Playback playback);

 private:
  static std::string Address(Name package, Name name);
};

}  // namespace vextor

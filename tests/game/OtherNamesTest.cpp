// Packages come from other people. What the game takes by its order, or as a list's own item, has whatever name they
// like.
#include <boost/json/serialize.hpp>

#include <regex>

#include "engine/Json.h"
#include "engine/ui/Contract.h"
#include "practice/Play.h"

namespace vextor::practice {
namespace {

using testing::IsEmpty;

struct Renaming {
  const char *package, *pattern, *replacement;
};
const Renaming renamings[] = {
    {"LeaderDevelopWindow", R"re("name": "n(\d+)", "is": "(Attribute|BaseRow|Talent)")re",
     R"("name": "follower$1", "is": "$2")"},
    {"HeroDevelopWindow", R"re("view": \[)re", R"("aspect": [)"},
    {"HeroDevelopWindow", "view=", "aspect="},
    {"HeroDevelopWindow", R"re("tab": \[)re", R"("leaf": [)"},
    {"HeroDevelopWindow", "tab=", "leaf="},
    {"ReconnectionWindow", R"re("name": "spinner")re", R"("name": "n3")"},
};

/// Default items that the game also makes itself, by these names.
const std::set<std::string, std::less<>> madeByName{"ChatWindow/ChatLeftItem", "ChatWindow/CityMessageItem",
                                                    "PreRoom/PreRoomType"};

/// Calls `visit` for each text that is a member's value.
void ForEachText(JsonValue& json, const std::function<void(std::string_view key, boost::json::string& text)>& visit) {
  if (json.is_array()) {
    for (JsonValue& part : json.get_array()) ForEachText(part, visit);
  } else if (json.is_object()) {
    for (auto& member : json.get_object()) {
      if (member.value().is_string())
        visit(member.key(), member.value().get_string());
      else
        ForEachText(member.value(), visit);
    }
  }
}

class OtherNames : public testing::Test {
 protected:
  OtherNames() {
    copy(PracticeWorld::Folder() / "content", content_, std::filesystem::copy_options::recursive);
    for (const auto& folder : std::filesystem::directory_iterator(content_ / "UIRes")) {
      if (!exists(folder.path() / "package.json")) continue;
      const std::string package = folder.path().filename();
      std::string text = ReadFile(folder.path() / "package.json").value();
      for (const Renaming& renaming : renamings) {
        if (package != renaming.package) continue;
        const std::string renamed = std::regex_replace(text, std::regex(renaming.pattern), renaming.replacement);
        EXPECT_NE(renamed, text) << package << ": nothing matches " << renaming.pattern;
        text = renamed;
      }
      packages_[package] = ParseJson(text).value();
    }
    RenameDefaultItems();
    for (const auto& [package, json] : packages_) {
      WriteFile(content_ / "UIRes" / package / "package.json", boost::json::serialize(json)).value();
    }
  }

  ScratchFolder scratch_;
  const Path content_ = scratch_ / "content";
  std::set<std::string> renamed_;  ///< "Package/item", as they were called

 private:
  static std::string Address(const std::string& package, std::string_view item) {
    return item.find('/') != std::string_view::npos ? std::string(item) : package + "/" + std::string(item);
  }

  /// All but those that the game knows by their names.
  void RenameDefaultItems() {
    const PracticeWorld world;
    for (auto& [package, json] : packages_) {
      ForEachText(json, [&](std::string_view key, const boost::json::string& item) {
        const std::string address = Address(package, item);
        const bool known = world.client.windows.components.contains("ui://" + address) || madeByName.contains(address);
        if (key == "row" && !known) renamed_.insert(address);
      });
    }
    for (auto& [package, json] : packages_) {
      ForEachText(json, [&](std::string_view key, boost::json::string& item) {
        if ((key == "row" || key == "is") && renamed_.contains(Address(package, item))) item += "OfOurs";
      });
      boost::json::object items;
      for (auto& [name, item] : json.at("items").as_object()) {
        items[std::string(name) + (renamed_.contains(Address(package, name)) ? "OfOurs" : "")] = item;
      }
      json.at("items") = std::move(items);
    }
  }

  std::map<std::string, JsonValue> packages_;
};

TEST_F(OtherNames, ServeAsWell) {
  Contract contract;
  Play play({.content = content_}, {});
  const Result<> played = play.Perform(R"(
    require "steps.login"("veteran")
    require "steps.tour"()

    local hero = "HeroDevelopWindow"
    Tap("MainCityWindow", "MainView/HeroButton")
    Tap(hero, "DetailedButton")
    Until(function() return Shown(hero, "DetailComponent/PropertyPage") end)
    Tap(hero, "DetailComponent/FashionButton")
    Until(function() return Shown(hero, "DetailComponent/equipPage") end)
    Shot("hero")

    local leader = "LeaderDevelopWindow"
    Script 'UIManager.Instance:ParamJump("Leader")'
    Until(function() return Text(leader, "PropertyPage/follower2/BaseProperty") ~= "" end)
    Shot("leader")
    Tap(leader, "SkillButton")
    Tap(leader, "StrengthenButton")
    Tap(leader, "ArtifactComponent/btnPageOpenlight")
    Tap(leader, "ArtifactComponent/openlight/follower12")
    Shot("talents"))");
  EXPECT_TRUE(played) << played.error().reason;
  EXPECT_THAT(contract.Gaps(), IsEmpty());
  for (const auto& [item, entries] : contract.items) {
    EXPECT_FALSE(renamed_.contains(item)) << item << " is asked for by name, not taken from its list";
  }
}

}  // namespace
}  // namespace vextor::practice

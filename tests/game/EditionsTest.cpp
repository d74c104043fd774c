// The practice world speaks the language of each edition, everywhere.
#include <boost/json/serialize.hpp>
#include <iconv.h>

#include <regex>

#include "engine/Json.h"
#include "engine/Utf8.h"
#include "engine/ui/Packages.h"
#include "framework/tables/LocalizedDataTool.h"
#include "tests/game/hunt/HuntTest.h"

namespace vextor {
namespace {

using testing::IsEmpty;

using Findings = std::set<std::string>;

struct OtherEdition {
  LocationType type;
  std::string language, folder;
};
const OtherEdition others[] = {{LocationType::China_TW, "tw", "Subdir_TW"}, {LocationType::Korea, "kr", "Subdir_KR"}};

Path Content() { return practice::PracticeWorld::Folder() / "content"; }

bool IsChinese(std::string_view text) { return ChineseStringUtility::ContainsChinese(text); }

/// Names, keys and addresses have Latin letters only.
bool IsText(std::string_view text) {
  return std::ranges::any_of(text, [](unsigned char byte) { return byte > 0x7F; });
}

/// The character set of Taiwan has no simplified characters.
bool IsTraditional(std::string_view text) {
  static const iconv_t converter = iconv_open("BIG5", "UTF-8");
  return std::ranges::all_of(ToCodePoints(text), [](char32_t letter) {
    std::string from = ToUtf8({&letter, 1}), to(4, '\0');
    if (!IsChinese(from)) return true;
    char *in = from.data(), *out = to.data();
    size_t left = from.size(), room = to.size();
    return iconv(converter, &in, &left, &out, &room) == 0;
  });
}

bool CanBeRead(std::string_view text, LocationType edition) {
  return edition == LocationType::Korea ? !IsChinese(text) : IsTraditional(text);
}

std::multiset<std::string> Matches(const std::string& text, const std::regex& pattern) {
  const std::sregex_iterator first(text.begin(), text.end(), pattern);
  std::multiset<std::string> matches;
  for (auto found = first; found != std::sregex_iterator(); ++found) matches.insert(found->str());
  return matches;
}

/// "{0}" and "[color=#F0B850]", in any order.
std::multiset<std::string> Marks(const std::string& text) {
  static const std::regex mark(R"(\{\d\}|\[[^\]]*\])");
  return Matches(text, mark);
}

/// A language may write in figures what another spells out.
bool SaysTheNumbersOf(const std::string& translation, const std::string& chinese) {
  static const std::regex number(R"(\d+)");
  return std::ranges::includes(Matches(translation, number), Matches(chinese, number));
}

std::string_view WrongWith(const std::string& translation, const std::string& chinese, LocationType edition) {
  if (translation.empty()) return "missing";
  if (!CanBeRead(translation, edition)) return "not translated";
  if (Marks(translation) != Marks(chinese)) return "other placeholders";
  return SaysTheNumbersOf(translation, chinese) ? "" : "other numbers";
}

JsonValue ReadJson(const Path& file) { return ParseJson(ReadFile(file).value()).value(); }

/// Null for a row without one.
const JsonValue* IdOf(const JsonValue& row) { return row.is_object() ? row.get_object().if_contains("id") : nullptr; }

/// The row with that id; without an id, the row at that place.
const JsonValue* FindRow(const boost::json::array& rows, const JsonValue* id, size_t place) {
  if (!id) return place < rows.size() ? &rows[place] : nullptr;
  const auto found = std::ranges::find_if(rows, [&](const JsonValue& row) { return IdOf(row) && *IdOf(row) == *id; });
  return found == rows.end() ? nullptr : &*found;
}

/// An edition's table differs from the mainland's in its texts only.
void Compare(const JsonValue& chinese, const JsonValue& own, LocationType edition, const std::string& place,
             Findings& findings) {
  const auto find = [&](std::string_view what) { findings.insert(Format("{0}: {1}", place, what)); };
  if (chinese.is_string() && IsText(chinese.get_string())) {
    const std::string text(own.is_string() ? std::string_view(own.get_string()) : "");
    if (const auto wrong = WrongWith(text, std::string(chinese.get_string()), edition); !wrong.empty()) find(wrong);
  } else if (chinese.is_array() && own.is_array()) {
    const auto &rows = chinese.get_array(), &ownRows = own.get_array();
    if (rows.size() != ownRows.size()) find(Format("{0} rows, not {1}", ownRows.size(), rows.size()));
    for (size_t i = 0; i < rows.size(); ++i) {
      const JsonValue* id = IdOf(rows[i]);
      const std::string rowsPlace = Format("{0} {1}", place, id ? serialize(*id) : std::to_string(i));
      const JsonValue* row = FindRow(ownRows, id, i);
      if (row) {
        Compare(rows[i], *row, edition, rowsPlace, findings);
      } else {
        findings.insert(rowsPlace + ": missing");
      }
    }
  } else if (chinese.is_object() && own.is_object() && chinese.get_object().size() == own.get_object().size()) {
    for (const auto& [key, value] : chinese.get_object()) {
      const JsonValue* other = own.get_object().if_contains(key);
      if (other) {
        Compare(value, *other, edition, Format("{0}.{1}", place, std::string_view(key)), findings);
      } else {
        find("other columns");
      }
    }
  } else if (chinese != own) {
    find("not as on the mainland");
  }
}

TEST(Editions, HaveEveryTextOfTheTables) {
  Findings findings;
  for (const Path folder : {"GameData", "NoUpdate"}) {
    const Path mainland = Content() / folder / "Subdir_CN";
    for (const Path& name : FilesBelow(mainland).value()) {
      for (const auto& [edition, language, itsFolder] : others) {
        const Path own = Content() / folder / itsFolder / name;
        const Path& file = IsFile(own) ? own : mainland / name;
        const std::string place = folder / itsFolder / name;
        if (name.extension() != ".json") {
          if (!CanBeRead(ReadFile(file).value(), edition)) findings.insert(place + ": not translated");
        } else if (name != "Edition.json") {
          Compare(ReadJson(mainland / name), ReadJson(file), edition, place, findings);
        }
      }
    }
  }
  EXPECT_THAT(findings, IsEmpty());
}

void CollectChinese(const JsonValue& json, std::set<std::string>& texts) {
  if (json.is_string() && IsChinese(json.get_string())) texts.emplace(json.get_string());
  if (json.is_array()) {
    for (const JsonValue& element : json.get_array()) CollectChinese(element, texts);
  } else if (json.is_object() && !(json.get_object().contains("tw") && json.get_object().contains("kr"))) {
    for (const auto& member : json.get_object()) CollectChinese(member.value(), texts);
  }
}

/// Of code. Literals that follow each other are one text, as for the compiler.
void CollectChinese(const std::string& code, std::set<std::string>& texts) {
  static const std::regex literal(R"re("(?:[^"\\\n]|\\.)*")re");
  std::string text;
  const char* end = code.data();
  const auto finish = [&] {
    if (IsChinese(text)) texts.insert(text);
    text.clear();
  };
  for (std::cregex_iterator found(end, end + code.size(), literal); found != std::cregex_iterator(); ++found) {
    const std::csub_match& piece = (*found)[0];
    if (std::any_of(end, piece.first, [](unsigned char letter) { return !std::isspace(letter); })) finish();
    if (const auto read = ParseJson(piece.str())) text += read->get_string();  // else they are bytes
    end = piece.second;
  }
  finish();
}

TEST(Editions, HaveEveryTextOfTheLayoutsAndTheServer) {
  std::set<std::string> texts;
  for (const Path& name : FilesBelow(Content() / "UIRes").value()) {
    if (name.filename() == "package.json") CollectChinese(ReadJson(Content() / "UIRes" / name), texts);
  }
  const Path practice = practice::PracticeWorld::Folder();
  for (const Path& name : FilesBelow(practice).value()) {
    if (name.extension() != ".cpp" && name.extension() != ".h") continue;
    const std::string code = ReadFile(practice / name).value();
    if (code.find("Translated(") != code.npos) CollectChinese(code, texts);
  }

  auto translations = FromJson<Translations>(ReadFile(Content() / "UIRes/texts.json").value()).value();
  Findings findings;
  for (const std::string& text : texts) {
    for (const auto& [edition, language, folder] : others) {
      const auto wrong = WrongWith(translations[text][language], text, edition);
      if (!wrong.empty()) findings.insert(Format("{0}, {1}: {2}", text, language, wrong));
    }
  }
  EXPECT_THAT(findings, IsEmpty());
}

class KoreanEdition : public HuntTest {
 protected:
  KoreanEdition()
      : HuntTest({.adjustSettings = [](SystemConfig& settings) { settings.languageType = LocationType::Korea; }}) {}

  static void CollectUnreadable(const Node& node, Findings& findings) {
    static const std::regex key("[A-Z0-9]+(_[A-Z0-9]+)+");
    if (!node.Shown()) return;
    if (const std::string text = node.Text(); IsChinese(text) || std::regex_match(text, key))
      findings.insert(Format("{0}: {1}", node.Path(), text));
    for (const Node& child : node.Children()) CollectUnreadable(child, findings);
  }
};

TEST_F(KoreanEdition, ShowsNeitherChineseNorAKeyAnywhere) {
  SignIn(Means::Everything);
  Findings findings;
  for (const Place& place : Places()) {
    Doing(place.name);
    GoTo(place);
    CollectUnreadable(Stage::Root(), findings);
  }
  EXPECT_THAT(findings, IsEmpty());
}

}  // namespace
}  // namespace vextor

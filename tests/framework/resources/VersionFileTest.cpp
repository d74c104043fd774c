#include <gtest/gtest.h>

#include "framework/resources/VersionFile.h"

namespace vextor {
namespace {

TEST(VersionFile, WhatIsReadIsWrittenInItsPlainForm) {
  const std::pair<const char*, const char*> cases[] = {
      {"7", "7\n"},
      {" +7 \n\n", "7\n"},
      {"3\r\nui/a.ab|H1| 12\r\nvideo/b|h2|5000000000\r\n", "3\nui/a.ab|H1|12\nvideo/b|h2|5000000000\n"},
      {"3\na|old|1\nb|h|2\na|new|3\n", "3\na|new|3\nb|h|2\n"},
      {"", "无效的version号"},
      {"1\na|b", "无效的BundleInfo[a|b]"},
      {"1\na|b|1|d", "无效的BundleInfo[a|b|1|d]"},
      {"1\na|b|12x", "无效的BundleInfo[a|b|12x]"},
      {"1\na|b|-1", "无效的BundleInfo[a|b|-1]"},
      {"1\na|b|9223372036854775807\nb|b|9223372036854775807\nc|b|4", "its files have more than 17179869184 bytes"},
      {"1\na|b|17179869180\nb|b|5", "its files have more than 17179869184 bytes"},
  };
  for (const auto& [text, expected] : cases) {
    const auto file = VersionFile::Parse(text);
    EXPECT_EQ(file ? file->Text() : file.error().reason, expected);
  }
}

TEST(VersionFile, NamesThatAreNoFileInsideTheFolderAreRefused) {
  for (const char* name : {"../a", "a/../../b", "/etc/a", "a\\..\\b", "c:a", "", ".", "a/", "./a", "a//b"}) {
    EXPECT_FALSE(VersionFile::Parse(Format("1\n{0}|h|1\n", name))) << name;
  }
}

TEST(VersionFile, AFileIsCheckedByItsSizeAndByTheHashThatIsListed) {
  const ScratchFolder folder;
  WriteFile(folder / "a", "abc").value();
  const auto check = [&](const char* hash, uint64_t size) { return BundleInfo{"a", hash, size}.Check(folder / "a"); };
  EXPECT_TRUE(check("900150983CD24FB0D6963F7D28E17F72", 3));
  EXPECT_FALSE(check("900150983cd24fb0d6963f7d28e17f72", 4));
  EXPECT_FALSE(check("000150983cd24fb0d6963f7d28e17f72", 3));
  EXPECT_FALSE(check("", 3));
}

}  // namespace
}  // namespace vextor

#include <gtest/gtest.h>

#include "engine/Crypto.h"
#include "engine/files/Files.h"
#include "practice/SigningKeys.h"

namespace vextor {
namespace {

TEST(Crypto, ChecksumsAndDigestsAreThePublishedOnes) {
  EXPECT_EQ(Crc32("123456789"), 0xCBF43926);
  EXPECT_EQ(Crc32({}, Crc32("6789", Crc32("12345"))), 0xCBF43926);
  EXPECT_EQ(HexDigest(Digest::Md5, "abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(HexDigest(Digest::Sha1, "abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");

  const ScratchFolder folder;
  WriteFile(folder / "million", std::string(1'000'000, 'a')).value();
  EXPECT_EQ(HexDigestOfFile(Digest::Sha256, folder / "million").value(),
            "cdc76e5c9914fb9281a1c7e284d73e67f1809a48a497200e046d39ccc7112cd0");
  EXPECT_FALSE(HexDigestOfFile(Digest::Sha256, folder / "missing"));
  const std::filesystem::path opensOnly = folder / ".";
  EXPECT_EQ(HexDigestOfFile(Digest::Sha256, opensOnly).error().reason, opensOnly.string() + ": cannot be read");
}

TEST(Crypto, Base64KeepsEveryLengthAndRefusesOtherTexts) {
  const std::pair<std::string, std::string> cases[] = {{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}};
  for (const auto& [bytes, text] : cases) {
    EXPECT_EQ(ToBase64(bytes), text);
    EXPECT_EQ(FromBase64(text + "\n").value(), bytes);
  }
  for (const char* text : {"Zm9", "Zm9v!", "Zm9v-Zm9v", "{}"}) EXPECT_FALSE(FromBase64(text)) << text;
}

TEST(Crypto, AesAgreesWithTheCommandLineAndNoticesAWrongKey) {
  const std::string key = "0123456789abcdef0123456789abcdef";
  const std::string enciphered = AesEncrypt("a text of more than one block", key).value();
  EXPECT_EQ(ToBase64(enciphered), "rMlh7sp8URMBo65f2S6zq/Wc69h4I7/fPjupj3yeWjc=");  // openssl enc -aes-256-ecb -a
  EXPECT_EQ(AesDecrypt(enciphered, key).value(), "a text of more than one block");
  EXPECT_FALSE(AesDecrypt(enciphered, std::string(32, 'x')));
  EXPECT_FALSE(AesDecrypt(enciphered.substr(1), key));
  EXPECT_FALSE(AesEncrypt("text", "short"));
}

TEST(Crypto, ASignatureHoldsOnlyForItsTextAndItsKey) {
  const SigningKeys keys, others;
  const std::string signature = Sign("version 2", keys.privateKey).value();
  EXPECT_TRUE(CheckSignature("version 2", signature, keys.publicKey));
  EXPECT_FALSE(CheckSignature("version 3", signature, keys.publicKey));
  EXPECT_FALSE(CheckSignature("version 2", signature, others.publicKey));
  EXPECT_FALSE(CheckSignature("version 2", "", keys.publicKey));
  EXPECT_FALSE(CheckSignature("version 2", signature, "no key"));
}

}  // namespace
}  // namespace vextor

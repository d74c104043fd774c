#include "engine/Crypto.h"

#include <openssl/evp.h>
#include <openssl/pem.h>
#include <zlib.h>

#include <memory>

#include "engine/Owned.h"
#include "engine/files/Files.h"

namespace vextor {
namespace {

using DigestContext = Owned<EVP_MD_CTX, EVP_MD_CTX_free>;
using OwnedKey = Owned<EVP_PKEY, EVP_PKEY_free>;

const unsigned char* In(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
unsigned char* Out(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }
int Length(std::string_view bytes) { return static_cast<int>(bytes.size()); }

class Digester {
 public:
  explicit Digester(Digest kind) {
    const EVP_MD* method = kind == Digest::Md5 ? EVP_md5() : kind == Digest::Sha1 ? EVP_sha1() : EVP_sha256();
    EVP_DigestInit_ex(context_.get(), method, nullptr);
  }

  void Add(std::string_view bytes) { EVP_DigestUpdate(context_.get(), bytes.data(), bytes.size()); }

  std::string Hex() {
    constexpr std::string_view digits = "0123456789abcdef";
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    EVP_DigestFinal_ex(context_.get(), digest, &size);
    std::string text;
    for (const unsigned char byte : std::span(digest, size)) text += {digits[byte / 16], digits[byte % 16]};
    return text;
  }

 private:
  DigestContext context_{EVP_MD_CTX_new()};
};

enum class Direction { Decrypt = 0, Encrypt = 1 };  // as the library counts them

Result<std::string> Aes(Direction direction, std::string_view bytes, std::string_view key) {
  constexpr size_t keySize = 32;
  if (key.size() != keySize) return Fail("the key has {0} characters instead of {1}", key.size(), keySize);
  const Owned<EVP_CIPHER_CTX, EVP_CIPHER_CTX_free> context(EVP_CIPHER_CTX_new());
  std::string result(bytes.size() + EVP_MAX_BLOCK_LENGTH, '\0');
  int size = 0, rest = 0;
  if (!EVP_CipherInit_ex(context.get(), EVP_aes_256_ecb(), nullptr, In(key), nullptr, static_cast<int>(direction)) ||
      !EVP_CipherUpdate(context.get(), Out(result), &size, In(bytes), Length(bytes)) ||
      !EVP_CipherFinal_ex(context.get(), Out(result) + size, &rest)) {
    return Fail("damaged, or enciphered with another key");
  }
  result.resize(size + rest);
  return result;
}

OwnedKey ReadKey(std::string_view pem, decltype(PEM_read_bio_PUBKEY)* read) {
  const Owned<BIO, BIO_free> text(BIO_new_mem_buf(pem.data(), Length(pem)));
  return OwnedKey(text ? read(text.get(), nullptr, nullptr, nullptr) : nullptr);
}

}  // namespace

uint32_t Crc32(std::string_view bytes, uint32_t before) {
  return bytes.empty() ? before : static_cast<uint32_t>(crc32_z(before, In(bytes), bytes.size()));
}

std::string HexDigest(Digest kind, std::string_view bytes) {
  Digester digester(kind);
  digester.Add(bytes);
  return digester.Hex();
}

Result<std::string> HexDigestOfFile(Digest kind, const std::filesystem::path& file) {
  const OpenFile in(std::fopen(file.c_str(), "rb"));
  if (in) {
    if (auto digest = HexDigestOfFile(kind, in.get())) return digest;
  }
  return Fail("{0}: cannot be read", file.string());
}

Result<std::string> HexDigestOfFile(Digest kind, std::FILE* file) {
  Digester digester(kind);
  char block[64 * 1024];
  while (const size_t count = std::fread(block, 1, sizeof block, file)) digester.Add({block, count});
  if (std::ferror(file)) return Fail("a file cannot be read");
  return digester.Hex();
}

std::string ToBase64(std::string_view bytes) {
  std::string text((bytes.size() + 2) / 3 * 4, '\0');
  EVP_EncodeBlock(Out(text), In(bytes), Length(bytes));
  return text;
}

Result<std::string> FromBase64(std::string_view text) {
  const Owned<EVP_ENCODE_CTX, EVP_ENCODE_CTX_free> context(EVP_ENCODE_CTX_new());
  EVP_DecodeInit(context.get());
  std::string bytes(text.size(), '\0');
  int size = 0, rest = 0;
  if (text.find('-') != text.npos ||  // the library would take it for the end of a PEM block
      EVP_DecodeUpdate(context.get(), Out(bytes), &size, In(text), Length(text)) < 0 ||
      EVP_DecodeFinal(context.get(), Out(bytes) + size, &rest) < 0) {
    return Fail("not Base64");
  }
  bytes.resize(size + rest);
  return bytes;
}

Result<std::string> AesEncrypt(std::string_view bytes, std::string_view key) {
  return Aes(Direction::Encrypt, bytes, key);
}

Result<std::string> AesDecrypt(std::string_view bytes, std::string_view key) {
  return Aes(Direction::Decrypt, bytes, key);
}

Result<std::string> Sign(std::string_view bytes, std::string_view privateKey) {
  const OwnedKey key = ReadKey(privateKey, PEM_read_bio_PrivateKey);
  if (!key) return Fail("not a private key in PEM form");
  const DigestContext context(EVP_MD_CTX_new());
  size_t size = EVP_PKEY_get_size(key.get());
  std::string signature(size, '\0');
  if (EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key.get()) != 1 ||
      EVP_DigestSign(context.get(), Out(signature), &size, In(bytes), bytes.size()) != 1) {
    return Fail("this kind of key cannot sign");
  }
  signature.resize(size);
  return signature;
}

Result<> CheckSignature(std::string_view bytes, std::string_view signature, std::string_view publicKey) {
  const OwnedKey key = ReadKey(publicKey, PEM_read_bio_PUBKEY);
  if (!key) return Fail("not a public key in PEM form");
  const DigestContext context(EVP_MD_CTX_new());
  if (EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) != 1 ||
      EVP_DigestVerify(context.get(), In(signature), signature.size(), In(bytes), bytes.size()) != 1) {
    return Fail("the signature does not match");
  }
  return {};
}

}  // namespace vextor

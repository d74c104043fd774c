// Checksums, digests, the cipher of saves and scripts, Base64 and signatures. Bytes travel in std::string.
#pragma once

#include <cstdint>
#include <cstdio>
#include <filesystem>

#include "engine/Result.h"

namespace vextor {

/// The CRC-32 of zip and PNG. To go on over further bytes, pass the result so far as `before`.
uint32_t Crc32(std::string_view bytes, uint32_t before = 0);

enum class Digest { Md5, Sha1, Sha256 };

/// In lower-case hexadecimal digits.
std::string HexDigest(Digest kind, std::string_view bytes);

/// The same for a file, which is read piece by piece; for an open one from where it stands.
Result<std::string> HexDigestOfFile(Digest kind, const std::filesystem::path& file);
Result<std::string> HexDigestOfFile(Digest kind, std::FILE* file);

/// With the closing "=" and without line breaks.
std::string ToBase64(std::string_view bytes);

/// White space is skipped.
Result<std::string> FromBase64(std::string_view text);

/// AES-256 in ECB mode, the last block filled after PKCS#7. The key has 32 bytes.
Result<std::string> AesEncrypt(std::string_view bytes, std::string_view key);
Result<std::string> AesDecrypt(std::string_view bytes, std::string_view key);

/// Keys are PEM texts: Ed25519, or RSA and elliptic curves with SHA-256.
Result<std::string> Sign(std::string_view bytes, std::string_view privateKey);
[[nodiscard]] Result<> CheckSignature(std::string_view bytes, std::string_view signature, std::string_view publicKey);

}  // namespace vextor

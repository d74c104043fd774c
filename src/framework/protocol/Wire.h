// The part of the codec that is the same for every record: the output buffer, fields in unusual form, and refusals.
#pragma once

#include <protozero/types.hpp>
#include <protozero/varint.hpp>

#include <cstring>
#include <memory>

#include "framework/protocol/Codec.h"
#include "framework/protocol/Fields.h"

namespace vextor {

using WireType = protozero::pbf_wire_type;

/// The form in which a value is written. It may arrive in others; see WireReader::ReadUnusual.
constexpr WireType WireTypeOf(FieldKind kind) {
  switch (kind) {
    case FieldKind::Float: return WireType::fixed32;
    case FieldKind::Double: return WireType::fixed64;
    case FieldKind::String:
    case FieldKind::Bytes:
    case FieldKind::Record: return WireType::length_delimited;
    default: return WireType::varint;
  }
}

constexpr uint32_t TagOf(uint32_t number, FieldKind kind) {
  return number << 3 | static_cast<uint32_t>(WireTypeOf(kind));
}

/// Ends an encode or decode from any depth. It is thrown and caught inside the codec; callers see a Result.
struct WireFault {
  const char* at;  // a byte of the field at fault; null when writing
  std::string reason;
};

/// One field as it stands on the wire, whoever declares it.
struct RawField {
  /// Takes the first field off `bytes`, or refuses.
  static RawField Take(std::string_view& bytes, int depth = 0);

  uint32_t number = 0;
  WireType wireType{};
  uint64_t bits = 0;         // of a varint or a fixed value
  std::string_view payload;  // of a length-delimited value
  std::string_view whole;    // header and value
};

/// What one decode remembers on its way down.
class WireReader {
 public:
  static constexpr int maxDepth = 64;
  /// Two bytes on the wire are enough to ask for a record of kilobytes, so a frame's length alone bounds nothing. This
  /// is room for some 20,000 heroes or 40,000 items; what is made of the lists takes several times as much.
  static constexpr size_t maxListBytes = 16 << 20;
  /// An entry counts for no less, however short it is: mirrors make an object of each.
  static constexpr size_t leastEntry = 128;

  struct Varint {
    uint64_t value;
    const char* next;
  };
  static Varint ReadVarint(const char* in, const char* end);
  [[noreturn]] static void Refuse(const char* at, const char* reason);
  static void CheckEnum(const ProtocolType& type, int32_t number, const char* at);

  /// Reads the one field at `in` that the record's own code did not recognise, and returns its end. An undeclared field
  /// is kept; a declared one in another form (packed, fixed-size, an overlong header) is rewritten and read again.
  const char* ReadUnusual(const ProtocolType& type, void* record, Undeclared& undeclared, const char* in,
                          const char* end);

  /// Around the reading of a list of records, which is the only way for a record to hold its own kind.
  void EnterList(size_t count, size_t size, const char* at) {
    if (++depth_ > maxDepth) Refuse(at, "records are nested too deeply");
    CountList(count * std::max(size, leastEntry), at);
  }
  void LeaveList() { --depth_; }
  void CountList(size_t bytes, const char* at) {
    if ((listBytes_ += bytes) > maxListBytes) Refuse(at, "the lists are too long");
  }
  size_t ListBytes() const { return listBytes_; }

 private:
  int depth_ = 0;
  size_t listBytes_ = 0;
};

/// Like ProtocolType::Decode; adds to `memory` what the record and its lists take, also when it is refused.
Result<EventArgs> DecodeCounting(const ProtocolType& type, std::string_view bytes, size_t& memory);

/// Writes a varint whose length is known. Ids, amounts and times make up much of every record, and a loop over their
/// bytes is slow: this opens a gap after every seventh bit, by halves, and stores eight bytes at once.
template <int length>
char* StoreVarint(char* out, uint64_t bits) {
  if constexpr (length > 4) bits = (bits & 0x0fff'ffff) | bits >> 28 << 32;
  if constexpr (length > 2) bits += (bits & 0x0fff'c000'0fff'c000) * 3;
  bits += (bits & 0x3f80'3f80'3f80'3f80) + (0x8080'8080'8080'8080 >> 8 * (9 - length));
  std::memcpy(out, &bits, sizeof bits);
  return out + length;
}

/// Writes a varint of five bytes or more.
char* WriteLongVarint(char* out, uint64_t value);

/// The buffer of one encode. The write position is passed in and out by value, so that it stays in a register; any
/// call may move the buffer.
class WireWriter {
 public:
  /// Free at the start of a record and after each value of unbounded size: enough for all the numbers of a record,
  /// which are therefore written without a check.
  static constexpr size_t reserve = 1024;
  static constexpr size_t maxNumberSize = 2 + protozero::max_varint_length;

  WireWriter() = default;
  WireWriter(const WireWriter&) = delete;

  char* Begin() const { return begin_; }
  size_t Position(const char* out) const { return out - begin_; }

  /// For `size` bytes and the reserve behind them.
  char* MakeRoom(char* out, size_t size = 0) {
    if (static_cast<ptrdiff_t>(size) > limit_ - out) [[unlikely]]
      out = Grow(out, size);
    return out;
  }
  char* Append(char* out, std::string_view bytes) {
    out = MakeRoom(out, bytes.size());
    std::memcpy(out, bytes.data(), bytes.size());
    return out + bytes.size();
  }

  /// Fills in the length of what was written from `start` on. The one byte before `start` was left for it.
  char* CloseNested(char* out, size_t start) {
    const size_t length = Position(out) - start;
    if (length >= 0x80) [[unlikely]]
      return CloseLong(out, start);
    begin_[start - 1] = static_cast<char>(length);
    return out;
  }

  void CheckEnum(const ProtocolType& type, int32_t number, const char* out) const;

 private:
  char* Grow(char* out, size_t size);
  char* CloseLong(char* out, size_t start);

  char small_[4 * reserve];
  std::unique_ptr<char[]> large_;
  char* begin_ = small_;
  char* limit_ = small_ + sizeof small_ - reserve;
};

// An enum on its own is a field 1 that holds its number.
void ReadBareEnum(const ProtocolType& type, void* value, std::string_view bytes);
char* WriteBareEnum(const ProtocolType& type, const void* value, char* out, WireWriter& writer);

}  // namespace vextor

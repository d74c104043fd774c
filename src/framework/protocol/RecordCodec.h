// Reads and writes a record by walking its fields: straight code with each field's header as a constant.
#pragma once

#include "engine/Reflect.h"
#include "framework/protocol/Wire.h"

namespace vextor {

template <class T>
inline constexpr FieldKind kindOf = std::is_enum_v<T> ? FieldKind::Enum : FieldKind::Record;
template <>
inline constexpr FieldKind kindOf<int32_t> = FieldKind::Int32;
template <>
inline constexpr FieldKind kindOf<int64_t> = FieldKind::Int64;
template <>
inline constexpr FieldKind kindOf<Zigzag64> = FieldKind::Zigzag64;
template <>
inline constexpr FieldKind kindOf<bool> = FieldKind::Bool;
template <>
inline constexpr FieldKind kindOf<float> = FieldKind::Float;
template <>
inline constexpr FieldKind kindOf<double> = FieldKind::Double;
template <>
inline constexpr FieldKind kindOf<std::string> = FieldKind::String;
template <>
inline constexpr FieldKind kindOf<ByteString> = FieldKind::Bytes;

/// A sub-record of a few numbers, for which a call would cost more than the work: it is compiled into its owners.
template <class T>
inline constexpr bool isSmall = sizeof(T) <= 56;

/// A field's header as it stands on the wire: one byte up to field 15, two up to field 2047.
struct FieldHeader {
  consteval FieldHeader(uint32_t number, FieldKind kind) {
    const uint32_t tag = TagOf(number, kind);
    size = tag < 0x80 ? 1 : 2;
    bytes = static_cast<uint16_t>(size == 1 ? tag : (tag & 0x7f) | 0x80 | tag >> 7 << 8);
  }
  uint16_t bytes, size;
};

template <Record T>
void ReadFields(T& record, const char* in, const char* end, WireReader& reader);
template <Record T>
char* WriteFields(const T& record, char* out, WireWriter& writer);

/// Visits the fields in their order and reads each one that comes next in the input, as fields nearly always do.
struct FieldReader {
  template <uint32_t number, class T, int32_t fallback>
  void operator()(Optional<number, T, fallback>& field) {
    if (Take({number, kindOf<T>})) [[likely]]
      Read<T>(field.Edit());
  }
  template <uint32_t number, class T>
  void operator()(Required<number, T>& field) {
    if (Take({number, kindOf<T>})) Read<T>(field.Edit());
  }
  template <uint32_t number, class T>
  void operator()(Repeated<number, T>& field) {
    constexpr FieldHeader header{number, kindOf<T>};
    if (Take(header)) in = ReadList<T>(field, header, in, end, reader);
  }
  void operator()(Undeclared& field) { undeclared = &field; }

  bool Take(FieldHeader header) {
    uint16_t next;
    if (end - in < 2) [[unlikely]]
      return false;
    std::memcpy(&next, in, sizeof next);
    if ((header.size == 1 ? next & 0xff : next) != header.bytes) return false;
    in += header.size;
    return true;
  }

  uint64_t Varint() {
    if (in != end && static_cast<int8_t>(*in) >= 0) [[likely]]
      return *in++;
    if (end - in >= 2 && static_cast<int8_t>(in[1]) >= 0) {
      in += 2;
      return (in[-2] & 0x7f) | in[-1] << 7;
    }
    if (end - in >= 3 && static_cast<int8_t>(in[2]) >= 0) {
      in += 3;
      return (in[-3] & 0x7f) | (in[-2] & 0x7f) << 7 | in[-1] << 14;
    }
    const auto [value, next] = WireReader::ReadVarint(in, end);
    in = next;
    return value;
  }

  std::string_view Bytes(uint64_t count) {
    if (count > size_t(end - in)) WireReader::Refuse(in - 1, "the input ends inside a field");
    in += count;
    return {in - count, count};
  }

  /// Passes over length-delimited fields with this header, of which the first has been taken, and counts them.
  size_t SkipRun(FieldHeader header) {
    for (size_t count = 1;; ++count) {
      Bytes(Varint());
      if (!Take(header)) return count;
    }
  }

  template <class T>
  void Read(FieldValue<T>& value) {
    constexpr FieldKind kind = kindOf<T>;
    if constexpr (kind == FieldKind::Record) {
      const char* start = Bytes(Varint()).data();
      if constexpr (isSmall<T>)
        ReadFields(value, start, in, reader);
      else
        TypeOf<T>().read(&value, start, in, reader);
    } else if constexpr (kind == FieldKind::String) {
      value = Bytes(Varint());
    } else if constexpr (kind == FieldKind::Bytes) {
      value += Bytes(Varint());
    } else if constexpr (kind == FieldKind::Float || kind == FieldKind::Double) {
      std::memcpy(&value, Bytes(sizeof value).data(), sizeof value);
    } else if constexpr (kind == FieldKind::Zigzag64) {
      value = protozero::decode_zigzag64(Varint());
    } else if constexpr (kind == FieldKind::Bool) {
      const uint64_t number = Varint();
      if (number > 1) WireReader::Refuse(in - 1, "Unexpected boolean value");
      value = number;
    } else if constexpr (kind == FieldKind::Enum) {
      const auto number = static_cast<int32_t>(Varint());
      WireReader::CheckEnum(TypeOf<T>(), number, in - 1);
      value = static_cast<T>(number);
    } else {
      value = static_cast<T>(Varint());
    }
  }

  /// A run of elements; the header of the first has been taken.
  template <class T>
  [[gnu::noinline, gnu::flatten]] static const char* ReadList(std::vector<FieldValue<T>>& list, FieldHeader header,
                                                              const char* in, const char* end, WireReader& reader) {
    FieldReader run{in, end, reader};
    if constexpr (std::is_class_v<FieldValue<T>>) {
      const size_t count = FieldReader(run).SkipRun(header);
      reader.EnterList(count, sizeof(FieldValue<T>), in - 1);
      if (list.empty()) list.reserve(count);
      for (size_t i = 0; i < count; ++i) {
        if (i > 0) run.in += header.size;
        run.Read<T>(list.emplace_back());
      }
      reader.LeaveList();
    } else {
      FieldValue<T> numbers[64];  // gathered first, so that the list is allocated once; a longer run comes round again
      size_t count = 0;
      do run.Read<T>(numbers[count++]);
      while (count < std::size(numbers) && run.Take(header));
      reader.CountList(count * sizeof(FieldValue<T>), in - 1);
      if (list.empty()) list.reserve(count);
      for (size_t i = 0; i < count; ++i) list.push_back(numbers[i]);
    }
    return run.in;
  }

  const char* in;
  const char* end;
  WireReader& reader;
  Undeclared* undeclared = nullptr;
};

/// Visits the fields in their order and writes those that are present. Lists are never packed.
struct FieldWriter {
  template <uint32_t number, class T, int32_t fallback>
  void operator()(const Optional<number, T, fallback>& field) {
    if (field.Has()) [[likely]]
      Write<T>({number, kindOf<T>}, *field);
  }
  template <uint32_t number, class T>
  void operator()(const Required<number, T>& field) {
    Write<T>({number, kindOf<T>}, *field);
  }
  template <uint32_t number, class T>
  void operator()(const Repeated<number, T>& field) {
    if (field.empty()) return;
    if constexpr (std::is_class_v<FieldValue<T>>) {
      out = WriteList<T>(field, {number, kindOf<T>}, out, writer);
    } else {
      out = writer.MakeRoom(out, field.size() * WireWriter::maxNumberSize);
      for (const FieldValue<T> value : field) Write<T>({number, kindOf<T>}, value);
    }
  }
  void operator()(const Undeclared& field) {
    if (!field.View().empty()) [[unlikely]]
      out = writer.Append(out, field.View());
  }

  void Header(FieldHeader header) {
    std::memcpy(out, &header.bytes, sizeof header.bytes);
    out += header.size;
  }

  void Varint(uint64_t value) {
    if (value < 1 << 7) [[likely]] {
      *out++ = static_cast<char>(value);
    } else if (value < 1 << 14) {
      out = StoreVarint<2>(out, value);
    } else if (value < 1 << 21) {
      out = StoreVarint<3>(out, value);
    } else if (value < 1 << 28) {
      out = StoreVarint<4>(out, value);
    } else {
      out = WriteLongVarint(out, value);
    }
  }

  template <class T>
  void Write(FieldHeader header, const FieldValue<T>& value) {
    constexpr FieldKind kind = kindOf<T>;
    Header(header);
    if constexpr (kind == FieldKind::Record) {
      const size_t start = writer.Position(++out);
      if constexpr (isSmall<T>)
        out = WriteFields(value, writer.MakeRoom(out), writer);
      else
        out = TypeOf<T>().write(&value, writer.MakeRoom(out), writer);
      out = writer.MakeRoom(writer.CloseNested(out, start));
    } else if constexpr (kind == FieldKind::String || kind == FieldKind::Bytes) {
      Varint(value.size());
      out = writer.Append(out, value);
    } else if constexpr (kind == FieldKind::Float || kind == FieldKind::Double) {
      std::memcpy(out, &value, sizeof value);
      out += sizeof value;
    } else if constexpr (kind == FieldKind::Zigzag64) {
      Varint(protozero::encode_zigzag64(value));
    } else {
      if constexpr (kind == FieldKind::Enum) writer.CheckEnum(TypeOf<T>(), value, out);
      Varint(static_cast<int64_t>(value));
    }
  }

  template <class T>
  [[gnu::noinline, gnu::flatten]] static char* WriteList(const std::vector<FieldValue<T>>& list, FieldHeader header,
                                                         char* out, WireWriter& writer) {
    FieldWriter run{out, writer};
    for (const FieldValue<T>& value : list) run.Write<T>(header, value);
    return run.out;
  }

  char* out;
  WireWriter& writer;
};

/// The walk copies its visitor. Unlike a lambda, this is one type for all records, which so share its instantiations.
template <class Visitor>
struct ByReference {
  void operator()(auto& field) const { visitor(field); }
  Visitor& visitor;
};

template <Record T>
void ReadFields(T& record, const char* in, const char* end, WireReader& reader) {
  while (in != end) {
    FieldReader fields{in, end, reader};
    boost::pfr::for_each_field(record, ByReference<FieldReader>{fields});
    in = fields.in != in ? fields.in : reader.ReadUnusual(TypeOf<T>(), &record, *fields.undeclared, in, end);
  }
}

template <Record T>
char* WriteFields(const T& record, char* out, WireWriter& writer) {
  static_assert(fieldCount<T> * WireWriter::maxNumberSize <= WireWriter::reserve);
  FieldWriter fields{out, writer};
  boost::pfr::for_each_field(record, ByReference<FieldWriter>{fields});
  return fields.out;
}

// What a ProtocolType points at. Each becomes one piece of straight code, and is never copied into another.

template <Record T>
[[gnu::flatten, gnu::noinline]] void ReadRecord(void* record, const char* in, const char* end, WireReader& reader) {
  ReadFields(*static_cast<T*>(record), in, end, reader);
}

template <Record T>
[[gnu::flatten, gnu::noinline]] char* WriteRecord(const void* record, char* out, WireWriter& writer) {
  return WriteFields(*static_cast<const T*>(record), out, writer);
}

}  // namespace vextor

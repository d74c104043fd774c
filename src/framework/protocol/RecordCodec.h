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

/// A field's header as it stands on the wire: one byte up to field 15, two up to field 2047.
struct FieldHeader {
  consteval FieldHeader(uint32_t number, FieldKind kind) {
    const uint32_t tag = TagOf(number, kind);
    size = tag < 0x80 ? 1 : 2;
    bytes = static_cast<uint16_t>(size == 1 ? tag : (tag & 0x7f) | 0x80 | tag >> 7 << 8);
  }
  uint16_t bytes, size;
};

/// Visits the fields in their order and reads each one that comes next in the input, as fields nearly always do.
struct FieldReader {
  template <uint32_t number, class T, int32_t fallback>
  void operator()(Optional<number, T, fallback>& field) {
    if (Take({number, kindOf<T>})) Read<T>(field.Edit());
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
    if (end - in < 2) return false;
    std::memcpy(&next, in, sizeof next);
    if ((header.size == 1 ? next & 0xff : next) != header.bytes) return false;
    in += header.size;
    return true;
  }

  uint64_t Varint() {
    if (in != end && static_cast<int8_t>(*in) >= 0) [[likely]]
      return *in++;
    const auto [value, next] = WireReader::ReadVarint(in, end);
    in = next;
    return value;
  }

  std::string_view Bytes(uint64_t count) {
    if (count > size_t(end - in)) WireReader::Refuse(in - 1, "the input ends inside a field");
    in += count;
    return {in - count, count};
  }

  template <class T>
  void Read(FieldValue<T>& value) {
    constexpr FieldKind kind = kindOf<T>;
    if constexpr (kind == FieldKind::Record) {
      reader.ReadNested(TypeOf<T>(), &value, Bytes(Varint()));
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
  [[gnu::noinline]] static const char* ReadList(std::vector<FieldValue<T>>& list, FieldHeader header, const char* in,
                                                const char* end, WireReader& reader) {
    FieldReader run{in, end, reader};
    if constexpr (kindOf<T> == FieldKind::Record) {
      const size_t count = WireReader::CountRun(in, end, header.size), first = list.size();
      reader.Spend(count * sizeof(T), in - 1);
      list.resize(first + count);
      for (size_t i = 0; i < count; ++i) {
        if (i > 0) run.in += header.size;
        run.Read<T>(list[first + i]);
      }
    } else {
      constexpr size_t usualLength = 6;
      if (list.empty()) list.reserve(usualLength);
      do {
        FieldValue<T> value{};
        run.Read<T>(value);
        list.push_back(std::move(value));
      } while (run.Take(header));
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
    if (field.Has()) Write<T>({number, kindOf<T>}, *field);
  }
  template <uint32_t number, class T>
  void operator()(const Required<number, T>& field) {
    Write<T>({number, kindOf<T>}, *field);
  }
  template <uint32_t number, class T>
  void operator()(const Repeated<number, T>& field) {
    if (!field.empty()) out = WriteList<T>(field, {number, kindOf<T>}, out, writer);
  }
  void operator()(const Undeclared& field) {
    if (!field.View().empty()) out = writer.Append(out, field.View());
  }

  void Varint(uint64_t value) { out += protozero::add_varint_to_buffer(out, value); }

  template <class T>
  void Write(FieldHeader header, const FieldValue<T>& value) {
    constexpr FieldKind kind = kindOf<T>;
    std::memcpy(out, &header.bytes, sizeof header.bytes);
    out += header.size;
    if constexpr (kind == FieldKind::Record) {
      const size_t start = writer.Position(++out);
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
  [[gnu::noinline]] static char* WriteList(const std::vector<FieldValue<T>>& list, FieldHeader header, char* out,
                                           WireWriter& writer) {
    FieldWriter run{out, writer};
    for (size_t i = 0, count = list.size(); i < count; ++i) {
      run.Write<T>(header, list[i]);
      run.out = writer.MakeRoom(run.out);
    }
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
[[gnu::flatten]] void ReadRecord(void* record, const char* in, const char* end, WireReader& reader) {
  while (in != end) {
    FieldReader fields{in, end, reader};
    boost::pfr::for_each_field(*static_cast<T*>(record), ByReference<FieldReader>{fields});
    in = fields.in != in ? fields.in : reader.ReadUnusual(TypeOf<T>(), record, *fields.undeclared, in, end);
  }
}

template <Record T>
[[gnu::flatten]] char* WriteRecord(const void* record, char* out, WireWriter& writer) {
  static_assert(fieldCount<T> * WireWriter::maxNumberSize <= WireWriter::reserve);
  FieldWriter fields{out, writer};
  boost::pfr::for_each_field(*static_cast<const T*>(record), ByReference<FieldWriter>{fields});
  return fields.out;
}

}  // namespace vextor

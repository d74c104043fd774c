// Describes the protocol's declarations to libprotobuf, which tests and benchmarks use as an independent peer.
#pragma once

#include <google/protobuf/descriptor.pb.h>

#include <algorithm>
#include <map>
#include <vector>

#include "framework/protocol/Codec.h"

namespace vextor {

/// "SkillInfo__BoomInfo" for SkillInfo::BoomInfo.
inline std::string PeerName(const ProtocolType& type) {
  std::string name(type.name);
  // A protobuf identifier can't hold colons, so each one turns into an underscore and "::" becomes
  // "__".
  std::ranges::replace(name, ':', '_');
  return name;
}

/// The types and all that they contain, as a proto2 file of the package "peer".
inline google::protobuf::FileDescriptorProto DescribeToPeer(std::vector<const ProtocolType*> types) {
  using Peer = google::protobuf::FieldDescriptorProto;
  // Zigzag64 has to be sint64, since int64 would read the same varint as another number. A kind or
  // label without an entry here makes at() throw below.
  const std::map<FieldKind, Peer::Type> kinds{
      {FieldKind::Int32, Peer::TYPE_INT32},     {FieldKind::Int64, Peer::TYPE_INT64},
      {FieldKind::Zigzag64, Peer::TYPE_SINT64}, {FieldKind::Bool, Peer::TYPE_BOOL},
      {FieldKind::Enum, Peer::TYPE_ENUM},       {FieldKind::Float, Peer::TYPE_FLOAT},
      {FieldKind::Double, Peer::TYPE_DOUBLE},   {FieldKind::String, Peer::TYPE_STRING},
      {FieldKind::Bytes, Peer::TYPE_BYTES},     {FieldKind::Record, Peer::TYPE_MESSAGE}};
  const std::map<FieldLabel, Peer::Label> labels{{FieldLabel::Optional, Peer::LABEL_OPTIONAL},
                                                 {FieldLabel::Required, Peer::LABEL_REQUIRED},
                                                 {FieldLabel::Repeated, Peer::LABEL_REPEATED}};

  // The syntax stays unset, which libprotobuf takes as proto2; proto3 would refuse the required
  // label.
  google::protobuf::FileDescriptorProto file;
  file.set_name("peer.proto");
  file.set_package("peer");
  // The vector is the caller's list by value and also the queue of types still to describe. The
  // index stays good when push_back moves the elements, where an iterator would not, and the
  // reference below is to the type itself, not to its slot.
  for (size_t i = 0; i < types.size(); ++i) {  // grows on the way
    const ProtocolType& type = *types[i];
    if (type.IsEnum()) {
      auto& peerEnum = *file.add_enum_type();
      peerEnum.set_name(PeerName(type));
      for (const EnumValue& value : type.values) {
        auto& peerValue = *peerEnum.add_value();
        peerValue.set_name(std::string(value.name));
        peerValue.set_number(value.number);
      }
      continue;
    }
    auto& record = *file.add_message_type();
    record.set_name(PeerName(type));
    for (const FieldType& field : type.fields) {
      auto& peerField = *record.add_field();
      peerField.set_name(std::string(field.name));
      peerField.set_number(field.number);
      peerField.set_label(labels.at(field.label));
      peerField.set_type(kinds.at(field.kind));
      // Only fields with a type of their own, such as records and enums, need a name to refer to.
      if (!field.type) continue;
      // The leading dot makes the name absolute, as in ".peer.SkillInfo__BoomInfo", so it is not
      // searched for from the inner scope outwards.
      peerField.set_type_name(".peer." + PeerName(field.type()));
      // Types are compared by address, so one that is already queued or described is not added
      // again, and types that contain each other still come to an end.
      if (std::ranges::count(types, &field.type()) == 0) types.push_back(&field.type());
    }
  }
  return file;
}

}  // namespace vextor

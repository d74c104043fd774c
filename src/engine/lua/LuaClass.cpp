/*
 * Turns the members that LuaClass names into functions an environment can call, and collects them
 * by name in one LuaClassInfo per class. A field becomes a getter, and perhaps a setter, that
 * looks its object up through ObjectOf at each call. A plain record also gets a constructor, which
 * makes a default record, wraps it as a script object and fills it through FillRecord or the
 * property setters. The closures refer to the info, shapes and FieldAccess entries, so these must
 * stay where they are while scripts run.
 */
#include "engine/lua/LuaClass.h"

#include <cassert>

#include "engine/LogSystem.h"

namespace vextor {
namespace {

using namespace lua_detail;

// The type and name of the class are copied here, so `info.type` has to be set before members are
// added, as LuaExports::Info does.
LuaClassInfo::Property FieldProperty(const LuaClassInfo& info, const FieldAccess& access,
                                     std::function<void*(void*)> of) {
  // Holds the owner meanwhile.
  const auto field = [type = info.type, name = info.name, of = std::move(of)](const LuaValue& self) {
    const auto owner = ObjectOf(self, *type, name);
    // This pointer points at the field but counts for the owner, so the owner cannot go while the
    // field is in use.
    return std::shared_ptr<void>(owner, of(owner.get()));
  };
  const auto part = [field, &access](const LuaValue& self) {
    const auto held = field(self);
    return access.follow ? std::shared_ptr<void>(held, access.follow(held.get())) : held;
  };

  LuaClassInfo::Property property;
  property.get = [part, &access](LuaEnv& env, LuaArgs args) -> LuaValue {
    const auto held = part(args[0]);
    if (!held) return {};
    // A field whose class is exported is given as an object, so that writing `a.b.x` changes the
    // owner. Without that export a script gets a copy, and its changes stay there.
    if (access.get && !(access.part && IsExported(env, *access.part))) return access.get(env, held.get());
    // The part is looked for in its owner at each use, so it cannot be reached after either has gone.
    return MakeObject(env, *access.part, access.partName, std::bind_front(part, args[0]));
  };
  if (access.set) {
    property.set = [field, &access](LuaEnv&, LuaArgs args) {
      access.set(args[1], field(args[0]).get());
      return LuaValue();
    };
  }
  return property;
}

// A static field has no owner to look up. Unlike in FieldProperty, a copy is preferred even when
// the class of the field is exported.
LuaClassInfo::Property StaticProperty(const FieldAccess& access, void* field) {
  LuaClassInfo::Property property;
  property.get = [&access, field](LuaEnv& env, LuaArgs) -> LuaValue {
    void* const part = access.follow ? access.follow(field) : field;
    if (!part) return {};
    if (access.get) return access.get(env, part);
    return Share(env, {*access.part, access.partName, part}, nullptr);
  };
  if (access.set) {
    property.set = [&access, field](LuaEnv&, LuaArgs args) {
      access.set(args[1], field);
      return LuaValue();
    };
  }
  return property;
}

/// Fills what the record's fields do not take by themselves: other names, and fields with a setter of their own. What
/// the class does not know goes into the log.
void SetOtherNames(const LuaClassInfo& info, LuaEnv& env, const LuaValue& record, const LuaTable& table,
                   const RecordShape& shape, const std::vector<FieldSetter>& setters) {
  const std::span fields(shape.names, shape.count);
  table.ForEach([&](const LuaValue& key, const LuaValue& value) {
    const auto field = std::ranges::find(fields, key.ToString());
    if (field != fields.end() && setters[field - fields.begin()]) return;
    const auto* const property = info.FindProperty(key.ToString());
    if (!property || !property->set) return LogSystem::Error("{0} has no field {1}", info.name, key.ToString());
    property->set(env, LuaValues{record, value});
  });
}

/// Whether a record is made from its values in the order of its fields, and not from a table with their names.
bool InOrder(LuaArgs args, std::string_view record) {
  // For a record `Pair`, `Pair()` and `Pair{a=1}` are not in order, while `Pair(1)`, `Pair(1, 2)`
  // and `Pair{5, 6}` are. That last table counts as one argument, the list for the first field.
  if (args.size() != 1) return !args.empty();
  const std::string kind = args[0].TypeName();
  if (kind == "table") return !args[0].Table().Get(1).IsNil();
  return kind != "nil" && kind != record;
}

bool Knows(const LuaValue& value, const std::string& name) {
  const auto* object = std::get_if<LuaObject>(&value.Get());
  return object ? object->type->FindProperty(name) != nullptr : !value.Table().Get(name).IsNil();
}

/// `ShopArgs(shop)`: a table none of whose names is a field of the record is its first value, if that knows any.
bool TakesAsFirst(const LuaClassInfo& info, LuaEnv& env, const LuaValue& record, const LuaValue& table,
                  std::string_view first) {
  std::vector<std::string> names;
  table.Table().ForEach([&](const LuaValue& key, const LuaValue&) { names.push_back(key.ToString()); });
  const auto* field = info.FindProperty(first);
  for (const auto& [name, property] : info.properties) {
    // Once `field` has a setter it no longer changes, so the first writable property in sorted
    // order stands in for a read-only first field.
    if (!field->set) field = &property;  // scripts write that field by another name
  }
  const auto isField = [&](const std::string& name) { return info.FindProperty(name) != nullptr; };
  if (names.empty() || std::ranges::any_of(names, isField) || !field->set) return false;
  try {
    // The value is tried by writing it. A LuaError means that it does not fit, and the caller then
    // reads the table by its names.
    field->set(env, LuaValues{record, table});
  } catch (const LuaError&) {
    return false;
  }
  const LuaValue taken = field->get(env, LuaValues{record});
  return std::ranges::any_of(names, std::bind_front(Knows, taken));
}

}  // namespace

void LuaClassInfo::AddMembers(const Member* members, size_t count) {
  for (const Member& member : std::span(members, count)) {
    if (member.binding) {
      AddFunction(member.name, *member.binding, member.address);
    } else if (member.field) {
      properties[std::string(member.name)] = member.of
                                                 ? FieldProperty(*this, *member.field, member.of)
                                                 : StaticProperty(*member.field, const_cast<void*>(member.address));
    } else {
      AddConstant(member.name, member.number);
    }
  }
}

void LuaClassInfo::AddFunction(std::string_view name, const Binding& binding, const void* function) {
  functions[std::string(name)].push_back(Native(binding, function));
}

void LuaClassInfo::AddProperty(std::string_view name, const Binding& binding, const void* function) {
  // This replaces the whole property, setter included, so LuaClass::Property has to add its setter
  // after this call.
  properties[std::string(name)] = {Native(binding, function)};
}

void LuaClassInfo::AddStatic(std::string_view name, const Binding& binding, const void* function) {
  properties[std::string(name)] = {[get = Native(binding, function)](LuaEnv& env, LuaArgs) { return get(env, {}); }};
}

void LuaClassInfo::AddFactory(const Binding& binding, const void* function) {
  constructors.push_back(Native(binding, function));
}

void LuaClassInfo::AddConstant(std::string_view name, LuaValue value) {
  constants[std::string(name)] = std::move(value);
}

void LuaClassInfo::AddEnumerators(const std::string_view* names, int first, int last) {
  // Number and name advance together, so a gap does not shift what follows: from 0 to 3 without an
  // enumerator for 2, the constants are 0, 1 and 3.
  for (int number = first; number <= last; ++number, ++names) {
    if (names->front() > '9') AddConstant(*names, number);  // a number without an enumerator is named by its digits
  }
}

void LuaClassInfo::AddInstance(void* (*find)()) {
  findInstance = find;
  properties["Instance"] = {
      [this, find](LuaEnv& env, LuaArgs) { return find() ? ServiceObject(env, *type, name, find) : LuaValue(); }};
}

void LuaClassInfo::AddRecord(const RecordShape& shape, const FieldAccess* const* fields,
                             std::shared_ptr<void> (*make)()) {
  std::vector<FieldSetter> setters;
  for (size_t i = 0; i < shape.count; ++i) {
    const auto of = [offset = shape.OffsetOf(i)](void* record) { return static_cast<char*>(record) + offset; };
    properties[std::string(shape.names[i])] = FieldProperty(*this, *fields[i], of);
    setters.push_back(fields[i]->set);
  }
  // Exporting the class again leads here again; the properties are then set anew, but the
  // constructor is not added twice.
  if (!constructors.empty()) return;
  // `setters` is copied, but `this` and `shape` are only referred to: a copy of the info would
  // still use the first one's properties.
  constructors = {[this, &shape, setters, make](LuaEnv& env, LuaArgs args) {
    const bool inOrder = InOrder(args, name);
    if (inOrder && constructors.size() > 1) throw BadCall("expected a table of its fields");  // the others' turn
    const auto record = make();
    const LuaValue object = MakeObject(env, *type, {}, Owning(record));
    if (inOrder && args.size() <= shape.count) {
      for (size_t i = 0; i < args.size(); ++i) {
        // The setter is looked up at each call, so one exported later under the same name is used.
        // A nil argument keeps the default: `(1, nil, 3)` sets the first and third field.
        const auto& set = properties[std::string(shape.names[i])].set;
        if (set && !args[i].IsNil()) set(env, LuaValues{object, args[i]});
      }
    } else if (!args.empty() && !args[0].IsNil() && !TakesAsFirst(*this, env, object, args[0], shape.names[0])) {
      const auto isGiven = [&](std::string_view field) { return Knows(args[0], std::string(field)); };
      const bool onlyOtherNames = args[0].Table() && std::ranges::none_of(std::span(shape.names, shape.count), isGiven);
      // With none of the record's names in the table, FillRecord would only remark on that,
      // although SetOtherNames may know every name in it.
      if (!onlyOtherNames) FillRecord(args[0], record.get(), shape, setters.data());
      SetOtherNames(*this, env, object, args[0].Table(), shape, setters);
    }
    return object;
  }};
}

const LuaClassInfo::Property* LuaClassInfo::FindProperty(std::string_view name) const {
  if (const auto found = properties.find(name); found != properties.end()) return &found->second;
  return base ? base->FindProperty(name) : nullptr;
}

LuaClass<void> LuaExports::Export(std::string_view name) { return {*this, name}; }

const std::shared_ptr<LuaClassInfo>& LuaExports::Info(std::string_view name, const std::type_info* type) {
  // Asking for a name again gives the same info, so exports add up. A null type leaves one that is
  // already known in place.
  auto& info = classes_[std::string(name)];
  if (!info) info = std::make_shared<LuaClassInfo>(LuaClassInfo{.name = std::string(name)});
  assert((!type || !info->type || *type == *info->type) && "two exported classes have the same name");
  if (type) info->type = type;
  return info;
}

}  // namespace vextor

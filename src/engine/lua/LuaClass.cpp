#include "engine/lua/LuaClass.h"

#include <cassert>

namespace vextor {

void LuaClassInfo::AddFunction(std::string_view name, LuaNative function) {
  functions[std::string(name)].push_back(std::move(function));
}

void LuaClassInfo::AddProperty(std::string_view name, LuaNative get, LuaNative set) {
  properties[std::string(name)] = {std::move(get), std::move(set)};
}

void LuaClassInfo::AddConstant(std::string_view name, LuaValue value) {
  constants[std::string(name)] = std::move(value);
}

const LuaClassInfo::Property* LuaClassInfo::FindProperty(std::string_view name) const {
  if (const auto found = properties.find(name); found != properties.end()) return &found->second;
  return base ? base->FindProperty(name) : nullptr;
}

LuaClass<void> LuaExports::Export(std::string_view name) { return {*this, name}; }

const std::shared_ptr<LuaClassInfo>& LuaExports::Info(std::string_view name, const std::type_info* type) {
  auto& info = classes_[std::string(name)];
  if (!info) info = std::make_shared<LuaClassInfo>(LuaClassInfo{.name = std::string(name)});
  assert((!type || !info->type || *type == *info->type) && "two exported classes have the same name");
  if (type) info->type = type;
  return info;
}

}  // namespace vextor

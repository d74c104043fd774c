// What a script is lent for one call it may keep for longer, if somebody says who owns it:
//
//   KeepForScripts<ChatPlayerData>();  // its objects are held by shared pointers, and know it
#pragma once

#include <map>
#include <type_traits>
#include <typeindex>

#include "engine/lua/LuaValue.h"

namespace vextor {

/// How scripts reach an object after the call; empty when nobody owns it.
using LuaKeeper = LuaObject::Reach (*)(void* object);

std::map<std::type_index, LuaKeeper>& LuaKeepers();

/// For a class that inherits std::enable_shared_from_this.
template <class T>
void KeepForScripts() {
  LuaKeepers()[typeid(T)] = [](void* object) -> LuaObject::Reach {
    const std::weak_ptr<void> owner = std::shared_ptr<void>(static_cast<T*>(object)->weak_from_this().lock(), object);
    if (owner.expired()) return {};
    // Data stays whole without its owner; a window does not.
    if (std::is_copy_constructible_v<T>) return [held = owner.lock()] { return held; };
    return [owner] { return owner.lock(); };
  };
}

}  // namespace vextor

// The ids of messages. There is no list of them: each message names its own as `messageId`.
#pragma once

#include <concepts>
#include <cstdint>
#include <span>

namespace vextor {

/// 1001 to 1946 are for the login, game and room servers, where the client sends the odd id N and receives N + 1;
/// 5001 to 5027 are for the battle logic, 5501 to 5521 its skill events.
enum class GameMessageDefine : int32_t {};

/// A record that travels by itself.
template <class T>
concept Message = std::same_as<decltype(T::messageId), const GameMessageDefine>;

struct ProtocolType;

/// The records and enums of one header, as a door hands them to the client.
struct MessageFamily {
  std::span<const ProtocolType* const> types;
  bool ofBattle = false;  // its records are the battle logic's, not the servers'
};

}  // namespace vextor

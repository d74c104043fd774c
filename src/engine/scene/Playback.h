// What an animation or a timeline does at its end.
#pragma once

namespace vextor {

enum class Playback { Once, Loop };

}  // namespace vextor

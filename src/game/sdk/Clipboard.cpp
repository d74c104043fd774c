/*
 * Picks the way to the clipboard by platform; callers get no result back.
 */
#include "game/sdk/Clipboard.h"

#include "engine/device/Device.h"
#include "game/sdk/AndroidImpl.h"

namespace vextor {

void CopyToClipboard(const std::string& text) {
  if (Device::Facts().platform == PlatformKind::Android) return AndroidImpl::CopyToBoardCast(text);
  Device::SetClipboard(text);
}

}  // namespace vextor

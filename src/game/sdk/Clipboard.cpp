#include "game/sdk/Clipboard.h"

#include "engine/device/Device.h"
#include "game/sdk/AndroidImpl.h"

namespace vextor {

void CopyToClipboard(const std::string& text) {
  Device::Facts().platform == PlatformKind::Android ? AndroidImpl::CopyToBoardCast(text) : Device::SetClipboard(text);
}

}  // namespace vextor

// The addresses of this device's own network interfaces.
#pragma once

#include <string>

namespace vextor {

/// Each is empty where the device has none, or will not tell. The loopback interface does not count.
struct LocalAddresses {
  static LocalAddresses Read();

  std::string ip, ipv6;  ///< the last of their family
  std::string mac;       ///< "0A1B2C3D4E5F": of the first interface that is up, else of the first of all
};

}  // namespace vextor

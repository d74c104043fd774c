/*
 * Walks once through the system's list of interface addresses and picks one IPv4, one IPv6 and one
 * hardware address. An interface has an entry for each of its addresses, so the three may come
 * from different interfaces.
 */
#include "engine/net/LocalAddresses.h"

#include <arpa/inet.h>
#include <boost/algorithm/hex.hpp>
#include <ifaddrs.h>
#include <net/if.h>
#include <netpacket/packet.h>

#include "engine/Owned.h"

namespace vextor {
namespace {

constexpr std::string_view tunnelsMac = "00000000000000E0";  // stands where a tunnel has none

std::string TextOf(int family, const void* address) {
  char text[INET6_ADDRSTRLEN]{};
  inet_ntop(family, address, text, sizeof text);
  return text;
}

std::string MacOf(const sockaddr_ll& link) {
  // Some kinds of link report a longer address than the field can hold.
  const size_t length = std::min<size_t>(link.sll_halen, sizeof link.sll_addr);
  const std::string mac = boost::algorithm::hex(std::string(link.sll_addr, link.sll_addr + length));
  return mac == tunnelsMac ? "" : mac;
}

}  // namespace

LocalAddresses LocalAddresses::Read() {
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return {};
  const Owned<ifaddrs, freeifaddrs> list(first);

  LocalAddresses found;
  std::string idleMac;
  for (const ifaddrs* entry = first; entry; entry = entry->ifa_next) {
    const sockaddr* address = entry->ifa_addr;
    // An interface may be listed without an address.
    if (!address || (entry->ifa_flags & IFF_LOOPBACK)) continue;
    if (address->sa_family == AF_INET) {
      found.ip = TextOf(AF_INET, &reinterpret_cast<const sockaddr_in*>(address)->sin_addr);
    } else if (address->sa_family == AF_INET6) {
      found.ipv6 = TextOf(AF_INET6, &reinterpret_cast<const sockaddr_in6*>(address)->sin6_addr);
    } else if (address->sa_family == AF_PACKET) {
      // The address of an interface that is down is only kept in reserve. An empty answer from
      // MacOf leaves the place open for the next interface.
      std::string& mac = entry->ifa_flags & IFF_UP ? found.mac : idleMac;
      if (mac.empty()) mac = MacOf(*reinterpret_cast<const sockaddr_ll*>(address));
    }
  }
  if (found.mac.empty()) found.mac = idleMac;
  return found;
}

}  // namespace vextor

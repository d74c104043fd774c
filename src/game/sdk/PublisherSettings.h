// What the publishers have assigned to this game. It stands in the build's settings file, beside the SystemConfig.
#pragma once

#include <map>
#include <string>
#include <vector>

namespace vextor {

struct PublisherIds {
  std::string merchant_id;
  std::string app_id;
  std::string server_id;     ///< the publisher's number of the zone
  std::string app_key;       ///< goes to the publisher's service and nowhere else
  std::string pz_server_id;  ///< joint operation only: the zone's number for the data service
};

struct PublisherSettings {
  /// What the file lacks is empty.
  static PublisherSettings Load();
  static PublisherIds IdsOf(std::string_view bridge) { return Load().publishers[std::string(bridge)]; }

  std::map<std::string, PublisherIds> publishers;  ///< by the name of the bridge
  std::vector<std::string> testLoginIps;           ///< of the zones 991 to 993
  std::string liveLoginUrl;                        ///< of zone 1
};

}  // namespace vextor

// What scripts may use of heroes, their skins and their requests.
#pragma once

namespace vextor {

class Client;

void ExportHero(Client& client);
/// The windows of combining, awakening, skins and the archive; a part of ExportHero.
void ExportCollectionWindows(Client& client);

}  // namespace vextor

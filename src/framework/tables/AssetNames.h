// The names of the tables' files as scripts ask for them: ConfigLoader.Instance:GetData(ConfigLoader.HERO_ASSET_NAME).
#pragma once

namespace vextor {

class Client;

void ExportAssetNames(Client& client);

}  // namespace vextor

#include "framework/tables/Tables.h"

#include "framework/Client.h"
#include "framework/resources/ResourceLoader.h"
#include "framework/tables/ConstantTables.h"
#include "framework/tables/DataManager.h"
#include "framework/tables/InterfaceTables.h"
#include "framework/tables/MaskWordDataSet.h"
#include "framework/tables/ScriptDictionary.h"
#include "framework/tables/ScriptTables.h"
#include "framework/tables/TextTables.h"

namespace vextor {

void AddTables(Client& client) {
  client.Manager<ScriptDictionaries>(Phase::InitOther);
  client.Manager<DataManager>(Phase::InitOther);
  client.Manager<MaskWordDataSet>(Phase::InitOther);
  ExportTables(client);

  client.Table<ConstantDataSet>();
  client.Table<ConstDataSet>();
  client.Table<DescriptionDataSet>();
  client.Table<ServerErrorDataSet>();
  client.Table<LocalizationDataSet>();
  client.Table<MultiLanguageDataSet>();
  client.Table<WindowPageDataSet>();
  client.Table<WindowMusicDataSet>();
  client.Table<LoadingDataSet>();
  client.Table<SpineReplaceDataSet>();
  client.Step(Phase::InitOther, [] {
    ResourceLoader::Instance().spineReplacements = [](auto& name) {
      return Table<SpineReplaceDataSet>().GetReplaceName(name);
    };
  });
}

}  // namespace vextor

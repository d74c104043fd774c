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

// This file shares its unit with some that include TableLoader.h. A recipe made here would lack the set's look-ups.
extern template struct TableLoader<ConstantDataSet>;
extern template struct TableLoader<ConstDataSet>;
extern template struct TableLoader<DescriptionDataSet>;
extern template struct TableLoader<ServerErrorDataSet>;
extern template struct TableLoader<LocalizationDataSet>;
extern template struct TableLoader<MultiLanguageDataSet>;
extern template struct TableLoader<WindowPageDataSet>;
extern template struct TableLoader<WindowMusicDataSet>;
extern template struct TableLoader<LoadingDataSet>;
extern template struct TableLoader<SpineReplaceDataSet>;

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

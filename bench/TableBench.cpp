/*
 * Measures generated tables in two ways: loading all of the client's tables from text, with the
 * memory this takes at its peak, and looking up single rows in one table of growing size. The
 * texts are made before the timed loops.
 */
#include <benchmark/benchmark.h>
#include <malloc.h>

#include <fstream>

#include "bench/ProcessMemory.h"
#include "framework/Client.h"
#include "game/Game.h"
#include "game/hero/HeroTables.h"
#include "tests/support/GeneratedTable.h"

namespace vextor {
namespace {

/// Should take under a second, and at its peak no more than four times the memory of the rows.
void TablesLoad200kRows(benchmark::State& state) {
  const LogCapture quiet;
  Client client;
  AddGame(client);
  size_t lists = 0;
  for (const TableRecipe* recipe : client.tables) lists += recipe->load("{}")->Lists().size();
  // Rounded up so that the total exceeds 200,000: 30 lists would get 6,667 rows each, 200,010 in
  // all.
  const int rowsPerList = 200'000 / lists + 1;

  std::vector<std::string> files;
  double rowBytes = 0;
  for (const TableRecipe* recipe : client.tables) {
    const GeneratedTable table(*recipe, rowsPerList);
    files.push_back(table.Text());
    rowBytes += table.cellBytes;
  }

  malloc_trim(0);
  // Writing 5 resets the peak that VmHWM reports to the present use; without it, the peak of
  // generating the texts would count.
  std::ofstream("/proc/self/clear_refs") << 5;
  const double before = StatusBytes("VmRSS:");
  for (auto _ : state) {
    std::vector<std::unique_ptr<TableSet>> sets;
    for (size_t i = 0; i < files.size(); ++i) sets.push_back(client.tables[i]->load(files[i]));
  }
  state.counters["rows"] = rowsPerList * lists;
  state.counters["rowsMB"] = rowBytes / 1e6;
  state.counters["peakPerRows"] = (StatusBytes("VmHWM:") - before) / rowBytes;
}
BENCHMARK(TablesLoad200kRows)->Unit(benchmark::kMillisecond);

/// Should not grow with the number of rows.
void TablesLookUp(benchmark::State& state) {
  const int rows = state.range();
  const TableRecipe& recipe = TableLoader<HeroDataSet>::Recipe();
  const auto set = recipe.load(GeneratedTable(recipe, rows).Text());
  int id = 0;
  // Steps of 7 share no factor with 100 or 10,000, so every id from 1 to `rows` is asked for
  // before one repeats.
  for (auto _ : state) benchmark::DoNotOptimize(Table<HeroDataSet>().GetHeroData(1 + (id = (id + 7) % rows)));
}
BENCHMARK(TablesLookUp)->Arg(100)->Arg(10'000);

}  // namespace
}  // namespace vextor

#include "game/chat/ChatTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<EmojiDataSet>;
template struct TableLoader<SystemChatDataSet>;
template struct TableLoader<ReportDataSet>;

}  // namespace vextor

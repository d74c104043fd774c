#include "game/mail/MailTables.h"

#include "framework/tables/LoadedTable.h"

namespace vextor {

template struct TableLoader<MailDataSet>;

}  // namespace vextor

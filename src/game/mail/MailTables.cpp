#include "game/mail/MailTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<MailDataSet> = Offer<&MailDataSet::GetMailData>;
template struct TableLoader<MailDataSet>;

}  // namespace vextor

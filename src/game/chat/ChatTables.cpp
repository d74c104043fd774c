#include "game/chat/ChatTables.h"

#include "framework/tables/TableLoader.h"

namespace vextor {

template <>
constexpr LookUps lookUpsOf<EmojiDataSet> = Offer<&EmojiDataSet::GetEmojiData>;
template struct TableLoader<EmojiDataSet>;
template struct TableLoader<SystemChatDataSet>;
template struct TableLoader<ReportDataSet>;

}  // namespace vextor

#include "game/gacha/GachaTables.h"

#include "engine/Random.h"
#include "framework/tables/LocalizedDataTool.h"
#include "framework/tables/TableLoader.h"

namespace vextor {

const GachaMusic* GachaDataSet::GetRandomMusic(int group) const {
  const RowSpan<GachaMusic> pieces = musicByGroup.Find(group);
  int total = 0;
  for (const GachaMusic* piece : pieces) total += piece->musicweight;
  int left = Random::Range(0, total);
  for (const GachaMusic* piece : pieces) {
    left -= piece->musicweight;
    if (left < 0) return piece;
  }
  return nullptr;
}

std::string GachaDataSet::GetRandomComment(int level) const {
  const RowSpan<GachaMusicComment> comments = commentsByType.Find(level);
  return comments.empty() ? "" : LocalizedDataTool::GetString(Random::Pick(comments)->comment_des);
}

std::string GachaDataSet::GetRandomComment() const {
  constexpr int commentTypes = 3;
  return GetRandomComment(1 + Random::Range(0, commentTypes));
}

void GachaDataSet::OnLoadFinished() {
  musicByGroup.EnterAll(GachaMusicList, &GachaMusic::musicpool);
  commentsByType.EnterAll(GachaMusicCommentList, &GachaMusicComment::commenttype);
}

template <>
constexpr LookUps lookUpsOf<GachaDataSet> =
    Offer<&GachaDataSet::GetPool, &GachaDataSet::GetPoolSecurity, &GachaDataSet::GetDefaultPoolSecurity,
          &GachaDataSet::GetRandomMusic, By<int>(&GachaDataSet::GetRandomComment),
          By<>(&GachaDataSet::GetRandomComment)>;
template struct TableLoader<GachaDataSet>;

}  // namespace vextor

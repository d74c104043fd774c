// How ServerChatData puts the system's lines into words.
#include "engine/LogSystem.h"
#include "engine/Text.h"
#include "engine/lua/Override.h"
#include "framework/GameEngine.h"
#include "framework/tables/LocalizedDataTool.h"
#include "game/chat/ChatTables.h"
#include "game/chat/ServerChatData.h"
#include "game/common/ShownLine.h"
#include "game/equipment/EquipmentTables.h"
#include "game/hero/HeroTables.h"
#include "game/room/RoomTables.h"
#include "game/room/ServerPreRoomList.h"

namespace vextor {
namespace {

std::string SenderOf(const ChatMessage& line) { return line.PlayerInfo ? ShownLine(line.PlayerInfo->name()) : ""; }

int IdParameter(const ChatMessage& line, size_t index) { return ParseNumber<int>(line.ChatParams[index]).value_or(0); }

template <class Row>
std::string TextIn(const Row* row, TextId Row::*column) {
  return row ? LocalizedDataTool::GetString(row->*column) : "";
}

/// The hero that a line of so many parameters begins with.
const HeroMainTableData* HeroIn(const ChatMessage& line, size_t parameters) {
  return line.ChatParams.size() == parameters ? Table<HeroDataSet>().GetHeroData(IdParameter(line, 0)) : nullptr;
}

std::optional<std::string> EquipmentName(int cardId, int affixId) {
  const auto& table = Table<EquipDataSet>();
  const EquipCardData* card = table.GetEquipCard(cardId);
  const EquipMainData* piece = card ? table.GetEquipMain(card->equipmainid) : nullptr;
  if (card && !piece) LogSystem::Error("cant not find equipTableData:{0}", card->equipmainid);
  if (!piece) return std::nullopt;
  return TextIn(table.GetEquipAffix(affixId), &EquipAffixAttrData::namedes) +
         TextIn(piece->suitid != 0 ? table.GetEquipSuit(piece->suitid) : nullptr, &EquipSuitData::suitnamedes) +
         LocalizedDataTool::GetEquip(piece->equiptype, piece->equippart);
}

std::string TeamRoomName(int dataId) {
  const RoomRows room(dataId);
  if (!room.roomData) {
    LogSystem::Error("cant not find teamid:{0}", dataId);
    return "";
  }
  return Format("{0}({1})", TextIn(room.indexData, &TeamIndexTableData::instance_des),
                TextIn(room.roomData, &TeamRoomTableData::difficulty_des));
}

/// Whether so many arguments fill all its placeholders: only its doubled braces may then be left.
bool FormatTakes(const std::string& format, size_t arguments) {
  const std::vector<FormatArg> blanks(arguments, "");
  return FormatList(ReplaceAll(format, "{{", ""), blanks).find('{') == std::string::npos;
}

}  // namespace

SystemLine ServerChatData::BuildSystemMessage(int row, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildSystemMessage>(this, row, line)) return *answer;
  const SystemChatTableData* kind = Table<SystemChatDataSet>().SystemChatList.Find(row);
  if (!kind) return {};
  const std::string format = LocalizedDataTool::GetString(kind->des);
  switch (row) {
    case SCT_PLAYER_AWARD_SSR:
    case SCT_PLAYER_AWARD_SR:
    case SCT_PLAYER_AWARD_UR: return BuildAwardStr(format, line);
    case SCT_PLAYER_AWAKE_HERO: return BuildAwakeStr(format, line);
    case SCT_EQUIP_STRENGTHEN12:
    case SCT_EQUIP_STRENGTHEN15: return BuildEquipStrongStr(format, line);
    case SCT_TEAM_INVITATION: return BuildTeamInviteStr(format, line);
    case SCT_GUILD_SETUP: return BuildGuildSetupStr(format, line);
    default: return BuildGuildStr(format, line);
  }
}

SystemLine ServerChatData::BuildAwardStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildAwardStr>(this, format, line)) return *answer;
  const HeroMainTableData* hero = HeroIn(line, 3);  // with its stars and level
  const bool special = hero && hero->issp == 1 && GameEngine::Instance().config.spTest;
  return {Format(special ? LocalizedDataTool::GetString("PLAYER_AWARD_SP") : format, SenderOf(line),
                 TextIn(hero, &HeroMainTableData::name), ""),
          SystemLine::Kind::News};
}

SystemLine ServerChatData::BuildAwakeStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildAwakeStr>(this, format, line)) return *answer;
  return {Format(format, SenderOf(line), TextIn(HeroIn(line, 1), &HeroMainTableData::name), ""),
          SystemLine::Kind::News};
}

SystemLine ServerChatData::BuildEquipStrongStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildEquipStrongStr>(this, format, line)) return *answer;
  const auto piece =
      line.ChatParams.size() == 3 ? EquipmentName(IdParameter(line, 0), IdParameter(line, 1)) : std::nullopt;
  return {Format(format, SenderOf(line), piece.value_or(""), piece ? ShownLine(line.ChatParams[2]) : ""),
          SystemLine::Kind::News};
}

SystemLine ServerChatData::BuildTeamInviteStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildTeamInviteStr>(this, format, line)) return *answer;
  const std::string room = line.ChatParams.size() == 2 ? TeamRoomName(IdParameter(line, 1)) : "";  // after its guid
  return {Format(format, SenderOf(line), room, ""), SystemLine::Kind::TeamInvitation};
}

SystemLine ServerChatData::BuildGuildSetupStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildGuildSetupStr>(this, format, line)) return *answer;
  const auto& names = line.ChatParams;
  return {names.size() < 2 ? "" : Format(format, ShownLine(names[0]), ShownLine(names[1]), ""), SystemLine::Kind::News};
}

SystemLine ServerChatData::BuildGuildStr(const std::string& format, const ChatMessage& line) const {
  if (auto answer = Overridden<&ServerChatData::BuildGuildStr>(this, format, line)) return *answer;
  if (!FormatTakes(format, line.ChatParams.size())) {
    LogSystem::Error("format string error:{0}", format);
    return {format, SystemLine::Kind::Guild};
  }
  std::vector<std::string> escaped;
  for (const std::string& parameter : line.ChatParams) escaped.push_back(ShownLine(parameter));
  return {FormatList(format, std::vector<FormatArg>(escaped.begin(), escaped.end())), SystemLine::Kind::Guild};
}

}  // namespace vextor

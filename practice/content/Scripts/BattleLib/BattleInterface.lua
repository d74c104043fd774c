-- The rules of the practice world's battles (docs/battle-library.md). Its host, the client or a server, calls the seven
-- functions below, and is known here only as BattleLuaInterface: OnMsgBack, BattleLog and Now.
local Definitions = require "BattleLib/Definitions"
local Room = require "BattleLib/Room"
local Wire = require "BattleLib/Wire"

local rooms, lastGuid = {}, 0

local nameOf = {}
for name, id in pairs(BattleMsgDefine) do nameOf[id] = name end

function Battle_InitManager() rooms = {} end
function Battle_ExitManager() rooms = {} end
function Battle_OnTick() end

function Battle_CreateRoom()
  lastGuid = lastGuid + 1
  rooms[lastGuid] = Room.new(lastGuid, lastGuid + (BattleSeed or 0))
  return lastGuid
end

function Battle_DestoryRoom(guid) rooms[guid] = nil end

-- Room 0 is the library itself.
function Battle_OnMsg(guid, id, bytes)
  local name = nameOf[id]
  if guid == 0 and Definitions[name] then
    Definitions[name](Wire.decode(name, bytes))
  elseif rooms[guid] and Room.on[name] then
    Room.on[name](rooms[guid], Wire.decode(name, bytes))
  elseif isUseDebug then
    BattleLuaInterface.BattleLog(("room %d ignores %s"):format(guid, name or id))
  end
end

-- Also called with the guids of battles that run elsewhere.
function Battle_TickRoom(guid)
  if rooms[guid] then rooms[guid]:tick() end
end

-- Turns the tables of Records.lua into protocol-buffer bytes and back.
local Wire = {}

local varintType, sizedType, floatType = 0, 2, 5
local wireTypes = {int = varintType, float = floatType}

local schema = {}
for name, text in pairs(require "BattleLib/Records") do
  local fields = {byNumber = {}}
  for number, key, kind, many in text:gmatch "(%d+) (%S+) (%w+)(%*?)" do
    local field = {number = tonumber(number), key = key, kind = kind, many = many == "*"}
    table.insert(fields, field)
    fields.byNumber[field.number] = field
  end
  schema[name] = fields
end

local function varint(n)
  local bytes = ""
  while n >> 7 ~= 0 do bytes, n = bytes .. string.char(n & 127 | 128), n >> 7 end
  return bytes .. string.char(n)
end

local function encodeValue(kind, value)
  if kind == "int" then return varint(value == true and 1 or value or 0) end
  if kind == "float" then return string.pack("<f", value) end
  if schema[kind] then value = Wire.encode(kind, value) end
  return varint(#value) .. value
end

function Wire.encode(name, record)
  local out = {}
  for _, field in ipairs(schema[name]) do
    local value = record[field.key]
    for _, entry in ipairs(field.many and value or {value}) do
      table.insert(out, varint(field.number << 3 | (wireTypes[field.kind] or sizedType)))
      table.insert(out, encodeValue(field.kind, entry))
    end
  end
  return table.concat(out) .. (record.unknown or "")
end

-- The number at `at`, and the place after it.
local function readVarint(bytes, at)
  local n, shift = 0, 0
  repeat
    local byte = assert(bytes:byte(at), "a record ends in the middle of a number")
    n, shift, at = n | (byte & 127) << shift, shift + 7, at + 1
  until byte < 128
  return n, at
end

local function readValue(wireType, bytes, at)
  if wireType == varintType then return readVarint(bytes, at) end
  if wireType == floatType then return string.unpack("<f", bytes, at) end
  local size, from = readVarint(bytes, at)
  assert(wireType == sizedType and size >= 0 and size <= #bytes - from + 1, "a record holds a broken field")
  return bytes:sub(from, from + size - 1), from + size
end

-- Lists are always there; any other field that did not come is nil.
function Wire.decode(name, bytes)
  local fields, record, at = schema[name], {unknown = ""}, 1
  for _, field in ipairs(fields) do record[field.key] = field.many and {} or nil end
  while at <= #bytes do
    local tag, from = readVarint(bytes, at)
    local value, after = readValue(tag & 7, bytes, from)
    local field = fields.byNumber[tag >> 3]
    if field and schema[field.kind] then value = Wire.decode(field.kind, value) end
    if not field then
      record.unknown = record.unknown .. bytes:sub(at, after - 1)
    elseif field.many then
      table.insert(record[field.key], value)
    else
      record[field.key] = value
    end
    at = after
  end
  return record
end

-- A period: the skill events of one moment, in the order in which the client plays them.
local Period = {}
Period.__index = Period

function Wire.period() return setmetatable({events = {}}, Period) end

-- `period:add("Heal", {...})`. The record is written at once, so it shows the state of this moment.
function Period:add(event, record)
  local name = "SkillEvent_" .. event
  table.insert(self.events, {msgType = BattleMsgDefine[name], eventMsg = Wire.encode(name, record)})
end

return Wire

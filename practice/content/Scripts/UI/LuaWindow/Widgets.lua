-- One of every widget that the windows share, filled from the player's own state. Each opens its tip.
local Widgets = {}

local gold, moonGrass, box = CommonEnum.GoldId, 46000001, 60000011
local items = {gold, 20000002, 40002001, 41002002, 43002001, 45003001, 50000201, 70000001, box}
local plume, morePlume = 2001201, 2001203

local function ShowUnits(ui, units, note)
  local heroes = units:GetNormalHeroList()
  HeroHead.Init(ui:Child("hero"), heroes[1])
  UnitHead.HoldForTip(ui:Child("hero"))
  ui:Child("hero"):Click(function() note(LocalizedDataTool.GetString("WIDGETS_HEAD_TAPPED")) end)
  for name, health in pairs{hurt = 250, fallen = -1} do
    HeroHead.Init(ui:Child(name), heroes[2])
    HeroHead.SetHp(ui:Child(name), 1000, health)
  end
  HeroHead.Init(ui:Child("nobody"), nil)
  HeroDevelopHead.Init(ui:Child("picked"), heroes[#heroes], true)
  MonsterHead.Init(ui:Child("monster"), 4001, 400101)
  LeaderHead.Init(ui:Child("leader"), units:GetLeaderHeroList()[1])
  GodbeastHead.Init(ui:Child("beast"), units:GetGodBeastList()[1])
  for _, name in ipairs{"picked", "monster", "leader", "beast"} do UnitHead.TapForTip(ui:Child(name)) end
  IconHeroCardMid.Init(ui:Child("drawn"), heroes[#heroes].info, true)
end

local function ShowItems(ui)
  local icons = ui:Child("icons"):Clear()
  for _, id in ipairs(items) do
    IconBase.Init(icons:Add(IconBase.GetResource(id // CommonEnum.TypeToItemCof)), id, 5, true, true)
  end
  ItemIcon.Init(ui:Child("needed"), moonGrass, 7, 3, false)
  ItemIcon.Init(ui:Child("short"), 20000002, 2, 5, true)
  for _, name in ipairs{"needed", "short"} do ItemIcon.TapForTip(ui:Child(name)) end
  BuffItemList.InitBuffList(ui:Child("buffs"))
end

local function ShowSkills(ui)
  local function show(name, level, open)
    local icon = ui:Child(name)
    SkillIcon.Init(icon, plume, level)
    icon:Click(function() open(icon) end)
  end
  show("skill", 0, SkillIcon.ShowSkillTip)
  show("levelled", 2, SkillIcon.ShowSkillMsgTip)
  show("awakening", 0, function(icon) SkillIcon.ShowSkillContrast(icon, plume, morePlume) end)
  ItemBless.Init(ui:Child("bless"), morePlume)
end

-- Each piece is offered to the first hero.
local function ShowPieces(ui, mirror)
  local pieces = mirror.bagData:GetAllEquip()
  ui:Child("pieces"):Rows(#pieces, function(index, icon)
    local piece = pieces[index + 1]
    EquipItem.Init(icon, piece, true)
    icon:Click(function()
      local hero = mirror.heroData:GetNormalHeroList()[1]
      UIManager.Instance:OpenEnforceWindow(EnforceWindowPage.EquipTipWindow,
                                           EquipTipWindowArgs{equip = piece, hero = hero, menu = EquipMenu.Actions})
    end)
  end)
end

local function Reward()
  local function blade(attack)
    local bonus = {propertytype = 2, addtype = 2, value = attack}
    return {id = 50000101, nums = 1, equip = {id = 50000101, guid = attack, star = 1, quality = 3, main_attr = bonus}}
  end
  return {normal = {items = {blade(11), blade(22)},
                    heroes = {{config_id = 20020, guid = 1, level = 1, star_level = 3}},
                    godbeasts = {{config_id = 3001, guid = 2, level = 1}}}}
end

function Widgets.OnInit(data)
  local window, windows, mirror = data.cself, UIManager.Instance, ServerDataManager.Instance
  window:Content("Widgets")
  local ui = window.ui
  local function note(text) ui:Child("note"):Text(ui:Child("note"):Text() .. text) end
  ShowUnits(ui, mirror.heroData, note)
  ShowItems(ui)
  ShowSkills(ui)
  ShowPieces(ui, mirror)
  for _, event in ipairs{MessageDefine.OnEquipEquipRet, MessageDefine.OnUnEquipEquipRet, MessageDefine.OnSellEquipRet} do
    window:LuaRegisterEvent(event, function() ShowPieces(ui, mirror) end)
  end

  ui:Child("btnClose"):Click(function() window:Close() end)
  ui:Child("reward"):Click(function() windows:ShowRewardWarning(Reward(), function() note(LocalizedDataTool.GetString("WIDGETS_TAKEN")) end) end)
  ui:Child("box"):Click(function() windows:ShowBoxReward(box) end)
  ui:Child("hint"):Click(function()
    local hint = LocalizedDataTool.GetString("WIDGETS_HOLD_A_HEAD")
    windows:OpenEnforceWindow(EnforceWindowPage.TipCommonWindow,
                              TipCommonArg{RootPos = {x = 496, y = 584}, Offset = {x = 0, y = -80}, Context = hint})
  end)
end

return Widgets

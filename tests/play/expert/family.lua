-- options: --player settled
-- Lives in a family: joins, gives, wishes, buys, builds, cooks, does missions and leads. Meanwhile the other members do
-- the same (`lib/relatives.lua`), and their leader gives the player posts or expels the player.
local expert, steps, family, errands = require("expert"), require("steps"), require("family"), require("errands")
local cat, relatives = require("cat"), require("relatives")
local any, answerIfAsked, press = expert.any, expert.answerIfAsked, family.press

local function need(condition) return condition or any({}) end
local function isMember() return UserBean.own():getFamilyId() > 0 end
local function isInVillage() return isMember() and Family_Inteface.getInstance() ~= nil end
local function me() return need(isMember() and TavrFamilyData.getInstance():getMineMemberInfo()) end
local function needRight(right) need(me():isOfficer() and me():may(right)) end
local function mission() return UserBean.own().gameData.familyBlock.familyMission end

-- Opens the dialog of a building.
local function open(slot, dialog)
  need(isMember())
  if not isInVillage() then family.enter() end
  family.tapBuilding(slot)
  waitFor(dialog)
  wait(0.8)
end

-- Scrolls to a random entry that `suits` accepts, and returns its row.
local function anyRow(grid, suits)
  local wanted = any(grid:getDataList(), suits)
  return steps.row(grid, function(entry) return entry == wanted end):get(GridItem)
end

local function tapPart(row, part)
  steps.tapNode(row[part].node)
  answerIfAsked()
end

-- ---- medals

local medals = {
  count = function(data) return data.familyBlock.badge end,
  set = function(data, count) data.familyBlock.badge = count end,
}

local function give(kind, currency)
  return function()
    local more = math.random(0, 5)
    expert.pay(currency, function()
      open(Family_Map.bank, "FamilyBank")
      need(reach(kind .. "/Button/But_Mid178"))
      press(kind .. "/Button/But_Mid178")
      for _ = 1, more do tap("FamilyBankQian/More") end
      local amount = tonumber(textOf("FamilyBankQian/Amount"))
      press("FamilyBankQian/Button/But_Mid178")
      return amount
    end)
  end
end

local function giveGoods()
  open(Family_Map.bank, "FamilyBank")
  press(any({ "Plain", "Fine" }, function(kind) return reach(kind .. "/Button/But_Mid178") end) .. "/Button/But_Mid178")
  press("Bundle" .. math.random(0, 2) .. "/Button/But_Mid178")
end

local function wish()
  expert.pay(medals, function()
    open(Family_Map.wishPool, "FamilyHope")
    local price = tonumber(textOf("Wish/Price"))
    press("FamilyHope/Wish")
    return price
  end)
end

local function buyOffer()
  local place = math.random(8)
  expert.pay(medals, function()
    open(Family_Map.shop, "FamilyShop")
    local card = need(FamilyShopInteface.instance.grid.node:children()[place]):get(FamilyShopItem)
    need(not card.obj_Finish:active())
    tapPart(card, "paintNode")
    return card.shopDef.price
  end)
end

local function exchangeMedals()
  local goods = any(Fm_PShopDef.datas, function(row) return row.UnlockRange == 0 end)
  expert.pay(medals, function()
    open(Family_Map.shop, "FamilyShop")
    press("FamilyShop/But_Big237")
    local grid = UIHelp.getNofityContainsType(FamilyPShop).grid
    local card = anyRow(grid, function(entry) return entry.defBean.ID == goods.ID end)
    local price = expert.priceOn(card.butPrice)
    tapPart(card, "butPrice")
    if find("FamilyMutiDuiDialog") then press("FamilyMutiDuiDialog/Button/Confirm") end
    return price
  end)
end

-- ---- buildings

local function sell()
  needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  open(Family_Map.store, "FamilyStore")
  steps.tapNode(anyRow(FamilyStoreInteface.getInstance().grid).node:child("Sell"))
  press("FamilyStoreSellDialog/Confirm")
end

local function build()
  needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  open(Family_Map.builders, "FamilyBuild")
  local underWay = family.data().building.upgradeType
  local row = anyRow(FamilyBuildDialog.getInstance().grid, function(entry)
    return underWay == -1 or entry.buildType == underWay
  end)
  tapPart(row, underWay == -1 and "but_Upgrade" or "but_AddSpeed")
  if find("FamilyWorkSpaceSelect") then press("FamilyWorkSpaceSelect/Start/But_Big237") end
  if find("FamilyBuildUpgradeSuccess") then press("FamilyBuildUpgradeSuccess/Confirm") end
  answerIfAsked()
end

-- ---- the kitchen

local function openKitchen()
  need(isMember() and family.data().building.kitchenLevel > 0)
  open(Family_Map.kitchen, "FamilyWorkSpace")
  return FamilyWorkSpaceInteface.instance.items
end

local function cook()
  local bench = any(openKitchen(), function(one) return one.type > 0 and not one.seq end)
  tapPart(bench, "zuobut")
  errands.pick(function(girl) return girl:getEnergyLimit() > 50 end)
  steps.tapNode(bench.but)
  waitFor("FamilyWorkSpaceMenu")
  steps.tapNode(anyRow(FamilyWorkSpaceMenu.instance.grid, function(entry) return entry.dishBean:isUnlocked() end).node)
  tapPart(FamilyWorkSpaceMenu.instance, "zuocaibut")
end

local function collect()
  tapPart(any(openKitchen(), function(one) return one.lingbut.node:active() end), "lingbut")
end

-- Rebuilds a workbench, or finishes that at once.
local function rebuild()
  needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  openKitchen()
  press("Manage/But_Mid178")
  local rows = FamilyWorkSpaceRebuildList.instance.items
  local underWay = any(rows, function(row) return row.chongjianbut.node:active() or row.jiasubut.node:active() end)
  if underWay.jiasubut.node:active() then return tapPart(underWay, "jiasubut") end
  tapPart(underWay, "chongjianbut")
  local dialog = FamilyWorkSpaceReBuild.instance
  steps.tapNode(any(dialog.icon, function(one) return not one.zhezhao:active() end).node)
  tapPart(dialog, "zuocaibut")
end

-- ---- missions

local function openBoard()
  need(isMember())
  UIHelp.showFamilyTaskBarInteface()
  waitFor("Scroll View/Grid/Item")
  wait(0.8)
  return FamilyTaskPanel0.instance
end

local function pressAtNotice(path)
  return function()
    steps.tapNode(anyRow(openBoard().grid).node)
    need(reach(path))
    press(path)
    answerIfAsked()
  end
end

local function uncover()
  expert.pay(expert.crystals, function()
    local board = openBoard()
    local now = UserBean.getCurrTimeMM()
    steps.tapNode(anyRow(board.grid, function(entry) return entry.missionnotice.showTime > now end).node)
    local price = expert.priceOn(board.jiasubut)
    steps.tapNode(board.jiasubut.node)
    return price
  end, 1)
end

local function giveUp()
  need(isMember() and mission().templateId ~= -1)
  openBoard()
  press("GiveUp/But_Big237")
  answerIfAsked()
end

local function finishMission()
  need(isMember() and mission().templateId ~= -1)
  steps.onBothSides(function(data) data.familyBlock.familyMission.status = PomTask.FINISHED end)
  steps.tapNode(openBoard().finishmissionbut.node)
end

-- ---- the hall

local function pressInHall(button)
  return function()
    need(isMember())
    if not isInVillage() then family.enter() end
    family.openHall()
    need(reach("FamilyHole/Left/" .. button))
    press("FamilyHole/Left/" .. button)
    answerIfAsked()
  end
end

local function answerApplication()
  needRight(PomFamilyMember.FAMILY_AUTH_MAIL)
  pressInHall("Mail")()
  local function isApplication(row) return row.button2 end
  tapPart(any(FamilyHoleMailIntefac.getInstance().grid:getTransList(), isApplication), any({ "button1", "button2" }))
end

local function manage(button)
  return function()
    need(me():isOfficer())
    pressInHall("Manager")()
    tapPart(anyRow(FamilyHoleGroupInteface.getInstnce().grid), button)
    steps.close("FamilyHoleGroup")
  end
end

local function grantRight()
  need(me():leads())
  pressInHall("Permission")()
  steps.tapNode(any(anyRow(FamilyHolePermissionInteface.getInstance().grid).state).node)
  steps.close("FamilyHolePermission")
end

local function anyName() return "甜品" .. math.random(99999) end

local function rename()
  needRight(PomFamilyMember.FAMILY_AUTH_INTRO)
  local name = anyName()
  expert.pay(expert.crystals, function()
    pressInHall("Edit")()
    tap("FamilyHoleRevise/Input0")
    steps.answerKeyboard(name)
    answerIfAsked()
    return 300
  end)
end

-- ---- joining

local function openList()
  need(not isMember())
  family.tapClub()
  waitFor("FamilyCenter/Right/Group/Scroll View/Grid/MemberItem")
  wait(0.5)
end

local function apply()
  steps.onBothSides(function(data) data.userData.quit_family_time = 0 end)  -- as a day after leaving another family
  openList()
  press("FamilyCenter/Right/But_Big237")
  steps.close("FamilyCenter")
  jump(0.02)  -- the town's families accept after a minute
  waitFor(isMember, 40)
end

local function found()
  local name = anyName()
  expert.pay(expert.crystals, function()
    openList()
    press("FamilyCenter/Left/Create")
    steps.fill("FamilyCreateDialog/Input0/PwdInput", name)
    steps.fill("FamilyCreateDialog/Input1/PwdInput", "一起做蛋糕")
    steps.press("创建")
    return 300
  end)
end

-- ---- all deeds

local deeds = {
  { "applies to a family", apply },
  relatives.deeds[1],
  relatives.deeds[2],
  relatives.deeds[3],
  { "gives coins", give("Coins", expert.coins) },
  { "gives crystals", give("Crystals", expert.crystals) },
  { "gives goods", giveGoods },
  { "makes a wish", wish },
  { "buys from the shop", buyOffer },
  { "exchanges medals", exchangeMedals },
  { "sells materials", sell },
  { "builds", build },
  { "cooks", cook },
  { "collects a dish", collect },
  { "rebuilds a workbench", rebuild },
  { "locks a mission", pressAtNotice("Free/Lock/But_Small104") },
  { "frees a mission", pressAtNotice("Locked/Lock/But_Small104") },
  { "removes a mission", pressAtNotice("Free/Remove/But_Big237") },
  { "uncovers a mission", uncover },
  { "accepts a mission", pressAtNotice("Free/Accept/But_Big237") },
  { "gives a mission up", giveUp },
  { "finishes a mission", finishMission },
  { "answers an application", answerApplication },
  { "expels a member", manage("but_KickOut") },
  { "changes a post", manage("but_Take") },
  { "grants a right", grantRight },
  { "renames the family", rename },
}
table.move(relatives.deeds, 4, #relatives.deeds, #deeds + 1, deeds)  -- the last one is that the player is expelled
table.move({
  { "founds a family", found },
  { "dissolves the family", pressInHall("Release") },
  { "keeps the family", pressInHall("CentleRelease") },
  { "impeaches the leader", pressInHall("Accuse") },
  { "leaves the family", pressInHall("Exit") },
}, 1, 5, #deeds + 1, deeds)

local function expectSameFamily()
  for _ = 1, 30 do
    if cat.isHosted or not cat.isCalm or not isInVillage() or not relatives.difference() then return end
    wait(1)
  end
  expect(false, "the village never shows what the server has: " .. relatives.difference())
end

for _, deed in ipairs(deeds) do
  local act = deed[2]
  deed[2] = function()
    act()
    expectSameFamily()
    if math.random(2) == 1 then expert.goBack() end  -- otherwise the player goes on in the open window
  end
end

expert.play(function(data)
  for _, one in ipairs(data.storageBlock.materialCategory.materials) do one.sum = 100 end  -- leaves room for more
  data.familyBlock.badge = 9000
  data.familyBlock.donateTimesList = {}
end, deeds, isInVillage)

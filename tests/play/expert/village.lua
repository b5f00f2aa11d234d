-- options: --player settled
-- Gives to the family, spends medals, builds, and cooks in the family's kitchen. The other members do so, too, and are
-- sometimes a little faster than the player (`lib/other_family_members.lua`).
local expert, family, errands = require("expert"), require("family"), require("errands")
local steps, member, otherMembers = require("steps"), require("family_member"), require("other_family_members")
local any, need, press, open = expert.any, expert.need, family.press, member.open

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
    member.tapPart(card, "paintNode")
    return card.shopDef.price
  end)
end

local function exchangeMedals()
  local goods = any(Fm_PShopDef.datas, function(row) return row.UnlockRange == 0 end)
  expert.pay(medals, function()
    open(Family_Map.shop, "FamilyShop")
    press("FamilyShop/But_Big237")
    local grid = UIHelp.getNofityContainsType(FamilyPShop).grid
    local card = expert.anyRow(grid, function(entry) return entry.defBean.ID == goods.ID end)
    local price = expert.priceOn(card.butPrice)
    member.tapPart(card, "butPrice")
    if find("FamilyMutiDuiDialog") then press("FamilyMutiDuiDialog/Button/Confirm") end
    return price
  end)
end

-- ---- buildings

local function sell()
  member.needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  open(Family_Map.store, "FamilyStore")
  steps.tapNode(expert.anyRow(FamilyStoreInteface.getInstance().grid).node:child("Sell"))
  press("FamilyStoreSellDialog/Confirm")
end

local function build()
  member.needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  open(Family_Map.builders, "FamilyBuild")
  local underWay = family.data().building.upgradeType
  local row = expert.anyRow(FamilyBuildDialog.getInstance().grid, function(entry)
    return underWay == -1 or entry.buildType == underWay
  end)
  member.tapPart(row, underWay == -1 and "but_Upgrade" or "but_AddSpeed")
  if find("FamilyWorkSpaceSelect") then press("FamilyWorkSpaceSelect/Start/But_Big237") end
  if find("FamilyBuildUpgradeSuccess") then press("FamilyBuildUpgradeSuccess/Confirm") end
  expert.answerIfAsked()
end

-- ---- the kitchen

local function workbench(suits)
  need(member.isIn() and family.data().building.kitchenLevel > 0)
  open(Family_Map.kitchen, "FamilyWorkSpace")
  return any(FamilyWorkSpaceInteface.instance.items, suits)
end

local function cook()
  local bench = workbench(function(one) return one.type > 0 and not one.seq end)
  member.tapPart(bench, "zuobut")
  errands.pick(function(girl) return girl:getEnergyLimit() > 50 end)
  steps.tapNode(bench.but)
  waitFor("FamilyWorkSpaceMenu")
  local menu = FamilyWorkSpaceMenu.instance
  steps.tapNode(expert.anyRow(menu.grid, function(entry) return entry.dishBean:isUnlocked() end).node)
  member.tapPart(menu, "zuocaibut")
end

-- Collects a dish, even if the player has to come back an hour later.
local function collect()
  local bench = workbench(function(one) return one.seq end)
  if not bench.lingbut.node:active() then
    jump(1)
    wait(1)
  end
  member.tapPart(bench, "lingbut")
end

-- Rebuilds a workbench, or finishes that at once.
local function rebuild()
  member.needRight(PomFamilyMember.FAMILY_AUTH_BUILDING)
  workbench()
  press("Manage/But_Mid178")
  local row = any(FamilyWorkSpaceRebuildList.instance.items, function(one)
    return one.chongjianbut.node:active() or one.jiasubut.node:active()
  end)
  if row.jiasubut.node:active() then return member.tapPart(row, "jiasubut") end
  member.tapPart(row, "chongjianbut")
  local dialog = FamilyWorkSpaceReBuild.instance
  steps.tapNode(any(dialog.icon, function(one) return not one.zhezhao:active() end).node)
  member.tapPart(dialog, "zuocaibut")
end

member.play(function(data)
  -- Leaves room in the store for what the shop sells.
  data.storageBlock.addStorageLengthTimes = 5
  for _, one in ipairs(data.storageBlock.materialCategory.materials) do one.sum = 100 end
  data.familyBlock.badge = 9000
  data.familyBlock.donateTimesList = {}
end, {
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
}, otherMembers.work)

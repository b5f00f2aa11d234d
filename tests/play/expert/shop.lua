-- options: --player settled
-- Buys mystic goods, coins, packages, VIP gifts, capsules, cans and ingredients.
local expert, steps, hesitation = require("expert"), require("steps"), require("hesitation")
local market, shops, stock = require("market"), require("shops"), require("stock")
local any, decide = expert.any, hesitation.decide
local TICKET = expert.item(PellixStatic.TYPE_RECURIT, PellixStatic.ID_RECURIT_THEME)

local function record() return UserBean.own().gameData end

-- ---- the mystic shop

local function openMysticShop()
  UIHelp.showLimitShop()
  market.ready(LimitShopInteface)
end

local function buyMysticGoods()
  openMysticShop()
  local place = any({ 1, 2, 3, 4, 5, 6 }, function(one) return not LimitShopInteface.itemList[one].isSold end)
  local goods = MysticShopDef.datas[LimitShopInteface.itemList[place].itemId + 1]
  expert.pay(expert.currency(goods.CurrencyType), function()
    openMysticShop()
    tap("Good" .. place - 1 .. "/UIDovPlayer")
    return decide()
  end)
end

local function renewMysticGoods()
  expert.pay(expert.crystals, function()
    openMysticShop()
    tap("Time/Reflush")
    return decide()
  end)
end

-- ---- coins, packages and VIP gifts

local function buyCoins()
  local pack = math.random(0, 5)
  expert.pay(expert.crystals, function()
    UIHelp.showShopRecharge()
    tap("Pack" .. pack .. "/Buy")
    return decide()
  end)
end

local function packages()
  UIHelp.showShopRecharge():setShowTabIndex(2)
  wait(0.6)
  return Panel_Package.instance.grid
end

local function buyPackage()
  local package = any(packages():getDataList()).defBean
  local dialog = package.CurrencyType == Statics.TYPE_CRYSTALS and "PackageBuyCrystalDialog" or "PackageBuyDialog"
  expert.pay(expert.currency(package.CurrencyType), function()
    steps.tapNode(steps.row(packages(), function(one) return one.defBean == package end):child("Buy"))
    local button = waitFor(dialog .. "/Buy")
    if not expert.isRehearsing() and find("Bar_Count/Max") then tap("Bar_Count/" .. any { "Add", "Max" }) end
    wait(0.1)
    local price = expert.priceOn(button:get(PellixButtonCurrency))
    hesitation.hesitate()
    steps.tapNode(button)
    return price
  end)
end

local function buyVipGift()
  local level = any({ 1, 2, 3, 4, 5, 6, 7, 8 }, function(one)
    return one <= UserBean.own():getVipLevel() and not UserBean.own():vipGiftGetted(one)
  end)
  local crystalsInGift = VIP.datas[level + 1].Price / 2
  expert.pay(expert.crystals, function()
    local dialog = UIHelp.showVipDialog()
    wait(0.6)
    dialog:turnTo(level)
    tap("buyGift/Buy")
    return decide()
  end, crystalsInGift)
end

-- ---- ingredients

local function slot(isSoldOut)
  return any(record():getMatshopBlock().items, function(one)
    return not one.isLock and isSoldOut == (one.cooldownTime > UserBean.getCurrTimeMM())
  end)
end

local function buyIngredient()
  local wanted = slot(false)
  expert.pay(expert.currency(wanted.currencyType), function()
    UIHelp.showMaterialShop()
    local price = tonumber(stock.card(wanted.itemId):child("Currency/Price"):get(Label):text())
    hesitation.hesitate()
    stock.tapIngredient(wanted.itemId)
    return price
  end)
end

local function restock()
  local wanted = slot(true)
  expert.pay(expert.crystals, function()
    UIHelp.showMaterialShop()
    stock.tapIngredient(wanted.itemId)
    wait(0.6)
    local price = expert.priceOn(MaterialBuyDialog.getInstance().but_Supply)
    steps.press("补货")
    if not expert.isRehearsing() and steps.button("确定") then steps.press("确定") end
    return price
  end, 1)
end

local function buyAllIngredients()
  slot(false)
  UIHelp.showMaterialShop()
  steps.tapNode(MaterialShopInteface.getInstance().buyallbut.node)
  decide()
end

local function enlargeIngredientShop()
  local step = any { MainIngreCommodityDef.datas[record():getMatshopBlock().shopLevel + 1] }
  expert.pay(expert.coins, function()
    UIHelp.showMaterialShop()
    wait(0.6)
    tap("Bottom/Updata")
    wait(0.6)
    local button = steps.button("补齐") or steps.button("填充")
    if button and math.random(2) == 1 then
      steps.tapNode(button)
      decide()
    end
    steps.press("升级")
    return step.Gold
  end)
end

-- ---- cans and capsules

local function buyCan()
  local can = any(shops.list(6, 0):getDataList()).bean
  expert.pay(expert.currency(can.CurrencyType), function()
    local card = steps.row(shops.list(6, 0), function(one) return one.bean == can end)
    steps.tapNode(card:get(Shop_Item_Props).button_Buy.node)
    return decide()
  end)
end

-- `tickets` is what the draw takes, or nil if it's paid with money.
local function drawCapsules(button, tickets)
  return function()
    local theme = any(ThemePoolTypeDef.datas)
    expert.pay(tickets and TICKET or expert.currency(theme.currencyType), function()
      UIHelp.showFurnitureRobot(theme.Id)
      wait(0.6)
      tap("FurnitureRobot/" .. button)
      return tickets or decide()
    end)
  end
end

-- ---- each round

for _, field in ipairs { "matshop", "packageTimes", "userData.vip_reward" } do table.insert(expert.sameFields, field) end

local vipLevel, room = 8, 400  -- `room` is for how many items the warehouse has room

expert.play(function(data)
  if data == record() and not expert.isRehearsing() then vipLevel, room = math.random(0, 20), math.random(0, 60) end
  data.userData.vip_exp = VIP.datas[vipLevel + 1].Exp
  for level = 1, 20 do data.userData.vip_reward[level + 1] = false end
  data.packageTimesList:clear()
  for _, one in ipairs(data.storageBlock.materialCategory.materials) do one.sum = 0 end
  data.storageBlock.storageItemList:clear()
  for material = 14, 17 do stock.set(data, Statics.TYPE_BUILDMATERIAL, material, 10) end
  TICKET.set(data, 50)
  local free = data.storageBlock:getStorageItemLimitSum() - data.storageBlock:getStorageItemSum()
  stock.set(data, Statics.TYPE_BUILDMATERIAL, stock.BRICKS, 10 + math.max(free - room, 0))
end, {
  { "buys mystic goods", buyMysticGoods },
  { "renews the mystic goods", renewMysticGoods },
  { "buys coins", buyCoins },
  { "buys a package", buyPackage },
  { "buys a VIP gift", buyVipGift },
  { "buys an ingredient", buyIngredient },
  { "has an ingredient restocked", restock },
  { "buys all ingredients", buyAllIngredients },
  { "enlarges the ingredient shop", enlargeIngredientShop },
  { "buys cans", buyCan },
  { "draws a capsule", drawCapsules("One") },
  { "draws ten capsules", drawCapsules("Ten") },
  { "draws a capsule with a ticket", drawCapsules("Button_Card", 1) },
  { "comes back later", hesitation.letTimePass },
})

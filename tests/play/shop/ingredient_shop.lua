-- The player buys ingredients one by one and all at once, has the shop filled again, and upgrades it.
local steps, stock = require("steps"), require("stock")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
local FLOUR, EGGS, LEMONS, TEA = 0, 1, 9, 11

local function held(id) return user:getStorageMaterialCount(id) end
local function says(id, path) return stock.card(id):child(path):get(Label):text() end
local function shows(id, path) return stock.card(id):child(path):active() end
local function setCoins(coins) steps.onBothSides(function(data) data.userData.coinsPro = coins end) end

-- ---- one ingredient

tap("Normal/TempShop")
local flour, coins, crystals = held(FLOUR), user:getCoins(), user:getCrystals()
stock.tapIngredient(FLOUR)
steps.waitForToast("获得面粉x10")
expect(user:getCoins() == coins - 100 and says(FLOUR, "Card/Count") == "拥有:" .. flour + 10,
  "ten portions of flour cost 100 coins")
wait(2.5)
expect(shows(FLOUR, "Card/Finish") and says(FLOUR, "Time/Label"):find("03:5"),
  "bought flour is sold out for four minutes")
expect(find("Title1/Right") and not find("Title1/Left") and not find("Title2/Right"),
  "arrows are shown only where the list goes on")
shot("ingredient_shop.png")

stock.tapIngredient(FLOUR)
wait(0.5)
shot("ingredient_restock.png", "MaterialShop")
steps.press("补货")
waitFor("MaterialBuyDialog/TotlePrice")
expect(user:getCrystals() == crystals - 4, "restocking four minutes early costs 4 crystals")
shot("ingredient_restocked.png", "MaterialShop")
steps.press("确定")
waitFor(function() return held(FLOUR) == flour + 20 end)
jump(0.1)
wait(0.5)
expect(shows(FLOUR, "Currency") and not shows(FLOUR, "Card/Finish"), "the flour is on sale again after four minutes")

stock.tapIngredient(LEMONS)
steps.waitForToast("食材未解锁，请提升食材商店等级")
expect(says(LEMONS, "Card/Lock/Label") == "商店Lv.2解锁", "a locked ingredient says which level of the shop it needs")
local place = stock.card(TEA):worldPosition().x
stock.tapIngredient(TEA)
steps.waitForToast("获得茶叶x8")
wait(0.5)
expect(math.abs(MaterialShopInteface.getInstance().gridBase:getTransList()[8]:worldPosition().x - place) < 1,
  "a purchase doesn't scroll the list")

server.refuseNext(X10602Request, 100)
stock.tapIngredient(EGGS)
steps.waitForToast("商品冷却中")

-- ---- all at once, as far as there are coins and room

local function readPriceOfAll()
  steps.tapNode(MaterialShopInteface.getInstance().buyallbut.node)
  wait(0.5)
  local price = 0
  for _, slot in ipairs(user.gameData.matshopBlock.items) do
    local isForCoins = slot.currencyType == Statics.TYPE_COINS and not slot.isLock
    if isForCoins and slot.cooldownTime <= UserBean.getCurrTimeMM() then price = price + slot.price end
  end
  local question = TutoriaInteface.object_tipDialog:get(Tip).tipLoop.text
  expect(question:find("@金币x" .. price .. "[", 1, true), "the question names the price of all ingredients")
  shot("ingredient_all.png", "MaterialShop")
  return price
end
local function buyAll()
  readPriceOfAll()
  steps.press("是")
end
local function restockAt(moment)
  steps.onBothSides(function(data)
    for _, slot in ipairs(data.matshopBlock.items) do slot.cooldownTime = moment end
  end)
end
restockAt(0)
local flourComesAt = UserBean.getCurrTimeMM() + 2000
steps.onBothSides(function(data) data.matshopBlock:getMatShopItem_ById(FLOUR).cooldownTime = flourComesAt end)
setCoins(9999)
local price = readPriceOfAll()
wait(2)
steps.press("是")
waitFor(function() return user:getCoins() < 9999 end)
expect(user:getCoins() == 9999 - price and shows(FLOUR, "Currency"),
  "flour that came in while the question was open isn't bought or paid")
waitFor("Reward")
wait(1)
shot("ingredient_bought.png", "MaterialShop")
steps.takeReward()
restockAt(0)
setCoins(250)
buyAll()
steps.waitForToast("金币不足，无法购买全部食材。")
expect(user:getCoins() == 50, "with 250 coins, flour and eggs are bought, and nothing after them")
local bought = find("Reward/Reward"):get(UIRewardInteface).reward
expect(#bought == 2 and bought[1].id == FLOUR and bought[2].id == EGGS, "the reward lists what was bought")
steps.takeReward()

setCoins(500)
local room = user:getShelfStoreCapacity() - user:getStorageSheflAllCount()
steps.onBothSides(function(data) data.storageBlock:getMaterial(FLOUR):addSum(room - 15) end)
buyAll()
waitFor(function() return user:getCoins() == 380 end)
steps.takeReward()
steps.press("确定")
waitFor("GoodShelfUpgradeDialog/title0")
expect(GoodShelfInteface.getInstance().type == GoodShelfInteface.TYPE_STORE,
  "with a full warehouse the player can go to its upgrade")
steps.press("取消")
tap("GoodShelf/close")

-- ---- upgrading the shop to level 2: two bricks and 1000 coins

steps.onBothSides(function(data)
  steps.setLevel(data, 3)
  stock.giveBricks(data, 5)
end)
tap("Bottom/Updata")
wait(0.5)
shot("ingredient_upgrade.png", "MaterialShop")
steps.press("升级")
steps.waitForToast("金币不足，需要1000现有380")
setCoins(1000)
steps.press("升级")
steps.waitForToast("食材商店升级成功，新到了柠檬")
shot("ingredient_new.png", "MaterialShop")
local first = MaterialShopInteface.getInstance().gridBase.scrollView.node:parent():worldPosition().x - 450
expect(MaterialShopInteface.getInstance().gridBase:getTransList()[8]:worldPosition().x > first,
  "the new ingredient is scrolled into view")
expect(user:getCoins() == 0 and user:getItemSum(Statics.TYPE_BUILDMATERIAL, stock.BRICKS) == 3,
  "the upgrade has cost 1,000 coins and two bricks")
expect(textOf("Bottom/Lv") == "Lv.2" and shows(LEMONS, "Currency") and says(FLOUR, "Card/Count/Label") == "x14",
  "the shop has level 2, lemons and larger portions")

crystals = user:getCrystals()
tap("Bottom/Updata")
steps.press("填充")
steps.press("确定")
waitFor("PullOver")
expect(user:getItemSum(Statics.TYPE_BUILDMATERIAL, stock.BRICKS) == 0 and user:getCrystals() == crystals,
  "the button puts in the player's bricks and costs no crystals")
steps.press("取消")

-- ---- the reminder; the highest level; the tutorial

tap("Bottom/UserProtocol")
UIUntils.isMaterialNotice = true
UIUntils.readInfo()
expect(not UIUntils.isMaterialNotice, "the choice not to be reminded is saved")

user.gameData.matshopBlock.shopLevel = PellixStatic.MAXLevel_MaterialShop
MaterialShopInteface.refreshShop()
tap("Bottom/Updata")
expect(textOf("Bottom/Lv") == "Lv.12 (Max)" and not UIHelp.showMaterialUpgrade(),
  "at the highest level there is no further upgrade")
steps.waitForToast("食材商店已达到最高等级")

Teaching.teachflag, Teaching.teachstep, Teaching.teachshicai = true, 20, StorageMaterial()
Teaching.teachshicai.id = FLOUR
NetSender.sendMaterial_Buy(M_MainIngreDef.datas[1], user.gameData.matshopBlock.items[1])
Teaching.teachflag = false
expect(Teaching.teachshicai.sum == 10 and shows(FLOUR, "Card/Finish"),
  "in the tutorial, flour is bought without the server")

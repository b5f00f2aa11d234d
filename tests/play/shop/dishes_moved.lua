-- The player moves dishes, throws them away and offers them at the market, and enlarges the store.
local steps, stock = require("steps"), require("stock")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
local CAKE, FLOUR = 0, 0
local ROW, COUNT = "GoodShelf/Center/Menu/Scroll View/Content/Grid/MenuItem", "MenuItem/botBarOper/"
local INGREDIENT = "GoodShelf/Center/Material/Scroll View/Content/Grid/MaterialItem"

-- Puts this many cakes into the store, and fills the cabinet with cakes except for `free` places.
local function arrange(stored, free)
  local room = user:getShelfCapacity()
  steps.onBothSides(function(data)
    local cakes = data.storageBlock:getShelfDish(CAKE)
    cakes.sum = room - free
    data.storageBlock.container:clear()
    data.storageBlock.container:add(cakes)
    data.storageBlock:getStorageDish(CAKE).sum = stored
  end)
  wait(0.5)
end
local function stored() return user:getStorageDishCount(CAKE) end
local function waitForStored(count) waitFor(function() return stored() == count end) wait(0.2) end
local function choose(row, button)
  tap(row)
  tap("GoodShelf_Handle/" .. button)
  wait(0.5)
end
-- How much of today's task is done, which asks for dishes that are collected or put on sale.
local function putUpToday(data)
  local STACKS = 200
  for _, task in ipairs(data.taskBlock.dailies) do if task.monitorType == STACKS then return task.nowValue end end
end
local function expectCount(count, why) expect(textOf(COUNT .. "GoodCount") == "x" .. count, why) end

-- ---- moving as many as possible, by the arrow on a dish

steps.openDishes()
tap("GoodShelf/swit_Store")
arrange(7, 4)
tap(ROW .. "/up")
steps.waitForToast("成功上架到橱柜")
expect(stored() == 3, "as many dishes are moved as the cabinet has room for")
expect(putUpToday(user.gameData) == 1 and putUpToday(server.dataOf()) == 1,
  "moving dishes counts for the day's task, in the game and on the server")
wait(0.2)
tap(ROW .. "/up")
steps.waitForToast("橱柜已满，无法上架")
choose(ROW, "storeDish/MoveShelf")
steps.waitForToast("橱柜已满")
expect(not find("GoodShelf_Handle") and not find(COUNT .. "GoodCount"),
  "with a full cabinet there is no dialog for choosing a number")

-- ---- moving a chosen number

arrange(12, 5)
choose(ROW, "storeDish/MoveShelf")
shot("shelves_move.png", "GoodShelf")
tap(COUNT .. "addBut")
expectCount(5, "the chosen number can't exceed the room in the cabinet")
for _, case in ipairs { { "-3", 0 }, { "9", 5 }, { "2", 2 }, { "两", 2 } } do
  tap(COUNT .. "GoodCount")
  steps.answerKeyboard(case[1])
  expectCount(case[2], "number after typing " .. case[1])
end
arrange(12, 1)
steps.press("确定")
steps.waitForToast("橱柜容量不足")
tap(COUNT .. "reduceBut")
steps.press("确定")
waitForStored(11)

-- ---- the server's reply still has the portion that a waitress carries; the game must not show it again

arrange(12, 5)
local inCabinet = user:getShelfDishItem(CAKE).sum
local portion = Served.carry(user.gameData, user:getShelfDishItem(CAKE))
user.gameData.storageBlock:subShelfDish(CAKE, 1)
choose(ROW, "storeDish/Drop")
steps.press("确定")
waitForStored(11)
NetSender.sendStoreMove_Shelf(CAKE, 2, nil)
waitForStored(9)
expect(user:getShelfDishItem(CAKE).sum == inCabinet + 1,
  "the portion that is being served isn't shown in the cabinet again")
Served.finishPortion(portion, false)

-- ---- throwing away from the cabinet

tap("GoodShelf/swit_Shelf")
choose(ROW, "shelfDish/Drop")
tap(COUNT .. "reduceBut")
expectCount(1, "the lowest number is 1")
local held
hold(COUNT .. "addBut", 1, function() held = tonumber(textOf(COUNT .. "GoodCount"):sub(2)) end)
expectCount(held, "lifting the finger after holding a button adds nothing more")
expect(held >= 20 and held <= 25, "a held button adds one a frame after 300 ms: 20 to 25 within a second, not " .. held)
shot("shelves_drop.png", "GoodShelf")
steps.onBothSides(function(data) data.storageBlock:getShelfDish(CAKE).sum = 6 end)
wait(0.1)
expectCount(1, "the number is lowered when guests have eaten the dishes meanwhile")
steps.press("确定")
waitFor(function() return user:getShelfDishItem(CAKE).sum == 5 end)
choose(ROW, "shelfDish/MoveToStore")
expectCount(5, "the whole stack is selected at first")
steps.onBothSides(function(data) data.storageBlock:getShelfDish(CAKE).sum = 4 end)
wait(0.1)
expectCount(4, "the number is lowered when a guest has eaten one")
tap(COUNT .. "reduceBut")
steps.press("确定")
waitForStored(12)
arrange(9, user:getShelfCapacity() - 5)

server.refuseNext(X10904Request, 100)
tap(ROW .. "/down")
steps.waitForToast("甜品不足")
expectError("the link was cut")
server.cutAt(X10904Request)
tap(ROW .. "/down")
steps.waitForToast("登录成功", 30)
agree()
waitForStored(14)
steps.tapNode(find(ROW))
expect(not find("GoodShelf_Handle"), "a free place in the cabinet has no buttons")

-- ---- ingredients

tap("GoodShelf/swit_Store")
tap("GoodShelf/Bottom/IconGroup/item5")
local flour = user:getStorageMaterialCount(FLOUR)
choose(INGREDIENT, "material/Drop")
tap(COUNT .. "addBut")
steps.press("确定")
waitFor(function() return textOf(INGREDIENT .. "/Count") == "x" .. flour - 2 end)
choose(INGREDIENT, "material/Sell")
steps.waitForToast("市场尚未开放，需要餐厅等级达到13级")

-- ---- enlarging the store: 5 bricks and 2 planks, from level 4 on

tap("GoodShelf/Bottom/Capacity/Add")
steps.press("升级")
steps.waitForToast("餐厅等级未达到")
steps.press("取消")
steps.onBothSides(function(data)
  steps.setLevel(data, 13)
  stock.giveBricks(data, 7)
end)
tap("GoodShelf/Bottom/Capacity/Add")
wait(0.5)
shot("store_upgrade.png", "GoodShelf")
local function marked(cell) return find("title0/" .. cell .. "/Count/Label"):get(Label):text() end
expect(marked("Item0") == "[388a3e]5/5" and marked("Item1") == "[ff5757]0/2" and not find("title0/Item2"),
  "the dialog marks in green what the player has, and in red what is missing")
steps.press("升级")
steps.waitForToast("材料不足")
local crystals = user:getCrystals()
steps.press("补齐")
expect(textOf("Tip/textbg"):find("3来补齐"), "the missing materials cost 3 crystals")
steps.press("确定")
waitFor("PullOver")
wait(0.5)
shot("store_upgrade_filled.png", "GoodShelf")
steps.press("升级")
steps.waitForToast("升级成功")
expect(user:getShelfStoreCapacity() == 1500 and user:getCrystals() == crystals - 3,
  "the larger store has cost 3 crystals")
expect(user:getItemSum(Statics.TYPE_BUILDMATERIAL, stock.BRICKS) == 2, "the bricks are taken once")

-- ---- an ingredient is offered at the first free place of the player's stall

local led
function NetSender.sendMarket_CheckSelfMarket(done) done(nil) end
function Market.showGoodList() end
function Market.showOwnStall() led = "stall" end
function UIHelp.showMarketSelectDialog(_, ingredient, _, _, place) led = ingredient.id == FLOUR and place end
for _, case in ipairs { { { 0, 2 }, 1 }, { { 0, 1, 2, 3, 4 }, "stall", true }, { { 0, 1, 2, 3, 4 } } } do
  user.gameData.goods:clear()
  for _, place in ipairs(case[1]) do
    local lot = PomMarketItem()
    lot.marketIndex, lot.isSold = place, place == 0 and case[3] == true
    user.gameData.goods:add(lot)
  end
  led = nil
  choose(INGREDIENT, "material/Sell")
  expect(led == case[2], "selling an ingredient leads to the place " .. tostring(case[2]))
end
steps.waitForToast("无法出售，市场没有空余位置。")

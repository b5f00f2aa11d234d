-- options: --player rich
-- Every list of the warehouse; furniture is sold and placed, and each kind of item is used, opened or sold.
local steps, warehouse = require("steps"), require("warehouse")
local store, show, card = warehouse.screen, warehouse.show, warehouse.card
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local function has(type, id) return user:getItemSum(type, id) end

local takeReward = steps.takeReward

-- ---- furniture
for icon, name in pairs({ [0] = "stoves", "lounge", "floors", [4] = "themes" }) do
  show(icon, 0)
  shot(name .. ".png", "GridList")
end
show(0, 0)
local list = store().grid:getScrollPanel()
local place = list:position().x
drag("GridList/StoreGoodItem/UIDovPlayer", -400, 0, 0.6)
wait(0.5)
expect(list:position().x < place - 200 and not find("PlayerPushShow"),
  "scrolling with a finger on a card doesn't open its bubble")
show(0, 0)
function GameData:getMaxKitchenSum() return 1 end
tap("GridList/StoreGoodItem/but_put")
waitFor("Tip/textbg")
GameData.getMaxKitchenSum = nil
expect(textOf("Tip/textbg"):find("无法设置更多的工作台"), "no more stoves can be placed than allowed")
tap("Tip/But_Big237")

show(0, 2)
local tables, coins = card(6, 0), user:getCoins()
local stored = tables.bean:getAvailableSum()
tap("Wanted/but_sell")
local lessOnes = 0
function StoreSellDialog:onEvent_but_reduceCount(button)
  lessOnes = lessOnes + 1
  StoreSellDialog.original.onEvent_but_reduceCount(self, button)
end
tap("StoreSellDialog/Bar_Count/Reduce")
expect(lessOnes == 1, "the dialog calls a handler that a patch has replaced")
local sale = StoreSellDialog.instance
expect(sale.maxCount == stored and sale.selectCount == stored - 1,
  "a patch can read the dialog's numbers by their names")
sale.selectCount = 1
wait(0.1)
local priceOfOne = tonumber(textOf("StoreSellDialog/Bar_Price"))
sale.selectCount = stored - 1
wait(0.6)
expect(tonumber(textOf("StoreSellDialog/Bar_Price")) == priceOfOne * (stored - 1),
  "the price follows a number that a patch has set")
shot("sell.png", "GridList")
local offer = tonumber(textOf("StoreSellDialog/Bar_Price"))
server.refuseNext(SellFurnitureRequest, Response.FAILED)
tap("StoreSellDialog/Confirm")
wait(0.5)
expect(textOf("StoreSellDialog/Bar_Count/Label_Count") == tostring(stored - 1),
  "a refused sale keeps the chosen number")
tap("StoreSellDialog/Confirm")
waitFor(function() return not find("StoreSellDialog") end)
card(6, 0)
expect(textOf("Wanted/Label_Remain") == "1" and user:getCoins() == coins + offer,
  "all but one table are sold at the shown price")
tap("Wanted/but_sell")
server.refuseNext(SellFurnitureRequest, Response.FAILED)
server.delay(1)
tap("StoreSellDialog/Confirm")
wait(0.3)
expect(user:getFurnitureSum(6, 0) == 0, "the last table isn't counted while its sale is pending")
server.delay(0)
wait(1.5)
back()
wait(0.6)
expect(card(6, 0) and user:getFurnitureSum(6, 0) == 1, "after a refused sale the last table is listed again")

-- ---- items
show(5, 3)
shot("materials.png", "GridList")
local storage = user.gameData.storageBlock
local largest = storage.itemStorageLevel
storage.itemStorageLevel = 1
tap("Capacity/Add")
waitFor("StoreItemLimit")
wait(0.6)
shot("more_room.png", "GridList")
back()
storage.itemStorageLevel = largest
card(66, 14)
coins = user:getCoins()
tap("Wanted/Sell")
offer = tonumber(textOf(waitFor("StoreSellDialog") and "StoreSellDialog/Bar_Price"))
server.delay(9)
tap("StoreSellDialog/Confirm")
wait(0.2)
server.delay(0)
wait(5.3) -- the busy sign disappears, and the player goes elsewhere
back()
wait(0.5)
show(5, 4)
show(5, 3)
card(66, 14)
tap("Wanted/Sell")
takeReward()
-- The dialog must be gone, or the player could confirm the same sale again.
waitFor(function() return not find("StoreSellDialog") end, 2)
expect(has(66, 14) == 0 and not find("Wanted") and user:getCoins() == coins + offer,
  "the card of the sold bricks is gone, and they are paid")

show(5, 2)
shot("packages.png", "GridList")
card(39, 0)
tap("Wanted/Use")
takeReward()
expect(has(39, 0) == 0, "a single package is opened without a dialog")
card(39, 4)
tap("Wanted/Use")
local choice = waitFor("GiftOpen"):get(GiftOpen) or UIHelp.getNofityContainsType(GiftOpen)
wait(0.3)
local at = choice.gridAdapter.itemList[2].node:worldPosition()
tapAt(at.x, at.y)
shot("choice.png", "GridList")
local hats = has(34, 0)
tap("GiftOpen/But_Big237")
takeReward()
expect(has(34, 0) == hats + 1, "the player gets the chosen present")
card(34, 0)
shot("costume.png", "GridList")

-- ---- items for a girl
local function openPicker()
  tap("Wanted/Use")
  waitFor("StaffListGiven")
  wait(0.6)
  return StaffListGiven.getInstance().grid.itemList[1].node
end
local function pickFirstGirl() tapOn(openPicker()) end
pickFirstGirl()
waitFor(function() return has(34, 0) == hats end)
expect(user:getCostumeSet(34, 0), "the girl has the hat, and the warehouse doesn't")
wait(1)

local SHARD_BOX, CHERRY, SCOOTER = 12, 3, 1
local function give(record)
  record.storageBlock:getItem(39, 3).sum = 4
  record.storageBlock:addItem(StorageItem(19, SCOOTER, 1))
end
give(user.gameData)
server.change(user:getUserId(), give)
show(5, 3)
show(5, 2)
local surprises = has(39, 3)
card(39, 3)
tap("Wanted/Use")
waitFor("StoreUserDialog")
wait(0.6)
shot("several.png", "GridList")
tap("StoreUserDialog/Confirm")
takeReward()
expect(has(39, 3) < surprises, "several packages are opened at once")
card(39, SHARD_BOX)
tap("Wanted/Use")
waitFor("GiftStaffPiece")
wait(0.6)
shot("shards.png", "GridList")
local shards = has(37, CHERRY)
tap("GiftStaffPiece/GridList/GridList/Item/But_Big237")
takeReward()
expect(has(37, CHERRY) == shards + 10, "the player gets ten pieces of the chosen girl")
card(19, SCOOTER)
expect(not find("Wanted/Sell"), "the card for a vehicle can't be sold")
local rentedUntil = user.gameData.takeoutBlock:getRides(SCOOTER).rentTime
tap("Wanted/Use")
steps.waitForToast("道具使用成功")
expect(has(19, SCOOTER) == 0 and user.gameData.takeoutBlock:getRides(SCOOTER).rentTime > rentedUntil,
  "the card lengthens the vehicle's rent")

show(5, 0)
for _, girl in ipairs(user:getStaffList()) do girl.bean.energy = 20 end
local function offeredFor(can)
  card(40, can)
  tap("Wanted/Use")
  waitFor("StaffListGiven")
  wait(0.6)
  local resting, all = 0, StaffListGiven.getInstance().backupsourceStaffList
  for _, girl in ipairs(all) do resting = resting + (girl:getWorkType() == UserStaff.TYPE_STAFFROOM and 1 or 0) end
  tap("StaffListGiven/CloseButton")
  wait(1)
  return resting
end
expect(offeredFor(8) > 0 and offeredFor(9) == 0,
  "resting girls are offered the plain can, and not the one that helps at work")
local cans = has(40, 9)
card(40, 9)
local girlsCard = openPicker()
for given = 1, 2 do
  steps.tapTwice(girlsCard)
  expect(has(40, 9) == cans - given, "a double tap on a girl's card gives her one can, and the next tap another one")
end
UIHelp.removeAllNotification(true)
wait(2)

show(5, 4)
card(77, 61)
tap("Wanted/Use")
steps.fill("Count/PwdInput", "开业@大吉")
tap("FireWorksCreateDialog/But_Big237")
steps.waitForToast("不能使用@、颜色标记和换行")
steps.fill("Count/PwdInput", "开业大吉")
wait(1.5)
shot("light.png", "GridList")
tap("FireWorksCreateDialog/But_Big237")
waitFor("FireWorksDialog")
wait(1.9)
shot("fireworks.png")
expect(has(77, 61) == 98 and not store(), "one firework is used up, and the dialogs have closed")
waitFor(function() return not find("FireWorksDialog") and not find("FireWorksShodow") end, 6)

show(5, 4)
card(84, 19)
tap("Wanted/Use")
steps.waitForToast("投食箱摆放成功")
expect(MapLayer.getInstance().fishbox.node:active(), "the feeding box stands in front of the restaurant")

wait(1)
show(0, 3)
tap("GridList/StoreGoodItem/but_put")
waitFor(require("arranging").inHand)
expect(not store(), "the warehouse closes when a piece is taken from it")

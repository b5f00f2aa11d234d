-- Furniture from the shop is placed in the room, paid in the cart and saved on the server. Also what can go wrong on
-- the way.
local steps, fingers, arranging, shops = require("steps"), require("fingers"), require("arranging"), require("shops")
fingers.keepRoomStill()
local user = steps.enterRestaurant()
local map = MapLayer.getInstance()
local TABLE, CHAIR = 6, 7

local function chooseAgain(tab, list, title)
  tap("FixUp/Shop")
  shops.turnTo(tab, list)
  shops.buy(title)
end
-- After each piece that is put down the next one is offered; the last of these is put away.
local function putDown(cells)
  for _, cell in ipairs(cells) do
    arranging.dragTo(cell[1], cell[2])
    arranging.press("gou")
  end
  arranging.press("del")
end
local function cart() return ShopCartInteface.getInstance() end
local function row(place) return cart().goodGrid:getTransList()[place] end
local function total() return textOf("botBar/coinBar/Label") end

-- Makes nothing locked, and the first two tables a group that shares one card.
for _, design in ipairs({ F_TableDef.datas[2], F_ChairDef.datas[2], F_DecoDef.datas[2] }) do design.UnlockLv = 1 end
F_TableDef.datas[1].GroupId, F_TableDef.datas[2].GroupId = 0, 0

-- ---- a table from the dialog for a group, and two chairs
shops.open()
shops.turnTo(1, 2)
shops.buy("草莓圆桌")
wait(0.6)
tapOn(ShopFurniturePicker.instance.gridAdapter:getTransList()[2].button_Buy.node)
waitFor(arranging.inHand)
wait(0.6)
expect(not find("Shop/ContentGroup") and not find("ShopFurniturePicker"),
  "choosing a piece closes the shop and the dialog for a group")
putDown({ { 24, 25 } })
chooseAgain(1, 3, "贝壳椅")
putDown({ { 24, 26 }, { 22, 25 } })

-- ---- opening the cart only to look at it changes nothing
tap("FixUp/ShopCar")
wait(0.6)
expect(total() == tostring(320 + 2 * 160), "the cart has the price of all unpaid pieces")
shot("cart.png")
tap("ShopCart/CloseButton")
wait(0.5)
expect(map.configflag and map:getJiaJuByPos(22, 25),
  "after closing the cart the player is still rearranging, with the new chair")

-- ---- the player removes one chair, and the server refuses the purchase: the next try doesn't remove another one
local coins, chairs = user:getCoins(), map:getJiaJuNum(JiaJu.JJK_YIZI)
arranging.leave(true)
waitFor("ShopCart/botBar")
wait(0.6)
local chairRow = row(1).bean.type == CHAIR and row(1) or row(2)
tapOn(chairRow.node:child("botBarOper/addBut"))
tapOn(chairRow.node:child("botBarOper/reduceBut"))
expect(total() == "480", "the number can't exceed the pieces that were placed")
server.refuseNext(BuyFurnitureRequest, 1006)
tap("botBar/Buy")
steps.waitForToast("无法扣除游戏币")

-- ---- the purchase is paid over a link that breaks, but the room isn't saved: the button then only saves
expectError("the link was cut")
server.cutAt(BuyFurnitureRequest)
server.refuseNext(UpdateFurnituresRequest, 1007)
tap("botBar/Buy")
waitFor("botBar/Confirm", 30)
wait(0.5)
shot("cart_empty.png")
tap("botBar/Confirm")
arranging.waitUntilOver()
expect(map:getJiaJuNum(JiaJu.JJK_YIZI) == chairs - 1, "one chair was removed in the cart")
expect(coins - user:getCoins() == 480, "the furniture is paid once")
agree()

-- ---- closing the cart on the way out leads back to the rearranging, with all changes
local room = arranging.describeRoom()
shops.open()
shops.turnTo(3, 3)
shops.buy("圆球小树")
waitFor(arranging.inHand)
putDown({ map:getJiaJuByPos(22, 25) and { 24, 26 } or { 22, 25 } })
arranging.leave(true)
tap("ShopCart/CloseButton")
wait(0.5)
expect(map.configflag and map:getJiaJuByPos(22, 25),
  "after closing the cart the player is still rearranging, with the new piece")
arranging.leave(false)
arranging.waitUntilOver()
expect(arranging.describeRoom() == room, "leaving without saving restores the room")

-- ---- for a blueprint the cart only buys the furniture, and places none
Shops.showCart({ F_TableDef.datas[2], F_ChairDef.datas[1] }, { 2, 4 }, false)
wait(0.6)
tapOn(row(2).node:child("Del"))
steps.answer(true)
tap("botBar/Buy")
steps.waitForToast("购买成功")
expect(user:getFurnitureSum(TABLE, 1) == 2 and coins - user:getCoins() == 480 + 640,
  "the bought tables are in the warehouse")

-- ---- bought pieces count for goals, even if they aren't placed
local BALCONY, BALCONY_PIECES_BOUGHT = 15, 190
F_SecondFloor.datas[1].UnlockLv = 1
steps.onBothSides(function(data)
  data.userData.coinsPro = 10000
  data.taskBlock.achievementTasks[1].monitorType = BALCONY_PIECES_BOUGHT
end)
Shops.showCart({ F_SecondFloor.datas[1] }, { 3 }, false)
wait(0.6)
tap("botBar/Buy")
waitFor(function() return user:getFurnitureSum(BALCONY, 0) == 3 end)
expect(user:getAchievement()[1].nowValue == 3, "all three pieces count for the achievement")

-- options: --player settled
-- The shop's tabs and cards, its limits, a group of designs, and cans of energy.
local steps = require("steps")
local shops = require("shops")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local shop = shops.open()
expect(shop.tabIndex == 1 and shop.gridIndex == 0, "the shop opens with the stoves")
shot("stoves.png")
function GameData:getMaxKitchenSum() return 6 end
shops.buy("薄荷烤炉")
waitFor("Tip/textbg")
wait(0.5)
expect(textOf("Tip/textbg"):find("无法设置更多的工作台"), "no stove is sold to a player who has as many as allowed")
tap("Tip/But_Big237")
wait(0.5)

for _, page in ipairs({ { 1, 1, "cabinets" }, { 1, 3, "chairs" }, { 2, 0, "lounge" }, { 3, 1, "walls" }, { 4, 0, "counters" },
                        { 5, 0, "expansions" }, { 6, 0, "cans" } }) do
  shops.turnTo(page[1], page[2])
  shot(page[3] .. ".png")
end

-- ---- cans are paid at once, without the cart
local cans, crystals = user:getItemSum(40, 8), user:getCrystals()
shops.buy("元气罐头")
steps.answer(false)
shops.buy("元气罐头")
wait(0.5)
shot("can_question.png", "Shop")
steps.answer(true)
steps.waitForToast("购买成功")
expect(user:getItemSum(40, 8) == cans + 1 and user:getCrystals() == crystals - 20, "a can costs 20 crystals")
server.refuseNext(BuyItemsRequest, 101)
shops.buy("元气罐头")
steps.answer(true)
steps.waitForToast("价格错误")

-- ---- the next two sizes of the restaurant; the player has level 22
shops.turnTo(5, 0)
expect(shops.titles() == "店面13×12 店面13×12 店面13×13 店面13×13", "two sizes are listed, each for two currencies")
expect(shops.lockOf("店面13×12") == "等级达到Lv.23解锁", "a locked size says which level it needs")
shops.buy("店面13×12")
steps.waitForToast("等级或满意度未达到解锁条件")

-- ---- the reply to an extension is late: the player has opened the shop again meanwhile, and is choosing a chair
for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockLv, size.UnlockGPLimit = 1, 0 end
server.delay(9)  -- longer than the busy sign blocks the screen
shops.buy("店面13×12")
tap("Shop/TopTitle/TitleBack")
shops.open()
shops.turnTo(1, 3)
steps.waitForToast("升级餐厅成功")
server.delay(0)
wait(0.5)
expect(Shops.isShopScreenShown(), "the late reply doesn't close the shop that was opened again")

-- ---- an outer wall that the player owns isn't sold again, and the first counter is never sold
shops.turnTo(3, 4)
expect(not shops.titles():find("草莓奶油屋"), "the outer wall that the player has isn't listed")
shops.turnTo(4, 0)
expect(shops.titles():find("^薄荷外卖窗口 蜂蜜外卖窗口"), "the first counter isn't listed, as everybody has it")
shop:setTypeItemID(0, 1)
expect(shops.titles() == "按摩椅 街机", "a list without a tab has the new furniture for the upper floor")

-- ---- a group shares one card, which shows its pictures in turn
shops.turnTo(3, 5)
local group = shops.card("草莓屏风")
expect(#group.bean == 2 and group.label_Count:text() == "" and not shops.titles():find("薄荷屏风"),
  "the two folding screens of a group share one card")
waitFor(function() return group.showPaintIndex == 1 end, 6)
shot("screens.png")
shops.buy("草莓屏风")
waitFor("ShopFurniturePicker")
wait(0.5)
shot("picker.png", "Shop")
hold("Grid/Shop_Item_2Value/UIDovPlayer", 0.5, function()
  expect(find("PlayerPushShow"), "a design in the group has a bubble that explains it")
end)
waitFor(function() return not find("PlayerPushShow") end, 3)
tap("ShopFurniturePicker/CloseButton")
wait(0.5)

-- ---- a sale, and a design that needs a higher level
local stored, last, chair = F_ChairDef.datas[2], F_ChairDef.datas[4], F_ChairDef.datas[9]
chair.Discount, chair.StartTime, chair.EndTime, last.UnlockLv = 0.5, "202703100000", "202703110000", 23
shops.turnTo(1, 3)
expect(shops.card(stored.Name).button_Buy.label_Price:text() == "0",
  "a chair that the player has in the warehouse is placed for nothing")
local cheap, locked = shops.card(chair.Name), shops.card(last.Name)
expect(cheap.button_Buy.label_Price:text() == "340" and cheap.label_Discount:text() == "[ff0000][s]680[/s]",
  "the design on sale costs half, with the old price struck out")
expect(not locked.button_Buy.node:active() and shops.lockOf(last.Name) == "Lv.23解锁",
  "a design for a higher level can't be bought and says which level it needs")
shot("sale.png")

-- ---- leaving
local warehouse
function Warehouse.showList(tab, list) warehouse = tab .. "/" .. list end
tap("ContentGroup/EnterStore")
expect(warehouse == "0/3" and not find("Shop/ContentGroup"), "the shop's button opens the warehouse with the same list")
local left
Shops.showList(0, 1, function(code) left = code end)
expect(shop.tabIndex == 0 and shop.gridIndex == 1, "the shop opens with a list that has no tab")
tap("Shop/TopTitle/TitleBack")
expect(left == 0 and MapLayer.getInstance().pmap.node:active(),
  "the callback is called when the shop closes, and the restaurant is shown")

-- ---- widgets that only scripts use
local sheet = steps.newSheet({ r = 1, g = 0.97, b = 0.92, a = 1 })
local top = PrefabLoader.addCopy(sheet, "Shop/ShopTopItem", -300, 0):get(ShopTopItem)
local side = PrefabLoader.addCopy(sheet, "Shop/ShopLeftItem", 0, 0):get(ShopLeftItem)
PrefabLoader.addCopy(sheet, "Shop/Shop_ValueItem", 320, 0):get(Shop_ValueItem):setBean(2, 35)
local chosen = 0
top:setItemID(3) top:setItemName("家具") top:setItemChange(true, function(id) chosen = chosen + id end)
side:setItemID(4) side:setItemName("礼包") side:setToggleSelect(true, function(id) chosen = chosen + id end)
expect(chosen == 7 and not top.label.node:active(),
  "both tabs call their callbacks at once, and the title isn't shown yet")
wait(0.6)
expect(top.label.node:active() and side.label:alpha() == 1, "the title is shown after the tab has grown")
shot("tabs.png")

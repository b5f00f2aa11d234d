-- options: --player settled
-- The cards of the themes, a capsule machine with its odds, and buying an outer wall.
local steps, shops, draws, arranging = require("steps"), require("shops"), require("draws"), require("arranging")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local CATS, TICKET = 2, 53
local cats = ThemePoolTypeDef.datas[CATS + 1]
cats.Discount, cats.StartTime, cats.EndTime = 0.85, "202703100000", "202703110000"  -- in the game and on the server

-- ---- the machine
local machine = UIHelp.showFurnitureRobot(CATS)
wait(0.6)
expect(textOf("Grid/Item/Title") == "午睡猫橱柜" and textOf("One/Button/labelPrice") == "26",
  "the rarest prize comes first, and the price on sale is rounded up to 26")
shot("machine_sale.png", "OneLabel", "TenLabel")
tap("FurnitureRobot/Odds")
wait(0.6)
expect(textOf("GongShiDialog/Content"):find("午睡猫橱柜*1    3.00%", 1, true), "the list of odds has the rarest prize")
shot("odds.png", "FurnitureRobot")
tap("GongShiDialog/But_Big237")
wait(0.5)

local crystals = user:getCrystals()
tap("FurnitureRobot/Ten")
steps.answer(true)
draws.waitForButton()
shot("ten.png", "FurnitureRobot")
expect(textOf("StaffRecruit10Show/Title/Title") == "扭蛋结果", "the title speaks of capsules, and not of girls")
draws.confirm()
expect(crystals - user:getCrystals() == 230 and user:getThemeModules(CATS) > 2, "ten draws cost 230 crystals on sale")

local prizes
for _, set in ipairs(user:getFurnitureSetList(Statics.TYPE_CHAIR)) do prizes = set:isNewed() and set or prizes end
local function keepAll(place)
  for _, piece in ipairs(prizes.furnitures) do piece.useType = place end
end
expect(Warehouse.getFurnitureTipCount(prizes.type) == 1, "the warehouse is marked for the chairs just won")
keepAll(StorageFurniture.USE_IN_CAFE)
expect(Warehouse.getFurnitureTipCount(prizes.type) == 0,
  "the mark is gone when all the new chairs are in the restaurant")
keepAll(StorageFurniture.NOT_IN_USE)

crystals = user:getCrystals()
tap("FurnitureRobot/Ten")
wait(0.5)
cats.StartTime = ""
steps.answer(true)
wait(0.5)
expect(textOf("Tip/textbg"):find("270") and user:getCrystals() == crystals,
  "if the sale ends while the question is open, the player is asked again with the full price")
steps.answer(false)
tap("FurnitureRobot/Button_Card")
draws.confirm()
wait(0.5)
expect(user:getItemSum(63, TICKET) == 19 and textOf("Button_TenCard/Button/labelPrice") == "19/10",
  "a single draw has cost one ticket")
shot("machine.png")
server.refuseNext(X11108Request, 101)
tap("FurnitureRobot/Button_TenCard")
steps.waitForToast("主题类型不合法")
tap("FurnitureRobot/CloseButton")
wait(3)

-- ---- the cards
cats.StartTime = "202703100000"
local visited
function NetSender.sendVisit(userId) visited = userId end
shops.open()
shops.turnTo(3, 7)
expect(shops.titles():match("^月夜 .* 猫咪 %((%d+)/13%)$") == tostring(user:getThemeModules(CATS)),
  "the newest theme comes first, and the cards count the player's pieces")
shot("themes.png")
local card = shops.card(("猫咪 (%d/13)"):format(user:getThemeModules(CATS)))
cats.StartTime = ""
wait(0.1)
expect(card.node:child("Sprite/Label"):get(Label):text() == "30",
  "the open card changes to the full price when the sale ends")
tap("GridList/ThemeItem")
expect(visited == 104, "a theme's card leads to its showroom")

-- ---- an outer wall is sold once
shops.turnTo(3, 4)
shot("houses.png")
shops.buy("焦糖猫猫屋")
waitFor("Bottom/FixUp")
wait(1)
shot("house.png")
visited = nil
tap("FixUp/Shop")
shops.turnTo(3, 7)
tap("GridList/ThemeItem")
steps.waitForToast("正在布置中，不能访问主题店")
expect(not visited, "a showroom can't be visited while rearranging")
tap("Shop/TopTitle/TitleBack")
arranging.leave(true)
tap("botBar/Buy")
arranging.waitUntilOver()
shops.open()
shops.turnTo(3, 4)
expect(not shops.titles():find("焦糖猫猫屋") and MapLayer.getInstance().weiqiangbeanindex == 3,
  "the bought outer wall isn't listed any more")

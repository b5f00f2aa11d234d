-- options: --player settled
-- Furnishing a girl's room: trying pieces, the preview, buying, refusals, furniture that she owns, clearing the room.
local steps, inRoom = require("steps"), require("room")
steps.keepGuestsAway()
local user = steps.waitForRoom()
require("stock").buyIngredient()
local girl = user:getStaff(5) -- owns wardrobe, bookcase and carpet 0 to 2, and has 14 hearts to collect
local room = inRoom.enter(girl, 6)
local shop = WuRoomShopNode.getInstance()

local function ids(parts)
  local list = {}
  for i = 1, 5 do list[i] = parts[i].Id end
  return table.concat(list, " ")
end
local function isFurnished(expected, why)
  expect(ids(WuRoomTuLayer.beanarray) == expected and ids(WuRoomTuLayer.yulanbeanarray) == expected, why)
end
local function try(id) inRoom.tapOn(inRoom.cardOf(shop.shopGrid, id).node) end
local function decorate() tap("wuroomshopnode/Right/Decorate") wait(0.5) end

expect(ids(WuRoomShopNode.beanarray) == "0 1 2 -1 -1" and textOf("Daily") == "14/天",
  "the page begins with the girl's own furniture")
try(10)
try(12)
shot("shop.png")
try(12)
expect(ids(WuRoomShopNode.beanarray) == "10 1 -1 -1 -1" and textOf("Daily") == "6.5/天",
  "a second tap on a card removes the piece")
inRoom.tapOn(inRoom.cardOf(shop.shopGrid, 11).yulanbut)
shot("preview.png", "otherroot")
tapAt(700, 0)
tap("wuroomshopnode/TopTitle1/TitleBack")
isFurnished("0 1 2 -1 -1", "furniture that was only tried is gone after leaving the page")

-- ---- buying

tap("wumenunode/Pages/Furnishings")
wait(0.1)
try(10)
decorate()
tap("Purchase/Wardrobe/Cell")
expect(find("Purchase/Buy/Grey") and textOf("Purchase/Coins") == "0", "with nothing selected there is nothing to buy")
tap("Purchase/Close")
wait(0.5)

try(10)
try(11)
for _, id in ipairs { 7, 8, 9 } do shop:startbuy(C_RoomDef.datas[id + 1], false) end
decorate()
shot("purchase.png", "otherroot")
tap("Purchase/Bookcase/Cell")
expect(textOf("Purchase/Crystals") == "270" and textOf("Purchase/Coins") == "20000",
  "the totals are those of the selected pieces")
local crystals, coins = user:getCrystals(), user:getCoins()
expectError("refusal 1001 of X11104")
server.refuseNext(X11104Request, 1001)
tap("Purchase/Buy")
wait(0.5)
expect(user:getCrystals() == crystals and find("Purchase"),
  "a refused purchase costs nothing and keeps its dialog open")
server.delay(0.5)
tap("Purchase/Buy")
inRoom.tapOn(shop.tipqdbut)
server.delay(0)
wait(2)
expect(user:getCrystals() == crystals - 270 and user:getCoins() == coins - 20000, "two taps on the button pay once")
isFurnished("10 -1 7 8 9", "the bought furniture is in the room")
expect(textOf("wuroomshopnode/Heart") == "+14", "the hearts can still be collected")
tap("wuroomshopnode/Left/HideHer")
drag("wuroomshopnode/Right/Window/Cards/Part", -900, 0)
wait(3)
shot("furnished.png")
agree()

tap("wuroomshopnode/Heart")
waitFor(function() return not find("Heart/Glass/Number") end)
wait(1.5)

-- ---- furniture that the girl owns

tap("wuroomshopnode/Left/Other")
wait(0.2)
local things = WuRoomNode.getInstance()
expect(#things.shopGrid.itemList == 3, "furniture that is in the room isn't listed")
inRoom.tapOn(inRoom.cardOf(things.shopGrid, 1).node)
wait(0.5)
isFurnished("10 1 7 8 9", "a tap puts a piece into the room")
agree()
shot("her_things.png")
inRoom.tapOn(inRoom.cardOf(things.shopGrid, 0).yulanbut)
back()
server.delay(0.5)
things:setCloth(C_RoomDef.datas[1])
wait(0.1)
expect(not reach("wuroomnode/Left/Clear"), "no other button works until the reply, as each request has all pieces")
server.delay(0)
wait(1)
isFurnished("0 1 7 8 9", "a piece replaces the one of the same kind")
server.refuseNext(X10310Request, 102)
tap("wuroomnode/Left/Clear")
wait(0.5)
isFurnished("0 1 7 8 9", "a refused request leaves the room as it was")
tap("wuroomnode/Left/Clear")
wait(0.5)
isFurnished("-1 -1 -1 -1 -1", "the cleared room has no furniture")
expect(#things.shopGrid.dataList == 7, "all furniture of the cleared room is listed")

local MENU, FURNISHINGS = 0, 7
things:setCloth(C_RoomDef.datas[1])
wait(0.5)
server.delay(0.5)
tap("wuroomnode/Left/Clear")
WuLayer.getInstance():setSta(MENU)  -- before the reply
server.delay(0)
wait(1)
expect(#things.shopGrid.dataList == 7, "all furniture of the cleared room is listed, although the list is hidden")
WuLayer.getInstance():setSta(FURNISHINGS)
wait(0.5)

-- ---- a free piece must be requested as well

tap("wuroomnode/Left/Other")
wait(0.1)
C_RoomDef.datas[12].Price = 0
try(11)
decorate()
tap("Purchase/Buy")
wait(1)
isFurnished("-1 11 -1 -1 -1", "a piece that costs nothing is bought and placed")

-- ---- a piece that is selected while another one is being paid stays selected, and isn't in the room yet

try(12)
decorate()
server.delay(7)
tap("Purchase/Buy")
waitFor(function() return not UILoading.getInstance() end, 8)
tap("Purchase/Close")
wait(0.5)
shop:startbuy(C_RoomDef.datas[6], false)
server.delay(0)
wait(8)
expect(ids(WuRoomTuLayer.beanarray) == "-1 11 12 -1 -1" and ids(WuRoomShopNode.beanarray) == "5 11 12 -1 -1",
  "the paid carpet is in the room, and the wardrobe is only selected")

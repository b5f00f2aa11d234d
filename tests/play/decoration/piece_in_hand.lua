-- options: --player settled
-- The piece in the player's hand is put down or back before anything reads the room or leaves it. A question about the
-- room closes when the rearranging ends.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local freeX, freeY = 21, 33
local function drag(piece, x, y)
  arranging.take(piece)
  arranging.dragTo(x, y)
end
local function putAwayPlant()
  arranging.take(fingers.piece(JiaJu.JJK_ZHUANGSHI))
  arranging.press("del")
end

-- ---- the back key leads back to the restaurant, never out of the game

local hasEnded = false
function JniHandler:killPid() hasEnded = true end
arranging.begin()
back()
arranging.waitUntilOver()
arranging.begin()
putAwayPlant()
back()
steps.answer(true)
arranging.waitUntilOver()
wait(4)
expect(not hasEnded and not find("Tip"), "the back key saves the room and doesn't leave the game")

arranging.begin()
arranging.take(fingers.piece(JiaJu.JJK_ZHUOZI))
wait(0.5)
hold("vjjconfignode/buttons/mov", 0.1, back)
arranging.waitUntilOver()
arranging.begin()
arranging.take(fingers.piece(JiaJu.JJK_ZHUOZI))  -- this works although the back key has taken a piece from under the finger
tap("FixUp/back")
arranging.waitUntilOver()

-- ---- the player pays for pieces that were placed, not for one that was only offered

local bill
function Shops.showCart(_, counts)
  bill = 0
  for _, count in ipairs(counts) do bill = bill + count end
end
local function tryPlant()
  map:addjiajufromshop(Statics.TYPE_DECO, 7, -1, -1, 0, true, true)
  wait(0.5)
  arranging.press("gou")
  expect(arranging.inHand(), "after a bought piece another one is offered")
end
arranging.begin()
tryPlant()
tap("FixUp/ShopCar")
expect(bill == 1, "the cart has only the plant that was placed: " .. bill)
tryPlant()
arranging.switchTo(MapLayer.CONFIG_PINGMIAN)
tap("FixUp/ShopCar")
expect(bill == 2, "the cart has only the two plants that were placed: " .. bill)
arranging.take(fingers.piece(JiaJu.JJK_ZHUANGSHI))
arranging.press("next")
tap("FixUp/ShopCar")
expect(bill == 3, "the cart has a third plant after its button was pressed: " .. bill)
Shops.showCart = nil
arranging.take(map:getwmbycellxy(3, 24), 30)
wait(0.5)
expect(not find("vjjconfignode/buttons/next"):get(Button):enabled(), "no shop has another one of the first counter")
arranging.leave(false)
arranging.waitUntilOver()

-- ---- a stove goes back to its old place and goes on cooking. A blueprint shows the cabinet where it stands

local stove
for _, piece in ipairs(map.jjlist) do
  if piece.bigkind == JiaJu.JJK_CHUFANG and piece.task and not piece.task:isFinished() then stove = piece end
end
local room, table_ = arranging.describeRoom(), fingers.piece(JiaJu.JJK_ZHUOZI)
arranging.begin()
drag(stove, table_.cellx, table_.celly)
tap("Right/loft")
wait(1)
expect(not arranging.inHand(), "going upstairs puts down the piece in the player's hand")
tap("Right/loft")
wait(1)
tap("FixUp/back")
arranging.waitUntilOver()
expect(arranging.describeRoom() == room and stove.task, "the stove is back at its place and still cooking")

arranging.begin()
steps.whileLinkIsBroken(function()
  tap("FixUp/back")
  waitFor(function() return not map.configflag end)
  expect(map.pauseflag, "the rearranging is over, and the room is paused while the link is broken")
end)
arranging.waitUntilOver()
expect(not map.pauseflag, "the room goes on when the link is back")

arranging.begin()
drag(fingers.piece(JiaJu.JJK_HUOJIA), table_.cellx, table_.celly)
tap("FixUp/BluePrint")
steps.waitForToast("当前家具无法摆放")
arranging.dragTo(freeX, freeY)
tap("FixUp/BluePrint")
waitFor("BluePrintDetailsDialog/LeftThumb")
local layout, isListed = find("BluePrintDetailsDialog/LeftThumb"):parent():get(BluePrintDetailsDialog).bluePrint, false
for _, line in ipairs(layout.furnitures) do
  isListed = isListed or line.type == Statics.TYPE_CONTAINER and line.tileX == freeX and line.tileY == freeY
end
expect(isListed, "the blueprint has the cabinet where it is shown")
wait(0.5)
back()
wait(0.5)
arranging.leave(false)
arranging.waitUntilOver()

-- ---- the server saves the room late, and the player goes on: the piece in the hand is saved, too, without a question

arranging.begin()
putAwayPlant()
server.delay(14)
arranging.leave(true)
back()
wait(10.5)
expect(not find("Tip"), "while the room is being saved, the back key doesn't ask about leaving")
drag(fingers.piece(JiaJu.JJK_HUOJIA), freeX, freeY)
tap("FixUp/AllClear")
waitFor("Tip")
server.delay(0)
waitFor(function() return not map.configflag end, 30)
expect(map:getJiaJuByPos(freeX, freeY), "the cabinet is where the player has put it")
wait(1)
expect(not find("Tip"), "the question about clearing the room has closed")
agree()

-- ---- the server is late again, and the player cancels: the stove stays, but its dish is lost on both sides

arranging.begin()
map.jjconfignode:setJJ(stove, false, true, true)
wait(0.5)
arranging.press("del")
steps.answer(true)
server.delay(12)
arranging.leave(true)
wait(10.5)
server.delay(0)
arranging.leave(false)
arranging.waitUntilOver()
waitFor(function() return not stove.task end)
local faults = require("figures").lastingFaults()
expect(#faults == 0, table.concat(faults, "; "))
agree()

-- ---- the player cancels a save or a purchase that takes long, and begins again: the late reply has no effect

local function beginAgain()
  waitFor(function() return not find("Loading") end, 15)
  server.delay(0)
  arranging.leave(false)
  arranging.waitUntilOver()
  arranging.begin()
end
room = arranging.describeRoom()
arranging.begin()
putAwayPlant()
server.delay(25)
arranging.leave(true)
beginAgain()
arranging.take(fingers.piece(JiaJu.JJK_HUOJIA))
wait(20)
expect(map.configflag and arranging.inHand(),
  "the late reply doesn't end the new rearranging or take the cabinet from the player's hand")
tap("FixUp/back")
arranging.waitUntilOver()
expect(arranging.describeRoom() == room, "the plant is back at its place")
agree()

arranging.begin()
tryPlant()
tap("FixUp/ShopCar")
server.delay(25)
tap("ShopCart/botBar/Buy")
waitFor(function() return reach("ShopCart/CloseButton") end, 15)
tap("ShopCart/CloseButton")
beginAgain()
tryPlant()
tap("FixUp/ShopCar")
wait(20)
expect(map.configflag, "the late reply doesn't end the new rearranging")
tap("ShopCart/botBar/Confirm")  -- the plant has been bought by now
arranging.waitUntilOver()

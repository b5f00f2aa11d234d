-- Every layer on both floors is furnished by taps, then paid for and saved.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
fingers.keepRoomStill()
steps.enterRestaurant()
steps.onBothSides(function(data) data.userData.coinsPro = 20000 end)
local map = MapLayer.getInstance()
local function buy(type, id) map:addjiajufromshop(type, id, -1, -1, 0, true, true) end
local function takenCells()
  local count = 0
  for _, mark in ipairs(map.jjconfignode.takenMarks) do count = count + (mark.node:active() and 1 or 0) end
  return count
end
local function isOn(button) return find("vjjconfignode/buttons/" .. button):get(Button):enabled() end

-- ---- cancelling restores the room

local before = arranging.describeRoom()
arranging.begin()
shot("furniture.png")
local table_ = fingers.piece(JiaJu.JJK_ZHUOZI)
local chair = table_.tabledechair
arranging.take(table_)
local x, y = fingers.on(table_.node, 20)
pinch(x, y, 60, 100)
expect(PMap.mapscale > 1.2 and arranging.inHand().cellx == table_.cellx,
  "two fingers zoom the map, and don't move the piece below them")
pinch(x, y, 100, 65)
arranging.dragTo(chair.cellx, chair.celly)
expect(not isOn("gou") and takenCells() == 1, "a table can't be put onto a chair, whose cell is marked")
shot("blocked.png")
tap("FixUp/back")
steps.waitForToast("无法返回：手里的家具放不下，请挪开或收起来")
arranging.dragTo(chair.cellx + 1, chair.celly)
expect(chair.fx == 3 and takenCells() == 0, "the chair turns to its table")
arranging.press("fx")
shot("table.png")
steps.tapTwice("vjjconfignode/buttons/gou")
expect(not arranging.inHand(), "a double tap puts the table down, and doesn't take what is behind the button")
tap("FixUp/AllClear")
steps.answer(true)
expect(map:getJiaJuNum(JiaJu.JJK_ZHUOZI) == 0 and map:getJiaJuNum(JiaJu.JJK_GONGNENG) > 0,
  "only the furniture of this floor is cleared")
shot("cleared.png")
tap("FixUp/back")
waitFor("Tip")
wait(0.5)
shot("question.png")
steps.answer(false)
arranging.waitUntilOver()
expect(arranging.describeRoom() == before, "leaving without saving restores the room")
agree()

-- ---- new pieces

arranging.begin()
buy(Statics.TYPE_TABLE, 1)
arranging.dragTo(24, 25)
shot("new_table.png")
arranging.press("gou")
local offered = arranging.inHand()
tapOn(find("vjjconfignode/buttons/gou"))
expect(offered and arranging.inHand() == offered, "the second of two quick taps doesn't put down the next piece")
steps.waitForToast("这张桌子还缺一把椅子")
expect(isOn("gou"), "the next table is offered at a free place")
arranging.press("del")
local function isMarked() return map:getJiaJuByPos(24, 25).gantanhaopaintnode.node:active() end
expect(isMarked(), "a table without a chair is marked")
buy(Statics.TYPE_CHAIR, 1)
wait(0.1)
expect(not isMarked(), "the new chair is offered at the table without one")
shot("new_chair.png")
arranging.dragTo(24, 26)
expect(arranging.inHand().fx == 0 and not isMarked(),
  "the chair turns to the table, and the table isn't marked any more")
arranging.press("fx")
arranging.press("gou")
steps.waitForToast("椅子没有朝着桌子，转一转吧")
arranging.dragTo(23, 25)
arranging.press("gou")
for _, place in ipairs({ { 24, 26 }, { 23, 25 } }) do
  map.jjconfignode:setJJ(map:getJiaJuByPos(place[1], place[2]), false, false, true)
  if place[1] == 24 then steps.waitForToast("一张桌子只配一把椅子，再摆一张桌子吧") shot("second_chair.png") end
  arranging.press("del")
end
buy(Statics.TYPE_CHAIR, 1)
arranging.dragTo(24, 26)
arranging.press("gou")

local chairs = map:getJiaJuNum(JiaJu.JJK_YIZI)
arranging.take(map:getJiaJuByPos(CellData.roomnowbeginx - 1, 31), 150)
expect(map:getJiaJuNum(JiaJu.JJK_YIZI) == chairs - 1,
  "the chair in the player's hand is removed when another piece is taken")
arranging.dragTo(16, 34)
expect(arranging.inHand().fx == 2, "a picture can be dragged round the corner to the other wall")
shot("picture.png")
arranging.press("del")

buy(Statics.TYPE_FLOOR, 2)
expect(map.configkind == MapLayer.CONFIG_DIBAN, "buying a tile shows the layer of the floor")
wait(0.5)
shot("tile.png")
arranging.press("all")
buy(Statics.TYPE_WALL, 3)
wait(0.5)
shot("wall.png")
arranging.press("all")
arranging.take(map:getfloorbycellxy(23, 27, false), 0)
arranging.press("del")

arranging.switchTo(MapLayer.CONFIG_PINGMIAN)
arranging.take(fingers.piece(JiaJu.JJK_CHUFANG), 0)
shot("flat.png")
arranging.switchTo(MapLayer.CONFIG_DITAN)
arranging.take(fingers.piece(JiaJu.JJK_DITAN), 0)
arranging.dragTo(20, 27)
shot("carpet.png")
arranging.press("gou")

buy(Statics.TYPE_F_SECONDFLOOR, JiaJu.JJK_SK_CAFF)
expect(map.twocengflag, "buying a piece for the upper floor shows the upper floor")
arranging.dragTo(20, 30)
shot("upstairs.png")
arranging.press("del")
buy(Statics.TYPE_F_SECONDFLOOR, JiaJu.JJK_SK_SHAFA)
arranging.dragTo(20, 30)
arranging.press("gou")
arranging.press("del")

-- ---- paying and saving

arranging.payAtOnce()
arranging.leave(true)
arranging.waitUntilOver()
local tiles, walls = CellData.roomwidth * CellData.roomheight - 1, CellData.roomwidth + CellData.roomheight
expect(arranging.cart == "1 1 1 " .. tiles .. " " .. walls,
  "the cart has a table, a chair, a sofa, and all changed tiles and wallpapers: " .. arranging.cart)
map:settwoceng(false, true)
wait(1)
shot("saved.png")
Preferences.set("test: room", arranging.describeRoom())

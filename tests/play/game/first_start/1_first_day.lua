-- From the very first start into the restaurant. The player looks round, sees the dishes, and leaves.
local steps = require("steps")
steps.keepGuestsAway()
waitFor("Logo", 1)
steps.acceptFirstDialogs()
expect(MusicPlayer.instance.audioSource:playing(), "the cover plays music")
steps.openLogin()
tap("Login/Label_VisitLogin")
local user = steps.waitForRoom()
local room = MapLayer.getInstance()
expect(gameTime() < 20, "the restaurant is open within 20 seconds")
expect(CellData.roomwidth == 7 and CellData.roomheight == 7, "a new player's room has 7 x 7 cells")
shot("room.png")

-- ---- a waitress strolls, and is seen from the front and from behind

local girl
for _, one in ipairs(room.pplist) do
  if one.bigkind == People.PPK_FUWUYUAN then girl = one end
end
local cells, sides = {}, {}
waitFor(function()
  if girl.sta ~= Role.STA_WALK then return end
  local cell = girl.cellx .. "," .. girl.celly
  if not cells[cell] then cells[cell], cells[#cells + 1] = true, cell end
  sides[girl.spaintnode.zhengmian:visible() and "front" or "back"] = true
  return #cells >= 6 and sides.front and sides.back
end, 300)

-- ---- the map follows a finger, the wheel and two fingers

local map = room.pmap.node
local before = map:position()
dragAt(0, 0, -120, 60)
local after = map:position()
expect(after.x < before.x - 80 and after.y > before.y + 40, "the map follows the finger")

local function zoomed(gesture)
  local scale = map:scale().x
  gesture()
  wait(1)
  return map:scale().x / scale
end
expect(zoomed(function() wheel(0, 0, -2) end) < 0.95, "the wheel zooms out")
expect(zoomed(function() pinch(0, 0, 200, 400) end) > 1.05, "two fingers zoom in")

-- ---- the main screen, and the dishes

expect(textOf("TopBar/Currency/TopIcon") == tostring(user:getCoins()), "the main screen shows the player's coins")
steps.openDishes()
local list = waitFor("GoodShelf/Center/Menu/Scroll View")
wait(0.5)
dragAt(-30, -200, 0, 300)
wait(1.5)
expect(list:position().y > 0, "the list of cakes can be scrolled")
shot("dishes.png")
tap("GoodShelf/Bottom/IconGroup/item3")
expect(textOf("GoodShelf/Center/Menu/Scroll View/Content/Grid/MenuItem") ~= "", "the tab of the drinks lists some")
tap("GoodShelf/close")
waitFor(function() return not find("GoodShelf") end, 2)

Preferences.set("test: player", steps.describe(user))

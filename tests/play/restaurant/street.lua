-- options: --player rich
-- Around the restaurant: the mage, the mystery visitor, the portal and the fish box are drawn where they can be tapped.
local user = require("steps").waitForRoom()
local map = MapLayer.getInstance()

local function lookAt(figure, picture)
  local arrived = 0
  map:movePMapTo(figure.node:worldPosition(), 1, function() arrived = arrived + 1 end)
  waitFor(function() return arrived > 0 end)
  expect(figure.node:activeInScene(), picture .. " shows the figure")
  shot(picture)
  map:movescreentomid(false)
  waitFor(function() return not map.automoveflag end)
  expect(arrived == 1, "the callback is called once, and not for a later movement of the map")
end

shot("rich.png")
lookAt(map.fashirenpaintnode, "mage.png")
lookAt(map.shenmiren, "mystery_visitor.png")
user.gameData.fightBlock.fightOpen = true
lookAt(map.chuansongmen, "portal.png")
map:setfishbox(0)
lookAt(map.fishbox, "fish_box.png")
tap("Right/loft")
wait(2)
shot("rich_upstairs.png")

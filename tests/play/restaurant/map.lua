-- The map under the main screen: the buttons move away while nobody touches the screen, and the map can be built again.
local user = require("steps").enterRestaurant()

waitFor(function() return not find("GameUI/Bottom/Normal") end, 12)
local before = MapLayer.getInstance().pmap.node:position()
dragAt(0, 0, 120, -40)
local after = MapLayer.getInstance().pmap.node:position()
expect(math.abs(after.x - before.x - 120) < 1 and math.abs(after.y - before.y + 40) < 1, "the map follows the finger")
waitFor("GameUI/Bottom/Normal", 1)

local pieces = #MapLayer.getInstance().jjlist
wheel(0, 0, -5)
tap("Right/loft")
SimpleGame.instance.map:reloadmap(user, BaseLoading.TYPE_LOGIN)
local map = MapLayer.getInstance()
waitFor(function() return map.loadingover and not BaseLoading.loading end)
expect(#map.jjlist == pieces, "the map that was built again has the same furniture")
expect(not map.twocengflag and PMap.mapscale == 1, "the map that was built again shows the lower floor at normal size")
tap("Right/loft")
expect(map.twocengflag, "the buttons work for the map that was built again")

-- options: --player rich
-- Played by figures.py. Measures dragging a table through the largest restaurant.
local fingers = require("fingers")
require("steps").waitForRoom()
local map = MapLayer.getInstance()
map:setconfig(true, MapLayer.CONFIG_JIAJU)
map.jjconfignode:setJJ(fingers.piece(JiaJu.JJK_ZHUOZI), false, true, true)
wait(1)
shot("dragging.png")  -- draws all letters and fills the sheets, so that this isn't measured
Drawing.setDrawingWithoutCard(true)

local x, y = fingers.on(map.jjconfignode.node, 20)
local times = {}
touchDown(0, x, y)
for stretch = 1, 15 do
  local began = Clock.sinceStart()
  for frame = 1, 20 do
    touchMove(0, x + 200 * math.sin(frame * math.pi / 10), y + 100 * math.sin(frame * math.pi / 5))
    wait()
  end
  times[stretch] = (Clock.sinceStart() - began) * 1000 / 20
end
expect(map.jjconfignode.moveflag, "the finger has the table")
touchUp(0, x, y)
table.sort(times)
print("time: furniture_drag_frame " .. times[8])
map.jjconfignode:clearall()

-- options: --player settled
-- A script arranges the player's own furniture like a neighbour's. The change isn't kept unless the player saves it.
local steps, visits, arranging = require("steps"), require("visits"), require("arranging")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local function layout()
  local places = {}
  for _, piece in ipairs(MapLayer.getInstance().jjlist) do
    if piece.jjbean and not piece.upflag then
      places[#places + 1] = ("%d_%d at %d, %d"):format(piece.jjbean.type, piece.jjbean.id, piece.cellx, piece.celly)
    end
  end
  table.sort(places)
  return table.concat(places, "|")
end
local own = layout()

visits.go(20):touzhuangxiutest()
local theirs = layout()
local map = visits.goHome()
expect(layout() == own, "after the visit the player's room is as before")

map:touzhuangxiutest()
wait(1)
shot("as_at_the_neighbours.png", "xg1panel")
local shared, all = 0, 0
for place in layout():gmatch("[^|]+") do
  all = all + 1
  if theirs:find(place, 1, true) then shared = shared + 1 end
end
expect(map.configflag and layout() ~= own and shared > 10,
  "more than ten pieces have the neighbour's places; these do: " .. shared .. " of " .. all)
arranging.leave(false)
arranging.waitUntilOver()
expect(layout() == own, "leaving without saving restores the player's room")
agree()
expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))

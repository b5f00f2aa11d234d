-- The restaurant is extended step by step to its largest size. After each step the scene must look as if it had been
-- built from the server's record.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local map = MapLayer.getInstance()
local nextSize = arranging.nextSize
local function cellsOfCounters()
  local taken = 0
  for y = 24, 31 do taken = taken + (PMap.haveX(false, 3, y) and 1 or 0) end
  return taken
end
local cells = cellsOfCounters()

if nextSize().UnlockLv <= user:getRestaurantLevel() then
  NetSender.sendBuyExpand(nextSize(), nil)
  wait(1)
end
NetSender.sendBuyExpand(nextSize(), nil)
steps.waitForToast("店长大人的等级有些不够呢。")
for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockLv, size.UnlockGPLimit, size.Price = 1, 0, 1 end

local pictured = { [16] = true, [23] = true, [34] = true }
while nextSize() do
  local size, answer = nextSize(), nil
  NetSender.sendBuyExpand(size, function(code) answer = code end)
  waitFor(function() return answer == Callback.SUCCESS end)
  local width, depth = size.AreaXTileSum, size.AreaYTileSum
  expect(#map.floorlist == width * depth and #map.upfloorlist == width * depth, size.Name .. " has all its tiles")
  expect(#map.walllist == width + depth and #map.upwalllist == width + depth - 2, size.Name .. " has all its walls")
  for _, slots in ipairs { map.floorlist, map.walllist } do
    for _, slot in ipairs(slots) do
      expect(slot.jjbean, size.Name .. " has a tile or wallpaper at " .. slot.cellx .. ", " .. slot.celly)
    end
  end
  expect(map:getpathtomen(fingers.girl(People.PPK_FUWUYUAN)), "a waitress can still walk to the door")
  expect(cellsOfCounters() == cells, "nobody can walk through the take-out counters")
  agree()
  for _, upstairs in ipairs(pictured[width + depth] and { true, false } or {}) do
    map:settwoceng(upstairs, false)
    local x, y = fingers.onCell(CellData.roomnowbeginx + width // 2 - 3, CellData.roomnowendy - depth // 2 + 3)
    fingers.lookAt(x, y, 12 / (width + depth) + 0.15)
    shot(width .. "x" .. depth .. (upstairs and "_above.png" or ".png"))
  end
end

local grown = arranging.describeRoom()
SimpleGame.instance.map:reloadmap(user, BaseLoading.TYPE_LOGIN)
steps.waitForRoom()
expect(arranging.describeRoom() == grown, "the restaurant looks the same when it is built again from the record")

-- options: --player settled
-- Two tiles, wallpapers or counters change places, one after the other. The player owns them all, so this costs
-- nothing.
local steps, arranging = require("steps"), require("arranging")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
arranging.payAtOnce()

local function put(slot, id)
  map:addjiajufromshop(slot.jjbean.type, id, slot.cellx, slot.celly, slot.fx, false, false)
  expect(map.jjconfignode:gou(false), "the new piece can be placed at the old one's place")
end

local function save()
  arranging.cart = nil
  arranging.leave(true)
  arranging.waitUntilOver()
end

arranging.begin()
put(map.walllist[1], 3) -- all walls have the same wallpaper
save()
expect(arranging.cart == "1", "a new wallpaper is in the cart")

local coins, swapped, before = user:getCoins(), {}, arranging.describeRoom()
arranging.begin()
for _, slots in ipairs { map.floorlist, map.walllist, map.waimailist } do
  local one, other = slots[1]
  for _, slot in ipairs(slots) do
    if slot.jjbean and slot.jjbean.id ~= one.jjbean.id then other = other or slot end
  end
  local first, second = one.jjbean, other.jjbean
  put(one, second.id)
  put(other, first.id)
  swapped[one], swapped[other] = second.id, first.id
end
arranging.leave(false)
arranging.waitUntilOver()
expect(arranging.describeRoom() == before, "leaving without saving restores the room")
agree()
arranging.begin()
for slot, id in pairs(swapped) do put(slot, id) end
save()
expect(not arranging.cart and user:getCoins() == coins,
  "pieces that the player owns aren't bought again; the cart has " .. tostring(arranging.cart))
for slot, id in pairs(swapped) do
  expect(slot.jjbean.id == id and slot.jjbean.uid > 0, "the piece that the player owns is in the new place")
end
agree()

-- ---- all of them at once, by a blueprint that needs only what the player has

local layout = Layouts.of(server.dataOf(), false)
local tiles = {}
for _, piece in ipairs(layout.furnitures) do
  if piece.type == Statics.TYPE_FLOOR then tiles[#tiles + 1] = piece end
end
for place = 1, #tiles // 2 do
  local last = #tiles + 1 - place
  tiles[place].id, tiles[last].id = tiles[last].id, tiles[place].id
end
map:zhenbuzhi(layout)
steps.waitForToast("布置成功！")
expect(not arranging.cart and user:getCoins() == coins,
  "a blueprint of pieces that the player owns costs nothing; the cart has " .. tostring(arranging.cart))

-- A player who accepts the offered places for furniture can use every piece.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
fingers.keepRoomStill()
steps.enterRestaurant()
local map = MapLayer.getInstance()
local function accept(type)
  map:addjiajufromshop(type, 1, -1, -1, 0, true, true)
  wait(0.3)
  local piece = arranging.inHand()
  arranging.press("gou")
  wait(0.3)
  if arranging.inHand() then arranging.press("del") end -- doesn't buy another one
  return piece
end
local function marked()
  local places = {}
  for _, piece in ipairs(map.jjlist) do
    local mark = piece.visible and piece.gantanhaopaintnode
    if mark and mark.node:active() then places[#places + 1] = piece.bigkind .. " on " .. piece.cellx .. "," .. piece.celly end
  end
  return table.concat(places, "; ")
end

arranging.begin()
local table_ = accept(Statics.TYPE_TABLE)
accept(Statics.TYPE_CHAIR)
shot("seat.png")
expect(table_.tabledechair and marked() == "",
  "a fifth seat at the offered place leaves all pieces within reach; out of reach are: " .. marked())

-- If there is room, a new piece isn't placed right beside another.
tap("FixUp/AllClear")
steps.answer(true)
for _ = 1, 2 do table_ = accept(Statics.TYPE_TABLE) end
for _, piece in ipairs(map.jjlist) do
  local isNear = math.abs(piece.cellx - table_.cellx) < 2 and math.abs(piece.celly - table_.celly) < 2
  local isOther = piece.visible and piece.bigkind == JiaJu.JJK_ZHUOZI and piece ~= table_
  expect(not isOther or not isNear, "the second table isn't right beside the first")
end

-- Guests can use a chair and a table that are put down in this order, too.
tap("FixUp/AllClear")
steps.answer(true)
local chair = accept(Statics.TYPE_CHAIR)
expect(accept(Statics.TYPE_TABLE).tabledechair == chair, "a table is offered at the chair that has none")
arranging.leave(false)
arranging.waitUntilOver()

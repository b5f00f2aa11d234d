-- Every action of the figures from the front and from behind, every face, and every guest. A missing part fails this
-- test; the pictures are for people to look at.
require("steps").acceptFirstDialogs()
local columns, rows = 13, 4

-- Calls `dress(figure, i)` for i from 0, and then runs each figure for this many seconds.
local function page(name, count, seconds, dress)
  local sheet = require("steps").newSheet({ r = 0.99, g = 0.92, b = 0.82, a = 1 })
  for i = 0, count - 1 do
    local place = { x = (i % columns - (columns - 1) / 2) * 122, y = 250 - i // columns * 880 / rows, z = 0 }
    local figure = ResManager.getGameObject("allpre", "spaintnode"):get(SPaintNode)
    figure:create1(sheet)
    figure.node:setPosition(place)
    figure.node:setScale(1.1)
    figure:setdepth(2)
    local caption = addChild(figure.node, "Caption"):add(Label)
    caption:setText(tostring(dress(figure, i)))
    caption:setFontSize(18)
    caption:setColour({ r = 0.36, g = 0.23, b = 0.18, a = 1 })
    caption:setDepth(3)
    caption.node:setPosition({ x = 0, y = -12, z = 0 })
    figure:logic(seconds)
  end
  shot(name .. ".png", "Cover")
  destroy(sheet)
end

local actions, aPage = 152, columns * rows
for side, name in ipairs({ "front", "back" }) do
  for first = 0, actions - 1, aPage do
    page("actions_" .. name .. "_" .. first, math.min(aPage, actions - first), 0.55, function(figure, i)
      figure:setSkin(1 + (first + i) % 13, 0)
      figure:playAction(first + i, false, side - 1)
      return first + i
    end)
  end
end

page("faces", 27 + 2, 0.1, function(figure, i)
  local other = ({ 401, 501 })[i - 26]
  figure:setSkin(other or 1 + i % 13, 0)
  figure:setEmo(other and -1 or i)
  figure:playAction(0, true, 0)
  return other or i
end)

local kinds, walking, sitting = 20, 1, 17
for another = 0, 2000, 1000 do
  page("guests_" .. another, 2 * kinds, 0.3, function(figure, i)
    local guest = another + 300 + i % kinds
    figure:setSkin(guest, 0)
    figure:playAction(i < kinds and i % 4 == 0 and sitting or walking, true, i // kinds)
    return guest
  end)
end

local breathing = ResManager.getGameObject("allpre", "spaintnode"):get(SPaintNode)
breathing:create1(UIHelp.getTopRoot())
breathing:playAction(0, true, 0)
local skeleton, heights = breathing.zhengmian:skeleton(), {}
local chest = skeleton.data:findBone("chest") + 1
for i = 1, 4 do
  breathing:logic(0.8)
  breathing:apply(0)
  heights[i] = skeleton.bones[chest].move.y
end
expect(math.max(table.unpack(heights)) - math.min(table.unpack(heights)) > 2, "a standing figure breathes")

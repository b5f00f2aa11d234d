-- Steps for touching things on the map.
local fingers = {}

local function map() return MapLayer.getInstance() end

-- Keeps the room as it is: no guests come, girls neither stroll, doze nor ask for anything, and nothing is sold while
-- the clock jumps. Must be called before the room is built.
function fingers.keepRoomStill()
  require("steps").keepGuestsAway()
  function People:ai110() end
  function People:ai120() end
  function People:toulantest() return false end
  function People:yaolingtest() return false end
  function People:havenewskillcanuse() return false end
  function MapLayer:addQuestion() end
  function MapLayer:testweituo() end
  function NetSender.fetchSalesIfHome() end
end

function fingers.girl(job)
  for _, person in ipairs(map().pplist) do
    if person.bigkind == job then return person end
  end
end

function fingers.piece(kind)
  for _, piece in ipairs(map().jjlist) do
    if piece.bigkind == kind and (kind ~= JiaJu.JJK_YIZI or piece.chairdetable) then return piece end
  end
end

function fingers.pieces(kind)
  local found = {}
  for _, piece in ipairs(map().jjlist) do
    if piece.bigkind == kind then found[#found + 1] = piece end
  end
  return found
end

-- ---- places on the screen

function fingers.onMap(point)
  local at = map().pmap.node:toWorld({ x = point.x, y = point.y })
  return at.x, at.y
end

function fingers.onCell(x, y) return fingers.onMap(PMap.getpos45by90(x, y)) end

function fingers.on(node, above)
  local at = node:worldPosition()
  return at.x, at.y + (above or 0) * PMap.mapscale
end

-- Moves the map until this place is in the middle of the screen.
function fingers.lookAt(x, y, scale)
  local point = map().pmap.node:toLocal({ x = x, y = y })
  map():movePMapTo(point.x, point.y, scale or PMap.mapscale)
  waitFor(function() return not map().automoveflag end)
end

-- ---- actions

function fingers.tap(node, above)
  fingers.lookAt(fingers.on(node, above))
  tapAt(fingers.on(node, above))
end

-- Touches a girl or cat until it can be carried. The finger stays down.
function fingers.lift(actor)
  local above = actor.cellkind == Role.cat and 30 or 90
  fingers.lookAt(fingers.on(actor.node))
  touchDown(0, fingers.on(actor.node, above))
  wait(1.1)
end

-- Lifts one of the girls with this job. Each stands still for it, but others may stand in front of her.
function fingers.liftAny(job)
  for _, girl in ipairs(map().pplist) do
    if girl.bigkind == job then
      girl.pauseflag = true
      fingers.lift(girl)
      girl.pauseflag = false
      if map().linnode then return map().selectpp end
      touchUp(0, fingers.on(girl.node))
      wait(0.5)
    end
  end
  expect(false, "one of the girls with this job can be lifted")
end

function fingers.carryTo(x, y)
  touchMove(0, x + 40, y)
  wait(0)
  touchMove(0, x, y)
  wait(0)
end

function fingers.letGoAt(x, y)
  fingers.carryTo(x, y)
  touchUp(0, x, y)
  wait(0)
end

-- Waits until the server has replied to the move.
function fingers.waitForDrop() waitFor(function() return not find("linnode") end) end

function fingers.dropAt(x, y)
  fingers.letGoAt(x, y)
  fingers.waitForDrop()
end

return fingers

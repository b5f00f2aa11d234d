-- The functions that every script has without `require`; tests/play/README.md lists them. The game runs this file before
-- the script. `src/devtools/played/play_script.cpp` defines those that aren't written in Lua.
local kindOf = type
function wait(seconds) coroutine.yield(seconds or 0) end

-- At build/serve, replies take longer if the machine is busy.
local patience = isAlone() and 1 or 10

local function patiently(seconds, try)
  local last = gameTime() + seconds * patience
  while true do
    local found, more = try()
    if found then return found, more end
    if gameTime() > last then error(more, 3) end
    wait(0)
  end
end

function waitFor(what, seconds)
  return (patiently(seconds or 10, function()
    if kindOf(what) == "function" then return what(), "waited in vain" end
    return find(what), "waited in vain for " .. what
  end))
end

local function inSteps(seconds, step)
  local steps = math.max(1, math.floor((seconds or 0.3) * 31))
  for i = 1, steps do wait(0) step(i / steps) end
  wait(0)
end

function tapAt(x, y)
  touchDown(0, x, y) wait(0)
  touchUp(0, x, y) wait(0)
end
function tapOn(node)
  local at = node:worldPosition()
  tapAt(at.x, at.y)
end

-- Late frames would move an opening dialog away from under the finger.
local function standing(path)
  local x, y = reach(path)
  if not x or isAlone() then return x, y end
  for _ = 1, 15 do wait(0) end
  return reach(path)
end
function tap(path, seconds) tapAt(patiently(seconds or 5, function() return standing(path) end)) end

function withinReach()
  local all, targets = { allWithinReach() }, {}
  for i = 1, #all, 3 do table.insert(targets, { path = all[i], x = all[i + 1], y = all[i + 2] }) end
  return targets
end

function dragAt(x, y, wayX, wayY, seconds)
  touchDown(0, x, y)
  inSteps(seconds, function(part) touchMove(0, x + wayX * part, y + wayY * part) end)
  touchUp(0, x + wayX, y + wayY) wait(0)
end
function drag(path, wayX, wayY, seconds)
  local x, y = patiently(5, function() return reach(path) end)
  dragAt(x, y, wayX, wayY, seconds)
end

function hold(path, seconds, meanwhile)
  local x, y = patiently(5, function() return reach(path) end)
  touchDown(0, x, y) wait(seconds)
  if meanwhile then meanwhile() end
  touchUp(0, x, y) wait(0)
end

function pinch(x, y, from, to, seconds)
  local function both(touch, apart) touch(1, x - apart / 2, y) touch(2, x + apart / 2, y) end
  both(touchDown, from)
  inSteps(seconds, function(part) both(touchMove, from + (to - from) * part) end)
  both(touchUp, to) wait(0)
end

function wheel(x, y, steps) turnWheel(x, y, steps) wait(0) end
function back() backKey(true) wait(0) backKey(false) wait(0) end
function type(text) typeText(text) wait(0) end
function shot(...) takePicture(...) wait(0) end
function jump(hours) jumpClock(hours) wait(0) end

-- Only games that can read the server's records have `agree`.
function asTest(script)
  return function()
    script()
    if agree then agree() end
  end
end

local loaded = {}
function require(name)
  if loaded[name] == nil then loaded[name] = assert(load(library(name)))() or true end
  return loaded[name]
end

if differencesOf then require("server") end -- the game can read the server's records

-- Tries everything that can be tapped on every screen, over a slow link, in two ways:
--   tapped twice, as players do when nothing seems to happen: each request is sent once, nothing opens twice, and the
--   second tap presses nothing that the first one has opened. Over a fast link, it presses nothing that the reply has
--   changed, such as the next row of a list;
--   tapped once, with a reply that comes when the player is somewhere else: nothing opens or closes there.
-- Buttons are found by the test, so new ones needn't be listed here.
local steps, home = require("steps"), require("home")
local monkey, interruptions = require("monkey"), require("interruptions")
local faults = require("faults")
local taps = {}

local function setOf(words)
  local set = {}
  for word in words:gmatch("%S+") do set[word] = true end
  return set
end

-- The player can go on while these requests are pending, so two taps may send two.
local EACH_COUNTS = setOf [[GetAvatarRequest]]

-- ---- requests that a tap sends

local sentKinds
local function watch()
  for _, way in ipairs({ "sendMessage", "sendMessageSecond" }) do
    ClientHelper[way] = function(self, request, callback)
      local kind = tostring(request):match("[%w_]+")
      if sentKinds then sentKinds[kind] = sentKinds[kind] or Touch.current() ~= nil end
      ClientHelper.original[way](self, request, callback)
    end
  end
end

-- Runs `action` and returns the types of the requests sent meanwhile, and for each whether a tap has sent it.
local sentByGame = {}  -- types that the game also sends by itself
local function requestsWhile(action, seconds)
  sentKinds = {}
  action()
  wait(seconds)
  local kinds = {}
  for kind, isByTap in pairs(sentKinds) do
    if not sentByGame[kind] then kinds[kind] = isByTap end
  end
  sentKinds = nil
  return kinds
end

local function findRequestsOfGame()
  for kind in pairs(requestsWhile(function() end, 90)) do sentByGame[kind] = true end
end

-- ---- open windows, except notices that can come anywhere, and the result of a battle

local function comesByItself(dialog) return dialog.isPassing or isPopUp(dialog) or dialog.node.name:find("fightresult") end

local function dialogs()
  local open = {}
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if dialog.node:activeInScene() and not comesByItself(dialog) then
      open[#open + 1] = dialog.node.name:gsub("%(Clone%)", "")
    end
  end
  return open
end

local function currentScreen()
  local map = MapLayer.getInstance()
  return sceneName() .. (map and map.configflag and ", rearranging: " or ": ") .. table.concat(dialogs(), " ")
end

-- ---- the two ways to tap

local function fault(place, target, text)
  faults.report(place .. ", " .. target.path .. ": " .. text)
  shot("fault_" .. faults.count .. ".png", sceneName())
end

local function twiceOverFastLink(place, target)
  local function tap() tapAt(target.x, target.y) end
  local first, second = requestsWhile(tap, 0.25), requestsWhile(tap, 0.25)
  for kind, isByTap in pairs(second) do
    if isByTap and next(first) then fault(place, target, "after the reply, the second tap sends " .. kind) end
  end
end

function taps.twice(place, target, setDown)
  server.delay(1)
  local function tap() tapAt(target.x, target.y) end
  local first, second = requestsWhile(tap, 0.3), requestsWhile(tap, 0.3)
  for kind, isByTap in pairs(second) do
    if not EACH_COUNTS[kind] then
      if first[kind] ~= nil then fault(place, target, kind .. " is sent twice")
      elseif isByTap then fault(place, target, "the second tap sends another request, " .. kind) end
    end
  end
  wait(2)
  server.delay(0)
  local seen = {}
  for _, name in ipairs(dialogs()) do
    if seen[name] then fault(place, target, name .. " is open twice") end
    seen[name] = true
  end
  if not next(first) or not home.go() then return end
  setDown()
  wait(1.5)
  twiceOverFastLink(place, target)
end

-- Takes the player somewhere else without needing the server, in turn to each of these places.
local ELSEWHERE = {
  "the shelves with another price", "a battle", "the girls' screen with a changed job",
  "rearranging with an unpaid piece", "a story",
}
local turn = 0
local function goElsewhere()
  turn = turn % #ELSEWHERE + 1
  for _, state in ipairs(interruptions.states) do
    if state[1] == ELSEWHERE[turn] then state[2]() end
  end
  return ELSEWHERE[turn]
end

function taps.answeredElsewhere(place, target)
  local signGivesUp, answer = 5.2, 25
  server.delay(answer)
  local began = UserBean.getCurrTimeMM()
  local kinds = requestsWhile(function() tapAt(target.x, target.y) end, 0.3)
  server.delay(0)
  if not next(kinds) then -- if the tap has sent nothing, another request may still delay the next replies
    return waitFor(function() return ClientHelper.getInstance():isAllAnswered() end, answer + 5)
  end
  wait(signGivesUp)
  if not home.go() then return end
  local state = goElsewhere()
  wait(1)
  local before = currentScreen()
  wait(answer + 2 - (UserBean.getCurrTimeMM() - began) / 1000)
  if currentScreen() ~= before then
    fault(place, target, ("the reply to %s comes in the state \"%s\" and leads from %s to %s")
      :format(next(kinds), state, before, currentScreen()))
  end
end

-- ---- all buttons. One that is on many screens, or in many rows, is tried once

local tried = {}
local function nextTarget()
  for _, target in ipairs(withinReach()) do
    local kind = target.path:gsub("%(Clone%)", ""):gsub("%d+", "")
    if not tried[kind] and not home.isWayBack(target) then
      tried[kind] = true
      return target
    end
  end
end

local function tryAt(place, way)
  local name, setDown = table.unpack(place)
  while true do
    setDown()
    wait(1.5)
    local target = nextTarget()
    if not target then return home.go() end
    faults.setPlace(name .. ", " .. target.path)
    way(name, target, setDown)
    if not home.go() then return fault(name, target, "no way home: " .. tostring(home.obstacle())) end
  end
end

-- Tries the buttons at these places; `way` is "twice" or "answeredElsewhere".
local function at(places, way)
  steps.waitForRoom()
  function JniHandler:killPid() end  -- a tap may agree to end the game
  watch()
  findRequestsOfGame()
  for _, place in ipairs(places) do tryAt(place, taps[way]) end
end

-- The market has something of everything: goods to buy, the player's own offers, a timer.
local MARKET = 250
function taps.sample(way)
  for _, place in ipairs(monkey.screens) do
    if place[1] == "jump " .. MARKET then return at({ place }, way) end
  end
end

-- Tries all places in parts, which can run at the same time.
function taps.all(way, part, parts)
  local places = {}
  for _, list in ipairs({ monkey.scenes, monkey.screens }) do
    for number, place in ipairs(list) do
      if number % parts == part % parts and place[1] ~= "the cover" then places[#places + 1] = place end
    end
  end
  at(places, way)
end

return taps

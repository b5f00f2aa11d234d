-- A monkey test: taps, drags and types at random, somewhere in the game and at any speed, while link and clock are
-- disturbed. Nothing may fail. Afterwards a player must find the way home, and game and server must agree. The log has
-- each action of the monkey. The same seed repeats them.
local steps, home, ruins, otherPlayers = require("steps"), require("home"), require("ruins"), require("other_players")
local lists = require("lists")
local monkey = {}
local othersInteract = false  -- whether other players interact with the player meanwhile
local slowness = 0  -- minimal time for each reply, in seconds
-- Whether the game plays at a real server, together with another game; then nothing is disturbed on purpose.
local isHosted = not server.delay
monkey.isHosted = isHosted

local function oneOf(list) return list[math.random(#list)] end
local function oneIn(times) return math.random(times) == 1 end
local function say(...) print("monkey: " .. table.concat({ ... }, " ")) end

-- ---- where the monkey begins

local function byJump(id)
  return { "jump " .. id, function() MonitorJumper.jumpByMonitor(id, true, UserBean.own():getStaffList()[1]) end }
end

local function friendAtTheServer()
  for _, friend in ipairs(UserBean.own():getFriendList()) do
    if friend:getUserId() > 1000 then return friend:getUserId() end
  end
end

-- Returns the id of another player: at a real server the friend who plays there, too, else any neighbour.
function monkey.otherPlayer() return isHosted and friendAtTheServer() or math.random(11, 22) end

local function visitSomebody() NetSender.sendVisit(monkey.otherPlayer(), 0, 0, nil, false) end

-- Places to which no jump leads, or which have many screens.
monkey.scenes = {
  { "the restaurant", function() end },
  { "the rearranging", byJump(200)[2] },
  { "a girl's room", byJump(136)[2] },
  { "the village", require("family").tapClub },
  { "a visit", visitSomebody },
  { "the ruins", byJump(330)[2] },
  { "the cover", function() NetSender.sendLogout(false, nil) end },
}
if not isHosted then table.insert(monkey.scenes, { "a battle", ruins.startBattle }) end

monkey.screens = {}
for _, id in ipairs(require("jumps")) do table.insert(monkey.screens, byJump(id)) end

-- ---- what the monkey does

local tapsOn = {}
local function kindOf(target) return (target.path:gsub("%d+", "")) end

-- Prefers what was tapped least, and seldom chooses a button that closes something. So the monkey gets deep into the
-- screens.
local function leastTapped(targets)
  local best, least
  for _, target in ipairs(targets) do
    local weight = ((tapsOn[kindOf(target)] or 0) + (home.isWayBack(target) and 3 or 1)) * math.random()
    if not least or weight < least then best, least = target, weight end
  end
  return best
end

local function anywhere() return math.random(-799, 799), math.random(-449, 449) end

local function chooseTarget(action, choose)
  local target = (choose or leastTapped)(withinReach())
  if not target then return anywhere() end
  tapsOn[kindOf(target)] = (tapsOn[kindOf(target)] or 0) + 1
  say(action, target.path)
  return target.x, target.y
end

-- Taps one of the things within reach that `suits` accepts.
function monkey.tapOneOf(suits)
  tapAt(chooseTarget("taps", function(targets) return leastTapped(lists.where(targets, suits)) end))
end

local TEXTS = { "", " ", "0", "-1", "7", "99999999999", "喵", "[ff0000]{0}%s'\"\\", "🐱🐱", ("长"):rep(300) }

function monkey.touchAtRandom()
  local kind = math.random(100)
  if kind <= 62 then
    tapAt(chooseTarget("taps"))
  elseif kind <= 68 then
    local x, y = chooseTarget("taps several times on")
    for _ = 1, math.random(2, 4) do tapAt(x, y) end
  elseif kind <= 72 then
    local x, y = chooseTarget("taps with one finger")
    local otherX, otherY = chooseTarget("and with another")
    touchDown(1, x, y) touchDown(2, otherX, otherY) wait(0)
    touchUp(1, x, y) touchUp(2, otherX, otherY) wait(0)
  elseif kind <= 75 then
    local x, y = chooseTarget("rests on")
    dragAt(x, y, 0, 0, 1.2)
  elseif kind <= 83 then
    local x, y = chooseTarget("drags", oneOf)
    dragAt(x, y, math.random(-500, 500), math.random(-400, 400), 0.15)
  elseif kind <= 91 then
    local x, y = anywhere()
    say("taps at", x, y)
    tapAt(x, y)
  elseif kind <= 93 then
    local x, y = anywhere()
    say("zooms at", x, y)
    if oneIn(2) then wheel(x, y, math.random(-3, 3)) else pinch(x, y, math.random(0, 400), math.random(0, 400), 0.1) end
  elseif kind <= 96 then
    say("presses the back key")
    back()
  else
    say("types")
    type(oneOf(TEXTS))
  end
end

local function answerKeyboard()
  local keyboard = PellixVexaInput.Instance and PellixVexaInput.Instance.keyboard
  if not keyboard then return end
  say("answers the keyboard")
  keyboard:setText(oneOf(TEXTS))
  keyboard:close()
end

-- ---- disturbances

local REFUSALS = {
  Response.ERROR_NO_COINS, Response.ERROR_NO_CRYSTALS, Response.ERROR_WRONG_PARAM, Response.ERROR_UNKNOWN,
  Response.ERROR_NEED_RELOGIN, Response.ERROR_NO_STORAGE_SPACE, Response.ERROR_NO_ITEM_STORAGE_SPACE,
}

local isTapping, forNextRequest = false, nil

-- Runs before each request that the monkey has caused, so that another player can be a little faster. Experts replace
-- it.
function monkey.beforeRequest(_request) end

-- Disturbs only requests that the monkey has caused, not those that the game sends regularly. The first request after a
-- tap often only loads a screen, so a later one must be hit as often.
local function watchRequests()
  function ClientHelper:sendMessage(request, callback)
    if isTapping and forNextRequest and oneIn(2) and not tostring(request):find("Chat") then
      forNextRequest(request.msgType)
      forNextRequest = nil
    end
    if isTapping then monkey.beforeRequest(request) end
    ClientHelper.original.sendMessage(self, request, callback)
  end
end

local function refuse(msgType)
  local code = oneOf(REFUSALS)
  say("sees", msgType, "refused with", code)
  serverRefuseNext(msgType, code)
end

local function cutAt(msgType)
  say("sees the link cut at", msgType)
  serverCutAt(msgType)
end

local function cutLink()
  say("cuts the link")
  if not NetSender.isOnlogin then return end
  if isHosted then NetSender.linkBreak(0, nil) else server.cutLink() end
end

local function sleep()
  local hours = oneOf(isHosted and { 0.05, 0.2 } or { 0.05, 0.2, 1, 9, 25, 24 * 8 })
  say("sleeps for", hours, "hours")
  jump(hours)
end

local troubles = isHosted and { cutLink, sleep } or {
  function() forNextRequest = refuse end,
  function() forNextRequest = refuse end,
  function() forNextRequest = refuse end,
  function() forNextRequest = cutAt end,
  cutLink,
  function()
    local seconds = slowness + oneOf({ 0, 0.3, 1, 3, 8 })
    say("slows the replies to", seconds)
    server.delay(seconds)
  end,
  sleep,
}

local function answerAsUsual()
  if not isHosted then server.delay(slowness) end
end

-- ---- the way home

-- Tries to get home as a player would: by the back key and by buttons that look like a way out. If that doesn't help,
-- any button is tried. Now and then a question is answered.
local function stepHome(try)
  if oneIn(4) and home.answerQuestion() then return say("answers", home.answeredQuestions[#home.answeredQuestions]) end
  local targets, ways = withinReach(), {}
  for _, target in ipairs(targets) do
    if home.isWayBack(target) then table.insert(ways, target) end
  end
  if try % 4 ~= 0 and home.logIn() then return end
  if try % 2 == 1 and UIHelp.dismissTopDialog() then return end
  if #ways == 0 or oneIn(3) then ways = targets end
  if #ways == 0 then return end
  local way = oneOf(ways)
  say("looks for a way back at", way.path)
  tapAt(way.x, way.y)
  -- A form may refuse to close with the text that the monkey has typed.
  if way.path:find("Input") then steps.overtype("1") end
end

local function goHome(from)
  for try = 1, 400 do
    if not home.obstacle() then
      wait(1)
      if not home.obstacle() then return end
    end
    answerKeyboard()
    stepHome(try)
    wait(0.5)
  end
  for _, target in ipairs(withinReach()) do say("is left with", target.path) end
  shot("no_way_back.png")
  error("there is no way back from " .. from .. ": " .. home.obstacle())
end

-- Logs in again, so that a difference is reported once and not at every further place.
local function logInAgain(from)
  say("logs in anew")
  NetSender.linkBreak(0, nil)
  wait(1)
  goHome(from)
end

-- ---- playing

function monkey.start()
  if isHosted then steps.logInPreparedPlayer() else steps.waitForRoom() end
  math.randomseed(Random.range(0, 1 << 30))
  expectError("连接断开")
  function JniHandler:killPid() end -- the monkey may agree to end the game
  watchRequests()
end

monkey.isCalm = true  -- whether link and clock are left alone

-- Lets the monkey play at `place`, one of `scenes` or `screens`. `act` is what it does each time; by default a random
-- touch.
function monkey.playAt(place, actionCount, act)
  local name, open = table.unpack(place)
  say("begins at", name)
  open()
  wait(1)
  monkey.isCalm = oneIn(3)
  for _ = 1, actionCount do
    if not monkey.isCalm and oneIn(12) then oneOf(troubles)() end
    if othersInteract and not isHosted and NetSender.isOnlogin and oneIn(6) then
      say("hears that", otherPlayers.sendRandomRequest())
    end
    isTapping = true;
    (act or monkey.touchAtRandom)()
    answerKeyboard()
    isTapping = false
    wait(oneOf({ 0, 0, 0.1, 0.3, 0.3, 0.6, 1 }))
  end
  forNextRequest = nil
  answerAsUsual()
  goHome(name)
  agree()
  local left = differences(UserBean.own().gameData)
  if left ~= "" then
    say("finds that the sides differ:", left)
    logInAgain(name)
  end
end

function monkey.shuffled(places)
  local all = { table.unpack(places) }
  for last = #all, 2, -1 do
    local other = math.random(last)
    all[last], all[other] = all[other], all[last]
  end
  return all
end

-- Plays in all scenes and on a quarter of the screens, while other players interact with the player.
function monkey.playLong(secondsOfReply)
  othersInteract, slowness = true, secondsOfReply
  monkey.start()
  answerAsUsual()
  local screens = monkey.shuffled(monkey.screens)
  for _, scene in ipairs(monkey.shuffled(monkey.scenes)) do
    monkey.playAt(scene, 100)
    for _ = 1, 3 do monkey.playAt(table.remove(screens), 60) end
  end
end

return monkey

-- Interrupts the first lessons of a new player; lib/walk.lua has the interruptions. Afterwards the lessons must go on,
-- and in the end the player must have all that they promise.
local steps, home, pupil, walk = require("steps"), require("home"), require("pupil"), require("walk")
local lessons = {}

-- The states in their order, each with a piece of the text that is shown then.
lessons.states = {
  { "asked for his name", "该怎么称呼你" },
  { "before his restaurant", "就等你挂招牌啦" },
  { "giving the first job", "让她做甜品" },
  { "a table in his hand", "点绿色的勾" },
  { "about to pay for it", "先摆后付" },
  { "choosing a dish", "就做草莓蛋糕" },
  { "a cake in the oven", "等不及的话" },
  { "the first guest", "第一位客人" },
  { "the first reward", "领取奖励吧" },
  { "enlarging the room", "扩建到" },
  { "an ornament in the shop", "墙角放一盆绿叶" },
  { "about to ring for a girl", "铃铃来出" },
  { "a job for the new girl", "去门口发传单" },
  { "the farewell", "才是店里真正的本钱" },
}

local function isTold(words)
  local now = ScriptManager.current
  return now and now.lua and (now.labeldi:activeInScene() and now.label:text():find(words, 1, true)
    or now.tslabeldi:activeInScene() and now.tslabel:text():find(words, 1, true))
end

local function isOver()
  local user = NetSender.isOnlogin and UserBean.own()
  return user and not Teaching.teachflag and user:isTutFinished("tut_start")
end

-- Logs in again if necessary, and follows the lessons. Returns whether `reached` came true.
local function goOnUntil(reached)
  for _ = 1, 600 do
    if reached() then return true end
    local duty = pupil.duty()
    if home.answerQuestion() then
    elseif duty then duty()
    else home.logIn() end
    wait(0.3)
  end
end

-- What the player lacks of the things that each new player has in the end.
local function lacking()
  local user = UserBean.own()
  local promised = {
    level = { user:getRestaurantLevel(), 2 }, columns = { user.gameData.restaurantXTileSum, 8 },
    girls = { #user.gameData.staffList, 5 }, crystals = { user:getCrystals(), 200 }, coins = { user:getCoins(), 1000 },
  }
  for what, amount in pairs(promised) do
    if amount[1] < amount[2] then return amount[1] .. " " .. what .. " in place of " .. amount[2] end
  end
end

local function callAway(state, call)
  walk.beginCase({ "the first lessons, " .. state[1] }, call)
  if not goOnUntil(function() return isTold(state[2]) end) then return walk.fault("he never gets there") end
  local well, why = pcall(call[2])
  if not well then walk.fault("the call fails: " .. why) end
  wait(2)
  return true
end

local function lookAtTheEnd()
  if not goOnUntil(isOver) or not home.go() then return walk.fault("the lessons never end") end
  local lack = lacking()
  if lack then walk.fault("he has " .. lack) end
  walk.lookRound()
end

-- Follows all lessons. `callAt` returns the interruption for each state.
local function playThrough(callAt)
  for place, state in ipairs(lessons.states) do
    if not callAway(state, callAt(place)) then return end
  end
  lookAtTheEnd()
end

-- Closes the window. There is nothing to lose yet, so the game must not ask.
local function closeWindow()
  home.asked = { "he closes the game himself" }
  JniRevicer.exitGame("")
  waitFor(function() return not NetSender.isOnlogin end, 10)
  expect(#home.asked == 1, "he is asked whether to leave the lesson")
end

-- All interruptions except a new level, which nobody can reach during the lessons.
local calls = {}
for _, call in ipairs(walk.calls) do
  if call[1] ~= "a new level" then calls[#calls + 1] = call end
  if call[1] == "the back key" then calls[#calls + 1] = { "closing the window", closeWindow } end
end

local function begin()
  steps.consent()
  walk.getReady()
end

-- Begins as a new player, by pretending to be another device.
local function enterAsSomebodyNew(number)
  if NetSender.isOnlogin then NetSender.sendLogout(false, nil) end
  function JniHandler:getDeviceId() return "pupil" .. 1000 + number end
  waitFor("Cover/Start", 15)
  wait(1)
  UICover.visitorReg()
  pupil.waitForLesson()
end

-- Skips the lessons at the tip with this number. Returns false if there are fewer tips.
local function skipAt(place)
  enterAsSomebodyNew(1000 + place)
  local met, tip = 0, nil
  pupil.followUntil(function() return met == place or pupil.isOver() end, function(words)
    met = met + 1
    if met < place then return end
    tip = words
    walk.beginCase({ "the first lessons, " .. tip }, { "skipping them" })
    tap("otherroot/Skip")
    require("stories").answerTip(true)
  end)
  if tip then lookAtTheEnd() end
  return tip
end

-- Interrupts each state once, in different ways, and skips the lessons once while a table is in the hand.
function lessons.sample()
  begin()
  enterAsSomebodyNew(0)
  playThrough(function(place) return calls[place % #calls + 1] end)
  skipAt(11)
end

-- Interrupts every state in every way, and skips the lessons at every tip. The parts can run at the same time.
function lessons.whole(part, parts)
  begin()
  for place = part, #calls, parts do
    enterAsSomebodyNew(place)
    playThrough(function() return calls[place] end)
  end
  local tip = part
  while skipAt(tip) do tip = tip + parts end
end

return lessons

-- Interrupts the first lessons of a new player, in the ways of `lib/interruptions.lua`. Afterwards the lessons must go
-- on, and in the end the player must have all that they promise.
local steps, home, lessons = require("steps"), require("home"), require("lessons")
local interruptions = require("interruptions")
local firstLessons = {}

-- The states in their order, each with a piece of the text that is shown then.
firstLessons.states = {
  { "the player is asked for a name", "该怎么称呼你" },
  { "in front of the new restaurant", "就等你挂招牌啦" },
  { "giving the first job", "让她做甜品" },
  { "a table in the player's hand", "点绿色的勾" },
  { "about to pay for the table", "先摆后付" },
  { "choosing a dish", "就做草莓蛋糕" },
  { "a cake in the oven", "等不及的话" },
  { "the first guest", "第一位客人" },
  { "the first reward", "领取奖励吧" },
  { "enlarging the room", "扩张到" },
  { "an ornament in the shop", "墙角放一盆绿叶" },
  { "about to ring for a girl", "铃铃来出" },
  { "a job for the new girl", "去门口发传单" },
  { "the farewell", "才是店里真正的本钱" },
}

local function isShown(words)
  local now = ScriptManager.current
  return now and now.lua and (now.labeldi:activeInScene() and now.label:text():find(words, 1, true)
    or now.tslabeldi:activeInScene() and now.tslabel:text():find(words, 1, true))
end

local function isOver()
  local user = NetSender.isOnlogin and UserBean.own()
  return user and not Teaching.teachflag and user:isTutFinished("tut_start")
end

-- Logs in again if necessary, and follows the lessons. Returns whether `reached` came true.
local function followUntil(reached)
  for _ = 1, 600 do
    if reached() then return true end
    local nextAction = lessons.nextAction()
    if not home.answerQuestion() then
      if nextAction then nextAction() else home.logIn() end
    end
    wait(0.3)
  end
end

-- What the player lacks of the things that each new player has in the end.
local function missingRewards()
  local user = UserBean.own()
  local promised = {
    level = { user:getRestaurantLevel(), 2 }, columns = { user.gameData.restaurantXTileSum, 8 },
    girls = { #user.gameData.staffList, 5 }, crystals = { user:getCrystals(), 200 }, coins = { user:getCoins(), 1000 },
  }
  for what, amount in pairs(promised) do
    if amount[1] < amount[2] then return amount[1] .. " " .. what .. " in place of " .. amount[2] end
  end
end

local function interrupt(state, interruption)
  interruptions.beginCase({ "the first lessons, " .. state[1] }, interruption)
  if not followUntil(function() return isShown(state[2]) end) then
    return interruptions.fault("the player doesn't reach this lesson")
  end
  local well, why = pcall(interruption[2])
  if not well then interruptions.fault("the interruption fails: " .. why) end
  wait(2)
  return true
end

local function checkEnd()
  if not followUntil(isOver) or not home.go() then return interruptions.fault("the lessons don't end") end
  local lack = missingRewards()
  if lack then interruptions.fault("after the lessons the player has " .. lack) end
  interruptions.checkHome()
end

-- Follows all lessons. `interruptionAt` returns the interruption for each state.
local function playThrough(interruptionAt)
  for place, state in ipairs(firstLessons.states) do
    if not interrupt(state, interruptionAt(place)) then return end
  end
  checkEnd()
end

-- Closes the window. There is nothing to lose yet, so the game must not ask.
local function closeWindow()
  home.answeredQuestions = { "the player closes the window" }
  JniRevicer.exitGame("")
  waitFor(function() return not NetSender.isOnlogin end, 10)
  expect(#home.answeredQuestions == 1, "closing the window during a lesson asks nothing")
end

-- All interruptions except a new level, which nobody can reach during the lessons.
local possible = {}
for _, interruption in ipairs(interruptions.list) do
  if interruption[1] ~= "a new level" then possible[#possible + 1] = interruption end
  if interruption[1] == "the back key" then possible[#possible + 1] = { "closing the window", closeWindow } end
end

local function begin()
  steps.acceptFirstDialogs()
  interruptions.getReady()
end

-- Begins as a new player, by pretending to be another device.
local function enterAsNewPlayer(number)
  if NetSender.isOnlogin then NetSender.sendLogout(false, nil) end
  function JniHandler:getDeviceId() return "pupil" .. 1000 + number end
  waitFor("Cover/Start", 15)
  wait(1)
  UICover.visitorReg()
  lessons.waitForLesson()
end

-- Skips the lessons at the tip with this number. Returns false if there are fewer tips.
local function skipAt(place)
  enterAsNewPlayer(1000 + place)
  local met, tip = 0, nil
  lessons.followUntil(function() return met == place or lessons.isOver() end, function(words)
    met = met + 1
    if met < place then return end
    tip = words
    interruptions.beginCase({ "the first lessons, " .. tip }, { "skipping them" })
    tap("otherroot/Skip")
    steps.answer(true)
  end)
  if tip then checkEnd() end
  return tip
end

-- Interrupts each state once, in different ways, and skips the lessons once while a table is in the hand.
function firstLessons.sample()
  begin()
  enterAsNewPlayer(0)
  playThrough(function(place) return possible[place % #possible + 1] end)
  skipAt(11)
end

-- Interrupts every state in every way, and skips the lessons at every tip. The parts can run at the same time.
function firstLessons.whole(part, parts)
  begin()
  for place = part, #possible, parts do
    enterAsNewPlayer(place)
    playThrough(function() return possible[place] end)
  end
  local tip = part
  while skipAt(tip) do tip = tip + parts end
end

return firstLessons

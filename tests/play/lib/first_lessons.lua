-- A new player amid his first lessons is called away (lib/walk.lua has the calls). Afterwards they go on, and in the end
-- he has what they promise.
local steps, home, pupil, walk = require("steps"), require("home"), require("pupil"), require("walk")
local lessons = {}

-- By what he is told there, in their order.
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

-- Whoever was thrown out comes back, and does what he is told. Whether he got there.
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

-- What he lacks of that which each new player has in the end.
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

-- By one who plays for the first time. `callAt` gives the call for each state.
local function playThrough(callAt)
  for place, state in ipairs(lessons.states) do
    if not callAway(state, callAt(place)) then return end
  end
  lookAtTheEnd()
end

-- Nothing here is his yet, so nobody asks him.
local function closeWindow()
  home.asked = { "he closes the game himself" }
  JniRevicer.exitGame("")
  waitFor(function() return not NetSender.isOnlogin end, 10)
  expect(#home.asked == 1, "he is asked whether to leave the lesson")
end

-- Nobody earns a level meanwhile.
local calls = {}
for _, call in ipairs(walk.calls) do
  if call[1] ~= "a new level" then calls[#calls + 1] = call end
  if call[1] == "the back key" then calls[#calls + 1] = { "closing the window", closeWindow } end
end

local function begin()
  steps.consent()
  walk.getReady()
end

-- Each new device has a new player.
local function enterAsSomebodyNew(number)
  if NetSender.isOnlogin then NetSender.sendLogout(false, nil) end
  function JniHandler:getDeviceId() return "pupil" .. 1000 + number end
  waitFor("Cover/Start", 15)
  wait(1)
  UICover.visitorReg()
  pupil.waitForLesson()
end

-- At this tip, of those that he is given; false if there are fewer.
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

-- Each state meets another call, and somebody skips them with a table in his hand.
function lessons.sample()
  begin()
  enterAsSomebodyNew(0)
  playThrough(function(place) return calls[place % #calls + 1] end)
  skipAt(11)
end

-- Every state meets every call, and they are skipped at every tip. Parts can be walked side by side.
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

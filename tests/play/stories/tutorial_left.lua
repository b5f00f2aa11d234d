-- options: --player new
-- However the player leaves the tutorial before its end, everything the player owns is back, and the tutorial doesn't
-- come again.
local steps, stories = require("steps"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
-- The last steps of the tutorial expect a room and ingredients that this new player doesn't have yet.
for _, what in ipairs({ "room width", "piece", "ingredient 0", "girl" }) do expectError("differ in " .. what) end

local function inventory()
  local data, working = user.gameData, 0
  for _, girl in ipairs(data.staffList) do
    if girl:getWorkType() >= 1 and girl:getWorkType() <= 3 then working = working + 1 end
  end
  return table.concat({ user:getCoins(), user:getCrystals(), user:getExp(), data.lastFreeCrystalsRollTime,
    #data.staffList, working, #data.storageFurnitureList, #data.storageBlock.container }, " ")
end
local function recordIn(data) return stories.lesson(data, "tut_start") end

local function leave(savedStep, lastLine, goAway, whenAtHome)
  local before = inventory()
  stories.write("tut_start", {
    "mission:executeScript(script)", "mission:pause()", "mission:setTeachMission(true)", stories.say("欢迎"), lastLine,
  })
  steps.onBothSides(function(data) recordIn(data).step = savedStep end)
  SimpleGame.instance.map:reloadmap(user, 0)
  stories.readTo("欢迎")
  expect(Teaching.teachflag and stories.layer().jumpbut:active() == (savedStep >= 10),
    "the tutorial can be skipped from step 10 on")
  goAway()
  expect(find("LoadingScene"), "the doors close at once, so that nothing in the tutorial's room can be tapped")
  stories.expectAllGone()
  expect(not find("TeachTip"), "the guide's note isn't shown before the player is at home")
  waitFor("TeachTip", 30)
  tap("TeachTip/Close")
  waitFor(function() return find("OffLineIncome") or not NetSender.isByLogin end)
  if whenAtHome then whenAtHome() end
  expect(inventory() == before,
    "the player has the same after leaving the tutorial at step " .. savedStep .. ". Now:\n" .. inventory()
    .. "\nbefore:\n" .. before)
  expect(not Teaching.teachflag and stories.isOver() and recordIn(server.dataOf()).step == 100,
    "the tutorial is marked as done on the server")
  expect(not Teaching.teachmainlinebackup, "the player has the own main line again")
end

local function skip()
  tap("Skip")
  steps.answer(false)
  expect(Teaching.teachflag, "the tutorial goes on after the player has declined to skip it")
  tap("Skip")
  steps.answer(true)
end
leave(15, "mission:endScript(script)", function() -- while it shows a make-believe level
  UIHelp.showLevelUp({}, 2)
  waitFor("LevelUp")
  skip()
end, function()
  wait(3)
  expect(not find("LevelUp"), "the level that the tutorial has only pretended isn't shown again")
end)
expectError("连接断开")
leave(15, "mission:endScript(script)", function() -- the link is broken for a long time meanwhile
  tap("Skip")
  server.delay(40)
  server.cutLink()
  wait(12)
  steps.answer(true)
end, function()
  expect(MapLayer.getInstance().pauseflag, "the restaurant is paused while the link is broken")
  steps.press("等待重试")
  server.delay(0)
  waitFor(function() return not NetSender.isReLogining end, 60)
  wait(1)
end)
leave(65, "mission:endScript(script)", skip)
expectError("tut_start.lua:6:")
leave(3, "error('oh')", function() tapAt(0, 0) end)

-- options: --player settled
-- Follows each lesson to its end, by taps where the hand points.
local steps, stories, lessons = require("steps"), require("stories"), require("lessons")
steps.keepGuestsAway()
local user = steps.waitForRoom()

-- If the server refuses a lesson's window, the player can still leave the lesson.
steps.onBothSides(function(data) stories.forget(data, "edu_order") end)
stories.layer():loadluajq("edu_order.lua")
lessons.followUntil(function() return stories.layer().otbut:activeInScene() end)
expectError("refusal 1001 of X10501")
server.refuseNext(X10501Request, Response.FAILED)
lessons.nextAction()()
tap("otherroot/Skip")
steps.answer(true)
stories.expectAllGone()
UIHelp.removeAllNotification(true)

-- A lesson's reward is also given if the lesson is skipped.
steps.onBothSides(function(data) stories.forget(data, "edu_wishtree") end)
local dew = user:getItemSum(75, 124)
stories.layer():loadluajq("edu_wishtree.lua")
tap("otherroot/Skip")
steps.answer(true)
steps.takeReward()
expect(user:getItemSum(75, 124) == dew + 5, "the skipped lesson brings its 5 drops of dew")

-- The present with which a lesson begins is named even if the player doesn't stay until the lesson explains it.
steps.onBothSides(function(data) stories.forget(data, "edu_Recipe") end)
stories.layer():loadluajq("edu_Recipe.lua")
lessons.followUntil(function() return stories.layer().otbut:activeInScene() end)
tap("otherroot/Skip")
steps.answer(true)
steps.takeReward()

-- The link stops working without being closed, which the game notices only after 75 seconds. The lesson waits.
local function tapOverDeadLink()
  server.loseLink()
  lessons.nextAction()()
  wait(75)
  server.cutLink()
  waitFor(function() return stories.layer().tslabeldi:activeInScene() end, 20)
end

expectError("the link was cut")
for _, name in ipairs({ "edu_Recipe", "edu_MysticShop", "edu_wishtree", "edu_market", "edu_explore", "edu_order", "edu_Contest", "edu_work" }) do
  steps.onBothSides(function(data) stories.forget(data, name) end)
  stories.layer():loadluajq(name .. ".lua")
  local tips = 0
  lessons.followUntil(lessons.isOver, function()
    tips = tips + 1
    back() -- must not close what the hand points at
    if tips == 2 then shot(name .. ".png") end
    lessons.putPhoneDown(1)
    if name == "edu_market" and tips == 1 then tapOverDeadLink() end
  end)
  stories.expectAllGone()
  expect(tips >= 1 and tips <= 8, name .. " has 1 to 8 tips, not " .. tips)
  waitFor(function() return user:isTutFinished(name) end)
  steps.closeAll()
  wait(0.5)
end

expect(MapLayer.getInstance():getWaiMai(), "after the last lesson the player's restaurant has a take-out counter")

-- A script can't ask the server for any item it likes.
for _, case in ipairs({ { "edu_Recipe", "75_54_1", 102 }, { "edu_Recipe", "2_0_999", 1007 }, { "edu_mine", "75_54_1", 1007 } }) do
  local request = X11401Request()
  request.desc, request.items = case[1], case[2]
  expect(server.answerAs(user:getUserId(), request).code == case[3],
    case[1] .. " is a lesson that can't ask for the item " .. case[2])
end

-- A player who leaves the game between a new level and its lesson gets the lesson after the next login. If the player
-- leaves during the lesson, it begins again.
server.change(user:getUserId(), function(data) data.finishedTutor:remove(stories.lesson(data, "edu_Recipe")) end)
function NetSender.handleErrorCode(reply) error("the player is shown the refusal " .. reply.code) end
for _, leaves in ipairs { true, false } do
  NetSender.linkBreak(0, nil)
  user = steps.waitForRoom()
  waitFor(function() return Teaching.smallteachflag end, 60) -- first the messages of neighbours fly over the restaurant
  lessons.followUntil(leaves and function() return stories.layer().otbut:activeInScene() end or lessons.isOver)
end
NetSender.handleErrorCode = nil
expect(user:isScriptFinished("edu_Recipe").step == 100, "the lesson of the level is done after the next login")
UIHelp.removeAllNotification(true)

server.change(user:getUserId(), function(data) stories.forget(data, "edu_fight") end)
NetSender.linkBreak(0, nil)
user = steps.waitForRoom()
lessons.waitForLesson()
lessons.followUntil(lessons.isOver)
expect(user:isTutFinished("edu_fight"), "the lesson about the ruins begins after the next login")
UIHelp.removeAllNotification(true)

-- The contest to which the hand points may have ended while the player was away from the phone. Then its lesson comes
-- again.
steps.onBothSides(function(data) stories.forget(data, "edu_Contest") end)
stories.layer():loadluajq("edu_Contest.lua")
lessons.followUntil(function() return stories.layer().otbut:activeInScene() end)
jump((UserBean.own().gameData:getContestBlock().end_time - UserBean.getCurrTimeMM()) / 3600000 + 0.1)
waitFor(stories.isOver, 60)
expect(user:isScriptFinished("edu_Contest").step < 100, "a lesson whose contest has ended isn't done")

-- A lesson that the player has asked for on a visit begins at home.
local visits = require("visits")
UIHelp.removeAllNotification(true)
visits.go(11)
stories.forget(user.gameData, "edu_explore")
Story.loadAtHome("edu_explore.lua")
NetSender.comeBack()
visits.waitForDoors()
waitFor(function() return Teaching.smallteachflag end)

-- options: --player settled
-- Popularity and points for the party fly to their counters when something interrupts the player. Both sides must count
-- all of them once.
local steps, visits, family = require("steps"), require("visits"), require("family")
local arranging, fingers = require("arranging"), require("fingers")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function setPoints(fever, popularity)
  steps.onBothSides(function(data) data.feverProgress, data.userData.gp = fever, popularity end)
end
local function fly(counter, amount)
  MapLayer.own():addXG(FightXiaoGuo.reward, counter, 0, fingers.piece(JiaJu.JJK_ZHUOZI), nil, 1, amount)
end
local function expectPoints(case, fever, popularity)
  local function points(data) return ("%d and %d"):format(data.feverProgress, data.userData.gp) end
  local here, there, wanted = nil, nil, ("%d and %d"):format(fever, popularity)
  for _ = 1, 20 do
    here, there = points(user.gameData), points(server.dataOf())
    if here == wanted and there == wanted then return end
    wait(0.5)
  end
  expect(false, ("%s: the game has %s, the server %s, and both should have %s"):format(case, here, there, wanted))
end

-- ---- interrupted while they hop, rest, fly and land
expectError("the link was cut")
local calls = {
  ["a visit"] = function()
    visits.go(22)
    visits.goHome()
  end,
  ["the village"] = function()
    family.enter()
    family.goHome()
  end,
  ["a lost link"] = function()
    server.cutLink()
    wait(6)
  end,
  ["a link broken instead of a reply"] = function()
    server.cutAt(X11501Request)
    wait(10)
  end,
}
for name, call in pairs(calls) do
  for moment = 0, 3 do
    setPoints(100, 1000)
    fly(FightXiaoGuo.fever, 3)
    fly(FightXiaoGuo.praise, 4)
    wait(moment)
    call()
    expectPoints(name .. " after " .. moment .. " s", 103, 1004)
  end
end

-- ---- a visit that opens late; meanwhile the player's own guests go on
setPoints(100, 1000)
server.delay(3)
NetSender.sendVisit(22, NetSender.VISIT_FOLLOW, 0, nil, false)
wait(2)
fly(FightXiaoGuo.fever, 3)
fly(FightXiaoGuo.praise, 4)
server.delay(0)
visits.waitForDoors()
visits.goHome()
expectPoints("a late reply to a visit", 103, 1004)

-- ---- the points of 99 hourglasses at once
setPoints(100, 1000)
fly(FightXiaoGuo.fever, 99)
wait(3)
expectPoints("the points of a hurried dish", 199, 1000)

-- ---- a report at which the link breaks again and again is dropped
fly(FightXiaoGuo.praise, 4)
for _ = 1, 3 do
  server.cutAt(X11501Request)
  waitFor(function() return not ClientHelper.isLink end, 20)
  waitFor(function() return ClientHelper.isLink end, 20)
end
wait(1)
expectPoints("a report that was dropped", 199, 1000)
fly(FightXiaoGuo.praise, 4)
wait(4)
expectPoints("the next report", 199, 1004)

-- ---- a piece in the player's hand still counts until the new room is saved
local limit = user:getGpLimit()
setPoints(100, limit)
arranging.begin()
arranging.take(fingers.piece(JiaJu.JJK_ZHUANGSHI))
arranging.press("del")
expect(user:getGpLimit() < limit, "putting away a plant lowers the highest popularity")
fly(FightXiaoGuo.praise, 4)
wait(4)
arranging.leave(false)
expectPoints("the room rearranged", 100, limit)

-- ---- the player ends the game
setPoints(100, 1000)
local atTheEnd
function JniHandler:killPid() atTheEnd = server.dataOf() end
fly(FightXiaoGuo.fever, 3)
fly(FightXiaoGuo.praise, 4)
wait(0.5)
JniRevicer.exitGame("")
waitFor(function() return atTheEnd end, 5)
expect(atTheEnd.feverProgress == 103 and atTheEnd.userData.gp == 1004,
  "the server has the flying points when the game ends")

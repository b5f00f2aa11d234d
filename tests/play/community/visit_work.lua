-- options: --player settled
-- Work at take-out counters: the player's girl at a neighbour's and at the guide's, and a neighbour's girl at the
-- player's.
local steps, fingers, visits = require("steps"), require("fingers"), require("visits")
local errands, mailbox = require("errands"), require("mailbox")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local OFFERED, APPLIED, AT_WORK, DONE = 0, 1, 2, 3
local function tapCounter(counter) fingers.tap(counter.dagongpaopaintnode.node) end
local function offers(map)
  local count = 0
  for _, counter in ipairs(map.waimailist) do
    if counter.jjbean and counter.dagongsta == OFFERED then count = count + 1 end
  end
  return count
end

-- ---- at home the player accepts an application
local function playersBusyCounter()
  for _, counter in ipairs(MapLayer.getInstance().waimailist) do
    if #counter.dagongbean > 0 then return counter end
  end
end
expect(playersBusyCounter().dagongsta == APPLIED and offers(MapLayer.getInstance()) == 0,
  "a neighbour's girl has applied at one counter, and the others don't offer work")
mailbox.agreeToWork()
expect(playersBusyCounter().dagongsta == AT_WORK and playersBusyCounter().dagonglabel:text():find("^1:59:"),
  "the neighbour's girl works for two hours")
fingers.lookAt(fingers.on(playersBusyCounter().node))
wait(3)
shot("players_counter.png")

-- ---- the player offers a waitress, and cancels
local map = visits.go(20)
local counter = map:getOneWaiMai()
tap("Right_Faction/work")
wait(2)
shot("offers.png")
local function apply(at)
  tapCounter(at or counter)
  local girl = errands.pick(function(one) return one:getWorkType() == UserStaff.TYPE_WAITER end)
  steps.answerQuestion("此操作会打断其当前状态", "是")
  return girl
end
server.refuseNext(X11601Request, X11601Response.ERROR_PLACE_TAKEN)
apply(map.waimailist[1])
steps.waitForToast("该打工位已经被占用")
expect(offers(map) == 3, "a counter that somebody else has taken isn't offered any more")
back()
waitFor(function() return not find("StaffListGiven") end)
local girl = apply()
expect(counter.dagongsta == APPLIED and counter.dagonglabel:text():find("^23:59:") and offers(map) == 0,
  "a friend takes one girl, so the other counters aren't offered")
tapCounter(counter)
steps.answerQuestion("是否取消打工申请？", "是")
expect(girl:getWorkType() == UserStaff.TYPE_WAITER and offers(map) == 4,
  "after the cancelled application the girl is a waitress again, and the counters are offered")
agree()

-- ---- the player calls the girl back, and is at home before the reply
girl = apply()
tapCounter(counter)
server.delay(12)
steps.answerQuestion("是否取消打工申请？", "是")
visits.goHome()
server.delay(0)
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_WAITER end, 10)
wait(1)
expect(MapLayer.getInstance():getFuWuYuan(girl), "the girl who was called back is shown in the restaurant")
agree()
map = visits.go(20)
counter = map:getOneWaiMai()

-- ---- this time the girl is accepted, and the player sees her there at the next visit
girl = apply()
jump(0.05)
expectError("the link was cut")
server.delay(3)
NetSender.sendVisit(visits.GUIDE, NetSender.VISIT_FOLLOW, 0, nil, false)
wait(0.5)
server.cutLink()  -- the present is named all the same
server.delay(0)
steps.waitForToast("铃铃给了你10颗钻石，可以用来给好友送花、送礼物哦", 20)
visits.waitForDoors()
map = visits.go(20)
counter = map:getOneWaiMai()
expect(counter.dagongsta == AT_WORK and counter.renpaintnode.node:active() and offers(map) == 0,
  "the accepted girl works at the friend's counter")
fingers.lookAt(fingers.on(counter.node))
wait(3)
shot("players_girl.png")

-- ---- two hours later both girls have finished
server.refuseNext(X11603Request, X11603Response.ERROR_NO_WORK)
jump(2)
wait(1)
expect(#counter.dagongbean == 0 and counter.dagongsta == -1,
  "at the friend's counter a girl who has finished disappears")
visits.go(visits.GUIDE)
map = visits.go(20)
expect(map:getOneWaiMai().dagongsta == -1, "a girl who has finished keeps her counter until she is fetched")
expect(apply(map.waimailist[2]):getWorkType() == UserStaff.TYPE_REQUESTING_WORK,
  "another girl can apply there before the player has fetched the first one")
NetSender.send_doWork_FinishStaff(girl:getUid(), nil)
visits.goHome()
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_WAITER end, 40)
counter = playersBusyCounter()
expect(counter.dagongsta == DONE, "the player's counter offers the earnings of the finished shift")
local coins = user:getCoins()
tapCounter(counter)
errands.closeReward()
expect(user:getCoins() == coins + 1000 and counter.dagongsta == -1, "the earnings are paid, and the counter is free")

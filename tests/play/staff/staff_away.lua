-- options: --player settled
-- What the girls' screen shows for a girl who is away.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
fingers.keepRoomStill()
local user, S = steps.waitForRoom(), UserStaff
local map, neighbour, minute = MapLayer.getInstance(), 12, 60000
local function now() return UserBean.getCurrTimeMM() end
local function timeOn(panel) return textOf(panel .. "/PregressBg/Label") end
local girl = staff.doing(S.TYPE_WAITER)

-- ---- the girl applies for work at a neighbour's, and the player withdraws the application
local counter
for _, piece in ipairs(server.dataOf(neighbour).storageFurnitureList) do
  if piece.type == Statics.TYPE_VENDING and piece.useType ~= StorageFurniture.NOT_IN_USE then counter = piece end
end
local function apply()
  NetSender.send_doWork_Request(true, neighbour, counter, girl, function() map:removePPByUid(girl:getUid()) end)
  waitFor(function() return girl:getWorkType() == S.TYPE_REQUESTING_WORK end)
end
apply()
local screen = staff.open()
staff.tab(3)
expect(screen.seleStaff == girl and timeOn("State_RequestWork"):find("^23:59:"),
  "the neighbour has a day to answer the application")
wait(2)
shot("applied.png")
tap("StaffFaction/Call")
expect(girl:getWorkTypeOnShow() == S.TYPE_REQUESTING_WORK, "a girl who has applied can't be set idle")
tap("State_RequestWork/Button")
waitFor("Staff_Job")
wait(2)
expect(girl:getWorkType() == S.TYPE_WAITER and map:getFuWuYuan(girl:getUid()),
  "after the withdrawn application the girl is a waitress again")

-- ---- an expired application is withdrawn by itself
apply()
user:getWorkBeansByStaffUid(girl:getUid()).createTime = now() - 24 * 60 * minute
StaffInteface.refreshShowStaff()
waitFor(function() return girl:getWorkType() == S.TYPE_WAITER end)

-- ---- deliveries and exploration, set only in the game's record
local function pretend(work)
  girl:setWorkTypeOnShow(work)
  StaffInteface.refreshShowStaff()
  wait(0.2)
end
local order = PomTakeoutOrderBean()
order.staff, order.send_time, order.send_over = girl.bean, now(), now() + 3000
user.gameData.takeoutBlock.orders:add(order)
pretend(S.TYPE_TAKEOUT)
expect(not find("State_Order/But_Finish"), "a delivery on its way can't be collected")
staff.tab(0)
staff.tab(3)
expect(screen.seleStaff == girl and textOf("StaffLimit/Label") == "1", "the tab counts the girls that it lists")
shot("delivering.png")
wait(3)
expect(timeOn("State_Order") == "已完成", "the delivery has arrived")
steps.expectCalls { { "State_Order/But_Finish", NetSender, "sendTakeOut_FinishOrder", order } }

local batch = PomFamilyCookingSequence()
batch.staffUid, batch.overTime = girl:getUid(), now() - 1
user.gameData.familyBlock:addcookseq(batch)
pretend(S.TYPE_FAMILY_COOKER)
shot("family.png")
steps.expectCalls { { "Staff_State_FamilyCook/But_Finish", FamilyNetSender, "send_Family_CookFinish", batch } }

local run, job = ExploreSequence(), ExploreTask()
run.startTime = now()
run.staffList:add(girl.bean)
job.sequence, job.startTime, job.finishTime = run, now(), run:getFinishTime()
user.gameData.exploreSequenceList:add(run)
user:addEvent(job)
pretend(S.TYPE_EXPLORE)
shot("exploring.png")
local collected
function NetSender.sendImmediatelyCompleteExplore(_, done) done(Callback.SUCCESS) end
function NetSender.sendGetExploreReward(which) collected = which end
tap("State_Explore/Button")
steps.answerQuestion("x" .. textOf("State_Explore/Button/Price"), "是")
expect(collected == run, "an exploration that was finished for crystals is collected at once")
user:removeEvent(job)
user.gameData.exploreSequenceList:remove(run)

-- ---- a task for which the game has no record: it asks the server once, whatever the reply is
local asked = 0
function NetSender.sendSyncStaffWork()
  asked = asked + 1
  if asked < 5 then StaffInteface.refreshShowStaff() end
end
user.gameData.takeoutBlock.orders:remove(order)
pretend(S.TYPE_TAKEOUT)
expect(asked == 1, "the server is asked once about the missing record, not " .. asked)
pretend(S.TYPE_WAITER)

-- ---- a borrowed girl whom the server doesn't know
local record, borrowed = UserStaff(), StaffBean()
record.id, record.uid, record.quality, record.exp = 12, 9001, 1, 900
record.workType, record.changeWorkTime, record.borrowTime = S.TYPE_BORROWED, now(), now() - 23 * 60 * minute
borrowed:setUserStaff(record)
user.borrowedStaffList:add(borrowed)
staff.choose(borrowed)
expect(not find("State_Borrow/Sprite/HeadIcon"), "without the owner's record no picture of the owner is shown")
expect(timeOn("State_Borrow"):find("^59:"), "an hour is left of the day for which the girl is borrowed")
tap("State_Borrow/Button")
wait(0.5)
shot("assign.png")
tap("But_Work")
wait(2)
expect(user:isBorrowedByMe(9001) and #BorrowedStaffs.load().staffs == 0,
  "work that the server refuses leaves the borrowed girl as she was")

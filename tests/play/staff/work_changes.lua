-- options: --player settled
-- Jobs that are changed on the girls' screens, and work at a friend's counter.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, S = MapLayer.getInstance(), UserStaff
local cook, waitress = fingers.girl(People.PPK_CHUSHI).ppbean, fingers.girl(People.PPK_CHUANDANYUAN).ppbean

local function choose(girl, job)
  Posts.noteLossAgreed(girl:getUid())
  girl:setWorkTypeOnShow(job)
  NetSender.pushWorkChange(girl:getUid(), girl:getWorkType(), job)
end
local function send()
  local answer
  NetSender.sendChangeStaffWorkTypeNew(function(code) answer = code end, true, NetSender.WALK_TYPE_NO, -1)
  local atOnce = answer
  waitFor(function() return answer end)
  wait(2)
  return answer, atOnce
end
local function expectJob(girl, job, case)
  local figure = map:getFuWuYuan(girl:getUid())
  expect(girl:getWorkType() == job and girl:getWorkTypeOnShow() == job,
    case .. ": the girl's work is " .. girl:getWorkType())
  expect((figure and figure.bigkind) == (UserStaff.isOnMap(job) and job or nil),
    case .. ": the girl's figure has the same work")
end

-- ---- several changes at once
choose(cook, S.TYPE_WAITER)
choose(cook, S.TYPE_COOK)
expect(select(2, send()) == Callback.SUCCESS, "a change that was taken back isn't sent")

choose(waitress, S.TYPE_WAITER)
choose(cook, S.TYPE_REST)
choose(waitress, S.TYPE_COOK)
expect(send() == Callback.SUCCESS, "two changes are sent at once")
expectJob(cook, S.TYPE_REST, "the former cook")
expectJob(waitress, S.TYPE_COOK, "the new cook")
local stove = map:getFuWuYuan(waitress:getUid()).chushidechufang
expect(stove.jjbean.uid == server.dataOf():getStaff(waitress:getUid()).furnitureUid,
  "the new cook is at the stove in her record")

-- ---- one of the girls is already away: the others change
local promoter = fingers.girl(People.PPK_FUWUYUAN).ppbean
server.change(user:getUserId(), function(data) data:getStaff(promoter:getUid()):setWorkType(S.TYPE_EXPLORE, 0) end)
choose(promoter, S.TYPE_PROMOTER)
choose(cook, S.TYPE_WAITER)
NetSender.sendWorkChanges(NetSender.WALK_TYPE_NO)
steps.waitForToast(promoter:getName() .. "没能换岗")
wait(2)
expectJob(cook, S.TYPE_WAITER, "the girl who could change")
expectJob(promoter, S.TYPE_EXPLORE, "the girl who couldn't change")
server.change(user:getUserId(), function(data) data:getStaff(promoter:getUid()):setWorkType(S.TYPE_WAITER, 0) end)
NetSender.sendSyncStaffWork()
wait(2)
expectJob(promoter, S.TYPE_WAITER, "the girl back from exploring")
choose(cook, S.TYPE_REST)
send()

server.refuseNext(X10301Request, 101)
choose(cook, S.TYPE_WAITER)
expect(send() == Callback.FAILED, "the callback reports the refusal")
expectJob(cook, S.TYPE_REST, "the girl after a refusal")
agree()

-- ---- two replies at the same time: the last change counts, and the effect of a present stays
server.delay(1)
choose(cook, S.TYPE_PROMOTER)
NetSender.sendChangeStaffWorkTypeNew(nil, false, NetSender.WALK_TYPE_WALK, -1)
NetSender.sendSendGife2(cook, user.gameData.gifts[1].id, 0, false, nil)
NetSender.sendChangeStaffWorkTypeOne(cook:getUid(), S.TYPE_REST, -1, false, false, nil)
server.delay(0)
wait(3)
agree()

-- ---- work at a neighbour's
local neighbour, counter = 12
for _, piece in ipairs(server.dataOf(neighbour).storageFurnitureList) do
  if piece.type == Statics.TYPE_VENDING and piece.useType ~= StorageFurniture.NOT_IN_USE then counter = piece end
end
local function apply(girl, words)
  NetSender.send_doWork_Request(true, neighbour, counter, girl, function(code)
    if code == Callback.SUCCESS then map:removePPByUid(girl:getUid()) end
  end)
  steps.waitForToast(words)
end
apply(waitress, "申请成功")
expectJob(waitress, S.TYPE_REQUESTING_WORK, "the girl who has applied")
apply(cook, "已经向该玩家提交了打工申请")
jump(0.1)
NetSender.send_doWork_Centle(waitress:getUid(), neighbour, nil)
steps.waitForToast("对方已同意打工，无法取消")
NetSender.send_doWork_FinishStaff(waitress:getUid(), nil)
steps.waitForToast("打工不存在或者已被取消。")
jump(2)
NetSender.send_doWork_FinishStaff(waitress:getUid(), nil)
wait(3)
expectJob(waitress, S.TYPE_COOK, "the girl back from the neighbour's")

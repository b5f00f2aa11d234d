-- options: --player settled
-- What the replies to a girl's application for work change when they arrive.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local girl = user:getStaffList(UserStaff.TYPE_WAITER)[1]
local function applyAt(hostId)
  for _, piece in ipairs(server.dataOf(hostId).storageFurnitureList) do
    if piece.type == Statics.TYPE_VENDING then
      NetSender.send_doWork_Request(true, hostId, piece, girl, nil)
      return waitFor(function() return girl:getWorkType() == UserStaff.TYPE_REQUESTING_WORK end)
    end
  end
end

applyAt(12)
jump(0.02)
NetSender.sendMailList()
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_OUTSOURCING end)
local jobs = #user.events
NetSender.getNewMails({ girl.requestMail })
expect(user:getDaGongTask(user.workRequests[1]) and #user.events == jobs,
  "a second mail about the accepted application doesn't add another shift")

-- The game fetches her home every minute until the server agrees, but not again while the reply is late.
local timesFetched = 0
function NetSender.send_doWork_FinishStaff(...)
  timesFetched = timesFetched + 1
  return NetSender.original.send_doWork_FinishStaff(...)
end
server.delay(70)
jump(2)
wait(2)
server.delay(0)
wait(70)
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_WAITER and #user.workRequests == 0 end, 40)
expect(timesFetched == 1, "the girl is fetched once, not " .. timesFetched .. " times")
agree()

-- The residents of the town never refuse, so this mail is made here.
girl = user:getStaffList(UserStaff.TYPE_PROMOTER)[1]
applyAt(13)
local early, refusal, callOff = Mail(), Mail(), X11602Request()
early.type, early.attachment.staff = Mail.TYPE_SYSTEM_REQUEST_REPLY_REFUSED, girl:getUserStaff()
early.time = user.workRequests[1].createTime - 1
NetSender.getNewMails({ early })
expect(girl:getWorkType() == UserStaff.TYPE_REQUESTING_WORK and #user.workRequests == 1,
  "a refusal of an earlier application doesn't end the present one")
refusal.type, refusal.attachment.staff = Mail.TYPE_SYSTEM_REQUEST_REPLY_REFUSED, girl:getUserStaff()
callOff.staffUid = girl:getUid()
server.answerAs(user:getUserId(), callOff)
server.change(user:getUserId(), function(data) data:getStaff(girl:getUid()):setWorkType(UserStaff.TYPE_REST, 0) end)
NetSender.getNewMails({ refusal })
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_PROMOTER and #user.workRequests == 0 end)

-- A friend calls a girl back, and offers another before the player's game has heard of that.
local work, offer = user.workBeans[1], X11601Request()
local friend = work.from_user_id
callOff.staffUid = work.staff_uid
server.answerAs(friend, callOff)
offer.toUserId = user:getUserId()
for _, other in ipairs(server.dataOf(friend).staffList) do
  if other.uid ~= work.staff_uid then offer.staffUid = other.uid end
end
for _, piece in ipairs(server.dataOf().storageFurnitureList) do
  if piece.type == Statics.TYPE_VENDING and piece.tileY ~= work.furniture_y then offer.targetFurniture = piece end
end
expect(server.answerAs(friend, offer).code == Response.SUCCESS, "the friend can offer another girl")
waitFor(function() return #user.workBeans == 1 and user.workBeans[1].staff_uid == offer.staffUid end, 20)

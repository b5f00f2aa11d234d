-- options: --player settled
-- The player looks at a friend's counter while the friend refuses the player's girl.
local steps, fingers, visits = require("steps"), require("fingers"), require("visits")
local errands, friends = require("errands"), require("friends")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local friend = friends.register("friend")
server.change(friend, function(data) data.userData.exp2 = Restaurant.datas[15].Exp2 end)
friends.followAs(friend, user:getUserId())

local map = visits.go(friend)
tap("HeadIcon/addFollow")
waitFor("FriendGroupDialog")
UIHelp.removeAllNotification(true)
local counter = map:getOneWaiMai()
fingers.tap(counter.dagongpaopaintnode.node)
local girl = errands.pick(function(one) return one:getWorkType() == UserStaff.TYPE_WAITER end)
steps.answerQuestion("此操作会打断其当前状态", "是")
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_REQUESTING_WORK end)

local answer = UpdateMailStatusRequest()
for _, mail in ipairs(server.answerAs(friend, AllMailRequest()).mails) do
  if mail.type == Mail.TYPE_SYSTEM_REQUEST_WORK then answer.uuid, answer.type = mail.uuid, mail.type end
end
answer.status = Mail.STATUS_REQUEST_REFUSED
server.answerAs(friend, answer)
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_WAITER end, 20)
expect(#counter.dagongbean == 0 and counter.dagongsta == 0, "the counter is offered again after the refusal")

-- The second of the two comes of age, and becomes the first one's friend, family and fellow in a channel.
local steps = require("steps")
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
if UserBean.own():getFamilyId() > 0 then return end
local other = me - 1
local function ask(who, request, fields)
  for name, value in pairs(fields) do request[name] = value end
  local reply = server.answerAs(who, request)
  expect(reply.code == 1000, "refused with " .. reply.code)
  return reply
end
server.change(me, function(data) steps.setLevel(data, 15) end)
ask(me, FollowRequest(), { friendId = other })
ask(other, FollowRequest(), { friendId = me })
ask(me, X11612Request(), { channelId = ask(other, X11610Request(), { channelName = "两个人" }).channelId })
ask(me, X12106Request(), { familyId = server.dataOf(other).userData.familyId })
agree = nil  -- this game will not hear of it
jump(0.05)
expect(server.dataOf(me).userData.familyId > 0, "the town's family has taken him in")

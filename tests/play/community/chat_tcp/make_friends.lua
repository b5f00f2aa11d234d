-- Makes the second player a friend of the first, and a member of the same family and channel.
local steps = require("steps")
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
if UserBean.own():getFamilyId() > 0 then return end
local other = steps.requestAs(me, GetUserByNameRequest, { nick = "店长" }).users[1].userId
steps.requestAs(me, FollowRequest, { friendId = other })
steps.requestAs(other, FollowRequest, { friendId = me })
local channel = steps.requestAs(other, X11610Request, { channelName = "两个人" }).channelId
steps.requestAs(me, X11612Request, { channelId = channel })
steps.requestAs(me, X12106Request, { familyId = server.dataOf(other).userData.familyId })
agree = nil  -- the game doesn't learn of these changes before the next start
jump(0.05)
expect(server.dataOf(me).userData.familyId > 0, "the second player is in the family of the first")

-- Makes the second player a friend of the first, and a member of the same family and channel.
local steps, deedOf = require("steps"), require("family").deedOf
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
if UserBean.own():getFamilyId() > 0 then return end
local other = me - 1
deedOf(me, FollowRequest, { friendId = other })
deedOf(other, FollowRequest, { friendId = me })
local channel = deedOf(other, X11610Request, { channelName = "两个人" }).channelId
deedOf(me, X11612Request, { channelId = channel })
deedOf(me, X12106Request, { familyId = server.dataOf(other).userData.familyId })
agree = nil  -- the game doesn't learn of these changes before the next start
jump(0.05)
expect(server.dataOf(me).userData.familyId > 0, "the town's family has taken him in")

-- Makes the second player a friend of the first.
local steps = require("steps")
local me = require("steps").waitForRoom():getUserId()
agree = nil  -- the game doesn't learn of these changes before the next start
local others = steps.requestAs(me, GetUserByNameRequest, { nick = "店长" }).users
if #others == 0 then return end
local other = others[1].userId
steps.requestAs(me, FollowRequest, { friendId = other })
steps.requestAs(other, FollowRequest, { friendId = me })

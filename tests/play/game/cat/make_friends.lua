-- Makes the second player a friend of the first.
local steps = require("steps")
local me = require("steps").waitForRoom():getUserId()
agree = nil  -- the game doesn't learn of these changes before the next start
if me == 1001 then return end
steps.requestAs(me, FollowRequest, { friendId = 1001 })
steps.requestAs(1001, FollowRequest, { friendId = me })

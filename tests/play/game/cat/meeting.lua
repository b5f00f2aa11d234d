-- Makes the second player a friend of the first.
local deedOf = require("family").deedOf
local me = require("steps").waitForRoom():getUserId()
agree = nil  -- the game doesn't learn of these changes before the next start
if me == 1001 then return end
deedOf(me, FollowRequest, { friendId = 1001 })
deedOf(1001, FollowRequest, { friendId = me })

-- The second of the two becomes the first one's friend.
local deedOf = require("family").deedOf
local me = require("steps").waitForRoom():getUserId()
agree = nil  -- this game will not hear of it
if me == 1001 then return end
deedOf(me, FollowRequest, { friendId = 1001 })
deedOf(1001, FollowRequest, { friendId = me })

-- options: --player settled
-- The story that the game has missed is unlocked now, long after the girl's birthday.
local steps = require("steps")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local open = user.gameData.staffBlock.staffStoryUnlockList
waitFor(function() return #open == 2 end)
expect(user:getStaffStory(open[2]).def.Name == "过得慢一点" and not user:getStaffStory(open[2]).lockflag,
  "the birthday story of the second girl is unlocked at the next start")

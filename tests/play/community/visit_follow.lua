-- A visitor who begins to follow the host is asked for help at once.
local steps, visits = require("steps"), require("visits")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
local map = visits.go(14)
local function asking()
  local count = 0
  for _, actors in ipairs({ map:getChuFangList(), map.pplist }) do
    for _, actor in ipairs(actors) do count = count + (actor.shejiaopaovisible and 1 or 0) end
  end
  return count
end
expect(asking() == 0, "a stranger isn't asked")
tap("addFollow")
wait(0.3)
shot("coming_up.png", "GameUI_Friend")
waitFor(function() return asking() > 6 end)
UIHelp.removeAllNotification(true)
wait(1)
shot("asking.png")
visits.tapBubbleOf(require("fingers").girl(People.PPK_FUWUYUAN))
waitFor(function() return user:staffHandledTime(14) == 1 end)

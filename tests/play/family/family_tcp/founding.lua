-- The first player founds a family. The second leaves the old family, and the time since then is set to be long enough
-- to join another.
local steps = require("steps")
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
agree = nil -- the game doesn't learn of these changes before the next start
if UserBean.own():getFamilyId() <= 0 then
  return steps.requestAs(me, X12101Request, { name = "两个人的家", intro = "你好" })
end
steps.requestAs(me, X12107Request)
server.change(me, function(data) data.userData.quit_family_time = 0 end)

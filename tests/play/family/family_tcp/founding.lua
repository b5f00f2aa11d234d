-- The first of the two founds a family; the second leaves his, long enough ago.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
local me = steps.waitForRoom():getUserId()
agree = nil -- this game will not hear of it
if UserBean.own():getFamilyId() <= 0 then
  return family.deedOf(me, X12101Request, { name = "两个人的家", intro = "你好" })
end
family.deedOf(me, X12107Request)
server.change(me, function(data) data.userData.quit_family_time = 0 end)

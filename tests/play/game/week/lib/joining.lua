-- Applies to one of the town's families, which accept members from level 15 on.
local hand = require("hand")
local joining = {}
local LEVEL, hasApplied = 15, false

function joining.apply()
  local user = UserBean.own()
  if user:getRestaurantLevel() < LEVEL or user:getFamilyId() > 0 or hasApplied then return end
  hand.open("Normal/forum", "Forum/Family")
  waitFor("FamilyCenter/Right/Group/Scroll View/Grid/MemberItem")
  hand.press("FamilyCenter/Right/But_Big237")
  hasApplied = true
  wait(1)
end

return joining

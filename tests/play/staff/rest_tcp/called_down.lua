-- Much later she is called back to work.
local steps = require("steps")
steps.keepGuestsAway()
local girl
for _, one in ipairs(steps.waitForRoom():getStaffList()) do
  if one:getName() == "豆沙" then girl = one end
end
expect(girl:getWorkType() == UserStaff.TYPE_STAFFROOM and girl:getEnergy() == girl:getEnergyLimit(), "she is rested")
local answer
NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), UserStaff.TYPE_REST, -1, false, false, function(code) answer = code end)
waitFor(function() return answer end)
expect(answer == Callback.SUCCESS and girl:getEnergy() == girl:getEnergyLimit(), "the server has her as she was seen upstairs")

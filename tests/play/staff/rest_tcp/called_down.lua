-- Much later the girl is called back to work.
local steps = require("steps")
steps.keepGuestsAway()
steps.answerQuestion("只是换了地址", true) -- the player has only been at the server inside the game
local girl
for _, one in ipairs(steps.waitForRoom():getStaffList()) do
  if one:getName() == "豆沙" then girl = one end
end
expect(girl:getWorkType() == UserStaff.TYPE_STAFFROOM and girl:getEnergy() == girl:getEnergyLimit(),
  "the girl has rested until her energy is full")
local answer
NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), UserStaff.TYPE_REST, -1, false, false, function(code) answer = code end)
waitFor(function() return answer end)
expect(answer == Callback.SUCCESS and girl:getEnergy() == girl:getEnergyLimit(),
  "the girl keeps the energy that she had upstairs")

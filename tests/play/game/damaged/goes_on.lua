-- Whatever `run` has damaged, the player gets into his restaurant, and it runs. `run` reads the errors itself.
local steps = require("steps")
expectError("")
waitFor("Cover/Start", 15)
if UIUntils.user_Pwd == "" then
  steps.openLogin() -- the game has forgotten his password, or who he is; a visitor needs neither
  if not UILoading.getInstance() then tap("Login/Label_VisitLogin") end
end
steps.waitForRoom()
steps.openDishes()
wait(1)
shot("dishes.png")
tapAt(-700, -20) -- beside the dialog, which closes it with a sound
wait(1)
local girls = MapLayer.getInstance().pplist
waitFor(function()
  for _, girl in ipairs(girls) do
    if girl.sta == Role.STA_WALK then return true end
  end
end, 60)

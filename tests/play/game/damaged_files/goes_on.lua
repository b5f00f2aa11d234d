-- Whatever file `run` has damaged, the player gets into the restaurant, and it works. `run` itself checks the errors.
local steps = require("steps")
expectError("")
waitFor("Cover/Start", 15)
if UIUntils.user_Pwd == "" then
  steps.openLogin() -- the game has lost the password or the account's name; a visitor needs neither
  if not UILoading.getInstance() then tap("Login/Label_VisitLogin") end
end
steps.waitForRoom()
steps.openDishes()
wait(1)
shot("dishes.png")
tapAt(-700, -20) -- a tap beside the dialog, which closes it with a sound
wait(1)
local girls = MapLayer.getInstance().pplist
waitFor(function()
  for _, girl in ipairs(girls) do
    if girl.sta == Role.STA_WALK then return true end
  end
end, 60)

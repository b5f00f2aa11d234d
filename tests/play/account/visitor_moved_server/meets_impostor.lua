-- At the second visit, the server claims to be another one that the player knows. It must not get the visitor's password
-- for that one unasked.
local steps = require("steps")
if Preferences.has("test: has met the impostor") then
  local hasLeft = false
  function JniHandler:killPid() hasLeft = true end
  steps.answerQuestion("只是换了地址", false)
  wait(1)
  expect(hasLeft and not find("Cover/Start"), "after a no, the player can't log in to the server")
else
  steps.openLogin()
  steps.waitForRoom()
  Preferences.set("test: has met the impostor", 1)
end

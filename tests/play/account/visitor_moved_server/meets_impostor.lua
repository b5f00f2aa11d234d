-- At the second visit, the server claims to be another one that the player knows. It must not get the visitor's password
-- for that one unasked.
local steps = require("steps")
steps.openLogin()
if Preferences.has("test: has met the impostor") then
  steps.answerQuestion("只是换了地址", false)
  tap("Cover/bg")
  tap("Login/Label_VisitLogin")
  steps.answerQuestion("只是换了地址", false) -- a later tap asks again
  wait(1)
  expect(not NetSender.isLogined, "after a no, the server gets no password")
else
  steps.waitForRoom()
  Preferences.set("test: has met the impostor", 1)
end

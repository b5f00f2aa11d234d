-- Another server takes the place of the first one before the visitor logs in. The game must save the login for that one.
local steps = require("steps")
steps.acceptFirstDialogs()
steps.openLogin()
expectError("连接断开")
print("cue: start the right server")
waitFor(function() return Files.exists(Files.data .. "is right") end, 30)
tap("Login/Label_VisitLogin")
Preferences.set("test: restaurant", steps.waitForRoom():getUserId())

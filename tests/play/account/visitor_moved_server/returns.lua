-- The server has a new address, which the game asks about once.
local steps = require("steps")
steps.openLogin()
if not Preferences.has("test: has come back") then steps.answerQuestion("只是换了地址", true) end
expect(steps.waitForRoom():getUserId() == Preferences.get("test: restaurant", 0),
  "the visitor gets the old restaurant at the server's new address")
Preferences.set("test: has come back", 1)

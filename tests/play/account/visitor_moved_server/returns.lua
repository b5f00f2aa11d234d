-- The player gets the same restaurant as at the first visit. The game asks only once whether the server has moved.
local steps = require("steps")
if not Preferences.has("test: has come back") then steps.answerQuestion("只是换了地址", true) end
steps.openLogin()
expect(steps.waitForRoom():getUserId() == Preferences.get("test: restaurant", 0),
  "the visitor gets the old restaurant, at the server's new address and after a backup was restored")
Preferences.set("test: has come back", 1)

-- Without a single tap the same player is in the same restaurant again.
local steps = require("steps")
steps.keepGuestsAway()
local now, before = steps.describe(steps.waitForRoom()), Preferences.get("test: player", "")
expect(now == before, before .. "\n  is still so the next day, and not " .. now)

-- Without a single tap the same player stands in the same room.
local steps = require("steps")
steps.keepGuestsAway()
local now, before = steps.describe(steps.waitForRoom()), Preferences.get("test: player", "")
expect(now == before, before .. "\n  but now " .. now)

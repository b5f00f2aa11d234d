-- A visitor taps once to log in at the old address, and must get into the restaurant on the new server.
local steps = require("steps")
steps.keepGuestsAway()
if Preferences.has("test: restaurant") then
  expect(steps.waitForRoom():getUserId() == Preferences.get("test: restaurant", 0),
    "the visitor comes back to the same restaurant")
else
  Preferences.set("test: restaurant", steps.enterRestaurant():getUserId())
end
expect(ClientHelper.getInstance():getBestServer().logic_port == numberSetting("new_game_port", 0),
  "the restaurant is on the new server")

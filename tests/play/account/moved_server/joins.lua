-- A visitor taps once to log in, and must get into the restaurant on the new server, with the tables that it has
-- published.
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
expect(MenuDef.datas[1].Name == "香草蛋糕", "the game uses the tables of the new server")

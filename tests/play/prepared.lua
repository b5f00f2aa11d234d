-- options: --player settled
-- A prepared player is let in without a tap, and finds both floors furnished.
local user = require("steps").waitForRoom()
expect(user:getRestaurantLevel() == 22 and #user.gameData.staffList == 12, "he is the settled one")
shot("settled.png")
tap("Right/loft")
wait(2)
shot("settled_upstairs.png")

-- A stove gets two orders before its cook has begun: she cooks the second, and the stove still works.
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.enterRestaurant()
local stove = kitchen.stove()
for _ = 1, 2 do MapLayer.getInstance():zuocai(stove, user:getDish(kitchen.CAKE)) end
waitFor(function() return #user.gameData.cookSequenceList == 1 end)
expect(stove.caiid == kitchen.CAKE, "the stove shows the dish that is cooking")

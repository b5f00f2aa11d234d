-- Cabinets and store are emptied for the next start.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local function empty(data)
  data.storageBlock.container:clear()
  for _, kind in ipairs(data.storageBlock.dishCategories) do kind.items:clear() end
end
empty(user.gameData)
server.change(user:getUserId(), empty)

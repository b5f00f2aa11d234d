-- Empties the cabinets and the store for the next start, and has new dishes go to the store.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
steps.openDishes()
tap("GoodShelf/swit_Store")
tap("GoodShelf/Switch_GetMenu/Switch")
tap("GoodShelf/close")
waitFor(function() return not server.dataOf().dishToContainerOn end)

local function empty(data)
  data.storageBlock.container:clear()
  data.storageBlock.materialCategory.materials:clear()
  for _, kind in ipairs(data.storageBlock.dishCategories) do kind.items:clear() end
end
empty(user.gameData)
server.change(user:getUserId(), empty)

-- options: --player settled
-- While the player is away from the restaurant, the girls sell a portion a minute, wherever the player is.
local steps, fingers, visits, family = require("steps"), require("fingers"), require("visits"), require("family")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function outing(goOut, comeHome)
  local coins, dishes = user:getCoins(), user:getStorageDishOnContainerSum()
  goOut()
  wait(150)
  comeHome()
  waitFor(function() return user:getCoins() > coins end)
  local sold = dishes - user:getStorageDishOnContainerSum()
  expect(sold == 2 or sold == 3, "2 or 3 portions are sold in two and a half minutes away, not " .. sold)
  wait(1)  -- until the notice about it has moved to a free place beside the buttons
  shot("back.png")
end
for _, row in ipairs(GlobalDef.datas) do
  if row.Key == "SERVER_COLLECTION_PERCENT_VALUE" then row.Value = "100" end
end
GlobalDef.onLoaded()
steps.onBothSides(function(data) data.storageBlock.collect:clear() end)
outing(function() visits.go(14) visits.go(15) end, function()
  fingers.tap(visits.stoveToHelp().shejiaopaopaintnode.node)
  visits.goHome()
  -- the player's help has made a painting drop, but the player has left that restaurant
  waitFor(function() return find("NotifyMessage") and textOf("NotifyMessage"):find("获得") end)
  require("errands").closeReward()
end)
local function help(data) return #data.myHandleAction.kitchenActions + #data.myHandleAction.staffActions end
expect(help(user.gameData) > 0 and help(user.gameData) == help(server.dataOf()),
  "help given just before leaving counts the same in game and server")
outing(family.enter, family.goHome)

local dishes = user:getStorageDishOnContainerSum()
wait(150)
expect(user:getStorageDishOnContainerSum() == dishes, "at home only guests buy dishes")

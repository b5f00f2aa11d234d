-- Requests about dishes that only scripts send. Afterwards game and server must have the same stock.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.enterRestaurant()
local cabinet = fingers.piece(JiaJu.JJK_HUOJIA)
local CAKE, PUDDING, MACARON = 0, 1, 2

NetSender.sendMenu_MoveToShelf(cabinet, CAKE, 2)
steps.waitForToast("这个橱柜上已经摆放了甜品哦~")

-- ---- in the tutorial, dishes from the store go into the cabinets, where the server has had them from the start
local storage, onSale = user.gameData.storageBlock, user:getStorageDishOnContainerSum()
ScriptManager.teachdish = StorageDish(PUDDING, 3, user.gameData:getNextUID())
storage.dishCategories[1].items:add(ScriptManager.teachdish)
local stacks = #storage.dishCategories[1].items
ScriptManager.teachflag, ScriptManager.teachstep = true, 35
NetSender.sendMenu_MoveToShelf(cabinet, PUDDING, 3)
ScriptManager.teachflag = false
expect(#storage.dishCategories[1].items == stacks - 1 and user:getStorageDishOnContainerSum() == onSale + 3,
  "in the tutorial all three portions are moved to the cabinets")

-- ---- emptying one cabinet empties all, as they share their content
local result
NetSender.sendMenu_RemoveAll(cabinet, function(code) result = code end)
waitFor(function() return result == Callback.SUCCESS end)
NetSender.sendMenu_MoveToShelf(cabinet, CAKE, 2)
waitFor(function() return user:getStorageDishOnContainerSum() == 2 end)

NetSender.sendRemoveStorageDish(cabinet, user:getStorageDishItem(PUDDING), nil)
waitFor(function() return user:getStorageDishCount(PUDDING) == 0 end)

local function sellMacarons(why)
  local coins, crystals, portions = user:getCoins(), user:getCrystals(), user:getStorageDishCount(MACARON)
  NetSender.sendImmediatelySellStorageDish(cabinet, user:getStorageDishItem(MACARON))
  waitFor(function() return user:getStorageDishCount(MACARON) == 0 end)
  expect(user:getCoins() == coins + 27 * portions and user:getCrystals() == crystals - 1, why)
end
sellMacarons("selling at once costs one crystal")
local function fetchMore(data) data.storageBlock:addStorageDish(StorageDish(MACARON, 5, data:getNextUID())) end
user.gameData:getNextUID()
fetchMore(user.gameData)
server.change(user:getUserId(), fetchMore)
sellMacarons("a stack that was added since the login is sold, too")

local crystals = user:getCrystals()
local recipe = MenuDef.datas[#MenuDef.datas]
recipe.UnlockType, recipe.UnlockId = MenuDef.UNLOCK_TYPE_BuyBYCrystal, 30
NetSender.sendDish_UnlockByBuy(recipe.Id, nil)
steps.waitForToast("解锁成功")
expect(user.gameData:getMenu(recipe.Id).star == 1 and user:getCrystals() == crystals - 30,
  "the recipe is bought for 30 crystals")

NetSender.sendStore_UpgradePullMat(nil)
waitFor(function() return user.gameData.storageBlock.itemStorageRoundUp end)

-- The cake is ready when the player comes back. It is moved from the store into the cabinet, and a guest pays for a
-- portion.
jump(1)
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.waitForRoom()
Restaurant.datas[2].Exp2 = 9999 -- so that no reward for a new level changes the coins
local stove = kitchen.stove()
local drawn, exp, coins = stove.task.sequence.randomSum, user.gameData.userData.exp2, user:getCoins()

kitchen.tapStove(stove)
waitFor("TakeTempeDialog/Item/Progress")
wait(1.6)
shot("stove_counting.png")
waitFor("TakeTempeDialog/StarExp", 10)
waitFor(function() return TakeTempeDialog.getInstance().isFinishStarFly end)
wait(0.6)
shot("stove_done.png")
expect(textOf("TakeTempeDialog/Item/Progress/Count"):find("^" .. drawn + 8),
  "the dialog shows the drawn portions and 8 from the skills")
tapAt(-700, 0)
kitchen.waitForStep(stove, -1)
expect(user:getStorageDishCount(kitchen.CAKE) == drawn + 8, "the collected cake is in the store")
local function isBubbleOverCabinets(icon)
  return fingers.piece(JiaJu.JJK_HUOJIA).paoiconpaintnode.frameid == icon
end
expect(isBubbleOverCabinets(BubbleIcon.noStock), "the bubble over the cabinets shows that they are empty")
steps.openDishes()
wait(0.5)
shot("shelves_empty.png")
expect(textOf("obj_AdjustPrice/Tip"):find("橱柜空了"), "the dialog says what empty cabinets need")
tap("GoodShelf/swit_Store")
tap("GoodShelf/Center/Menu/Scroll View/Content/Grid/MenuItem/up")
steps.waitForToast("成功上架到橱柜")
tap("GoodShelf/close")
expect(user:getShelfDishItem(kitchen.CAKE):getSum() == drawn + 8, "the whole cake is in the cabinet")
expect(isBubbleOverCabinets(BubbleIcon.stock), "the bubble over the cabinets shows that they are filled")
expect(user:getDish(kitchen.CAKE):getFoodEXP() == 1, "the dish has gained a point of experience")
waitFor(function() return user.gameData.userData.exp2 == exp + 170 end)


local function turnDishInto(id)
  steps.onBothSides(function(data) data.storageBlock.container[1].id = id end)
end
local pudding = 1
turnDishInto(pudding)
steps.openDishes()
wait(0.5)
expect(textOf("GoodShelf/Center/Menu/Scroll View/Content/Grid/MenuItem/Title") == "焦糖布丁",
  "the dialog opens at the first tab with dishes")
tap("GoodShelf/close")
turnDishInto(kitchen.CAKE)

MapLayer.getInstance():addGKMan()
waitFor(function() return user:getCoins() >= coins + 12 end, 90)
expect(kitchen.portions(kitchen.CAKE) < drawn + 8, "the guest has paid for a portion")

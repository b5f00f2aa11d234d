-- The player buys flour and strawberries, orders a cake, sets its heat, and leaves before it is ready.
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local stove = kitchen.stove()
local cook = stove.chufangdechushi.ppbean
local stock = require("stock")
tap("Normal/TempShop")
for _, ingredient in ipairs { kitchen.FLOUR, kitchen.STRAWBERRY } do
  stock.tapIngredient(ingredient)
  waitFor(function() return user:getStorageMaterialCount(ingredient) > 0 end)
end
tap("MaterialShop/close")
wait(0.5)
local flour, energy = user:getStorageMaterialCount(kitchen.FLOUR), cook:getEnergy()

kitchen.tapStove(stove)
waitFor("Menu/LeftContent")
wait(0.5)
shot("cooking_new.png")
kitchen.tapCard(kitchen.CAKE)
kitchen.waitForStep(stove, CTEvent.jobRunning)
waitFor(function() return stove.task and stove.task.sequence.adjustTimes == 1 end)
expect(not find("Menu/LeftContent"), "the cooking screen closes when a dish is chosen")
expect(user:getStorageMaterialCount(kitchen.FLOUR) == flour - 2 and cook:getEnergy() == energy - 3,
  "a cake takes 2 flour and 3 energy")

waitFor(function() return stove.zuocaishejiaopaovisible end)
fingers.tap(stove.zuocaishejiaopaopaintnode.node)
waitFor("TakeTempeDialog/RemainTime")
wait(0.6)
shot("stove_cooking.png")
expect(textOf("TakeTempeDialog/Item/Count") == "5-8 +8",
  "the dialog shows the drawn portions (6, more or less by 30%), and 8 from the skills")
expect(textOf("TakeTempeDialog/Temp1/Count") == "1/2", "the heat was set once by itself")
tapAt(-700, 0)
wait(0.5)
tap("TakeTempeDialog/CloseButton")

kitchen.tapStove(stove)
waitFor(function() return stove.task.sequence.adjustTimes == 2 end)
wait(3)
expect(not stove.paovisible and not stove.task:isFinished(), "the heat can be set twice")

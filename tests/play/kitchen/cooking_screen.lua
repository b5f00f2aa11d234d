-- options: --player settled
-- Two stoves on the cooking screen: collecting, setting the heat, finishing at once, throwing away, and the close-up.
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local data = user.gameData
local busy, ready = MapLayer.getInstance():getJiaJu(data.cookSequenceList[1].furnitureUid), MapLayer.getInstance():getJiaJu(data.cookSequenceList[2].furnitureUid)
local function placeOf(stove)
  for place, one in ipairs(MapLayer.getInstance():getChuFangList()) do
    if one == stove then return place end
  end
end
local function hourglasses() return user:getItemSum(Statics.TYPE_CONSUMABLE, kitchen.HOURGLASS) end
local function line(number) return textOf("LeftContent/Top/Info_Info" .. number) end

tap("Normal/management")
tap("Manager/Menu")
tap("Menu/AutoClose")
expect(not UIUntils.menuautoclose and not find("AutoClose/Background/Checkmark"),
  "the box for closing the screen by itself isn't ticked")
local screen = MenuTakeInteface.getInstance()
local closeUp = screen.menuViewer.uicf

-- ---- a dish that is ready
kitchen.choose(placeOf(ready))
local dishId = ready.caiid
wait(1)
expect(screen.foodType == ready.caibean:getFoodType() and ready.uicf == closeUp and not busy.uicf,
  "the screen shows the chosen stove and its kind of dish")
shot("cooking_ready.png")
local held = kitchen.portions(dishId)
kitchen.tapCard(dishId, "but_getMenu")
waitFor("TakeTempeDialog/Item/Progress")
wait(0.4)
tap("TakeTempeDialog/CloseButton")
wait(0.2)
expect(not TakeTempeDialog.getInstance().isCollectMenuing, "a tap ends the counting of the portions")
local portions = tonumber(textOf("TakeTempeDialog/Item/Progress/Count"):match("^%d+"))
tap("TakeTempeDialog/CloseButton")
kitchen.waitForStep(ready, -1)
expect(portions + held == kitchen.portions(dishId), "the player gets the portions that the dialog has shown")
wait(0.3)
expect(line(0) == "~~~", "the collected stove is shown as empty")

-- ---- the heat, a neighbour's help with it, and hourglasses, which shorten the time
kitchen.choose(placeOf(busy))
dishId = busy.caiid
wait(1)
shot("cooking_heat.png")
kitchen.tapCard(dishId, "but_Adjust")
waitFor(function() return busy.task.sequence.adjustTimes == 1 end)
expect(#closeUp.xglist == 2, "the close-up shows the flame and the portions that it adds")
waitFor("MenuItem/but_AddSpeed")
shot("cooking_busy.png")
local help = X10909Request()
help.friendUserId, help.seqUid = user:getUserId(), busy.task.sequence.uid
expect(server.answerAs(11, help).code == Response.SUCCESS, "a neighbour can help with the heat")
waitFor(function() return busy.shejiaopaovisible end)
kitchen.tapCard(kitchen.CAKE)
wait(0.5)
expect(#data.cookSequenceList == 1, "a stove that is cooking takes no other order")
held = hourglasses()
local needed = math.ceil((busy.task.finishTime - UserBean.getCurrTimeMM()) / 300000)
kitchen.tapCard(dishId, "but_AddSpeed")
wait(0.5)
tap("Tip/UserProtocol")
steps.answer(false) -- the answer is no, so the question comes again although the box was ticked
wait(0.5)
kitchen.tapCard(dishId, "but_AddSpeed")
wait(0.5)
shot("cooking_hurry.png")
tap("Tip/UserProtocol")
steps.answer(true)
local stored = kitchen.portions(dishId)
portions = kitchen.collect(busy)
expect(portions == kitchen.portions(dishId) - stored,
  "the collected portions include those from the neighbour's help: " .. portions)
expect(hourglasses() == held - needed, "finishing takes an hourglass for every five minutes left")
held = hourglasses()

-- ---- after a yes the question doesn't come again today; and a cake is thrown away
local function bakeCake()
  kitchen.tapCard(kitchen.CAKE)
  waitFor(function() return busy.zuocaishejiaopaovisible end)
  tap("UICF/but")
  waitFor("TakeTempeDialog/RemainTime")
end
bakeCake()
kitchen.press("but_AddSpeed")
waitFor(function() return hourglasses() == held - 1 end)
wait(1)
kitchen.collect(busy)

held = kitchen.portions(kitchen.CAKE)
server.delay(8)
kitchen.tapCard(kitchen.CAKE)
wait(6) -- the busy sign has given up, and the player taps the card again, which orders no second cake
server.delay(0)
bakeCake()
kitchen.press("but_Throw")
steps.answer(true)
kitchen.waitForStep(busy, -1)
expect(#data.cookSequenceList == 0 and kitchen.portions(kitchen.CAKE) == held,
  "a dish that is thrown away brings no portions")

-- ---- more than five stars, a card that is only looked at, and one that is chosen
local cake = user:getDish(kitchen.CAKE):getMenu()
expectError("differ in goals") -- one of them counts the stars, which only the game adds
cake.star = 7
local card = kitchen.card(kitchen.CAKE)
card:showButton_Do()
wait(0.2)
expect(card.stars[2]:sprite() == "caidan_xingji0" and card.stars[3]:sprite() == "caidan_xingji",
  "seven stars are shown as two of the second kind and three of the first")
expect(line(1) == "05:12" and line(2) == "13-24", "the card shows time and portions of the dish")
hold("MenuItem/menuIcon", 0.6, function() shot("cooking_preview.png") end)
cake.star = 1
kitchen.tapCard(kitchen.CAKE, "but_Do")
kitchen.waitForStep(busy, CTEvent.jobRunning)

local thumb = PrefabLoader.addCopy(screen.node, "Menu/MenuThumb", 0, 0):get(MenuThumb)
waitFor(function() return busy.task end)
thumb:setDishBean(busy)
expect(thumb.label:text():find("^0[34]:") and thumb.item_Star_label:text() == "1",
  "the thumbnail shows the remaining time and the stars")

-- ---- a script can move a stove's dish to where new dishes go, here to the store
steps.onBothSides(function(own) own.dishToContainerOn = false end)
jump(0.1)
kitchen.waitForStep(busy, CTEvent.waitsForTap)
local batch, moved = busy.task.sequence, StorageDishBean()
moved.storageBean, moved.dishBean = StorageDish(), busy.caibean
moved.storageBean.id = batch.dishId
moved.storageBean.sum = FormulaHandle.takeMenu_caleFinalMenuCount(batch, batch.adjustTimes, batch.dishId, batch.star, batch.cook, batch.speed)
NetSender.sendMoveDish(busy, nil, moved, nil)
waitFor(function() return #data.cookSequenceList == 0 end)

-- options: --player settled
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
local user = steps.waitForRoom()
local visitor = MapLayer.getInstance().shenmiren
waitFor(function() return visitor.paovisible end)
UIHelp.showSecretDialog()
waitFor("SecretDialog")
goals.closeTop()
expect(not visitor.paovisible, "the visitor has no bubble after the dialog was opened")

server.change(user:getUserId(), function(data) data.taskBlock.secretOrder.resId = 0 end)
UIHelp.showSecretDialog()
waitFor("SecretDialog")
wait(0.6)
local dialog, cakes, coins = SecretDialog.instance, NetSender.fill_OrderMenu(21, 0), user:getCoins()
shot("visitor_order.png", "GameUI")
expect(textOf("SecretDialog/Content"):find("【草莓蛋糕】", 1, true), "the visitor names the dish that she wants")
goals.tap(dialog.but_Finish)
goals.seeRewards()
expect(NetSender.fill_OrderMenu(21, 0) == cakes - 12 and user:getCoins() == coins + 600,
  "the visitor pays 600 coins for 12 cakes")
shot("visitor_rests.png", "GameUI")

local crystals = user:getCrystals()
goals.tap(dialog.but_Flush)
steps.answer(true)
expect(goals.block().secretOrder.show and user:getCrystals() < crystals, "crystals end the visitor's rest")
goals.tap(dialog.but_Adjust)
waitFor("SecretDialog/CdTime")
jump(1.1)
waitFor("SecretDialog/Arrow", 40)
local lapses = goals.block().secretOrder.refreshTime
jump((lapses - UserBean.getCurrTimeMM()) / 3600000)
waitFor(function() return goals.block().secretOrder.refreshTime > lapses end, 40)
expect(find("SecretDialog/Arrow"), "an offer that has expired is replaced by the next")
goals.closeTop()

-- Widgets that only scripts use.
local ring = PrefabLoader.addCopy(UIHelp.getUIRoot(), "Task/RollProgress", 0, 0):get(RollProgress)
for place, name in ipairs { "TaskIconItem", "TaskItem", "TaskStaffRoomItem" } do
  PrefabLoader.addCopy(UIHelp.getUIRoot(), "Task/" .. name, 0, -130 * place)
end
ring:setProgress(0, 25)
waitFor(function() return not ring.showProgress end, 21)
expect(math.abs(ring.pointSprite.node:position().x - 50) < 0.1, "a quarter of the way round the dot is on the right")

-- options: --player settled
-- Experience from the server leads to the window of the new level, and then to what it has unlocked. The window waits
-- until the player has chosen a dish, but not for messages that fly over the restaurant.
local steps = require("steps")
local user = steps.waitForRoom()
local level = user:getRestaurantLevel() + 1
-- Otherwise this player already has everything from the shop.
F_DecoDef.datas[2].UnlockLv, F_ChairDef.datas[3].UnlockLv = level, level

tap("Normal/management")
tap("Manager/Menu")
steps.addLevelOnServer()
NetSender.sendCommonInfo()
waitFor(function() return user:getRestaurantLevel() == level end)
wait(3)
expect(not find("LevelUp"), "the new level isn't shown while the player is choosing a dish")
DanMuManager.add(Message())
back()
local dialog = waitFor("LevelUp/LevelUp"):get(LevelUpInteface)
wait(1.4)
shot("level_up.png")
expect(textOf("LevelUp/Panel/Label_Lv") == tostring(level), "the window shows the new level")
expect(#dialog.grid:getDataList() == #Restaurant.datas[level].rewards, "the window lists the level's rewards")
expect(not dialog.playerAnim.isAction, "the emblem's animation has ended")
tapAt(-700, 0)
expect(not find("ThingUnlockDialog"), "a tap beside the window doesn't lead on")
tap("LevelUp/But_Big237")
waitFor("ThingUnlockDialog/GridList/GridList/UnlockItem")
wait(1)
shot("unlocked.png")
tap("ThingUnlockDialog/But_Big237")
wait(1)

UIHelp.showReward(RewardBean.decodeList("1_0_500|32_2_1|42_5_20"), "")
NotifyMessage.showNotify(MenuDef.datas[1], MenuDef.datas[1].Name .. "做好啦")
wait(1.2)
shot("reward_and_banner.png")
back()
wait(0.5)
expect(not find("Reward") and find("NotifyMessage"), "the back key closes the reward and not the banner")

-- The window with what is unlocked opens where the player has just confirmed the new level.
F_DecoDef.datas[3].UnlockLv = steps.addLevelOnServer()
NetSender.sendCommonInfo()
waitFor("LevelUp/But_Big237")
wait(1)
local x, y = reach("LevelUp/But_Big237")
for _ = 1, 2 do
  tapAt(x, y)
  wait(0.45)
end
expect(not find("LevelUp") and not find("ThingUnlockDialog"), "two taps, half a second apart, confirm both windows")

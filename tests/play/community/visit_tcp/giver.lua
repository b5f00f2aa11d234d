-- Visits the other player: follows, helps, likes, gives presents and writes.
local steps, visits, fingers = require("steps"), require("visits"), require("fingers")
fingers.keepRoomStill()
-- This server draws its own random numbers. Sometimes help makes a painting drop, whose card would cover everything.
function Collection.showFound() end
steps.answerQuestion("只是换了地址", true) -- the player has only been at the server inside the game
local user = steps.waitForRoom()
local map = visits.go(steps.otherPlayer())
expect(visits.host().isonline and not find("Right_Faction"), "a host who isn't followed can't get presents")
tap("HeadIcon/addFollow")
waitFor("FriendGroupDialog")
UIHelp.removeAllNotification(true)
local stove = map:getChuFang()
waitFor(function() return stove.shejiaopaopaintnode.node:active() end)
fingers.tap(stove.shejiaopaopaintnode.node)
waitFor("Reward")
UIHelp.removeAllNotification(true)
tap("TopPk/Za")
NetSender.sendPK(false)

tap("Right_Faction/flower")
tap("GiveFlower/Scroll View/Grid/Item/Give")
steps.waitForToast("成功赠送好友1朵鲜花")
UIHelp.removeAllNotification(true)

tap("Bullet/BulletInput")
steps.answerKeyboard("我来过啦")
tap("Bot_Barrage/but_send")

visits.screen():onEvent_right_Gift(nil)
tap("Grid/Item/but_Add")
tap("GiveGiftPickDialog/Scroll View/Grid/Item/Add")
steps.close("GiveGiftPickDialog")
steps.fill("SearchBox/AccountInput", "开张大吉")
tap("GiveGift/BottomWord/Give")
steps.waitForToast("礼物已经送出")

-- ---- after the host has written to thank for it
waitFor(function() return Chat_Panel_Private.tip_Point_Count > 0 end, 120)
NetSender.sendSetNickName("花匠", 0, function() end)
waitFor(function() return user:getNickName() == "花匠" end)
wait(1)

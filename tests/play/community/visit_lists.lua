-- options: --player settled
-- Every button in the friends' lists that leads to a visit, and the one that leads on to the next player of the list.
-- Then the visitor unfollows the host, follows again, and blocks the host.
local steps, fingers, visits, friends = require("steps"), require("fingers"), require("visits"), require("friends")
local staff = require("staff")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local function expectAt(userId, list)
  visits.waitForDoors()
  expect(visits.host():getUserId() == userId and not find("Friend/TopTable"), "the visit is at player " .. userId)
  expect(NetSender.currVisitType == list, "the next visit goes on through list " .. list)
end
local function openFriends()
  tap(visits.host() and "Bot_Faction/friend" or "GameUI/Bottom/Normal/friend")
  waitFor("Friend/TopTable")
  wait(0.8)
end
local function goOn(userId, list)
  tap("Bot_Faction/Visit")
  expectAt(userId, list)
end

-- ---- from each tab
openFriends()
friends.tapButtonOf(14, "Visit")
expectAt(14, NetSender.VISIT_FOLLOW)
openFriends()
friends.turnTo("fans")
local fans = user.fans
friends.tapButtonOf(fans[1]:getUserId(), "Visit")
expectAt(fans[1]:getUserId(), NetSender.VISIT_FANS)
goOn(fans[2]:getUserId(), NetSender.VISIT_FANS)
openFriends()
friends.turnTo("visitors")
expect(#friends.grid():getDataList() == 4, "four players have visited today")
friends.tapButtonOf(16, "Visit")
expectAt(16, NetSender.VISIT_DAILY_VISIT)
goOn(user:getNextVisitUserId(16), NetSender.VISIT_DAILY_VISIT)
openFriends()
friends.turnTo("invitations")
steps.tapNode(friends.grid():getTransList()[1].obj_FriendItem.node)
expectAt(14, NetSender.VISIT_INVITE)
openFriends()
friends.turnTo("themes")
steps.tapNode(friends.grid():getTransList()[2].node)
visits.waitForDoors()
expect(NetSender.currVisitType == NetSender.VISIT_THEME and find("ThemeBar"), "the player visits a showroom")
openFriends()
friends.turnTo("follows")
tap("panel_Follow/Sprite/Random")
visits.waitForDoors()
expect(NetSender.isVisitRandom and visits.host():getUserId() < 100,
  "a random visit leads to a player, not to a showroom")
openFriends()
tap("panel_Follow/Sprite/FriendItem")
expectAt(visits.GUIDE, NetSender.VISIT_FOLLOW)
UIHelp.showPlayerInfo(15)
wait(1)
tap("PlayerInfo/Visit")
expectAt(15, NetSender.VISIT_DAILY_VISIT)

-- ---- the host's message board and market
tap("Bot_Barrage/but_LevelWord")
wait(1)
expect(#LeaveDialogInterface.getInstance().grid:getDataList() == 3,
  "the host's board has two messages, one of them answered")
shot("board.png")
steps.close("LeaveWord")
tap("Left/Market")
wait(2)
shot("stall.png")
steps.close("FriendMarket")

-- ---- unfollowing and following again
openFriends()
friends.tapButtonOf(15, "CancelFans")
friends.close()
wait(0.5)
expect(find("HeadIcon/addFollow") and not find("Right_Faction") and visits.helpBubbleCount() == 0,
  "the unfollowed host offers the button for following, and no help")
shot("stranger.png")
tap("HeadIcon/addFollow")
tap("FriendGroupDialog/Group0")
wait(0.5)
expect(not find("HeadIcon/addFollow") and find("Right_Faction/staff"),
  "the followed host has the buttons for friends again")

-- ---- blocking
server.refuseNext(AddToBlockListRequest, Response.FAILED)
for _, isBlocked in ipairs({ false, true }) do
  tap("HeadIcon/Label_Block")
  steps.answerQuestion("确定要把该玩家拉入黑名单吗？", "确定")
  expect(user:isBlockUser(15) == isBlocked and (find("HeadIcon/Label_Block") == nil) == isBlocked,
    "the host is blocked unless the server has refused")
end
expect(not find("Right_Faction"), "a blocked host has no buttons for friends")
tap("Bot_Barrage/but_Private")
tap("Bullet/BulletInput")
steps.answerKeyboard("你好")
tap("Bot_Barrage/but_send")
steps.waitForToast("该玩家在您的黑名单列表中，不能私密消息。")

-- ---- an unfinished line isn't offered to the next host
tap("Bullet/BulletInput")
local map = visits.go(14)
steps.answerKeyboard("只跟你说")
expect(VisitUIInteface.instance.inputlabel:text() == "",
  "an unfinished line for one host isn't in the input for the next")

-- ---- without fish for the feeding box, the player can go home to get some
steps.onBothSides(function(data) data.storageBlock:subItem(63, 125, data.storageBlock:getItem(63, 125).sum) end)
visits.tapBubbleOf(map.fishbox)
steps.answerQuestion("小鱼干不足", "确定")
visits.waitForDoors()
expect(MapLayer.getInstance().zijiflag and not visits.host(), "the player is at home")
wait(3)
shot("fish.png")
UIHelp.removeAllNotification(true)

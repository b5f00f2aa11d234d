-- options: --player settled
-- The nine tabs of a player who knows the whole town: orders, groups, unfollowing, blocking, invitations.
local steps, friends = require("steps"), require("friends")
steps.keepGuestsAway()
local user = steps.waitForRoom()
friends.open()
friends.expectListed("22 21 20 19 18 17 16 15 14 13 12 11", "the followed players are listed from the highest level")
expect(textOf("panel_Follow/Label") == "关注:12/" .. user.gameData:getFollowLimit(),
  "the tab shows how many players are followed, and how many can be")
expect(friends.cardOf(18):child("Flag_HF"):active() and not friends.cardOf(20):child("Flag_HF"):active(),
  "friends who follow back are marked")
wait(1)
expect(friends.cardOf(22):get(FriendItem).imgNode.imgNode.data ~= ImgNodeData.defaultHead(),
  "the residents of the town have pictures of their own")
shot("friends_follows.png")

friends.choose("panel_Follow/Top/popupList", 4)
friends.expectListed("11 12 13 14 15 16 17 18 19 20 21 22", "the same list is reversed")
friends.choose("panel_Follow/Top/popupList", 3)
friends.expectListed("22 19 18 15 14 13 12 11 21 20 17 16", "friends who follow back come first")
steps.fill("panel_Follow/Top/Search/AccountInput", "店")
tap("panel_Follow/Top/SearchButton")
friends.expectListed("14 12", "the search finds a part of the name")
FriendInterface.getInstance().panelFollow.searchInput:setText("")
tap("panel_Follow/Top/SearchButton")
steps.waitForToast("没有输入昵称，显示所有关注的店长")

-- Groups.
friends.choose("panel_Follow/Top/popupListg", 2)
friends.expectListed("22 12 17", "only the chosen group is listed")
tap("panel_Follow/Top/reviseName")
steps.answerKeyboard("[ff]邻")
waitFor(function() return textOf("panel_Follow/Top/popupListg/2") == "邻" end)
friends.tapCard(12)
shot("friends_actions.png")
tap("FriendHandleDialog/FansGroup")
wait(0.6)
expect(find("FriendGroupDialog/Group2/Background"):get(Sprite):sprite() == "anjiu_huise",
  "the button of the player's present group is grey")
shot("friends_groups.png")
tap("FriendGroupDialog/Group1")
waitFor(function() return friends.listed() == "22 17" end)
friends.choose("panel_Follow/Top/popupListg", 0)

-- Unfollowing. After a refusal the card stays.
tap("panel_Follow/Top/Edit")
wait(0.1)
shot("friends_editing.png")
for _, isRefused in ipairs({ true, false }) do
  if isRefused then server.refuseNext(CancelFollowRequest, 1001) end
  friends.tapCard(19)
  steps.answer(true)
  wait(0.6)
  expect((friends.cardOf(19) ~= nil) == isRefused and user:isMyFollowbyUserId(19) == isRefused,
    "the follow ends and the card disappears unless the server has refused")
end
tap("panel_Follow/Top/Edit")
expect(textOf("panel_Follow/Label"):find("关注:11/") and server.dataOf().followCount == 11,
  "game and server count one followed player less")

-- The buttons that lead to a visit.
friends.tapCard(18)
steps.expectCalls({
  { "FriendHandleDialog/Visit", NetSender, "sendVisit", 18 },
  { "panel_Follow/Sprite/FriendItem", NetSender, "sendVisit", 3 },
  { "panel_Follow/Sprite/Random", NetSender, "sendVisit", true },
})

-- Only friends can chat.
friends.tapButtonOf(18, "SendPrivateMsg")
waitFor(function() return Chat.isDialogVisible() end)
wait(1)
back()
wait(1)
friends.tapCard(21)
tap("FriendHandleDialog/SendPrivateMsg")
steps.waitForToast("只有互相关注的好友才能发起私聊哦~")
tap("FriendHandleDialog/TakeBlockList")
wait(0.6)
expect(not friends.cardOf(21), "a blocked player isn't in the list of followed players")
friends.turnTo("fans")
friends.tapButtonOf(13, "TakeBlockList")
expect(#friends.grid():getDataList() == 7, "a blocked fan isn't in the list of eight fans")
shot("friends_fans.png")
friends.turnTo("blocked")
friends.expectListed("21 13", "both blocked players are on the block list")
tap("panel_Block/Top/Edit")
wait(0.1)
shot("friends_blocked.png")
friends.tapCard(21)
steps.waitForToast("删除成功")
tap("panel_Block/Top/Edit")
wait(0.1)
friends.tapButtonOf(13, "TakeBlockList")
expect(friends.listed() == "" and #user.blockedUsers == 0,
  "both players are unblocked, one by editing the list and one by the card")
shot("friends_empty.png")

for id = 15, 20 do NetSender.sendAddToBlockList(id, nil) end
waitFor(function() return #friends.grid():getDataList() == 6 end)
tap("panel_Block/Top/Edit")
wait(0.6)
local card = friends.grid():getTransList()[1].node:worldPosition()
server.delay(0.15)
for _ = 1, 4 do
  tapAt(card.x, card.y)
  wait(0.55)
end
wait(0.5)
for place = 2, 1, -1 do
  tapOn(friends.grid():getTransList()[place].node)
  wait(0.45)
end
server.delay(0)
wait(1)
friends.expectListed("", "over a mobile line, each tap unblocks a player: four in the same place, then two from the end")

friends.turnTo("visitors")
shot("friends_visitors.png")
friends.turnTo("themes")
expect(#friends.grid():getDataList() == 4, "four showrooms are listed")
shot("friends_themes.png")

-- Invitations: the first slot unlocks a place in the market; the second is cleared for another player.
friends.turnTo("invitations")
expect(textOf("MYCode/SearchBox") == user:getPromoCode() and textOf("Label_VisitCount") == "邀请2人",
  "the player's invitation code and the number of invited players are shown")
shot("friends_invitations.png")
local slots = friends.grid():getTransList()
for place = 1, 2 do slots[place].node.name = "Slot" .. place end
tap("Slot1/Claim0")
steps.waitForToast("解锁市场邀请上架位。")
expect(server.dataOf().marketBlock.inviteUnlock and user.gameData.marketBlock.inviteUnlock,
  "game and server have unlocked the place in the market")
tap("Slot1/Claim0")
steps.waitForToast("该奖励已经领取过了")
tap("Slot2/Claim1")
steps.waitForToast("未达到领取等级")
local crystals = user:getCrystals()
tap("Slot2/Claim0")
waitFor("Reward")
expect(user:getCrystals() == crystals + 50, "the invitation pays 50 crystals")
wait(1)
back()
tap("Slot2/Clear")
steps.answer(true)
steps.waitForToast("删除成功")
expect(textOf("Slot2/FriendItem/Title") == "虚位以待" and textOf("Slot2/Claim0") == "已领取",
  "the cleared slot is free for another player, but its reward stays claimed")
tap("OtherVisit/SearchBox/AccountInput")
steps.waitForToast("您的等级已经超过20级")
tap("panel_Visit/Top/Edit")
wait(3)
shot("friends_invitation_rewards.png")
local rewards = find("InviteDialog/Scroll View/Grid"):get(GridAttach)
for _, way in ipairs({ 400, -400 }) do -- after quick drags, too, the list stops where it has rows
  for _ = 1, 2 do dragAt(0, -way / 2, 0, way, 0.05) end
  wait(4)
  local shown = 0
  for _, row in ipairs(rewards:getTransList()) do shown = shown + (row:active() and 1 or 0) end
  expect(shown >= 5, "after a quick drag the list still shows at least 5 rows, not " .. shown)
end
tap("InviteDialog/CloseButton")

-- The list opens as it was closed. Sharing the code leads to the camera.
friends.close()
friends.open()
tap("MYCode/Share")
waitFor("TakePhoto")
expect(not find("Friend/TopTable") and TakePhotoInteface.mastring == user:getPromoCode(),
  "the camera opens with the player's invitation code")

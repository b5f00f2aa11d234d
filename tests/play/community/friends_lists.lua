-- options: --player settled
-- The nine tabs of a player who knows the whole town: orders, groups, unfollowing, blocking, invitations.
local steps, friends = require("steps"), require("friends")
local answerTip = require("stories").answerTip
steps.keepGuestsAway()
local user = steps.waitForRoom()
friends.open()
friends.expectListed("22 21 20 19 18 17 16 15 14 13 12 11", "the highest level first")
expect(textOf("panel_Follow/Label") == "关注:12/" .. user.gameData:getFollowLimit(), "counted")
expect(friends.cardOf(18):child("Flag_HF"):active() and not friends.cardOf(20):child("Flag_HF"):active(), "friends are marked")
wait(1)
expect(friends.cardOf(22):get(FriendItem).imgNode.imgNode.data ~= ImgNodeData.defaultHead(), "the town has pictures")
shot("friends_follows.png")

friends.choose("panel_Follow/Top/popupList", 4)
friends.expectListed("11 12 13 14 15 16 17 18 19 20 21 22", "the last order, backwards")
friends.choose("panel_Follow/Top/popupList", 3)
friends.expectListed("22 19 18 15 14 13 12 11 21 20 17 16", "friends first")
steps.fill("panel_Follow/Top/Search/AccountInput", "店")
tap("panel_Follow/Top/SearchButton")
friends.expectListed("14 12", "by a part of the name")
FriendInterface.getInstance().panelFollow.searchInput:setText("")

-- Groups.
friends.choose("panel_Follow/Top/popupListg", 2)
friends.expectListed("22 12 17", "one group")
tap("panel_Follow/Top/reviseName")
steps.answerKeyboard("[ff]邻")
waitFor(function() return textOf("panel_Follow/Top/popupListg/2") == "邻" end)
friends.tapCard(12)
shot("friends_actions.png")
tap("FriendHandleDialog/FansGroup")
wait(0.6)
expect(find("FriendGroupDialog/Group2/Background"):get(Sprite):sprite() == "anjiu_huise", "his own group is grey")
shot("friends_groups.png")
tap("FriendGroupDialog/Group1")
waitFor(function() return friends.listed() == "22 17" end)
friends.choose("panel_Follow/Top/popupListg", 0)

-- Unfollowing. After a refusal the card is back when the list is filled the next time.
tap("panel_Follow/Top/Edit")
wait(0.1)
shot("friends_editing.png")
for _, isRefused in ipairs({ true, false }) do
  if isRefused then server.refuseNext(CancelFollowRequest, 1001) else tap("panel_Follow/Top/Edit") end
  wait(0.1)
  friends.tapCard(19)
  answerTip(true)
  wait(0.6)
  expect(not friends.cardOf(19) and user:isMyFollowbyUserId(19) == isRefused, "unfollowed unless refused")
  tap("panel_Follow/Top/SearchButton")
end
expect(textOf("panel_Follow/Label"):find("关注:11/") and server.dataOf().followCount == 11, "one less on both sides")

-- The buttons that lead to a visit.
friends.tapCard(18)
steps.expectCalls({
  { "FriendHandleDialog/Visit", NetSender, "sendVisit", 18 },
  { "panel_Follow/Sprite/FriendItem", NetSender, "sendVisit", 3 },
  { "panel_Follow/Sprite/Random", NetSender, "sendVisit", true },
})

-- Only friends can chat.
friends.act(18, "SendPrivateMsg")
waitFor(function() return Chat.isDialogVisible() end)
wait(1)
back()
wait(1)
friends.tapCard(21)
tap("FriendHandleDialog/SendPrivateMsg")
steps.waitForToast("只有互相关注的好友才能发起私聊哦~")
tap("FriendHandleDialog/TakeBlockList")
wait(0.6)
expect(not friends.cardOf(21), "blocked, he leaves the list")
friends.turnTo("fans")
friends.act(13, "TakeBlockList")
expect(#friends.grid():getDataList() == 7, "of eight fans")
shot("friends_fans.png")
friends.turnTo("blocked")
friends.expectListed("21 13", "both are on the block list")
tap("panel_Block/Top/Edit")
wait(0.1)
shot("friends_blocked.png")
friends.tapCard(21)
steps.waitForToast("删除成功")
tap("panel_Block/Top/Edit")
wait(0.1)
friends.act(13, "TakeBlockList")
expect(friends.listed() == "" and #user.blockedUsers == 0, "let go, either way")
shot("friends_empty.png")

friends.turnTo("visitors")
shot("friends_visitors.png")
friends.turnTo("themes")
expect(#friends.grid():getDataList() == 4, "four showrooms")
shot("friends_themes.png")

-- Invitations: the first slot unlocks a place in the market; the second is cleared for another player.
friends.turnTo("invitations")
expect(textOf("MYCode/SearchBox") == user:getPromoCode() and textOf("Label_VisitCount") == "邀请2人", "his own code")
shot("friends_invitations.png")
local slots = friends.grid():getTransList()
for place = 1, 2 do slots[place].node.name = "Slot" .. place end
tap("Slot1/Claim0")
steps.waitForToast("解锁市场邀请上架位。")
expect(server.dataOf().marketBlock.inviteUnlock and user.gameData.marketBlock.inviteUnlock, "on both sides")
tap("Slot1/Claim0")
steps.waitForToast("该奖励已经领取过了")
tap("Slot2/Claim1")
steps.waitForToast("未达到领取等级")
local crystals = user:getCrystals()
tap("Slot2/Claim0")
waitFor("Reward")
expect(user:getCrystals() == crystals + 50, "paid")
wait(1)
back()
tap("Slot2/Clear")
answerTip(true)
steps.waitForToast("删除成功")
expect(textOf("Slot2/FriendItem/Title") == "虚位以待" and textOf("Slot2/Claim0") == "未完成", "free again")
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
  expect(shown >= 5, "rows in view: " .. shown)
end
tap("InviteDialog/CloseButton")

-- The list opens as it was closed. Sharing the code leads to the camera.
friends.close()
friends.open()
tap("MYCode/Share")
waitFor("TakePhoto")
expect(not find("Friend/TopTable") and TakePhotoInteface.mastring == user:getPromoCode(), "with his code")
agree()

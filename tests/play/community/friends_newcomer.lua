-- options: --player settled
-- The player finds somebody who has begun today by name, follows her, and she enters his code. In whatever list she
-- appears later, she is the same object.
local steps, friends, chat = require("steps"), require("friends"), require("chat")
local BAKER = 18
steps.keepGuestsAway()
local user = steps.waitForRoom()
local me = user:getUserId()
local function enterCode(userId)
  local code = UsePromoCodeRequest()
  code.code = user:getPromoCode()
  server.answerAs(userId, code)
end
friends.open()
friends.turnTo("invitations")
local her
for _, name in ipairs({ "stranger1", "stranger2", "stranger3", "newcomer" }) do
  her = friends.register(name)
  enterCode(her)
end
waitFor(function() return textOf("Label_VisitCount") == "邀请6人" end, 20) -- counted while the list is shown
wait(6)
friends.turnTo("search")
friends.search(server.dataOf(her).userData.nick_name)
friends.act(her, "CancelFans")
tap("FriendGroupDialog/Group0")
friends.turnTo("invitations")
wait(1)
local slot = friends.grid():getTransList()[3]
expect(slot.invitBean.inviteUserId == her and slot.obj_FriendItem.obj_Flag_HF:active(), "now she has a slot, as a friend")
shot("newcomer_in_her_slot.png")
friends.turnTo("search")
server.change(her, function(data) data.userData.exp2 = 100000 end)
friends.turnTo("invitations")
wait(1)
expect(friends.grid():getTransList()[3].obj_FriendItem.userInfoBean:getUserInfo().exp2 == 100000, "her slot knows what she has learnt")
friends.turnTo("search")
friends.search("镇长")
friends.expectListed("22", "somebody else")
friends.close()

-- Her lines count as unread until the player has read them.
local function unread() return Chat_Panel_Private.tip_Point_Count end
local function say(writer, words) chat.post(writer, { channel = chat.PRIVATE, to_user_id = me, content = words }) end
say(BAKER, "面包好了")
waitFor(function() return unread() == 1 end, 15)
say(her, "你好呀")
waitFor(function() return unread() == 2 end, 15)
chat.open()
chat.showTab(1)
wait(1)
expect(chat.lines() == "你好呀" and unread() == 1 and find("Head" .. BAKER .. "/New"), "he sees hers, and only hers")
shot("newcomer_writes.png")
tap("Head" .. BAKER)
waitFor(function() return chat.lines() == "面包好了" and unread() == 0 end)
chat.close()
friends.open()
friends.turnTo("fans")
expect(#FansTipDialog.getInstance().grid:getTransList() == 3, "only the strangers are still to be greeted")
tap("FansTipDialog/CloseButton")
wait(0.5)
friends.act(her, "SendPrivateMsg")
waitFor(function() return Chat.isDialogVisible() end)
say(her, "在吗")
waitFor(function() return chat.lines() == "你好呀|在吗" end, 8)
wait(1)
expect(unread() == 0, "he is reading it")
chat.close()

-- Blocking her doesn't end the follow, as on the server.
NetSender.sendAddToBlockList(her, nil)
waitFor(function() return user:isBlockUser(her) end)
NetSender.sendDeleteBlackList({ her }, nil)
waitFor(function() return not user:isBlockUser(her) end)
expect(user:isMyFollowbyUserId(her) and #server.answerAs(me, AllFollowRequest()).followList == #user.follow, "on both sides")

-- She stops following. The server sends no notice of this, but the game loads the lists again from time to time.
local stop = CancelFollowRequest()
stop.friendId = me
server.answerAs(her, stop)
jump(0.1)
UIHelp.showFriend()
friends.turnTo("follows")
waitFor(function() return not user:getUserInfoBean(her):isFriend() end)
friends.close()

-- Somebody else follows while the link is broken.
expectError("the link was cut")
server.cutLink()
friends.followAs(friends.register("passer.by"), me)
steps.waitForToast("登录成功", 30)
waitFor(function() return #user.newFans > 0 end)
wait(1)
expect(user:getUserData().fans_count == server.dataOf().userData.fans_count, "counted, too")
agree()

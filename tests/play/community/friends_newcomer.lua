-- options: --player settled
-- The player finds by name somebody who has begun today, and follows the newcomer, who then enters
-- the player's code. In all lists the newcomer is the same object.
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
local newcomer
for _, name in ipairs({ "stranger1", "stranger2", "stranger3", "newcomer" }) do
  newcomer = friends.register(name)
  enterCode(newcomer)
end
waitFor(function() return textOf("Label_VisitCount") == "邀请6人" end, 20) -- counted while the list is shown
wait(6)
friends.turnTo("search")
friends.search(server.dataOf(newcomer).userData.nick_name)
friends.tapButtonOf(newcomer, "CancelFans")
tap("FriendGroupDialog/Group0")
friends.turnTo("invitations")
wait(1)
local slot = friends.grid():getTransList()[3]
expect(slot.invitBean.inviteUserId == newcomer and slot.obj_FriendItem.obj_Flag_HF:active(),
  "the newcomer has a slot among the invitations, marked as a friend")
shot("newcomer_in_her_slot.png")
friends.turnTo("search")
server.change(newcomer, function(data) data.userData.exp2 = 100000 end)
friends.turnTo("invitations")
wait(1)
expect(friends.grid():getTransList()[3].obj_FriendItem.userInfoBean:getUserInfo().exp2 == 100000,
  "the slot shows the newcomer's new level")
friends.turnTo("search")
friends.search("镇长")
friends.expectListed("22", "the search lists only the mayor")
friends.close()

-- The newcomer's lines count as unread until the player has read them.
local function unread() return Chat_Panel_Private.tip_Point_Count end
local function say(writer, words) chat.post(writer, { channel = chat.PRIVATE, to_user_id = me, content = words }) end
say(BAKER, "面包好了")
waitFor(function() return unread() == 1 end, 15)
say(newcomer, "你好呀")
waitFor(function() return unread() == 2 end, 15)
chat.open()
chat.showTab(1)
wait(1)
expect(chat.lines() == "你好呀" and unread() == 1 and find("Head" .. BAKER .. "/New"),
  "the newcomer's line is shown and read, and the baker's is still unread")
shot("newcomer_writes.png")
tap("Head" .. BAKER)
waitFor(function() return chat.lines() == "面包好了" and unread() == 0 end)
chat.close()
friends.open()
friends.turnTo("fans")
expect(#FansTipDialog.getInstance().grid:getTransList() == 3,
  "the window of new fans lists only the three strangers, not the followed newcomer")
tap("FansTipDialog/CloseButton")
wait(0.5)
friends.tapButtonOf(newcomer, "SendPrivateMsg")
waitFor(function() return Chat.isDialogVisible() end)
say(newcomer, "在吗")
waitFor(function() return chat.lines() == "你好呀|在吗" end, 8)
wait(1)
expect(unread() == 0, "a line in the open conversation isn't unread")
chat.close()

-- Blocking the newcomer doesn't end the follow, as on the server.
NetSender.sendAddToBlockList(newcomer, nil)
waitFor(function() return user:isBlockUser(newcomer) end)
NetSender.sendDeleteBlackList({ newcomer }, nil)
waitFor(function() return not user:isBlockUser(newcomer) end)
expect(user:isMyFollowbyUserId(newcomer) and #server.answerAs(me, AllFollowRequest()).followList == #user.follow,
  "blocking and unblocking keeps the follow, in the game and on the server")

-- The newcomer stops following. The server sends no notice of this, but the game loads the lists again from time to time.
local stop = CancelFollowRequest()
stop.friendId = me
server.answerAs(newcomer, stop)
jump(0.1)
UIHelp.showFriend()
friends.turnTo("follows")
waitFor(function() return not user:getUserInfoBean(newcomer):isFriend() end)
friends.close()

-- Somebody else follows while the link is broken.
expectError("the link was cut")
server.cutLink()
friends.followAs(friends.register("passer.by"), me)
steps.waitForToast("登录成功", 30)
waitFor(function() return #user.newFans > 0 end)
wait(1)
expect(user:getUserData().fans_count == server.dataOf().userData.fans_count,
  "a fan who came while the link was broken is counted")

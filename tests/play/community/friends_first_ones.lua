-- options: --player new
-- A new player finds the first friends: recommended, nearby and by name. They follow back, and the player enters an
-- invitation code.
local steps, friends = require("steps"), require("friends")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local place = user:getUserData().userExtraInfo
place.latitude, place.lontitude = 30.25, 122.1
user:removeRecommand(22) -- as if the mayor had begun to play just after the player's login
jump(0.02)
friends.open()
friends.expectListed("", "a new player follows nobody")
shot("friends_nobody.png")

friends.turnTo("recommended")
waitFor(function() return #friends.grid():getDataList() == 12 end) -- all residents of the town
friends.tapCard(14)
user:removeRecommand(13) -- as if the next list had come
wait(0.5)
expect(friends.cardOf(13), "the cards stay while the buttons beside one of them are open")
back()
wait(0.5)
expect(not friends.cardOf(13), "after that the list is filled again")
server.refuseNext(FollowRequest, 1005)
friends.tapButtonOf(11, "CancelFans")
steps.waitForToast("无法关注更多的人啦，提升VIP等级可以增加关注上限哦。")
expect(friends.cardOf(11) and not find("FriendGroupDialog"), "after a refused follow the player is still recommended")
friends.tapButtonOf(11, "CancelFans")
tap("FriendGroupDialog/Group3")
waitFor(function() return user.follow[1]:getUserInfo().fanGroup == 3 end)
expect(not friends.cardOf(11), "a followed player isn't recommended any more")

friends.turnTo("nearby")
waitFor(function() return #friends.grid():getDataList() == 11 end)
wait(3)
shot("friends_nearby.png")
user.nearbyUsers[1]:getUserInfo().gender, user.nearbyUsers[2]:getUserInfo().gender = 0, 2
for place = 3, 11 do user.nearbyUsers[place]:getUserInfo().gender = 1 end
friends.choose("panel_Near/Top/popupList", 1)
friends.expectListed("12 13", "the filter for men also lists players who don't say")

friends.turnTo("search")
friends.search("没有这个人")
steps.waitForToast("搜索到0位玩家")
tap("panel_Add/Top/SearchButton")
steps.waitForToast("您的操作速度有点快哦，慢慢来也没关系哒~")
wait(3)
friends.search("镇长 ") -- the keyboard of a phone adds a blank after a word
friends.expectListed("22", "found")

-- The mayor's card.
friends.tapButtonOf(22, "ViewDetails")
expect(textOf("PlayerInfo/Family/Label") == "下午茶会" and textOf("PersonalDetails/LvLabel") == "Lv.40",
  "the card shows the mayor's family and level")
tap("PlayerInfo/Flower")
steps.waitForToast("关注后才可以送花哦~")
tap("PlayerInfo/InviteCode")
steps.waitForToast("邀请码已复制")
local code = textOf("PlayerInfo/InviteCode/Label")
wait(3)
shot("friends_card.png")
tap("PersonalDetails/TakeJubao")
steps.answer(true)
steps.answerKeyboard("蛋糕太好吃了")
steps.waitForToast("操作成功")
tap("PlayerInfo/CloseButton")
wait(0.5)

-- Searching by number shows what that player has made public. The link breaks during the follow, and the game repeats
-- it.
local profile = SetProfileRequest()
profile.gender, profile.age, profile.qq, profile.email, profile.visible = 1, 77, "123456", "granny@example.com", "11001"
server.answerAs(19, profile)
expect(not UIHelp.showPlayerInfo(user:getUserId()), "players can't open their own card")
UIHelp.showPlayerInfo(5000)
steps.waitForToast("没有找到该用户信息")
waitFor(function() return not find("PlayerInfo") end)
server.delay(3)
UIHelp.showPlayerInfo(19)
wait(1)
expect(textOf("PersonalDetails/userTitle/userName") == "剧院小夜",
  "before the reply the card shows the name from the lists")
server.delay(0)
wait(3)
tap("PersonalDetails/userTitle/checkInfo")
wait(0.6)
expect(textOf("Mail/Input") == "granny@example.com" and textOf("QQ/Input") == "保密",
  "the details show what the player has made public, and hide the rest")
shot("friends_details.png")
tap("FriendUserInfoDialog/CloseButton")
expectError("连接断开")
server.cutAt(FollowRequest)
tap("PlayerInfo/Follow")
waitFor("FriendGroupDialog", 15)
tap("FriendGroupDialog/Group0")
expect(user.gameData.followCount == 2 and server.dataOf().followCount == 2,
  "the follow counts once, in spite of the broken link")
wait(0.5)
tap("PlayerInfo/CloseButton")
wait(0.5)

-- A player who is blocked on the card also disappears from the list below it.
friends.turnTo("recommended")
friends.tapButtonOf(20, "ViewDetails")
tap("PersonalDetails/TakeBlock")
steps.answer(true)
waitFor(function() return not find("PersonalDetails/TakeBlock") end)
tap("PlayerInfo/CloseButton")
wait(0.5)
expect(user:isBlockUser(20) and not friends.cardOf(20), "the blocked player isn't recommended any more")

-- The mayor's invitation code.
friends.turnTo("invitations")
for _, case in ipairs({ { "", "请输入邀请码" }, { "ABC", "验证码验证失败，请检查~" }, { user:getPromoCode(), "不能使用自己的邀请码哦~" }, { code:lower(), "使用成功！" } }) do
  tap("OtherVisit/SearchBox/AccountInput")
  steps.answerKeyboard(case[1])
  wait(0.3)
  tap("OtherVisit/Use")
  steps.waitForToast(case[2], 8)
end
waitFor("Reward")
wait(1)
back()
wait(1)
expect(textOf("Label_FriendName") == "镇长奶奶" and not find("OtherVisit/Use") and user:isMyFollowbyUserId(22),
  "entering the code follows the player who invited")
expect(not unlikeFields(user.gameData):find("follow"), "game and server count the same follows")
friends.close()

-- Three players follow back, and two strangers begin to follow.
friends.followAs(14, user:getUserId())
friends.followAs(15, user:getUserId())
jump(0.02)
waitFor(function() return #user.fans == 5 end, 45)
expect(user:getUserData().fans_count == 5, "all five fans are counted at once")
friends.open()
friends.turnTo("fans")
wait(1)
local rows = FansTipDialog.getInstance().grid:getTransList()
expect(#rows == 2, "the window of new fans lists only the two who aren't followed yet")
local unwanted = rows[1].userInfo:getUserId()
rows[1].node.name = "Unwanted"
local function allAreTicked() return FansTipDialog.getInstance().toggleAll:value() end
expect(allAreTicked(), "both new fans are ticked, and so is the box for all")
tap("Unwanted/Selected")
expect(not allAreTicked(), "without one of the ticks the box for all isn't ticked")
tap("FansTipDialog/UserProtocol")
expect(allAreTicked() and rows[1].isSelected, "the box for all ticks both again")
tap("Unwanted/Selected")
wait(1)
shot("friends_new_fans.png")
tap("FansTipDialog/Confirm")
waitFor(function() return #user.follow == 4 end)
expect(not user:isMyFollowbyUserId(unwanted) and #user.newFans == 0, "only the ticked fan is followed")

-- The dialog for choosing a friend lists all but those that the caller excludes.
local picked
Friends.pickFriend(user.follow, { user.follow[1] }, function(entry) picked = entry end)
wait(3)
shot("friends_picker.png")
expect(find("FriendSelectDialog/Scroll View/Grid"):childCount() == 3, "three of the four friends are offered")
tap("FriendSelectDialog/Scroll View/Grid/FriendItem")
expect(picked == user.follow[2], "the chosen friend is passed to the callback")

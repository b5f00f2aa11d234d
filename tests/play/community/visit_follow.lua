-- A visitor who begins to follow the host can help there at once.
local steps, friends, visits = require("steps"), require("friends"), require("visits")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
visits.go(14)
expect(visits.helpBubbleCount() == 0, "a host who isn't followed has no bubbles that offer help")
tap("addFollow")
wait(0.3)
shot("coming_up.png", "GameUI_Friend")
waitFor(function() return visits.helpBubbleCount() > 6 end)
steps.closeAll()
wait(1)
shot("asking.png")
visits.tapBubbleOf(require("fingers").girl(People.PPK_FUWUYUAN))
waitFor(function() return user:staffHandledTime(14) == 1 end)
local helped = require("fingers").girl(People.PPK_FUWUYUAN).shejiaopaopaintnode

-- The data of a restaurant don't have all that is known of its owner; the rest is kept. What unfollowing has removed
-- isn't restored by a new follow.
NetSender.sendFriendGroup(user:getUserInfoBean(14):getUserInfo(), 3, nil)
NetSender.sendCancelFollow(visits.host(), nil)
NetSender.sendFollow(visits.host(), nil)
wait(1)
friends.expectKnownAsOnServer("after unfollowing and following again")
waitFor(function() return visits.helpBubbleCount() > 6 end)
expect(helped.actionid ~= 2, "a girl who was helped today doesn't offer it again")
NetSender.sendAddToBlockList(visits.host():getMyUserInfo(), nil, nil)
waitFor(function() return user:isBlockUser(14) end)
friends.expectKnownAsOnServer("blocked")

-- ---- a player who was in no list before
local stranger = friends.register("latecomer")
server.change(stranger, function(data) data.userData.sign = "欢迎光临" end)
visits.go(stranger)
steps.takeReward()  -- the reward of the last help, which is still shown
tap("addFollow")
wait(1)
friends.expectKnownAsOnServer("after following a player first met on a visit")

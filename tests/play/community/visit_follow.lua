-- A visitor who begins to follow the host can help there at once.
local steps, friends, visits = require("steps"), require("friends"), require("visits")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
visits.go(14)
expect(visits.asking() == 0, "a stranger isn't asked")
tap("addFollow")
wait(0.3)
shot("coming_up.png", "GameUI_Friend")
waitFor(function() return visits.asking() > 6 end)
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
friends.expectKnownAsOnServer("followed again")
waitFor(function() return visits.asking() > 6 end)
expect(helped.actionid ~= 2, "whom he has helped today doesn't ask again")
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
friends.expectKnownAsOnServer("met on a visit")

-- A visitor who begins to follow the host is asked for help at once.
local steps, visits = require("steps"), require("visits")
require("fingers").keepRoomStill()
local user = steps.enterRestaurant()
visits.go(14)
expect(visits.asking() == 0, "a stranger isn't asked")
tap("addFollow")
wait(0.3)
shot("coming_up.png", "GameUI_Friend")
waitFor(function() return visits.asking() > 6 end)
UIHelp.removeAllNotification(true)
wait(1)
shot("asking.png")
visits.tapBubbleOf(require("fingers").girl(People.PPK_FUWUYUAN))
waitFor(function() return user:staffHandledTime(14) == 1 end)

-- What a restaurant doesn't tell of its owner is still known of him, and what ended with a follow stays ended.
local function expectKnownAsOnServer(when)
  local known = user:getUserInfoBean(14):getUserInfo()
  for _, told in ipairs(server.answerAs(user:getUserId(), AllFollowRequest()).followList) do
    for _, field in ipairs({ "exp2", "familyName", "fanGroup", "friendship" }) do
      expect(known[field] == told[field], when .. " " .. field .. ": " .. tostring(known[field]))
    end
  end
end
NetSender.sendFriendGroup(user:getUserInfoBean(14):getUserInfo(), 3, nil)
NetSender.sendCancelFollow(visits.host(), nil)
NetSender.sendFollow(visits.host(), nil)
wait(1)
expectKnownAsOnServer("followed again")
NetSender.sendAddToBlockList(visits.host():getMyUserInfo(), nil, nil)
waitFor(function() return user:isBlockUser(14) end)
expectKnownAsOnServer("blocked")

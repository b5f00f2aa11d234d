-- The host stays at home, and sees at once who visits and how the visitor helps.
local steps, chat = require("steps"), require("chat")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local giver = steps.otherPlayer()
local function letter(drawer, type)
  for _, shown in ipairs(user[drawer]) do
    if shown.mail.type == type and shown.mail.from_user_id == giver then return shown.mail end
  end
end
local function gift() return letter("borrowAndRequestMails", Mail.TYPE_SYSTEM_SEND_GIFT_TO_FRIEND) end
print("cue: at home")
waitFor(gift, 120)
local name = gift().from_nick
expect(gift().title == name .. "送你一份礼物" and gift().content == "开张大吉" and #gift().attachment.reward == 1,
  "the gift's mail has the visitor's name, words and present")
waitFor(function() return user:getFlowerSum() == 1 and user:isMyFans(giver) end, 10)
expect(letter("systemMails", Mail.TYPE_SYSTEM_FLOWER_REPLY).content:find(name, 1, true),
  "the mail about the flower names the visitor")
expect(letter("systemMails", Mail.TYPE_SYSTEM_NOTIFY).content:find(name, 1, true),
  "the mail about the duel names the visitor")
expect(user.visit[1] == giver and user.visitor[1]:getUserId() == giver, "the visitor is listed as being here")
expect(user:getUserData().visitor_count == 1, "the visit is counted")
expect(MapLayer.getInstance():getChuFang().shejiaopaopaintnode.actionid == 3,
  "the host's stove shows the visitor's help")
waitFor(function() return proofread() == "" end) -- wait until no guest's bubble covers another
shot("visited.png")

-- ---- host and visitor chat, and the visitor gets a new name
NetSender.sendFollow(user:getFans(giver), function() end, nil)
waitFor(function() return user:isMyFolloww(giver) end)
UIHelp.removeAllNotification(true)
wait(1)
chat.open()
Chat.openPrivateChat(user:getUserInfoBean(giver))
waitFor(function() return find("privateChannel/userName2") and textOf("privateChannel/userName2"):find(name, 1, true) end, 20)
chat.say("谢谢")
waitFor(function() return textOf("privateChannel/userName2"):find("花匠", 1, true) end, 60)
chat.close()

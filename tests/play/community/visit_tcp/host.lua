-- She stays at home, and hears at once of fan, flower, line and gift.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.enterRestaurant()
local giver = user:getUserId() - 1
local function gift()
  for _, shown in ipairs(user.borrowAndRequestMails) do
    if shown.mail.type == Mail.TYPE_SYSTEM_SEND_GIFT_TO_FRIEND then return shown.mail end
  end
end
print("cue: at home")
waitFor(gift, 120)
expect(gift().from_user_id == giver and gift().content == "开张大吉" and #gift().attachment.reward == 1, "his gift")
waitFor(function() return user:getFlowerSum() == 1 and user:isMyFans(giver) end, 10)

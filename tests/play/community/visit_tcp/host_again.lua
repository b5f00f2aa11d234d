-- At the next login the host sees the rest.
local steps = require("steps")
local user = steps.waitForRoom()
local giver = steps.otherPlayer("花匠")
expect(user.visit[1] == giver and user:getLikeSum() == 1, "the next login lists the visit and the like")
expect(MapLayer.getInstance():getChuFang().shejiaopaopaintnode.actionid == 3, "the stove shows the visitor's help")
waitFor(function()
  for _, line in ipairs(user:getMessageList().messageList) do
    if line.fromUserId == giver then return line.content == "我来过啦" end
  end
end)

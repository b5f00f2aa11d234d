-- At the next login the host sees the rest.
local user = require("steps").waitForRoom()
local giver = user:getUserId() - 1
expect(user.visit[1] == giver and user:getLikeSum() == 1, "who was here, and his like")
expect(MapLayer.getInstance():getChuFang().shejiaopaopaintnode.actionid == 3, "his help at her stove")
waitFor(function()
  for _, line in ipairs(user:getMessageList().messageList) do
    if line.fromUserId == giver then return line.content == "我来过啦" end
  end
end)

-- options: --player settled
-- The functions by which a test changes the server work, and a difference between the two sides is found.
local user = require("steps").waitForRoom()
local id, data = user:getUserId(), user.gameData
-- Popularity that a guest has given may not have been added yet.
waitFor(function() return differences(data) == "" end, 10)

local coins, piece = user:getCoins(), data.storageFurnitureList[1]
server.change(id, function(kept)
  kept.userData.coinsPro = coins + 5
  kept.staffList[1].star = 9
  kept.storageFurnitureList[1].tileX = piece.tileX + 1
end)
for _, field in ipairs({ "coins: " .. coins .. " here, " .. coins + 5, "girl %d+ star", "piece %d+ tileX" }) do
  expect(differences(data):find(field), "`differences` doesn't report this field: " .. field)
end

server.change(id, function(kept) kept.storageFurnitureList[1].tileX = piece.tileX end)

expectError("连接断开")
server.cutLink()
waitFor(function() return NetSender.isReLogining end)
waitFor(function() return not NetSender.isReLogining end, 60)
expect(user:getCoins() == coins + 5, "after the new login the game has the server's coins")

local before = server.answerAs(11, GetServerTimeRequest())
jump(48)
expect(server.answerAs(11, GetServerTimeRequest()).dayNum == before.dayNum + 2,
  "the server's day follows a jump of the clock")
server.refuseNext(GetServerTimeRequest, Response.ERROR_UNKNOWN)
local answered = false
NetSender.sendHeartBeat(function() answered = true end)
wait(1)
expect(not answered, "the callback isn't called for a refused heartbeat")

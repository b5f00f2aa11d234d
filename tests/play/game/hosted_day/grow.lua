-- Changes the files of the stopped server, as if weeks had passed for both players.
local steps = require("steps")
local MAYOR = 22
for _, player in ipairs(steps.requestAs(MAYOR, GetUserByNameRequest, { nick = "店长" }).users) do
  server.change(player.userId, function(data) steps.setLevel(data, 15) end)
end

-- Changes the files of the stopped server, as if weeks had passed for both players.
local steps = require("steps")
for id = 1001, 1002 do server.change(id, function(data) steps.setLevel(data, 15) end) end

-- On the stopped server's own files: weeks pass for both.
local steps = require("steps")
for id = 1001, 1002 do server.change(id, function(data) steps.setLevel(data, 15) end) end

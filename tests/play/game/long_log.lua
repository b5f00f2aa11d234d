-- Some phones never close the game. Of what it logs they keep the last hours.
for _ = 1, 250 do print(("x"):rep(100000)) end
local log = Files.data .. "log.txt"
local newest, earlier = Files.size(log), Files.size(log .. ".before")
expect(newest > 0 and earlier > 0 and newest + earlier < 22000000, "25 MB of lines leave " .. newest .. " and " .. earlier)

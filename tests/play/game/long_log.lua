-- Some players never close the game, so only the last hours of the log are kept.
for _ = 1, 250 do print(("x"):rep(100000)) end
local log = Files.data .. "log.txt"
local newest, earlier = Files.size(log), Files.size(log .. ".before")
expect(newest > 0 and earlier > 0 and newest + earlier < 22000000, "25 MB of lines leave " .. newest .. " and " .. earlier)

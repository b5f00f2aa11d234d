-- Some players never close the game, so only the last hours of the log are kept.
for _ = 1, 250 do print(("x"):rep(100000)) end
local log = Files.data .. "log.txt"
local newest, earlier = Files.size(log), Files.size(log .. ".before")
expect(newest > 0 and earlier > 0 and newest + earlier < 22000000,
  "of 25 MB of lines the log keeps less than 22 MB, in two files of " .. newest .. " and " .. earlier)

-- Played by figures.py, which measures the time until the cover is shown by the cover's picture.
local function measure(name, call, times)
  local began = Clock.sinceStart()
  for _ = 1, times or 1 do call() end
  print("time: " .. name .. " " .. (Clock.sinceStart() - began) * 1000 / (times or 1))
end

local steps = require("steps")
waitFor("Cover/bg")
shot("cover.png")
steps.acceptFirstDialogs()
steps.openLogin()
measure("login_to_room", function()
  tap("Login/Label_VisitLogin")
  steps.waitForRoom()
end)
measure("open_dishes", function()
  steps.openDishes()
  waitFor("GoodShelf/Center/Menu")
end)
back()
wait(1)
measure("room_frame_undrawn", wait, 1000)

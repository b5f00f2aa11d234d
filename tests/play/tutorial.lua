-- options: --lessons on
-- From the very first start to the farewell, by taps on the hole alone.
local steps, pupil = require("steps"), require("pupil")
FROM = 40
steps.consent()
steps.openLogin()
tap("Login/Label_VisitLogin")
pupil.waitForLesson()
local n = 0
pupil.followUntil(pupil.isOver, function(tip)
  n = n + 1
  io = io; Logger.Log("TIP " .. n .. " " .. Clock.time() .. " " .. tip)
  if n >= (FROM or 0) then shot(string.format("%02d.png", n)) end
end)
wait(1)
shot("end.png")

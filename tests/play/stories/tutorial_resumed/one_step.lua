-- options: --lessons on --player new
local pupil = require("pupil")
pupil.waitForLesson()
local saved = Teaching.teachstep
pupil.followUntil(function() return pupil.isOver() or Teaching.teachstep > saved end)
if saved == 60 then
  pupil.followUntil(pupil.isOver)
  pupil.expectOpenForBusiness()
  Logger.Log("the last step is done")
else
  wait(0.5)
  expectError("differ in") -- the game still holds his things back
end

-- options: --lessons on --player new
-- At every tip of the tutorial the player puts the phone away for a night. Afterwards the tutorial is where it was.
local pupil = require("pupil")
pupil.waitForLesson()
pupil.followUntil(pupil.isOver, function() pupil.putPhoneDown(10) end)
pupil.expectOpenForBusiness()

-- options: --lessons on --player new
-- At every tip of the tutorial he puts his phone down for a night. It waits for him as he has left it.
local pupil = require("pupil")
pupil.waitForLesson()
pupil.followUntil(pupil.isOver, function() pupil.putPhoneDown(10) end)
pupil.expectOpenForBusiness()

-- options: --lessons on --player new
-- At every tip of the tutorial the player puts the phone away for a night. Afterwards the tutorial is where it was.
local lessons = require("lessons")
lessons.waitForLesson()
lessons.followUntil(lessons.isOver, function() lessons.putPhoneDown(10) end)
lessons.expectTutorialDone()

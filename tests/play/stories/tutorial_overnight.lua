-- options: --lessons on --player new
-- The game is left open for a night while the first cake bakes, and he is about to hurry it. He can go on.
local pupil = require("pupil")
local function isAsked(words)
  local layer = ScriptManager.current
  return layer.tslabeldi:activeInScene() and layer.tslabel:text():find(words)
end

pupil.waitForLesson()
pupil.followUntil(function() return isAsked("等不及的话") end)
jump(10)
wait(3)
pupil.followUntil(pupil.isOver)
pupil.expectOpenForBusiness()

-- The beginning of a day: the tutorial on the first day, later the receptionist; then the check-in. The wheel opens
-- some time later.
local steps, lessons, hand = require("steps"), require("lessons"), require("hand")
local choreRunner = require("chore_runner")
local greeting = {}

local function checkIn()
  wait(1)
  if find("CheckIn") then
    hand.press(CheckInteface.getInstance().obj_Check)
    hand.takeReward()
    if find("CheckIn") then hand.press("CheckIn/CloseButton") end
    wait(1)
  end
end

local function lookRound()
  waitFor(function() return steps.topDialog() or choreRunner.isInterrupted() end, 120)
  while find("RollReward") and not textOf("RollReward/But/Label"):find("剩余0") do
    hand.press("RollReward/But")
    hand.takeReward()
  end
end

function greeting.firstTime()
  steps.acceptFirstDialogs()
  steps.openLogin()
  tap("Login/Label_VisitLogin")
  lessons.waitForLesson()
  lessons.followUntil(lessons.isOver)
  checkIn()
end

function greeting.again()
  steps.waitForWelcome()
  steps.confirmWelcome()
  checkIn()
  lookRound()
end

return greeting

-- He comes in: the tutorial on his first day, later the receptionist; then the check-in and the wheel.
local steps, pupil, hand = require("steps"), require("pupil"), require("hand")
local greeting = {}

local function takeDailyGifts()
  wait(1)
  if find("CheckIn") then
    hand.press(CheckInteface.getInstance().obj_Check)
    hand.takeReward()
    if find("CheckIn") then hand.press("CheckIn/CloseButton") end
    wait(1)
  end
  while find("RollReward") and not textOf("RollReward/But/Label"):find("剩余0") do
    hand.press("RollReward/But")
    hand.takeReward()
  end
end

function greeting.firstTime()
  steps.consent()
  steps.openLogin()
  tap("Login/Label_VisitLogin")
  pupil.waitForLesson()
  pupil.followUntil(pupil.isOver)
  takeDailyGifts()
end

function greeting.again()
  steps.waitForWelcome()
  steps.confirmWelcome()
  takeDailyGifts()
end

return greeting

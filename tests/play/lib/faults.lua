-- Logs what a long test is doing and which faults it finds. If the game ends early, `game/interruptions/run` reads from
-- the log where that was.
local faults = { count = 0 }

function faults.setPlace(place)
  print("at: " .. place)
  wait(0)  -- the log is written at the end of a frame
end

function faults.report(text)
  faults.count = faults.count + 1
  print("fault: " .. text)
  expect(false, text)
end

return faults

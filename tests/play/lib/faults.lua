-- A long test logs what it does and which faults it finds. If the game ends early, `game/walk/run` can name the place.
local faults = { count = 0 }

function faults.at(place)
  print("at: " .. place)
  wait(0)  -- the log is written at the end of a frame
end

function faults.tell(text)
  faults.count = faults.count + 1
  print("fault: " .. text)
  expect(false, text)
end

return faults

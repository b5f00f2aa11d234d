-- A long test tells what it is at and what it finds while it goes on: the game may end before it does, and
-- `game/walk/run` then names the place.
local faults = { count = 0 }

function faults.at(place)
  print("at: " .. place)
  wait(0)  -- a frame's end writes the log
end

function faults.tell(text)
  faults.count = faults.count + 1
  print("fault: " .. text)
  expect(false, text)
end

return faults

-- A patch can replace any method. This one replaces each by a function that passes its arguments and results on. The
-- game must run as before.
local steps = require("steps")

local function classCalled(className)
  local class = _G
  for part in className:gmatch("[^:]+") do class = class[part] end
  return class, class.original
end

local replaced = 0
for _, className in ipairs({ classNames() }) do
  local isFound, class, original = pcall(classCalled, className)
  for _, text in ipairs(isFound and { functionsOf(className) } or {}) do
    local name = text:match("^[%w_]+")
    local function handOn(...) return original[name](...) end
    if pcall(function() class[name] = handOn end) then replaced = replaced + 1 end
  end
end
expect(replaced > 10000, "more than 10,000 methods can be replaced, not " .. replaced)

steps.enterRestaurant()
tap("GameUI/Bottom/Normal/friend")
wait(2)

-- A list is pulled back to its start if the scroll view isn't told about the hidden rows.
local cards = require("shops").list(3, 0)
local list = cards:getScrollPanel()
local from = list:position().x
drag(cards:getTransList()[2].node, -500, 0)
wait(1)
expect(list:position().x < from - 300, "a list stays where a finger has moved it: " .. from .. " -> " .. list:position().x)

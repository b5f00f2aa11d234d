-- Touches the screen at the speed of a person.
local fingers, goals = require("fingers"), require("goals")
local hand = {}
local stroke = 40 -- units to drag, in turn to the left and to the right

-- Taps a path, a node or a component, after a moment in which the screen comes to rest.
function hand.press(target)
  wait(0.5)
  local isComponent, node = pcall(function() return target.node end)
  tap(isComponent and node or target)
end

function hand.dialog(class)
  local dialog = waitFor(function() return UIHelp.getNofityContainsType(class) end)
  waitFor(function() return dialog:isReadyFlag() end)
  wait(0.3)
  return dialog
end

function hand.agree() hand.press(hand.dialog(Tip).confirmObject) end
function hand.agreeIfAsked()
  wait(0.8)
  if not UIHelp.getNofityContainsType(Tip) then return end
  hand.agree()
  hand.agreeIfAsked()
end

function hand.takeReward()
  hand.press(hand.dialog(UIRewardInteface).button)
  wait(0.8)
  if UIHelp.getNofityContainsType(UIRewardInteface) then hand.takeReward() end
end

-- Turns to a page of the task window. Its icons scroll: if there are many, some are below the visible part, or later
-- above it.
function hand.turnToTasks(kind, id)
  if not TaskInteface.getInstance() then hand.press("GameUI/LeftTop/Task") end
  hand.dialog(TaskInteface)
  local icon = goals.icon(kind, id).node
  local _, middle = fingers.on(TaskInteface.getInstance().node)
  for _ = 1, 10 do
    if reach(icon) then break end
    local x, y = fingers.on(icon)
    dragAt(x, middle, 0, y < middle and 120 or -120)
    wait(0.5)
  end
  hand.press(icon)
  wait(0.3)
end

-- Taps these buttons at the bottom, one after the other. They move away while nobody touches the screen, and a short
-- drag brings them back.
function hand.open(...)
  stroke = -stroke
  dragAt(0, 0, stroke, 0)
  for _, button in ipairs({ ... }) do
    wait(0.3)
    hand.press(button)
  end
end

-- Taps a node on the map. The map is moved only if the node is under the buttons or outside of the screen.
function hand.touch(node, above)
  local x, y = fingers.on(node, above)
  if math.abs(x) > 480 or math.abs(y) > 260 then return fingers.tap(node, above) end
  tapAt(x, y)
end

return hand

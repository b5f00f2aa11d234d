-- Follows lessons like a player who does exactly what they say: reads, and taps where the hand points.
local lessons = {}

local function layer() return ScriptManager.current end

local function middleOfHole()
  local hole = layer().otbut
  local corner, size = hole:position(), hole:get(Collider).size
  expect(size.x > 10, "the lesson's hand points at something that can be tapped: " .. layer().tslabel:text())
  return corner.x + size.x / 2, corner.y + size.y / 2
end

-- The thumb rolls a little as it lifts.
local function tapOnHole()
  local x, y = middleOfHole()
  touchDown(0, x, y) wait(0)
  touchMove(0, x + 12, y + 20)
  touchUp(0, x + 12, y + 20) wait(0)
end

-- Swipes where the hand points, as players do to see what else is there. It must move nothing.
function lessons.swipe()
  local x, y = middleOfHole()
  dragAt(x, y, -200, 150)
end

-- Returns a function that does what the lesson asks for now; nil while the player can only wait.
function lessons.nextAction()
  local now = layer()
  if not now or not now.lua or find("LoadingScene") then return nil end
  if now.otbut:activeInScene() then return tapOnHole end
  if now.shurukuangroot:activeInScene() then
    if not now.shurukuangbut:get(Button):enabled() then return nil end -- the server hasn't replied yet
    return function() tap("Naming/Confirm") wait(0.5) end
  end
  if now.dhbut:activeInScene() or now.mhbut:activeInScene() or now.cgbut:activeInScene() then return function() tapAt(0, 0) end end
  if now.actionrunflag and now.actionid == ScriptManager.furnitureConfirmed then
    return function() wait(0.6) tapOn(Teaching.teachzhishizhitou) wait(0.2) end
  end
  if now.actionrunflag and now.actionid == ScriptManager.treePlaced then
    return function() wait(0.6) tap("vjjconfignode/buttons/gou") wait(0.2) end
  end
end

function lessons.isOver() return layer().lua == nil end

-- Follows the lessons until `reached` is true. `beforeEach` is called with the text of each tip before it is followed.
function lessons.followUntil(reached, beforeEach)
  while true do
    local since = Clock.time()
    waitFor(function() return reached() or lessons.nextAction() or Clock.time() > since + 45 end, 60)
    if not reached() and not lessons.nextAction() then
      shot("stuck.png")
      error("the lesson can't be followed any further after: " .. layer().label:text() .. " / "
        .. layer().tslabel:text())
    end
    if reached() then return end
    if beforeEach and layer().tslabeldi:activeInScene() then beforeEach(layer().tslabel:text()) end
    local nextAction = lessons.nextAction()
    if nextAction then nextAction() end
  end
end

-- Describes where the hand points, and what the tutorial has prepared for the next tap.
local function scene()
  local hole = layer().otbut:position()
  local lines = { layer().tslabel:text(), "the hand is at " .. math.floor(hole.x) .. ", " .. math.floor(hole.y) }
  if not Teaching.teachflag then return table.concat(lines, "; ") end
  for _, girl in ipairs(UserBean.own().staffList) do lines[#lines + 1] = girl:getName() .. " has job " .. girl:getWorkTypeOnShow() end
  local cake = MapLayer.getInstance():getChuFangMang()
  if cake then lines[#lines + 1] = cake.nowevent:isJobRunning() and "the cake is baking" or "the cake is done" end
  return table.concat(lines, "; ")
end

-- Puts the game into the background for this time. Afterwards the lesson must still be where it was.
function lessons.putPhoneDown(hours)
  wait(0.2)
  local before = scene()
  Loop.setPaused(true)
  jumpClock(hours)
  Loop.setPaused(false)
  wait(2)
  expect(scene() == before,
    "a lesson is the same after the game was in the background. Before: " .. before .. "\nafterwards: " .. scene())
end

function lessons.waitForLesson()
  waitFor(function() return layer() and layer().lua and not find("LoadingScene") end, 40)
end

function lessons.expectTutorialDone()
  local user = UserBean.own()
  wait(1)
  expect(not Teaching.teachflag and user:isTutFinished("tut_start"), "the tutorial is over")
  expect(user:getRestaurantLevel() == 2 and user.gameData.restaurantXTileSum == 8 and #user.gameData.staffList == 5
    and user:getCrystals() == 200 and user:getCoins() // 1000 == 1,
      "after the tutorial the player has level 2, a room 8 cells wide, 5 girls, 200 crystals and 1,000 to 1,999 coins")
end

return lessons

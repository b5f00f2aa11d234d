-- options: --lessons on --player new
jump(0.5) -- the girls must sell nothing meanwhile, as the lessons need the cakes
local steps, pupil = require("steps"), require("pupil")
pupil.waitForLesson()
local saved, user = Teaching.teachstep, UserBean.own()
-- Ignores smaller amounts, which come from guests.
local function purse() return (user:getCoins() // 100) .. "00 coins, " .. user:getCrystals() .. " crystals" end
if saved > 0 then
  local left = Preferences.get("test: purse", "")
  expect(purse() == left, "at step " .. saved .. " he has " .. purse() .. ", and left with " .. left)
end
if saved == 3 then -- the player leaves soon after naming the restaurant, and is asked for the name again
  local given, layer = "栗子和樱桃", ScriptManager.current
  pupil.followUntil(function() return layer.shurukuangroot:activeInScene() end)
  if user.gameData:getCafeName() ~= given then
    steps.fill("Naming/Field/Input", given)
    tap("Naming/Confirm")
    waitFor(function() return user.gameData:getCafeName() == given end)
    return expectError("differ in")
  end
  expect(layer.shurukuang:text() == given, "he is offered the name that he has given: " .. layer.shurukuang:text())
end
pupil.followUntil(function() return pupil.isOver() or Teaching.teachstep > saved end)
Preferences.set("test: purse", purse())
if saved == 60 then
  pupil.followUntil(pupil.isOver)
  pupil.expectOpenForBusiness()
  Logger.Log("the last step is done")
else
  wait(0.5)
  expectError("differ in") -- during the tutorial the game hides some of the player's things
end

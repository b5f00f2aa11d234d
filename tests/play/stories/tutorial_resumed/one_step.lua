-- options: --lessons on --player new
jump(0.5) -- the girls must sell nothing meanwhile, as the lessons need the cakes
local steps, lessons = require("steps"), require("lessons")
lessons.waitForLesson()
local saved, user = Teaching.teachstep, UserBean.own()
-- Ignores smaller amounts, which come from guests.
local function purse() return (user:getCoins() // 100) .. "00 coins, " .. user:getCrystals() .. " crystals" end
if saved > 0 then
  local left = Preferences.get("test: purse", "")
  expect(purse() == left,
    "the player has the same as at the end of the last start, at step " .. saved .. ": now " .. purse() .. ", then "
    .. left)
end
if saved == 3 then -- the player leaves soon after naming the restaurant, and is asked for the name again
  local given, layer = "栗子和樱桃", ScriptManager.current
  lessons.followUntil(function() return layer.shurukuangroot:activeInScene() end)
  if user.gameData:getCafeName() ~= given then
    steps.fill("Naming/Field/Input", given)
    tap("Naming/Confirm")
    waitFor(function() return user.gameData:getCafeName() == given end)
    return expectError("differ in")
  end
  expect(layer.shurukuang:text() == given,
    "the name that the player has given is offered again, and not " .. layer.shurukuang:text())
end
lessons.followUntil(function() return lessons.isOver() or Teaching.teachstep > saved end)
Preferences.set("test: purse", purse())
if saved == 60 then
  lessons.followUntil(lessons.isOver)
  lessons.expectTutorialDone()
  Logger.Log("the last step is done")
else
  wait(0.5)
  expectError("differ in") -- during the tutorial the game hides some of the player's things
end

-- Runs the chores, and closes what interrupts them: new levels, lessons, stories and questions.
local steps, hand, lessons = require("steps"), require("hand"), require("lessons")
local choreRunner = {}

local function isTold() return ScriptManager.current and ScriptManager.current.lua ~= nil end
local function isAsked() return ScriptManager.current.otherroot:active() and find("Question/A") end
local function newLevel() return UIHelp.getNofityContainsType(LevelUpInteface) or UIHelp.getNofityContainsType(ThingUnlockDialog) end

function choreRunner.isInterrupted() return isTold() or isAsked() or newLevel() ~= nil end

local function wayOut(screen)
  for _, path in ipairs({ "TopTitle(Clone)/TitleBack", "ArriwPanel/TopTitle(Clone)/TitleBack", "close", "Close", "CloseButton(Clone)" }) do
    if screen:find(path) and reach(screen:find(path)) then return screen:find(path) end
  end
end

local function close(dialog)
  wait(0.6)
  if dialog ~= steps.topDialog() or isTold() then return end
  if dialog == newLevel() or dialog == UIHelp.getNofityContainsType(MenuUpgradeInteface) then
    tap(dialog.node:child("But_Big237(Clone)"))
  elseif dialog == UIHelp.getNofityContainsType(Tip) then
    tap(dialog.centleObject and reach(dialog.centleObject.node) and dialog.centleObject.node or dialog.confirmObject.node)
  elseif dialog == UIHelp.getNofityContainsType(StaffEntrustDialog) then
    steps.press("拒绝")
  elseif wayOut(dialog.node) then
    tap(wayOut(dialog.node))
  else
    back()
  end
end

-- Closes the dialogs above this one; without an argument, all.
function choreRunner.closeDialogs(over)
  for _ = 1, 10 do
    if steps.topDialog() ~= over then close(steps.topDialog()) wait(0.5) end
  end
end

-- Answers and closes everything until only the restaurant is on the screen.
function choreRunner.returnToMap()
  for _ = 1, 20 do
    local map = MapLayer.getInstance()
    if isTold() then
      lessons.followUntil(lessons.isOver)
    elseif isAsked() then
      hand.press("Question/A")
      wait(1)
    elseif find("TeachTip") then
      hand.press("TeachTip/Close")
      wait(0.5)
    elseif steps.topDialog() then
      close(steps.topDialog())
    elseif WuLayer.getInstance() then
      StaffRoom.clear()
    elseif not map.zijiflag then
      require("visits").goHome()
    elseif map.configflag then
      require("furnishing").finish()
    elseif map.twocengflag then
      hand.press("Right/loft")
      wait(1)
    else
      return
    end
    wait(0.3)
  end
  error("there is no way back from " .. (steps.topDialog() and steps.topDialog().node.name or "here"))
end

-- Runs a chore. If something interrupts it, it is left for the next time. In a crowded room a tap may hit the wrong
-- thing, so only a chore that fails three times in a row is an error.
local mishaps = {}
function choreRunner.runChore(chore)
  choreRunner.returnToMap()
  local isDone, problem = pcall(chore)
  if isDone then
    mishaps[chore] = 0
  elseif not choreRunner.isInterrupted() then
    print("diary: " .. tostring(problem))
    mishaps[chore] = (mishaps[chore] or 0) + 1
    if mishaps[chore] == 3 then shot("stuck.png") error(problem, 0) end
  end
  choreRunner.returnToMap()
end

return choreRunner

-- Leads back to the player's own restaurant, from anywhere in the game.
local lessons = require("lessons")
local home = {}

-- What still separates the player from the restaurant; nil at home.
function home.obstacle()
  local map = sceneName() == "zhende" and MapLayer.getInstance()
  return not map and "no restaurant" or not map.zijiflag and "a visit" or map.configflag and "the rearranging"
    or WuLayer.getInstance() and "a girl's room" or not NetSender.isOnlogin and "no login"
    or NetSender.isReLogining and "a lost link" or not UIHelp.isJustShowDefaultUI2() and "a screen"
    or not reach("GameUI/HeadIcon/HeadPanel") and "a cover" or nil
end

-- Whether the name of something that can be tapped looks like a way back.
local WAYS_BACK = { "close", "back$", "gohome", "skip", "cancel", "leave", "exit", "quit", "giveup" }
function home.isWayBack(target)
  local name = target.path:lower():gsub("%(clone%)", ""):match("[^/]*/?[^/]*$")
  for _, word in ipairs(WAYS_BACK) do
    if name:find(word) then return true end
  end
end

-- Taps at once, or not at all, because a notice may be about to cover it.
local function tapAtOnce(path)
  local x, y = reach(path)
  if x then tapAt(x, y) return true end
end

-- Logs in from the cover; after deleting the account, as a visitor.
function home.logIn()
  if not UIUntils.isCovering() then return end
  local button = UIUntils.user_Account == "" and "Label_VisitLogin" or "but_Login"
  return tapAtOnce("Login/" .. button) or tapAtOnce("Cover/bg")
end

-- ---- answering questions

-- Returns the question on top that can be answered; nil if there is none.
local function question()
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    local tip = not dialog.isPassing and dialog.node:activeInScene() and dialog.node:get(Tip)
    if tip and tip.tipLoop and reach(tip.confirmObject.node) then return tip end
  end
end

-- Answers a question: yes to saving changes, going home and putting furniture away, no to anything else. The third time in a row the same
-- question gets a no, because keeping an unpaid piece of furniture would mean buying it.
local YES = { "保存", "返回自己", "返回餐厅", "离开", "跳过", "要退出吗", "收回家具" }
local function answer(tip)
  local words, yes = tip.tipLoop.text, tip.tipLoop.centleText == nil
  for _, word in ipairs(YES) do yes = yes or words:find(word) ~= nil end
  for i = 2, #home.answeredQuestions do
    yes = yes and not (home.answeredQuestions[i] == words and home.answeredQuestions[i - 1] == words)
  end
  if not yes and not reach(tip.centleObject.node) then yes = true end
  home.answeredQuestions[#home.answeredQuestions + 1] = words
  tapOn((yes and tip.confirmObject or tip.centleObject).node)
end

-- Answers the question on the screen, if there is one.
function home.answerQuestion()
  local tip = question()
  if tip then answer(tip) end
  return tip
end

local WAYS = {
  "OffLineIncome/Confirm", "Reward/But_Big237", "LevelUp/But_Big237", "ThingUnlockDialog/But_Big237",
  "MenuUpgradeSuccess/But_Big237", "StaffEntrustDialog/But_Mid178", "GameUI_Friend/Bot_Faction/goHome", "FamilyUI/goback", "FixUp/back",
  "Top/Pause",
}
local PUT_AWAY = "vjjconfignode/buttons/del"  -- there may be no place for the piece in the hand

local function takeKnownWay(try)
  if try % 10 == 0 and tapAtOnce(PUT_AWAY) then return true end
  for _, path in ipairs(WAYS) do
    if tapAtOnce(path) then return true end
  end
end

local function tryWays(try)
  local targets, ways = withinReach(), {}
  for _, target in ipairs(targets) do
    if home.isWayBack(target) then ways[#ways + 1] = target end
  end
  if try > 100 then ways = targets end
  if #ways == 0 then return tapAt(0, 0) end
  local way = ways[try % #ways + 1]
  tapAt(way.x, way.y)
end

-- Does one thing that may lead home.
local function stepHome(try)
  local nextAction = Teaching.smallteachflag and lessons.nextAction()
  if home.answerQuestion() then return end
  if nextAction then return nextAction() end
  if home.logIn() or takeKnownWay(try) then return end
  local mayDismiss = try % 3 ~= 0 and not Teaching.smallteachflag
  if not (mayDismiss and UIHelp.dismissTopDialog()) then tryWays(try) end
end

-- Goes home; returns whether that was possible. Afterwards `home.answeredQuestions` has the texts of all questions on
-- the way.
function home.go()
  for try = 1, 160 do
    if not home.obstacle() then
      wait(1)
      if not home.obstacle() then return true end
    end
    stepHome(try)
    wait(0.6)
  end
end

home.answeredQuestions = {}
return home

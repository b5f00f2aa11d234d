-- Uses every free draw and every ticket for new girls. Pays coins only if a task asks for more girls.
local hand, wants, draws = require("hand"), require("wants"), require("draws")
local recruiting = {}
local COINS, CRYSTALS = "CoinsRecruit", "CrysttalRecruit"
local TICKET, CRYSTAL_PAUSE = 44, 22 * 3600000

local function draw(page, button)
  if not find("StaffRecruit") then hand.open("Normal/staff", "Staff/CallStaff") end
  hand.dialog(StaffRecruitInteface)
  while draws.pageInView() ~= page do
    hand.press("ArriwPanel/ArrowRight")
    wait(1.2)
  end
  hand.press(page .. "/" .. button)
  hand.agreeIfAsked()
  waitFor(function()
    if reach("StaffRecruit1Show/But_Big237") then return true end
    tapAt(0, 400)
    wait(1)
  end, 60)
  draws.confirm()
end

function recruiting.draw()
  local user = UserBean.own()
  if #user:getStaffList() + 2 > user.gameData:getMaxStaffSum() then return end -- there is no room for more girls
  if user:isCouldFreeRoll() then draw(COINS, "Free/Free") end
  if user.gameData.lastFreeCrystalsRollTime + CRYSTAL_PAUSE < UserBean.getCurrTimeMM() then
    draw(CRYSTALS, "Free/Free")
  elseif user:getItemSum(Statics.TYPE_CONSUMABLE, TICKET) > 0 then
    draw(CRYSTALS, "P1Times/1Times")
  elseif wants.any(wants.GIRLS) and user:getCoins() > 3000 and not user:isCouldFreeRoll() then
    draw(COINS, "1Times/1Times")
  end
end

return recruiting

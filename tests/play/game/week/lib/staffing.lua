-- Gives the girls their jobs: the best cooks with enough energy cook, and tired girls rest. Overnight all rest.
local steps, hand, lists = require("steps"), require("hand"), require("lists")
local staffing = {}
local COOK, WAITER, PROMOTER, RESTING = UserStaff.TYPE_COOK, UserStaff.TYPE_WAITER, UserStaff.TYPE_PROMOTER, UserStaff.TYPE_STAFFROOM
local BUTTONS = { [COOK] = "Job_Cook0", [WAITER] = "Job_Server1", [PROMOTER] = "Job_Promo2", [RESTING] = "Job_Rest3" }
local TIRED, FRESH = 10, 30

local function isAtStove(girl)
  local user = UserBean.own()
  return user:isDishUpgradingbyStaff(girl:getUid())
    or lists.first(user.gameData.cookSequenceList, function(batch) return batch.staffUid == girl:getUid() end)
end

function staffing.girlsAtHome()
  return lists.where(UserBean.own():getStaffList(), function(girl)
    return BUTTONS[girl:getWorkType()] or girl:getWorkType() == UserStaff.TYPE_REST
  end)
end

-- Selects the girl on the staff screen, and returns the screen.
function staffing.choose(girl)
  if not StaffInteface.getInstance() then hand.open("Normal/staff", "Staff/StaffSetting") end
  local screen = hand.dialog(StaffInteface)
  hand.press(steps.row(screen.staffGrid, function(entry) return entry.bean == girl end))
  return screen
end

local function assign(girl, job)
  if girl:getWorkTypeOnShow() == job then return end
  if job == RESTING and UserBean.own():getStaffSum({ RESTING }) >= UserBean.own().gameData:getMaxRestStaffSum() then return end
  staffing.choose(girl)
  hand.press("Staff_Job/" .. BUTTONS[job])
  hand.agreeIfAsked()
end

local function count(job) return UserBean.own():getStaffSum({ job }) end

local function fill(job, posts, skill)
  while count(job) < posts do
    local girl = lists.best(staffing.girlsAtHome(), function(one)
      local work = one:getWorkTypeOnShow()
      local isFree = work == RESTING or work == UserStaff.TYPE_REST or job == COOK and work ~= COOK
      return isFree and one:getEnergy() >= (job == COOK and FRESH or 2) and one[skill](one, true)
    end)
    if not girl then return end
    assign(girl, job)
    assert(girl:getWorkTypeOnShow() == job, girl:getName() .. " doesn't take up the chosen work")
  end
end

function staffing.fillPosts()
  local map = MapLayer.getInstance()
  -- At least two girls must wait at the tables.
  local stoves = math.min(map:getJiaJuNum(JiaJu.JJK_CHUFANG), #staffing.girlsAtHome() - 3)
  local reserve = lists.best(staffing.girlsAtHome(), function(girl)
    return girl:getWorkType() ~= COOK and girl:getEnergy() >= FRESH and girl:getCook(false)
  end)
  for _, cook in ipairs(UserBean.own():getStaffList(COOK)) do
    local isOutdone = reserve and reserve:getCook(false) > 2 * cook:getCook(false)
    if (cook:getEnergy() < TIRED or isOutdone or count(COOK) > stoves) and not isAtStove(cook) then assign(cook, RESTING) end
  end
  fill(COOK, stoves, "getCook")
  fill(WAITER, 1, "getSpeed")
  fill(PROMOTER, 1, "getCharm")
  fill(WAITER, (map:getJiaJuNum(JiaJu.JJK_ZHUOZI) + 1) // 2, "getSpeed")
end

function staffing.sendToBed()
  for _, girl in ipairs(staffing.girlsAtHome()) do
    if girl:getEnergy() < girl:getEnergyLimit() - TIRED and not isAtStove(girl) then assign(girl, RESTING) end
  end
end

return staffing

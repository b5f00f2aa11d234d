-- Compares the girls and stoves that are seen in the restaurant to their records, and finds what never ends there.
local figures = {}

local function map() return MapLayer.getInstance() end

local function faultOf(girl)
  local uid, job = girl:getUid(), girl:getWorkType()
  local figure, cat = map():getFuWuYuanByUid(uid), map():getMao(uid)
  if girl:getUserStaff().form ~= UserStaff.FORM_PERSON then
    return figure and "is shown as a girl, but her record says cat"
  end
  if cat then return "is shown as a cat, but her record says girl" end
  if UserStaff.isOnMap(job) ~= (figure ~= nil) then
    return figure and "is shown in the restaurant, but her record says that she is away"
      or "isn't shown in the restaurant"
  end
  if not figure then return end
  if figure.nowevent and figure.nowevent.eid == CTEvent.EID_ZHUANHANG then return "is changing her work without end" end
  if figure.bigkind ~= job then return "is shown doing the work " .. figure.bigkind end
  local stove = job == UserStaff.TYPE_COOK and figure.chushidechufang
  if stove == nil or stove and stove.jjbean.uid ~= girl:getUserStaff().furnitureUid then
    return "stands at another stove than in her record"
  end
end

local function hasJob(stove)
  local data = UserBean.own().gameData
  for _, research in ipairs(data.dishUpgradeSequenceList) do
    if research.kitchenUid == stove.jjbean.uid then return true end
  end
  return data:getCookingSequenceByKitchen(stove.jjbean.uid) ~= nil
end

local function faultOfStove(stove)
  local event = stove.nowevent
  if hasJob(stove) ~= (stove.task ~= nil) then
    return stove.task and "is cooking, but has no job in the record" or "has a job in the record, but isn't cooking"
  elseif event and not stove.task then
    return "has no job, but is blocked"
  elseif event and event:isWaitingForReply() then
    return "is waiting for a reply without end"
  elseif event and event:isJobRunning() and stove.task:isFinished() then
    return "is still cooking after the end of its job"
  end
end

local function findFaults()
  local found = {}
  for _, girl in ipairs(UserBean.own():getStaffList()) do
    local fault = faultOf(girl)
    if fault then found[#found + 1] = ("%s, whose work is %d, %s"):format(girl:getName(), girl:getWorkType(), fault) end
  end
  for _, stove in ipairs(map():getChuFangList()) do
    local fault = faultOfStove(stove)
    if fault then found[#found + 1] = ("the stove %d %s"):format(stove.jjbean.uid, fault) end
  end
  return found
end

-- Returns what is still wrong after the girls have had some time to get to their places. A stove whose reply nobody has
-- processed goes on by itself after a minute.
function figures.lastingFaults()
  for _ = 1, 80 do
    if #findFaults() == 0 then break end
    wait(1)
  end
  return findFaults()
end

return figures

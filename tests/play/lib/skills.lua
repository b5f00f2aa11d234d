-- Girls use their work skills, and nothing else happens by itself.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
local skills = { taught = nil }

-- Before the room is built.
function skills.keepRoomStill()
  fingers.keepRoomStill()
  function People:havenewskillcanuse(skill)
    return skill == skills.taught and People.original.havenewskillcanuse(self, skill)
  end
end

function skills.eventsOf(kind)
  local found = {}
  for _, event in ipairs(MapLayer.getInstance().eventlist) do
    if event.eid == kind and event.sta ~= CTEvent.STA_END then found[#found + 1] = event end
  end
  return found
end

-- She can do this now, at the first level.
function skills.teach(girl, skill)
  local uid = girl.ppbean:getUid()
  skills.taught = skill
  steps.onBothSides(function(data)
    local record = data:getStaff(uid)
    local learned = record.activeSkill
    record.wakeup = true
    learned.templateId, learned.skillLevel, learned.nextCDOverTime = skill, 1, 0
  end)
end

local SUPPLIES_AN_ORDER = 44 -- the server hears of it once an order is chosen

-- As by the button at the picture of one who does this job. Gives her, once the server has agreed.
function skills.use(skill, job)
  local girl = fingers.girl(job)
  skills.teach(girl, skill)
  MapLayer.getInstance():zhudongjineng(girl.ppbean)
  if skill == SUPPLIES_AN_ORDER then return girl end
  waitFor(function() return girl.ppbean.bean.activeSkill.nextCDOverTime > UserBean.getCurrTimeMM() end)
  return girl
end

function skills.waitForPose(girl)
  guests.runUntil(function() return #skills.eventsOf(CTEvent.EID_SKILL2) == 0 end)
  expect(girl.sta ~= People.STA_SKILL2, "her pose is over")
end

return skills

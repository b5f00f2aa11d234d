-- Lets girls use their work skills, while nothing else happens by itself.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
local skills = { taught = nil }

-- Must be called before the room is built.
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

-- Gives the girl this skill at the first level, ready to be used.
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

local SUPPLIES_AN_ORDER = 44 -- the server is told only when an order is chosen

-- Lets a girl with this job use the skill, as the button beside her picture does. Returns the girl after the server has
-- granted it.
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
  expect(girl.sta ~= People.STA_SKILL2, "the girl has left the pose of her skill")
end

return skills

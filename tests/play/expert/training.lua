-- options: --player settled
-- Trains a few girls for work and for fights, uses up others for that, and makes new ones of pieces. Meanwhile the girls
-- work, rest, and turn into cats.
local expert, steps, staff, training = require("expert"), require("steps"), require("staff"), require("training")
local trainingDeeds = require("training_deeds")
local any, answerIfAsked = expert.any, expert.answerIfAsked

-- Few girls, so that much happens to the same ones. The last two can be awakened.
local PUPILS = { [3] = true, [5] = true, [9] = true }
local function pupil(suits)
  return any(UserBean.own():getStaffList(), function(girl)
    return PUPILS[girl:getId()] and (not suits or suits(girl))
  end)
end

-- ---- for work

local function train(page, suits) return trainingDeeds.forWork(pupil, page, suits) end

local function canLearn(girl) return girl:getLevel() < girl:getLevelLimit() end
local function isPale(girl) return Growth.nextQuality(girl.bean) end
local function canAwake(girl)
  return StaffAwakening.getStaffAwakeBean(girl:getId()) and not girl.bean.wakeup and girl:getFavorabilityHeartSum() > 2
end

local function raiseSkill()
  training.open(pupil(function(girl) return girl:getQuality() > 1 end), training.SKILL)
  tap(any({ "StaffValue/SkillIcon0/Icon", "StaffValue/SkillIcon1/Icon" }, find))
  if find("Bot/Confirm") then tap("Bot/Confirm") end
end

local function drawTalent()
  training.open(pupil(), training.REBIRTH)
  tap("Tab" .. math.random(2))
  if find("Bottom/Confirm") then tap("Bottom/Confirm") end
end

local function placePoints()
  UIHelp.showStaffAdjustProDialog(pupil())
  tap("StaffAdjustProDialog/" .. any { "Auto", "But_Reset", "Cook/Max" })
  answerIfAsked()
  if find("StaffAdjustProDialog/Confirm") then tap("StaffAdjustProDialog/Confirm") end
end

-- ---- meanwhile

local function changeJob() expert.giveJob(pupil(), any { "Job_Cook0", "Job_Server1", "Job_Promo2", "Job_Rest3" }) end
local function turn()
  MapLayer.own():bian(pupil(function(girl) return girl:getWorkType() ~= UserStaff.TYPE_COOK end))
  answerIfAsked()
end

local NEEDED = {
  [Statics.TYPE_EXP_BOOK] = 20, [Statics.TYPE_EXP_BOOK_FIGHT] = 20, [Statics.TYPE_CONSUMABLE] = 60,
}

expert.play(function(data)
  for _, girl in ipairs(data.staffList) do girl.favorability = math.max(girl.favorability, 760) end
  for _, row in ipairs(P_Article.datas) do
    if NEEDED[row.Type] then expert.item(row.Type, row.ID).set(data, NEEDED[row.Type]) end
  end
  for id in pairs(PUPILS) do expert.item(Statics.TYPE_STAFF_PIECE, id).set(data, 100) end
end, {
  { "makes girls of pieces", trainingDeeds.makeGirls },
  { "raises a girl's level", train(training.LEVEL, canLearn) },
  { "raises a girl's quality", train(training.QUALITY, isPale) },
  { "gives a girl a star", trainingDeeds.addStar(pupil) },
  { "awakens a girl", train(training.AWAKE, canAwake) },
  { "raises a girl's skill", raiseSkill },
  { "draws a girl's talent", drawTalent },
  { "places a girl's free points", placePoints },
  { "gives a girl another job", changeJob },
  { "turns a girl into a cat or back", turn },
  trainingDeeds.forFights(pupil)
})

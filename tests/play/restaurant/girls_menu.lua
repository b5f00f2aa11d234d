-- options: --player settled
-- The row of buttons for a girl, which depends on the girl and on her job.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local hud, map = GameUIInteface.getInstance(), MapLayer.getInstance()

local function girlWho(fits)
  for _, girl in ipairs(user:getStaffList()) do
    if fits(girl) then return girl end
  end
  error("the prepared player has no such girl")
end
local function open(girl)
  hud:doShow_Node_StaffInfo(girl)
  wait(1)
end
local function offers(buttons)
  for button, isShown in pairs(buttons) do
    expect((find("StaffInfo/" .. button) ~= nil) == isShown, button .. (isShown and " is offered" or " is not offered"))
  end
end

-- ---- an awakened girl at work

local girl = girlWho(function(one)
  return one.bean.wakeup and one:getUid() ~= user.gameData.baseBlock.favStaffUid
end)
local figure = map:getFuWuYuan(girl:getUid())
figure.ppsta, girl.bean.wakeup = 1, false
open(girl)
offers { Move = false, TRAN = true }
figure.ppsta, girl.bean.favorability = 0, 0
tap("StaffInfo/back")
for _, other in ipairs(map.pplist) do  -- nobody may stand in front of the girl
  if other ~= figure and other.bigkind == figure.bigkind then other.node:setPosition({ x = 5000, y = 5000 }) end
end
fingers.tap(figure.node, 90)
wait(1)
expect(hud.showStaff_Bean == girl, "a tap on a girl shows her buttons")
offers { Move = true, xinai = true, skill = false, ["TRAN/TRAN_Lock"] = true }
expect(textOf("StaffInfo/Card/Power"):find("/" .. girl:getEnergyLimit()), "the card shows the girl's energy")
shot("awakened.png")
tap("StaffInfo/TRAN")
steps.waitForToast("店员好感度达到1颗心才能变成猫形态哦~")

MainScreen.doShowNormal()
wait(1)
expect(not figure.selectflag and not figure.nowevent, "the girl's greeting ends when her buttons are closed")
fingers.tap(figure.node, 90)
wait(50)
expect(figure.selectflag, "the girl is still selected after 50 seconds")
wait(15)
expect(not figure.selectflag and not figure.nowevent, "after a minute without a touch the girl works again")
fingers.tap(figure.node, 90)
wait(1)

server.refuseNext(X10340Request, Response.FAILED)
for _, caption in ipairs { "设为接待", "正在接待" } do
  tap("StaffInfo/xinai")
  wait(1)
  expect(textOf("StaffInfo/xinai") == caption, "the girl becomes the receptionist unless the server refuses")
end
expect(server.dataOf().baseBlock.favStaffUid == girl:getUid(), "the server has stored the receptionist")

girl.bean.favorability = 800
function MapLayer:setSelectPP() end
function StaffScreen.setShowStaff() end
function UIHelp.showStaffSwitch(_, _, choose) choose(2) end
steps.expectCalls {
  { "StaffInfo/Change", MapLayer, "zhuanhangone", 2 },
  { "StaffInfo/Supply", UIHelp, "showPowerDialog", girl },
  { "StaffInfo/Train", UIHelp, "showStaffTrain", girl },
  { "StaffInfo/Cloth", StaffRoom, "startwu", girl },
  { "StaffInfo/Gift", UIHelp, "showGiftList", girl },
  { "StaffInfo/MT", MapLayer, "motou", girl },
  { "StaffInfo/TRAN", MapLayer, "bian", girl },
  { "StaffInfo/Move", MapLayer, "yidong", girl },
}
girl.bean.favorability = 0  -- the same as on the server

-- ---- the girl's active skill, ready and not ready

local skill = girl.bean.activeSkill
girl.bean.wakeup = true
open(girl)
steps.expectCalls { { "StaffInfo/skill", MapLayer, "zhudongjineng", girl } }
shot("skill.png")
skill.nextCDOverTime = UserBean.getCurrTimeMM() + 600000
hud:refreshSkillicon(girl)
wait(0.2)
offers { ["skill/skillmengban/Ring"] = true }
shot("skill_cooling.png")

girl.bean.form = UserStaff.FORM_CAT
open(girl)
offers { skill = false }
girl.bean.form = UserStaff.FORM_PERSON

-- ---- the player is asked before a cook loses her dish

local cook = girlWho(function(one) return one:getWorkType() == UserStaff.TYPE_COOK end)
local stove = map:getFuWuYuan(cook:getUid()).chushidechufang
local job, changes = stove.task, 0
function MapLayer:zhuanhangone() changes = changes + 1 end
open(cook)
offers { Move = false, TRAN = false }
stove.task = job or CookingTask()
for _, isSure in ipairs { false, true } do
  tap("StaffInfo/Change")
  steps.answer(isSure)
  wait(0.6)
  expect(changes == (isSure and 1 or 0), "a cook leaves her dish only after a yes")
end
stove.task = job

tap("StaffInfo/back")
wait(1)
expect(not hud.showStaff_Bean and find("Bottom/Normal"), "the girl's buttons are closed")

-- ---- the buttons change with the girl's job. A cook can't become a cat

MapLayer.zhuanhangone = nil
open(girl)
offers { TRAN = true }
map:zhuanhangone(girl, map:getworktypetransindex(UserStaff.TYPE_COOK), false)
waitFor(function() return girl:getWorkType() == UserStaff.TYPE_COOK end)
wait(1)
offers { Move = false, TRAN = false }

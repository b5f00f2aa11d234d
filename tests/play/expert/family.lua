-- options: --player settled
-- Joins, founds, leads and leaves families, and does their missions. The other members do the same meanwhile.
local expert, steps, family, cat = require("expert"), require("steps"), require("family"), require("cat")
local member, relatives = require("member"), require("relatives")
local any, need, answerIfAsked, press = expert.any, expert.need, expert.answerIfAsked, family.press

-- ---- missions

local function mission() return UserBean.own().gameData.familyBlock.familyMission end

local function openBoard()
  need(member.isIn())
  UIHelp.showFamilyTaskBarInteface()
  waitFor("Scroll View/Grid/Item")
  wait(0.8)
  return FamilyTaskPanel0.instance
end

local function pressAtNotice(path)
  return function()
    steps.tapNode(expert.anyRow(openBoard().grid).node)
    need(reach(path))
    press(path)
    answerIfAsked()
  end
end

local function uncover()
  expert.pay(expert.crystals, function()
    local board = openBoard()
    local now = UserBean.getCurrTimeMM()
    steps.tapNode(expert.anyRow(board.grid, function(entry) return entry.missionnotice.showTime > now end).node)
    local price = expert.priceOn(board.jiasubut)
    steps.tapNode(board.jiasubut.node)
    return price
  end, 1)
end

local function giveUp()
  need(member.isIn() and mission().templateId ~= -1)
  openBoard()
  press("GiveUp/But_Big237")
  answerIfAsked()
end

local function finishMission()
  need(not cat.isHosted and member.isIn() and mission().templateId ~= -1)
  steps.onBothSides(function(data)
    local one = data.familyBlock.familyMission
    if one.templateId ~= -1 then one.status = PomTask.FINISHED end  -- it may have just lapsed on one side
  end)
  steps.tapNode(openBoard().finishmissionbut.node)
end

-- ---- the hall

local function pressInHall(button) return function() member.pressInHall(button) end end

local function answerApplication()
  member.needRight(PomFamilyMember.FAMILY_AUTH_MAIL)
  member.pressInHall("Mail")
  local rows = FamilyHoleMailIntefac.getInstance().grid:getTransList()
  member.tapPart(any(rows, function(row) return row.button2 end), any({ "button1", "button2" }))
end

local function manage(button)
  return function()
    need(member.me():isOfficer())
    member.pressInHall("Manager")
    member.tapPart(expert.anyRow(FamilyHoleGroupInteface.getInstnce().grid), button)
    steps.close("FamilyHoleGroup")
  end
end

local function grantRight()
  need(member.me():leads())
  member.pressInHall("Permission")
  steps.tapNode(any(expert.anyRow(FamilyHolePermissionInteface.getInstance().grid).state).node)
  steps.close("FamilyHolePermission")
end

local function impeach()
  need(not member.me():leads())
  if family.data().family.disappearTime <= 0 then relatives.dissolve() end
  member.pressInHall("Accuse")
end

-- ---- names

local function anyName() return "甜品" .. math.random(99999) end

local function rename()
  member.needRight(PomFamilyMember.FAMILY_AUTH_INTRO)
  local name = anyName()
  expert.pay(expert.crystals, function()
    member.pressInHall("Edit")
    tap("FamilyHoleRevise/Input0")
    steps.answerKeyboard(name)
    answerIfAsked()
    return 300
  end)
end

local function found()
  local name = anyName()
  expert.pay(expert.crystals, function()
    member.openList()
    press("FamilyCenter/Left/Create")
    steps.fill("FamilyCreateDialog/Input0/PwdInput", name)
    steps.fill("FamilyCreateDialog/Input1/PwdInput", "一起做蛋糕")
    steps.press("创建")
    return 300
  end)
end

member.play(function() end, {
  { "locks a mission", pressAtNotice("Free/Lock/But_Small104") },
  { "frees a mission", pressAtNotice("Locked/Lock/But_Small104") },
  { "removes a mission", pressAtNotice("Free/Remove/But_Big237") },
  { "uncovers a mission", uncover },
  { "accepts a mission", pressAtNotice("Free/Accept/But_Big237") },
  { "gives a mission up", giveUp },
  { "finishes a mission", finishMission },
  { "answers an application", answerApplication },
  { "expels a member", manage("but_KickOut") },
  { "changes a post", manage("but_Take") },
  { "renames the family", rename },
  { "impeaches the leader", impeach },
}, relatives.missions, relatives.leadership, relatives.farewells, {
  { "founds a family", found },
  { "grants a right", grantRight },
  { "dissolves the family", pressInHall("Release") },
  { "keeps the family", pressInHall("CentleRelease") },
})

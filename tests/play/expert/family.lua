-- options: --player settled
-- Joins, founds, leads and leaves families, and does their missions. The other members do the same meanwhile.
local expert, steps, family, monkey = require("expert"), require("steps"), require("family"), require("monkey")
local member, otherMembers, lists = require("family_member"), require("other_family_members"), require("lists")
local any, need, answerIfAsked, press = expert.any, expert.need, expert.answerIfAsked, family.press

-- ---- missions

local function mission() return UserBean.own().gameData.familyBlock.familyMission end
local function isCovered(notice) return notice.showTime > UserBean.getCurrTimeMM() end
local function isFree(notice) return not isCovered(notice) and notice.markUserId < 1 end
local function isMine(notice) return notice.markUserId == UserBean.own():getUserId() end

local function openBoard()
  UIHelp.showFamilyTaskBarInteface()
  waitFor("Scroll View/Grid/Item")
  member.look()
  return FamilyTaskPanel0.instance
end

-- Opens the board and taps a notice that `suits` accepts.
local function chooseNotice(suits)
  need(member.isIn())
  any(family.data().missionNoticeList, suits)
  local board = openBoard()
  steps.tapNode(expert.anyRow(board.grid, function(entry) return suits(entry.missionnotice) end).node)
  return board
end

local function pressAtNotice(path, suits)
  return function()
    chooseNotice(suits)
    press(path)
    answerIfAsked()
  end
end

local function uncover()
  expert.pay(expert.crystals, function()
    local button = chooseNotice(isCovered).jiasubut
    local price = expert.priceOn(button)
    steps.tapNode(button.node)
    return price
  end, 1)
end

local function accept()
  need(mission().templateId == -1)
  pressAtNotice("Free/Accept/But_Big237", isFree)()
end

local function giveUp()
  need(member.isIn() and mission().templateId ~= -1 and not mission():isFinish())
  openBoard()
  press("GiveUp/But_Big237")
  answerIfAsked()
end

-- Returns how many medals the player has, with those in the mail box.
local function medals()
  local me, sum = UserBean.own():getUserId(), server.dataOf().familyBlock.badge
  for _, mail in ipairs(expert.askAs(me, AllMailRequest).mails) do
    for _, one in ipairs(mail.status < Mail.STATUS_REWARD_OBTAINED and mail.attachment.reward or {}) do
      if one.type == Statics.TYPE_FAMILY_MEDAL then sum = sum + one.finalSum end
    end
  end
  return sum
end

-- Whoever is expelled meanwhile gets the medals by mail.
local function finishMission()
  need(not monkey.isHosted and member.isIn() and mission().templateId ~= -1)
  local before = medals()
  steps.onBothSides(function(data)
    local one = data.familyBlock.familyMission
    if one.templateId ~= -1 then one.status = PomTask.FINISHED end  -- it may have just lapsed on one side
  end)
  local promised = Fm_Mission.getbyid(mission().templateId):medals()
  steps.tapNode(openBoard().finishmissionbut.node)
  wait(1)
  local gained = medals() - before
  expect(gained == 0 or gained == promised, ("a mission for %d medals brings %d"):format(promised, gained))
end

-- ---- the hall

local function pressInHall(button) return function() member.pressInHall(button) end end

local function answerApplication()
  member.needRight(PomFamilyMember.FAMILY_AUTH_MAIL)
  local isApplication = function(mail) return mail.type == PomFamilyMail.FAMILY_MAIL_TYPE_REQUEST end
  if not monkey.isHosted and not lists.first(family.data().mails, isApplication) then otherMembers.apply() end
  member.pressInHall("Mail")
  local rows = FamilyHoleMailIntefac.getInstance().grid:getTransList()
  member.tapPart(any(rows, function(row) return row.button2 end), any({ "button1", "button2" }))
end

local function manage(button)
  return function()
    member.needRight(PomFamilyMember.FAMILY_AUTH_MEMBER)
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
  if family.data().family.disappearTime <= 0 then otherMembers.dissolve() end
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
  if not monkey.isHosted and member.isIn() then otherMembers.join() end
end

member.play(function() end, {
  { "locks a mission", pressAtNotice("Free/Lock/But_Small104", isFree) },
  { "frees a mission", pressAtNotice("Locked/Lock/But_Small104", isMine) },
  { "removes a mission", pressAtNotice("Free/Remove/But_Big237", isFree) },
  { "uncovers a mission", uncover },
  { "accepts a mission", accept },
  { "gives a mission up", giveUp },
  { "finishes a mission", finishMission },
  { "answers an application", answerApplication },
  { "expels a member", manage("but_KickOut") },
  { "changes a post", manage("but_Take") },
  { "renames the family", rename },
  { "impeaches the leader", impeach },
}, otherMembers.affairs, {
  { "founds a family", found },
  { "grants a right", grantRight },
  { "dissolves the family", pressInHall("Release") },
  { "keeps the family", pressInHall("CentleRelease") },
})

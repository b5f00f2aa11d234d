-- options: --player rich
-- Founding a family, leading it, and dissolving it.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local BOOKSELLER, FARMER = 14, 15
local function member(id) return TavrFamilyData.getInstance():getPomFamilyMember(id) end
local function stored(id)
  for _, one in ipairs(steps.requestAs(11, X12103Request, { familyId = user:getFamilyId() }).memberList) do
    if one.userId == id then return one end
  end
end
local function rowOf(dialog, id)
  for _, row in ipairs(dialog.grid:getTransList()) do
    if row.temp.member.userId == id then return row end
  end
end

-- ---- founding
family.tapClub()
tap("FamilyCenter/Left/Create")
local function create(name, intro, toast)
  steps.fill("FamilyCreateDialog/Input0/PwdInput", name)
  if intro then steps.fill("FamilyCreateDialog/Input1/PwdInput", intro) end
  steps.press("创建")
  if toast then steps.waitForToast(toast, 10) end
end
wait(0.8)
shot("create.png")
create("喵喵甜品联盟", nil, "请填写家族的说明吧~")
create("一二三四五六七八", "一起做最好吃的蛋糕！[b]", "名字不能超过七个汉字或14个字符哦~")
create("下午茶会", nil, "家族名称已存在")
create("喵喵@联盟", nil, "不能使用@、颜色标记和换行")
local banned = SensitiveWords.datas[1].Word
create(banned, nil, "包含敏感字，请重新输入。“" .. banned .. "”")
expect(UIHelp.getNofityContainsType(FamilyCreateDialog).input_Name:text() == banned,
  "a refused name stays in the field")
local crystals = user:getCrystals()
user:isScriptFinished("tut_family").tutor_name = "forgotten"
create("喵喵甜品大联盟")
family.waitForVillage()
expect(family.titleOf(5) == "许愿池(未建造)" and family.data().family.gold == 398,
  "the founder's lesson shows a village of its own")
wait(2)
shot("lesson.png", "Map")
require("lessons").followUntil(function() return not Teaching.fmteachflag end)
expect(family.titleOf(5) == "Lv.1 许愿池" and family.data().family.gold == 0,
  "after the lesson the village is the one on the server")
for _, goal in ipairs(user.gameData.taskBlock.achievementTasks) do
  expect(goal.monitorType ~= 306 or goal:isFinish(), "founding a family completes its achievement")
end
expect(user:getCrystals() == crystals - 300 and user.gameData.familyBlock.badge >= 100,
  "founding a family costs 300 crystals and brings medals")
wait(2)
shot("village_new.png", "Map")
family.tapBuilding(4)
steps.press("否")

-- ---- two neighbours apply
local hall = family.openHall()
jump(0.02)
waitFor(function() return hall.tip_Mail:getCount() == 2 end, 45)
tap("FamilyHole/Left/Mail")
wait(1)
shot("mail.png", "Map")
expect(hall.tip_Mail:getCount() == 0, "opening the mailbox marks the applications as read")
local accept = "FamilyHoleMail/Scroll View/Grid/MailItem/Item_Revice/But_Mid178"
server.refuseNext(X12109Request, 12109102)
tap(accept)
steps.waitForToast("该家族已满员")
tap(accept)
waitFor(function() return #family.data().memberList == 2 end)
tap(accept)
waitFor(function() return not find("FamilyHoleMail") and #family.data().memberList == 3 end)

-- ---- officers: a hall of level 1 allows one deputy
tap("FamilyHole/Left/Manager")
wait(0.8)
local group = FamilyHoleGroupInteface.getInstnce()
steps.tapNode(rowOf(group, BOOKSELLER).but_Take.node)
steps.tapNode(rowOf(group, FARMER).but_Take.node)
steps.waitForToast("已经达到副族长数量上限", 10)
wait(2)
shot("members.png", "Map")
expect(rowOf(group, BOOKSELLER).obj_Admin:active(), "a new deputy's row shows the deputies' plate at once")
steps.close("FamilyHoleGroup")
steps.waitForToast("修改成功", 10)
expect(stored(BOOKSELLER).roleType == 2 and stored(FARMER).roleType == 3, "closing the list sends the new posts")

-- ---- rights; after a refusal the old ones are shown again
local function grantMail()
  tap("FamilyHole/Left/Permission")
  wait(0.8)
  steps.tapNode(rowOf(FamilyHolePermissionInteface.getInstance(), BOOKSELLER).state[1].node)
  shot("rights.png", "Map")
  steps.close("FamilyHolePermission")
  wait(0.5)
end
server.refuseNext(X12111Request, 12111100)
grantMail()
expect(member(BOOKSELLER).auth:sub(1, 5) == "00000", "after a refusal the deputy still has no rights")
grantMail()
expect(stored(BOOKSELLER).auth:sub(1, 5) == "10000", "the deputy has the granted right")

-- ---- name, notice and emblem
tap("FamilyHole/Left/Edit")
tap("FamilyHoleRevise/Input0")
steps.answerKeyboard("草莓议会")
steps.press("是")
waitFor(function() return textOf("FamilyHoleRevise/Input0") == "草莓议会" end)
tap("FamilyHoleRevise/WriteFont")
steps.answerKeyboard(("甜"):rep(51))
steps.waitForToast("家族说明不能超过100个字符哦~", 10)
tap("FamilyHoleRevise/WriteFont")
steps.answerKeyboard(("甜甜的家，"):rep(10))
steps.press("更换头像")
local wheat = steps.requestAs(11, X12102Request, { searchStr = "麦田" }).familyList[1].familyIcon
tap("PicturePicker/close")
AndroidPlatform.avatarCallBack(steps.requestAs(11, X12105Request, { familyIcon = wheat }).familyIconImg)
waitFor(function() return TavrFamilyData.getInstance().familyAvatar.isLoadLocalSuccess end)
wait(3)
shot("profile.png", "Map")
expect(user:getCrystals() == crystals - 600, "the family's new name costs 300 crystals")
steps.close("FamilyHoleRevise")
tap("FamilyHole/Left/QQClick")
steps.answerKeyboard("123456 key")
waitFor(function() return textOf("FamilyHole/Left/QQGroup") == "家族群:123456 key" end)
wait(2)
shot("hall_leader.png", "Map")
expect(not FamilyAvatarManager.getFamilyAvatar("../userInfo"):getImage().isGif and not FamilyAvatarManager.getFamilyAvatar("../userInfo").isLoadLocalSuccess,
  "an emblem's name can't lead out of the folder")

-- ---- a member's card: March 2027 begins on a Monday
jump(48)
steps.close("FamilyHole")
hall = family.openHall()
steps.tapNode(rowOf(hall, FARMER).node)
waitFor("FamilyPlayerInfo")
wait(0.8)
shot("member_card.png", "Map")
local days = find("FamilyPlayerInfo/MonthActive/Days"):children()
expect(#days == 42 and days[32]:get(Label):text() == "[BCBCBC]1", "the calendar ends with the first days of April")
expect(days[11]:child("Sprite"):active() and not days[9]:child("Sprite"):active(),
  "the calendar marks the days since the member has joined")
steps.press("踢出家族")
steps.press("确定")
waitFor(function() return not find("FamilyPlayerInfo") and #hall.grid:getDataList() == 2 end)
expect(server.dataOf(FARMER).userData.familyId == -1, "the expelled player has no family")

-- ---- dissolving the family, cancelling that, and dissolving it after all
for _, button in ipairs { "Release", "CentleRelease", "Release" } do
  tap("FamilyHole/Left/" .. button)
  steps.press("是")
  waitFor(function() return not find("FamilyHole/Left/" .. button) end)
end
jump(7 * 24 + 1)
steps.waitForToast("家族解散", 10)
family.waitForHome()
expect(user:getFamilyId() == -1, "the player has no family after the dissolution")
family.tapClub()
waitFor("FamilyCenter")
expect(server.dataOf(BOOKSELLER).userData.familyId == -1, "the other members have no family after the dissolution")

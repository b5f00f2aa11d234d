-- options: --player settled
-- The list of girls with its tabs and orders, and changing jobs by taps.
local steps, fingers, staff, stories = require("steps"), require("fingers"), require("staff"), require("stories")
fingers.keepRoomStill()
local user, S = steps.waitForRoom(), UserStaff
local map = MapLayer.getInstance()
local screen = staff.open()
local function limit() return textOf("StaffLimit/Label") end
local function pick(list, index)
  tap(list .. "/" .. screen[list].index)
  tap(list .. "/" .. index)
  wait(0.2)
end

expect(#screen:listedGirls() == 12 and limit() == "12/50", "all twelve girls are listed")
expect(screen.seleStaff.def.Rare == 4 and not find("CatCount"), "one of the rarest girls is selected at first")
shot("all.png")
steps.tapNode(staff.cell(6).node)
expect(screen.seleStaff == staff.cell(6).bean, "a tap selects a girl")

-- ---- the filter for rarity works only on the first tab
pick("popupList1", 5)
expect(#screen:listedGirls() == 3 and not find("StaffFaction/Cloth"),
  "three common girls are listed, and they have no wardrobe")
shot("common.png")

-- ---- common girls tell their stories on this screen, as they have no room
local soda = user:getStaff(4)
staff.choose(soda)
local card = screen:cardOf(soda):get(StaffThumb)
expect(find("Stories/New") and card.obj_NewStory:active(),
  "the button and the girl's cell are marked for her new story")
tap("ContentBG/Stories")
wait(0.5)
shot("her_stories.png")
steps.tapNode(find("StaffStories/Stories"):get(StaffStoryNode).storyGrid:getTransList()[1].node)
waitFor(Story.isStoryRunning)
back() -- opens the question whether to leave the game; the window behind it stays open
steps.answer(false)
tap("otherroot/Skip")
steps.answer(true)
stories.expectAllGone()
tap("Reward/But_Big237")
wait(0.5)
shot("her_story_was_told.png")
back()
wait(0.5)
expect(not find("Stories/New") and not card.obj_NewStory:active() and not find("StaffStories"),
  "the story isn't marked as new any more")
pick("popupList", 1)
staff.tab(1)
local atWork = user:getStaffSum({ 1, 2, 3 })
expect(#screen:listedGirls() == atWork and not find("popupList1"),
  "the tab lists the girls at work, without the filter for rarity")
expect(limit() == atWork .. "/" .. user.gameData:getMaxWorkStaffSum() and textOf("CatCount/Label") == "0",
  "the tab shows how many girls work and how many may")
expect(staff.cell(1).type == SHOW_TYPE.SHOW_TYPE_POWER, "the cells of girls at work show their energy")
shot("at_work.png")
local chosen = screen.seleStaff
staff.tab(3)
expect(screen.seleStaff == chosen and not find("GridList/Rect") and limit() == "0",
  "an empty tab keeps the selected girl on the card")
shot("nobody_away.png")
staff.close()
screen = staff.open()
expect(screen.filterWorkType == S.TYPE_ALL and #screen:listedGirls() == 3,
  "filter and order are kept when the screen closes, and the tab isn't")
pick("popupList1", 1)
staff.close()
screen = staff.open()
expect(#screen:listedGirls() == 0 and screen.seleStaff, "the card shows a girl even if the kept filter lists none")
pick("popupList1", 0)

-- ---- the two looks of an awakened girl
local berry = user:getStaff(5)
staff.choose(berry)
tap("ContentBG/Wake")
waitFor(function() return berry:isSpecialAvatar() end)
shot("first_look.png")

-- ---- the player is asked before a cook with a dish on the stove gets another job
local cook = require("kitchen").stove().chufangdechushi.ppbean
staff.choose(cook)
tap("Staff_Job/Job_Server1")
steps.answerQuestion("丢弃制作中的甜品", "否")
expect(cook:getWorkTypeOnShow() == S.TYPE_COOK, "the cook stays at her stove after the player has declined")
tap("StaffFaction/Call")
steps.answerQuestion("丢弃制作中的甜品", "是")
expect(cook:getWorkTypeOnShow() == S.TYPE_REST and cook:getWorkType() == S.TYPE_COOK,
  "the new work is shown at once and sent later")
expect(textOf("Call/Label") == "待机中" and find("Staff_Job/SelectRect"), "the last work of an idle girl is framed")
shot("idle.png")

staff.choose(berry)
tap("Staff_Job/Job_Cook0")
staff.close()
expect(cook:getWorkType() == S.TYPE_REST and not map:getFuWuYuan(cook:getUid()),
  "the idle cook has left the restaurant")
expect(map:getFuWuYuan(berry:getUid()).chushidechufang, "the new cook has a stove")

-- ---- changing a job on the map
GameUIInteface.getInstance():doShow_Node_StaffInfo(user:getStaff(6))
tap("StaffInfo/Change")
wait(1)
shot("switch.png")
tap("StaffJob/Job_Rest3")
waitFor(function() return user:getStaff(6):getWorkType() == S.TYPE_STAFFROOM end)

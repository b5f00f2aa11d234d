-- options: --player settled --size 1200x900
-- The changes are still there. On a tablet, the screen also has room for a girl's stories.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local berry = user:getStaff(5)
expect(MapLayer.getInstance():getFuWuYuan(berry:getUid()).bigkind == People.PPK_CHUSHI,
  "the new cook is still a cook after the next login")
expect(berry:isSpecialAvatar(), "the chosen look is kept after the next login")

local screen = staff.open()
staff.choose(user:getStaff(0))
if not screen.staffBaseInfo then return end -- the test was started with a wider screen
expect(not find("ContentBG/Stories"), "on a tablet there is no button for the stories")
local stories = screen.staffBaseInfo.storyGrid:getTransList()
expect(#stories == 3 and stories[1].obj_New:active() and stories[2].obj_Lock:active(),
  "the girl has one new story and locked ones")
expect(stories[2].label_Title:text() == "好感度达到3颗心", "a story says how many hearts unlock it")
expect(stories[3].label_Title:text() == "9月12日生日前30天做3个委托", "a birthday story says when and how it is unlocked")
shot("tablet.png")

-- ---- the third heart unlocks the second story, on both sides
steps.onBothSides(function(data) data:getStaffById(0).favorability = 745 end)
NetSender.sendSendGife2(user:getStaff(0), 0, 0, true, nil)
waitFor(function() return #user.gameData.staffBlock.staffStoryUnlockList == 1 end)
expect(stories[2].label_Title:text() == "欢迎光临" and not stories[2].obj_Lock:active(),
  "the unlocked story is shown in the open list")
wait(2)
steps.tapNode(stories[2].node)
waitFor(function() return Story.isStoryRunning() end)

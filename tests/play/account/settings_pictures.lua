-- options: --player rich
-- Profile pictures, random and from the device, and their frames.
local steps, settings = require("steps"), require("settings")
local user = steps.waitForRoom()
local dialog = "Setting_HeadIconDialog"
local function holds(slot) return user:getAvatar(slot):getImage().tex ~= UILauncher.tex_DefaultHead end
local function kept() return server.dataOf().userData end
local function openSlot(slot)
  tap("ContentGroup/HeadIcon/HeadIcon" .. slot - 1 .. "/ImgNode0")
  wait(0.6)
  return find(dialog .. "/" .. dialog):get(Setting_HeadIconDialog)
end
settings.open()

openSlot(2)
steps.press("设为头像")
steps.waitForToast("先设置一个心仪头像吧~")
steps.press("随机")
waitFor(function() return holds(2) and kept().avatar == 2 end)

-- An error page isn't a picture, so it doesn't replace the player's.
Setting_HeadIconDialog.UploadAvatar(2, DovBase64.decode("PGh0bWw+NDA0PC9odG1sPg=="))
wait(3)
expect(holds(2), "the player's picture stays when the new one can't be read")
server.refuseNext(UploadAvatarRequest, 1001)
steps.press("随机")
wait(3)
expect(holds(2) and kept().avatar == 2, "the player's picture stays when the server refuses the new one")
settings.close(dialog)

-- ---- a picture from the device
local head = openSlot(4)
steps.press("更换头像")
waitFor("PicturePicker/Empty")
wait(0.5)
shot("picker_empty.png")
local folder = PicturePicker.folder() .. "/"
Files.write(folder .. "0 broken.png", "no picture")
Files.write(folder .. "notes.txt", "no picture either")
Files.copy(Files.packaged .. "bg/bg_cover0.jpg", folder .. "1.JPG")
Files.copy(Files.packaged .. "Textures/beating.gif", folder .. "2.gif")
for number = 3, 8 do Files.copy(Files.packaged .. "avatar-anime/" .. number * 2 .. ".jpg", folder .. number .. ".png") end
find("PicturePicker/PicturePicker"):get(PicturePicker):onFocus(true)
local function pick(place)
  steps.tapNode(waitFor("PicturePicker/Scroll View/Grid"):get(GridAdapter):getTransList()[place].node)
end
wait(0.5)
shot("picker.png")
pick(1)
steps.waitForToast("这张图片打不开，换一张吧~")
pick(2)
waitFor(function() return holds(4) end)
expect(user:getAvatar(4):getImage().width == 256 and kept().avatar == 2,
  "a picture from the device is made smaller, and isn't the profile picture yet")

-- ---- a frame
steps.tapNode(head.gridAdapter:getTransList()[4].node)
wait(3)
shot("head.png")
Loop.setPaused(true)
wait(0.5)
expect(kept().avatar_frame == 3,
  "the chosen frame is saved when the game goes into the background, because a phone may end it there")
Loop.setPaused(false)
steps.press("设为头像")
settings.waitUntilClosed(dialog)
waitFor(function() return kept().avatar == 4 and kept().avatar_frame == 3 and user:getUserData().avatar_frame == 3 end)

openSlot(1)
steps.press("更换头像")
wait(0.5)
pick(3)
waitFor(function() return holds(1) end)
expect(user:getAvatar(1):getImage().isGif == user:couldUseHeadPortrait(),
  "an animated picture moves only if the player's VIP level allows it")
settings.close(dialog)
shot("settings_full.png")

-- ---- a frame that the player doesn't own is locked and listed last; a slot is emptied
user:getItem(Statics.TYPE_HEADRECT, 1).sum = 0
tap("PersonalDetails/HeadIcon")
wait(0.6)
head = find(dialog .. "/" .. dialog):get(Setting_HeadIconDialog)
local locked = head.gridAdapter:getTransList()[5]
steps.tapNode(locked.node)
expect(head.avatarIndex == 4 and head.avatarFrameIndex == 3,
  "the dialog begins with the shown picture in the frame that the player uses")
expect(locked.temp.def.ID == 1 and locked.obj_Lock:active(), "a frame that the player doesn't own is locked")
tap(dialog .. "/Delect")
waitFor(function() return not holds(4) end)
wait(1)
expect(user:getAvatar(0):getImage() == ImgNodeData.defaultHead(), "a deleted picture is no longer shown anywhere")
user:getItem(Statics.TYPE_HEADRECT, 1).sum = 1

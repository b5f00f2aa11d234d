-- options: --player settled
-- Taking a photo, up to the card that is stored as a file. The restaurant must be shown again however the photo mode
-- ends.
local steps, visits = require("steps"), require("visits")
steps.waitForRoom()
local map, path = MapLayer.getInstance(), PellixStatic.mainResourcePath .. "/Screenshot.png"

local function open()
  GameUIInteface.getInstance():onEvent_Node_Staff_TakePhoto(nil)
  wait(0.5)
  expect(not map.fishbox.agroot1:activeInScene(), "the feeding box has no bubble on a photo")
  expect(not find("GameUI") and map.pauseflag and TakePhotoInteface.runflag,
    "the restaurant is paused and its buttons are hidden for a photo")
  return find("TakePhoto"):get(TakePhotoInteface)
end
local function expectRestaurantBack(way)
  wait(1.5)
  expect(find("GameUI") and not map.pauseflag and not TakePhotoInteface.runflag and not find("otherroot"),
    "the restaurant and its buttons are back after " .. way)
end
local function scale() return map.pmap.node:scale().x end

open()
tap("Finder/Shutter")
tap("Finder/Close")
expectRestaurantBack("closing in the flash")
expect(not Files.exists(path), "closing during the flash stores no photo")
UIHelp.removeNotification(open())
expectRestaurantBack("being closed from outside")

open()
steps.whileLinkIsBroken(function()
  tap("Finder/Close")
  wait(0.5)
  expect(map.pauseflag, "the restaurant is paused while the link is broken")
end)
expectRestaurantBack("a lost link")
open()
steps.whileLinkIsBroken(function() end)
wait(0.5)
expect(map.pauseflag, "the restaurant is still paused for the photo after the reconnect")
tap("Finder/Close")
expectRestaurantBack("a mended link")

MainScreen.setInviteCode("邀请码 7K2M9")
open()
hold("Finder/Smaller", 2)
expect(math.abs(scale() - 0.5) < 0.001, "a held button stops at the smallest size")
for _ = 1, 8 do tap("Finder/Larger") end
expect(math.abs(scale() - 0.74) < 0.001, "a tap changes the size by one step")
shot("finder.png", "xg1panel")
NotifyMessage.showNotifyNoIcon("花店阿蕾来店里坐了坐")
waitFor("NotifyMessage")
local seen
function SoundEventer.play(sound) if sound == "camera" then seen = find("NotifyMessage") or "only the room" end end
tap("Finder/Shutter")
waitFor("Share/Card")
SoundEventer.play = nil
expect(seen == "only the room" and find("NotifyMessage"),
  "the banner is hidden while the photo is taken, and then shown again")
expect(Files.exists(path) and not find("Finder"), "the photo is stored as a file")
steps.fill("Share/Words", "来我的店里坐坐吧")
shot("card.png", "xg1panel")
steps.expectCalls {
  { "Share/Send", UIHelp, "showShareDialog", path },
  { "Share/Send", UIHelp, "showShareDialog", "来我的店里坐坐吧" },
}
tap("Share/Close")
expectRestaurantBack("sharing")

-- ---- at a friend's, from the page with the invitation code
visits.go(22)
tap("GameUI_Friend/Bot_Faction/friend")
waitFor(FriendInterface.getInstance):setShowItemType(FriendInterface.TAB_INVITE)
wait(1)
tap("MYCode/Share")
waitFor("Finder")
wait(0.5)
expect(not find("GameUI_Friend"), "the buttons of the visit are hidden")
shot("at_a_friends.png", "xg1panel")
tap("Finder/Close")
wait(0.5)
map = visits.goHome()

expectError("can't make the folder")
PellixStatic.mainResourcePath = path -- this path is a file, so no folder can be made there
open()
tap("Finder/Shutter")
steps.waitForToast("照片保存失败，暂时无法分享")
expect(not find("Share/Send"), "an older photo isn't shared if the new one can't be stored")

-- options: --player settled
-- The training whose time the server sets. Scripts can use it instead of the usual one.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
function CTEvent:eid_wan_newlogic() self:wanlogic() end
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

local girl = fingers.girl(People.PPK_ERLOU)
local record = girl.ppbean.bean
local function points() return record:getTrainCook() + record:getTrainSpeed() + record:getTrainCharm() end

local before, chances, used = points(), record.trainRemain, 0
for _, piece in ipairs(map.jjlist) do
  if piece.bigkind == JiaJu.JJK_GONGNENG then
    map:xunlian(piece, girl.ppbean:getUid())
    if not girl.zhaobudao then
      guests.runUntil(function() return piece.xltask end)
      expect(user:isTrainingStaff(girl.ppbean:getUid()), "the girl is counted as training")
      jump(1)
      guests.runUntil(function() return girl.ppsta == 0 end)
      used = used + 1
      expect(points() == before + used and record.trainRemain == chances - used,
        "each training brings one point and uses one chance")
      expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))
      agree()
    end
  end
end
expect(used > 5, "the girl can reach more than five pieces: " .. used)

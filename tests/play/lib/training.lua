-- Steps on the training screen.
local steps = require("steps")
local training = { LEVEL = 0, QUALITY = 1, STAR = 2, AWAKE = 3, SKILL = 4, REBIRTH = 5 }

function training.open(girl, tab)
  local screen = UIHelp.showStaffTrain(girl)
  if tab then screen:showTabView(tab) end
  wait(0.4)
  return screen
end

function training.tab(index)
  tap("ContentGroup/TopTable/item" .. index)
  wait(0.1)
end

function training.isMarked(index) return find("ContentGroup/TopTable/item" .. index .. "/upgradeTip") ~= nil end

-- Returns the player's girls with this id; with `work`, only those with that job.
function training.girls(id, work)
  local found = {}
  for _, girl in ipairs(UserBean.own():getStaffList()) do
    if girl:getId() == id and (not work or girl:getWorkType() == work) then found[#found + 1] = girl end
  end
  return found
end

-- Changes fields of a girl's record in the game and on the server.
function training.change(girl, fields)
  local uid = girl:getUid()
  steps.onBothSides(function(data)
    for name, value in pairs(fields) do data:getStaff(uid)[name] = value end
  end)
end

function training.setItemCount(type, id, count)
  steps.onBothSides(function(data) data.storageBlock:getItem(type, id).sum = count end)
end

-- Describes the items in the slots of a page, e.g. "31_0 - 36_4 - -".
function training.slots(page)
  local words = {}
  for slot = 1, 5 do
    local item = page.listItem[slot]:getPomItem()
    words[slot] = item and item.type .. "_" .. item.id or "-"
  end
  return table.concat(words, " ")
end

function training.shot(picture)
  local toast = find("Toast")
  local stays = toast and toast:get(Panel):alpha() == 1 -- a fading one may be gone before the picture is taken
  if stays then shot(picture, "Toast") else shot(picture) end
end

-- Waits for the animation of a success, lets it run for this time, and ends it by a tap. Returns the first improvement
-- that it has shown by then.
function training.watch(seconds, picture)
  waitFor("StaffTrainAnimation")
  wait(seconds or 0.1)
  if picture then training.shot(picture) end
  local gained = find("Gain0") and ("%s %s > %s"):format(textOf("Gain0/Caption"), textOf("Gain0/Before"), textOf("Gain0/After"))
  tap("StaffTrainAnimation/Texture")
  waitFor(function() return not find("StaffTrainAnimation") end)
  wait(1) -- until the notices have moved away
  return gained
end

function training.expectSame(got, wanted, what)
  expect(got == wanted, what .. ": " .. tostring(got) .. " in place of " .. tostring(wanted))
end

return training

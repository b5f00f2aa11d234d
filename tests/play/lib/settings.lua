-- Steps in the settings and in the forms of the account.
local steps = require("steps")
local settings = {}

-- Opens the settings, and the dialog behind the button with this caption if one is given.
function settings.open(caption)
  tap("HeadIcon/HeadPanel")
  waitFor("SettingDialog")
  if caption then steps.press(caption) end
  wait(0.6)
end

function settings.waitUntilClosed(dialog) waitFor(function() return not find(dialog) end) end

function settings.close(dialog)
  tap(dialog .. "/CloseButton")
  settings.waitUntilClosed(dialog)
end

-- Returns the code that the server has sent to this phone, which it stores in a file.
function settings.codeFor(phone)
  local message = Files.data .. "server/text_messages/" .. phone .. ".txt"
  waitFor(function() return Files.exists(message) end)
  return WebRequest.start(message):text():match("%d%d%d%d%d%d")
end

-- Types the texts into the fields of a form and confirms it.
function settings.confirm(form, fields, texts)
  for place, field in ipairs(fields) do steps.fill(form .. "/" .. field, texts[place]) end
  if find(form .. "/RegBut") then tap(form .. "/RegBut") else steps.press("确定") end
end

-- Confirms a form like this and waits for the toast with these words.
function settings.submit(form, fields, texts, words)
  settings.confirm(form, fields, texts)
  steps.waitForToast(words)
end

-- Breaks the link; the game must reconnect by itself.
function settings.expectToSurviveALostLink()
  expectError("the link was cut")
  server.cutLink()
  NetSender.sendUpdateSettings()
  steps.waitForToast(Lan.netErrorCode[3][1], 20)
end

return settings

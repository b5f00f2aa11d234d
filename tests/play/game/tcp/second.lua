-- The same player on a second device.
local steps = require("steps")
steps.openLogin() -- a visitor is known there by his device
steps.answerQuestion("只是换了地址", true)
waitFor(function() return NetSender.isOnlogin end, 30)

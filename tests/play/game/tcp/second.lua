-- The same player logs in on a second device.
local steps = require("steps")
steps.answerQuestion("只是换了地址", true)
steps.openLogin() -- there the visitor is known by the id of the device
waitFor(function() return NetSender.isOnlogin end, 30)

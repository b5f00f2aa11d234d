-- The same player on a second device.
require("steps").openLogin() -- a visitor is known there by his device
waitFor(function() return NetSender.isOnlogin end, 30)

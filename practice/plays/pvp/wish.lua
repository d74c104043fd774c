-- Friends who only wish to fight may ask during a lesson. Whoever says yes to one says no to the others, and the lesson
-- begins anew after the fight.
local Guide, Room, LeaveResult = require "steps.guide", require "steps.room", require "steps.modes".LeaveResult

require "steps.login"("pupil")
Guide.Pass(2)
WaitFor(Guide.steps[3].popup)
for guid, name in pairs {[9001] = "青崖", [9002] = "白芷"} do
  Push("GCBeInvitePVPRET", {sourceguid = guid, playerinfo = {guid = guid, friendname = name}})
end
WaitFor "WarningWindow"
Wait(1)
Tap("WarningWindow", "OKButton2")
Room.AwaitTurn()
local answers = Requests "CGReplyInvitePVP"
assert(#answers == 2 and answers[1].reply == 0 and answers[2].reply == 1)
Room.End(true)
LeaveResult()
Guide.Pass()
WaitFor "MailWindow"

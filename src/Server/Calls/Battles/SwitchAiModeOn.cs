namespace Halvo.Server;

sealed class SwitchAiModeOn() : BattleCall("battle/switch_ai_mode_on")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.LeaveToComputer(request.AccountId);
        return null;
    }
}

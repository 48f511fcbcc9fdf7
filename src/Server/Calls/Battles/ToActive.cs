namespace Halvo.Server;

sealed class ToActive() : BattleCall("battle/battle_character/to_active")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.Enter(Own(request, bout, "selected_battle_character_id"), Cell(request.Input, "x", "y"));
        return null;
    }
}

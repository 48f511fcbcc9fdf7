namespace Halvo.Server;

/// <summary>Noted in case the time runs out before the player has decided.</summary>
sealed class ToActiveSelection() : BattleCall("battle/battle_character/to_active_sync_selection")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.Choose(Own(request, bout, "selected_battle_character_id"));
        return null;
    }
}

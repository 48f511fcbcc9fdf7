namespace Halvo.Server;

sealed class ChangeInitialPosition() : BattleCall("battle/pre/change_initial_position")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.Place(bout.Combatants.Find(fighter => fighter.UserId == request.AccountId && fighter.IsActive)!, Cell(request.Input, "x", "y"));
        return null;
    }
}

namespace Halvo.Server;

sealed class BattleMove() : BattleCall("battle/action/move")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.Move(Own(request, bout), Cell(request.Input, "move_to_x", "move_to_y"));
        return null;
    }
}

using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PveMove() : PveCall("pve/action/move")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        var mover = Fighter(input, bout);
        return new PveActionMoveResponse
        {
            moveAction = course.Move(mover, Second(input), new IntVector2(input.Int("move_to_x"), input.Int("move_to_y"))),
            battleCharacter = view.People.State(mover),
        };
    }
}

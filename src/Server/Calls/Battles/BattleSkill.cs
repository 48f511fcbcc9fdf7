namespace Halvo.Server;

sealed class BattleSkill() : BattleCall("battle/action/skill")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        var performer = Own(request, bout);
        var card = performer.Cards.Find(card => card.Id == request.Input.Long("battle_character_skill_id")) ?? throw Refusal.Malformed();
        course.Play(performer, card, Cell(request.Input, "target_square_x", "target_square_y"), request.Input.Flag("success_to_combo"));
        return null;
    }
}

using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PveSkill() : PveCall("pve/action/skill")
{
    protected override object Answer(Input input, Bout bout, QuestCourse course, QuestView view)
    {
        var performer = Fighter(input, bout);
        var card = performer.Cards.Find(card => card.Id == input.Long("battle_character_skill_id")) ?? throw Refusal.Malformed();
        var aim = new IntVector2(input.Int("target_square_x"), input.Int("target_square_y"));
        return new PveActionSkillResponse
        {
            skillAction = course.Play(performer, card, Second(input), aim, input.Flag("success_to_combo")),
            questBattle = view.State(),
            battleCharacters = view.People.States(Battle.OrderSequence.First),
            questEnemies = view.People.EnemyStates(),
        };
    }
}

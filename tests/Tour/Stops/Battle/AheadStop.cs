using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>The player's figure walks before the server has answered. When the server tells something else, it goes back, and the battle goes on.</summary>
public sealed class AheadStop : SampleStop
{
    const long Me = 1;

    public override string Name => "controls-ahead";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        var (master, figure, home) = (match.Master, match.Master.playerController.Find(Me)!, match.Server.myCharacter!.position);
        var ahead = new IntVector2(home.x + 1, home.y);
        visitor.Wait(1);

        master.PreMove(ahead.x, ahead.y, isCancelling: true);
        visitor.Wait(0.5f);
        Expect(home, "who has not walked ahead stays when a wish is refused");

        master.PreMove(ahead.x, ahead.y, isCancelling: false);
        visitor.Wait(1);
        Expect(ahead, "he walks at once");
        master.PreMove(ahead.x, ahead.y, isCancelling: true);
        visitor.Wait(0.5f);
        Expect(home, "the server has moved him, but its move is not shown yet: he goes back until then");

        // The answer to a skill got lost, and he has walked on.
        master.PreMove(ahead.x, ahead.y, isCancelling: false);
        visitor.Wait(1);
        var healing = new SkillActionData
        {
            actionNumber = 1, actionNumbers = [], battleCharacterId = Me, selectedTargetBattleCharacterId = Me, skillId = SampleBattle.Hand[2], skillLevel = 1, skillValue = 90,
            position = new PointData(home.x, home.y), targetSquare = new PointData(home.x, home.y), effects = [new() { toBattleCharacterId = Me, healHp = 50 }], cutInBattleCharacterIds = [],
        };
        master.OnSkill(new BattleCoreActionSkill([], match.Server.myCharacter, healing, match.Server.currentTurnNumber, match.Server.currentOrderSequence, match.Server));
        visitor.WaitUntil(() => figure.avatarController.isPlayingSkill, "the skill");
        Expect(home, "he acts from where the server has him");

        var move = new MoveActionData { actionNumber = 2, actionNumbers = [], battleCharacterId = Me, moveFrom = new PointData(home.x, home.y), moveTo = new PointData(ahead.x, ahead.y) };
        new BattleMoveAction(figure, master, new BattleCoreActionMove([], figure.character, move, match.Server.currentTurnNumber, match.Server.currentOrderSequence, match.Server)).Play();
        visitor.WaitUntil(() => master.IsAllActionCompleted(false), "the end of the skill");
        Expect(ahead, "a move that the server has granted is never lost");

        void Expect(IntVector2 cell, string what)
        {
            if (figure.viewPosition != cell) throw new TourException($"{what}: he stands on {figure.viewPosition}, not {cell}");
        }
    }
}

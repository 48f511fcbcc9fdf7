using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>What the player asks for shows at once. What the server refuses is taken back, with all that was asked for after it.</summary>
public sealed class WishesStop : SampleStop
{
    public override string Name => "controls-wishes";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        using var game = new SampleGame(visitor.Host);
        var (window, server) = (game.actionButtonWindow, game.Server);
        var me = server.myCharacter!;
        var healing = SkillData.Get(SampleBattle.Hand[2])!;
        visitor.Wait(1);
        game.Asked.Clear();

        (server.Refuses, server.AnswersAfter) = (true, 0.3);
        window.RequestSkill(healing, me.position.x, me.position.y);
        window.OnMoveTileClick(me.position.x, me.position.y + 1, bySkill: false);
        visitor.Wait(0.1f);
        Expect(!window.ValidateAp(), "the points are spent at once");
        Expect(!game.Asked.Exists(wish => wish.StartsWith("walk to")), "with a skill on its way nobody walks ahead");
        visitor.Wait(0.6f);
        Expect(window.ValidateAp(), "the points come back");
        Expect(window.IsMoveRangeShown(), "he can move again");
        Expect(game.Asked.SequenceEqual([$"差し入れ {me.position.x},{me.position.y}", $"walk back to {me.position.x},{me.position.y}"]), "the move is never sent: " + string.Join("; ", game.Asked));

        // He has taken up another card before the refusal comes.
        server.FindCharacter(5)!.SetPosition(me.position.x + 1, me.position.y);
        window.OnCharacterStateChange();
        window.RequestSkill(healing, me.position.x, me.position.y);
        visitor.Tap(World.FindAll<BattleSkillCard>().First(card => card.IsInvokable && card.skillId != healing.id).Object);
        var aimed = window.SelectedSkill;
        visitor.Wait(0.8f);
        Expect(aimed != null && window.SelectedSkill == aimed && window.isAiming, "he goes on aiming");
        visitor.Picture("aiming");
        window.ResetSkillUi();
        visitor.Wait(0.5f);
        Expect(!window.isAiming, "no clock stands still for a card that was put back");

        server.Refuses = false;
        game.Asked.Clear();
        window.RequestSkill(healing, me.position.x, me.position.y);
        visitor.Wait(0.6f);
        Expect(!window.ValidateAp() && game.Asked.Count == 1, "what is granted stays");
        me.SetAp(me.ap - healing.consumeAp);
        window.OnMySkillStart(healing);
        window.OnMySkillApply(healing);
        window.OnCharacterStateChange();
        Expect(window.ValidateAp(), "the mirror has caught up");
        visitor.Wait(0.5f);

        game.Asked.Clear();
        Expect(window.IsMoveRangeShown(), "he can move");
        me.ApplyMove(new MoveActionData { moveTo = new PointData(me.position.x - 1, me.position.y), lastMovedSecond = (int)server.Seconds });
        window.OnMoveTileClick(me.position.x, me.position.y + 1, bySkill: false);
        window.OnMyMoveApply();
        visitor.Wait(0.1f);
        Expect(!game.Asked.Exists(static wish => wish.StartsWith("move") || wish.StartsWith("walk")) && !server.isFatalError && !window.IsMoveRangeShown(), "after a move that came from elsewhere his legs rest");
    }

    static void Expect(bool isTrue, string what)
    {
        if (!isTrue) throw new TourException(what);
    }
}

using System.Linq;
using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>Somebody aims, his own card is spent, a friend does something meanwhile, and another card is refused. No card comes out beneath the chosen one; all come back when he gives up.</summary>
public sealed class HandAsideStop : SampleStop
{
    public override string Name => "controls-hand-aside";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        LateTapStop.Aim(visitor, match);
        var container = World.FindAll<BattleSkillCardContainer>().First();
        container.OnCancelButtonClick();
        match.Server.myCharacter!.FindCharacterSkill()!.waitTurnNumber = 2;
        match.Master.actionButtonWindow.OnCharacterStateChange();
        visitor.Wait(0.5f);
        var cards = World.FindAll<BattleSkillCard>().ToList();
        var chosen = cards.First(static card => card.IsInvokable && card.skill!.attackCount > 0);
        visitor.Tap(chosen.Object);
        visitor.Wait(0.5f);
        match.Master.actionButtonWindow.OnCharacterStateChange();
        visitor.Wait(0.5f);
        visitor.Picture("aiming");
        if (cards.Exists(card => card != chosen && card.state != BattleSkillCard.State.SlidedOut)) throw new TourException("A card lies beneath the chosen one.");
        container.OnCancelButtonClick();
        visitor.Wait(0.5f);

        (match.Server.Refuses, match.Server.AnswersAfter) = (true, 1);
        visitor.Tap(chosen.Object);
        visitor.Wait(0.5f);
        var target = match.Server.FindCharacter(5)!.position;
        match.Master.actionButtonWindow.RequestSkill(chosen.skill!, target.x, target.y);
        visitor.Wait(0.5f);
        visitor.Tap(cards.First(static card => card.IsInvokable).Object);
        visitor.Wait(1.2f);
        visitor.Picture("refused");
        if (cards.Exists(static card => card.Rect.AnchoredPosition.Y > -card.Rect.Height)) throw new TourException("The refused card lies beneath the chosen one.");
        container.OnCancelButtonClick();
        visitor.Wait(0.5f);
        visitor.Picture("given-up");
        if (cards.Exists(static card => card.state != BattleSkillCard.State.Idle)) throw new TourException("A card has not come back.");
    }
}

using System.Linq;
using Engine;
using Halvo.Models.Data;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>What the player cannot do for a while, with the turns that it lasts: a sealed card, his own card after its use, held legs.</summary>
public sealed class LockedStop : SampleStop
{
    static readonly Area cards = new(360, 0, 776, 190);

    public override string Name => "controls-locked";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        visitor.Wait(1.2f);
        visitor.WaitForLoading();
        var me = match.Master.logic.myCharacter!;
        var window = match.Master.actionButtonWindow;
        var hand = me.skillsInHand.ToList();
        hand.First(static card => card.skill!.isCharacterSkill).waitTurnNumber = 3;
        var (one, other) = (hand.First(static card => !card.skill!.isCharacterSkill), hand.Last(static card => !card.skill!.isCharacterSkill));
        (one.availableType, one.sealRemainingTurn) = (Skill.AvailableType.Sealing, 2);
        (other.availableType, other.sealRemainingTurn) = (Skill.AvailableType.Sealing, null);
        var held = BattleCharacterSkillEffectData.Create(BattleCharacter.SkillEffectType.MoveForbidden);
        held.remainingTurn = 2;
        me.skillEffects.Add(held);
        window.OnCharacterStateChange();
        window.UpdateMoveButtonState();
        visitor.Sheet("film", 3, [0.1f, 0.1f, 0.15f, 0.2f, 0.3f, 0.4f, 0.6f, 0.8f, 0.8f], visitor.Wait, cards);
        if (window.IsMoveRangeShown()) throw new TourException("Held legs show where they lead.");
        visitor.Picture("held");

        me.skillEffects.Remove(held);
        foreach (var card in hand) (card.availableType, card.waitTurnNumber) = (Skill.AvailableType.Available, 0);
        window.OnCharacterStateChange();
        window.UpdateMoveButtonState();
        visitor.WaitUntil(window.IsMoveRangeShown, "the legs are free and show where they lead");
        visitor.Wait(1);
        visitor.Picture("free");
    }
}

using System;
using System.Linq;
using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>While the player aims at somebody, a friend fells him. The tap that was meant for him must not become a walk into the free cell.</summary>
public sealed class LateTapStop : SampleStop
{
    public override string Name => "controls-late-tap";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        var (window, foe) = (match.Master.actionButtonWindow, Aim(visitor, match));
        visitor.Picture("aiming");
        var place = BaseScene.instance!.camera2d.WorldToScreen(foe.GetInvokeButtonWorldPosition());

        match.Server.Asked.Clear();
        foreach (var enemy in match.Server.enemyTeam!.GetActiveCharacters().ToList()) enemy.ToKnockOut(DateTime.UtcNow);
        window.OnCharacterStateChange();
        for (var i = 0; i < 4; i++)
        {
            visitor.Tap(place.X, place.Y);
            visitor.Wait(0.3f);
        }
        visitor.Picture("fallen");
        if (match.Server.Asked.Exists(static wish => wish.StartsWith("move", StringComparison.Ordinal))) throw new TourException("He walks: " + string.Join("; ", match.Server.Asked));
    }

    /// <summary>Somebody stands beside the player, who has chosen a card for him.</summary>
    public static BattleGamePlayer Aim(Visitor visitor, SampleMatch match)
    {
        var cell = match.Server.myCharacter!.position;
        var foe = match.Master.playerController.Find(5)!;
        foe.character.SetPosition(cell.x + 1, cell.y);
        foe.MoveImmediately(foe.character.position);
        match.Master.actionButtonWindow.OnCharacterStateChange();
        visitor.Wait(1);
        visitor.Tap(World.FindAll<BattleSkillCard>().First(static card => card.IsInvokable && card.skill!.attackCount > 0).Object);
        visitor.Wait(0.5f);
        return foe.IsInvokeButtonClickable() ? foe : throw new TourException("Nobody can be struck.");
    }
}

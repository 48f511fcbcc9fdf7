using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>At the beginning of each own turn the player sees himself and the nearest foe, and nothing of the interface lies over them.</summary>
public sealed class SightStop : Stop
{
    static readonly int[] quests = [201, 203, 204, 205];

    const int Matches = 3, Moments = 10;

    const float BarHeight = 70, Patience = 90;

    /// <summary>Seconds that the camera may take to get there.</summary>
    const float Glide = 0.8f;

    readonly List<Pixels> moments = [];
    readonly List<string> faults = [];
    int turns;

    public override string Name => "battle-sight";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        BattleWays.SkipLessons();
        visitor.Game!.Server!.Developer.Story(GameStoryMasterData.FindByQuestId(quests[^1])!.id);
        GameClock.Start(visitor);
        foreach (var quest in quests)
        {
            visitor.Game.Server.Developer.Lend(MyUserData.Instance!.user.id, new Loan { Level = 20 });
            visitor.EnterQuest(quest);
            Play(visitor, $"quest {quest}");
        }
        for (var i = 1; i <= Matches; i++)
        {
            visitor.StartOnline(isArena: true);
            Play(visitor, $"match {i}");
        }
        visitor.Sheet("", 2, moments.Where((_, i) => i * Moments / moments.Count != (i - 1) * Moments / moments.Count || i == 0), static moment => moment);
        Console.WriteLine($"{turns} turns");
        if (faults.Count > 0) throw new TourException(string.Join("\n", faults));
    }

    void Play(Visitor visitor, string battle)
    {
        var thumb = new Thumb(visitor) { Looks = master => Look(visitor, battle, master) };
        visitor.WaitUntil(() => Thumb.Battle != null, "the battle", Patience);
        thumb.Play();
        visitor.LeaveBattle();
        // The arena asks now and then whether the player likes the game.
        visitor.Wait(2);
        if (Visitor.IsReady("CancelButton")) visitor.Tap("CancelButton");
    }

    void Look(Visitor visitor, string battle, BattleGameMaster master)
    {
        var (me, eye) = (master.playerController.Find(master.logic.myCharacter!.id)!, master.stageScene.camera3d);
        var foe = master.playerController.enemies.Where(static one => !one.isKnockedOutInView).MinBy(one => Far(one.viewPosition, me.viewPosition));
        if (foe == null) return;
        var (own, cell) = (me.viewPosition, foe.viewPosition);
        visitor.Wait(Glide);
        visitor.WaitUntil(() => !master.overlay.IsInterTurnMessagePlaying(), "the end of the message");
        // Friends may have struck already.
        if (me.viewPosition != own || foe.viewPosition != cell || foe.isKnockedOutInView) return;
        turns++;
        var covers = Covers().ToList();
        var before = faults.Count;
        foreach (var (who, one) in new[] { ("the own fighter", me), ("the nearest foe", foe) })
        {
            var (head, hips) = (PlaceOf(one, 1.3f), PlaceOf(one, 0.7f));
            foreach (var place in new[] { head, hips })
                if (place.X < 20 || place.X > Screen.Width - 20 || place.Y < 20 || place.Y > Screen.Height - 20) faults.Add($"{battle}, turn {master.logic.currentTurnNumber}: {who} at {one.viewPosition} is off the screen ({place})");
                else if (covers.Find(cover => cover.Area.Contains(place)) is { Name: not null } cover) faults.Add($"{battle}, turn {master.logic.currentTurnNumber}: {who} at {one.viewPosition} is behind {cover.Name}");
        }
        moments.Add(visitor.Host.Capture());
        if (faults.Count > before) visitor.Picture($"fault{faults.Count}");

        Vector2 PlaceOf(BattleGamePlayer one, float height)
        {
            var place = eye.WorldToScreen(one.worldPosition + BattleCameraController.GetBillboardVector(height));
            return new Vector2(place.X, place.Y);
        }
    }

    static int Far(IntVector2 a, IntVector2 b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);

    /// <summary>What lies over the board for as long as the turn goes, and what is said at its beginning.</summary>
    static IEnumerable<(string Name, Area Area)> Covers()
    {
        foreach (var part in World.FindAll<Component>().Where(static part => part is BattleSkillCard or BattleMoveButton or BattleChainButton or BattleEndTurnButton or BattleAp or BattleFriendFaceIcon))
            if (part.Object.ActiveInHierarchy) yield return (part.GetType().Name, AreaOf(part.Object.Rect));
        foreach (var balloon in World.FindAll<BattleSpeakBalloon>())
            if (balloon.isShown) yield return ("what somebody says", balloon.area);
        yield return ("the bar", new Area(0, Screen.Height - BarHeight, Screen.Width, BarHeight));
    }

    static Area AreaOf(UiRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (low, high) = (BaseScene.instance!.camera2d.WorldToScreen(corners[0]), BaseScene.instance.camera2d.WorldToScreen(corners[2]));
        return new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}

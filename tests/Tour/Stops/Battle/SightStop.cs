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

/// <summary>
/// At the beginning of each own turn nothing of the interface lies over the fighters with their names, the cells that can be tapped and the
/// lowest row. Between the turns, when somebody takes the place of another, the view does not turn away from the board.
/// </summary>
public sealed class SightStop : Stop
{
    static readonly int[] quests = [201, 203, 204, 205];

    const int Matches = 3, Moments = 10;

    const float BarHeight = 70, Patience = 90;

    /// <summary>Seconds that the camera may take to get there.</summary>
    const float Glide = 0.8f;

    /// <summary>Half of the letters of a name.</summary>
    const float HalfName = 6;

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
        visitor.Host.Add(new Entrances(faults));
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
        visitor.Wait(Glide);
        visitor.WaitUntil(() => !master.overlay.IsInterTurnMessagePlaying(), "the end of the message");
        turns++;
        var (eye, covers, before) = (master.stageScene.camera3d, Covers().ToList(), faults.Count);
        foreach (var one in master.playerController.players.Where(static one => !one.isKnockedOutInView))
            foreach (var height in (ReadOnlySpan<float>)[0.2f, 0.7f, 1.6f]) Check($"the fighter at {one.viewPosition}", one.worldPosition + BattleCameraController.GetBillboardVector(height));
        foreach (var cell in master.actionButtonWindow.rangeViewController.EnumerateMovableCell())
            foreach (var row in (ReadOnlySpan<float>)[-0.2f, 0, 0.2f]) Check($"the lit cell {cell}", BattleUtil.ToWorldPosition(cell.x, cell.y + row));
        foreach (var x in master.playerController.players.Where(static one => !one.isKnockedOutInView).Select(static one => one.viewPosition.x))
            Check($"the lowest row below column {x}", BattleUtil.ToWorldPosition(x, master.stageSizeY - 1));
        var bar = AreaOf(((Component?)World.Find<BattleTopInfoPve>() ?? World.Find<BattleTopInfoGvg>())!.Object.Find("frame")!.Rect).Y;
        foreach (var name in World.FindAll<BattleTopAvatarName>().Cast<Component>().Concat(World.FindAll<BattleTopAvatarMyName>()).Where(static name => name.Object.ActiveInHierarchy))
        {
            var place = AreaOf(name.Rect).Center;
            if (place.Y + HalfName > bar) faults.Add($"{Title()}: the name at {place} is behind the bar");
        }
        moments.Add(visitor.Host.Capture());
        if (faults.Count > before) visitor.Picture($"fault{faults.Count}");

        string Title() => $"{battle}, turn {master.logic.currentTurnNumber}";

        void Check(string what, Vector3 point)
        {
            var place = PlaceOf(point);
            if (place.X < 20 || place.X > Screen.Width - 20 || place.Y < 20 || place.Y > Screen.Height - 20) faults.Add($"{Title()}: {what} is off the screen ({place})");
            else if (covers.Find(cover => cover.Area.Contains(place)) is { Name: not null } cover) faults.Add($"{Title()}: {what} is behind {cover.Name} at {place}");
        }

        Vector2 PlaceOf(Vector3 point) => eye.WorldToScreen(point) is var place ? new Vector2(place.X, place.Y) : default;
    }

    /// <summary>What lies over the board for as long as the turn goes, and what is said at its beginning.</summary>
    static IEnumerable<(string Name, Area Area)> Covers()
    {
        foreach (var part in World.FindAll<Component>().Where(static part => part is BattleSkillCard or BattleMoveButton or BattleChainButton or BattleEndTurnButton or BattleAp or BattleFriendFaceIcon))
            if (part.Object.ActiveInHierarchy) yield return (part.GetType().Name, AreaOf(part.Object.Rect));
        foreach (var balloon in World.FindAll<BattleSpeakBalloon>())
            if (balloon.isShown) yield return ("what somebody says", balloon.area);
        yield return ("the bar", new Area(0, Screen.Height - BarHeight, Screen.Width, BarHeight));
    }

    /// <summary>Follows the view from the moment when fallen fighters are replaced to the next order.</summary>
    sealed class Entrances(List<string> faults) : FramePart(FramePhase.Present)
    {
        /// <summary>It may go from where it was to where the order begins, and a column farther.</summary>
        const float Detour = BattleUtil.scaleX;

        (float Start, float Low, float High)? way;

        public override void Step(EngineHost host)
        {
            if (Thumb.Battle is not { logic: { battleType: Halvo.Models.Data.Battle.Type.Gvg } logic } master) way = null;
            else if (way == null && !master.overlay.selectReservedWindow.shown) return;
            else
            {
                var x = master.stageScene.cameraController.cameraX;
                var (start, low, high) = way ?? (x, x, x);
                way = (start, MathF.Min(low, x), MathF.Max(high, x));
                if (!logic.IsInOrderTime()) return;
                if (high > MathF.Max(start, x) + Detour || low < MathF.Min(start, x) - Detour)
                    faults.Add($"match, turn {logic.currentTurnNumber}: the view slides from {start} to {low}, {high} and back to {x} when somebody comes in");
                way = null;
            }
        }
    }

    static Area AreaOf(UiRect rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (low, high) = (BaseScene.instance!.camera2d.WorldToScreen(corners[0]), BaseScene.instance.camera2d.WorldToScreen(corners[2]));
        return new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}

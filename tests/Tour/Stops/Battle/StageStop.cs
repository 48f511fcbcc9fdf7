using System;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>All that stands and moves on the board of a battle, driven by a script.</summary>
public sealed class StageStop : SampleStop
{
    /// <summary>1 and 2 are the other buttons of a mouse.</summary>
    const int SecondFinger = 3;

    public override string Name => "stage";

    public override void Run(Visitor visitor)
    {
        using var shared = new Stage();
        Cameras(visitor);
        Fingers(visitor);
        Mirrored(visitor);
        Ranges(visitor, isMirrored: false);
        Ranges(visitor, isMirrored: true);
        Pins(visitor, isOnline: false);
        Pins(visitor, isOnline: true);
    }

    static void Cameras(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(), battle => battle.ShowPlates());
        var camera = battle.stageScene.cameraController;
        visitor.Sheet("framing", 2, ["nearby", "one", "two", "all"], what =>
        {
            switch (what)
            {
                case "one": camera.Focus(battle[RehearsalLogic.Me].character); break;
                case "two": camera.Focus([battle[2].character, battle[5].character]); break;
                case "all": camera.Focus(battle.logic.GetActiveCharacters()); break;
            }
            visitor.Wait(1.5f);
        });
    }

    /// <summary>As far as fingers can pull the board and spread it.</summary>
    static void Fingers(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(), battle => battle.ShowPlates());
        visitor.Sheet("fingers", 2, ["pulled right", "pulled down", "spread", "pinched"], what =>
        {
            for (var i = 0; i < 4; i++)
                switch (what)
                {
                    case "pulled right": visitor.Drag(200, 400, 1000, 400); break;
                    case "pulled down": visitor.Drag(700, 560, 500, 100); break;
                    case "spread": Pinch(visitor, 60, 500); break;
                    case "pinched": Pinch(visitor, 500, 60); break;
                }
            visitor.Wait(0.5f);
        });
    }

    static void Pinch(Visitor visitor, float from, float to)
    {
        const int Steps = 10;
        var pointer = visitor.Host.Pointer;
        for (var i = 0; i <= Steps; i++)
        {
            var half = float.Lerp(from, to, i / (float)Steps) / 2;
            foreach (var (finger, x) in (ReadOnlySpan<(int, float)>)[(0, 568 - half), (SecondFinger, 568 + half)])
                if (i == 0) pointer.Down(finger, x, 320);
                else pointer.Move(finger, x, 320);
            visitor.Host.Step();
        }
        pointer.Up(0, 568 - to / 2, 320);
        pointer.Up(SecondFinger, 568 + to / 2, 320);
        visitor.Wait(0.1f);
    }

    static void Mirrored(Visitor visitor)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(stageId: 3, backgroundId: 101, isOnline: true, isMirrored: true));
        battle.stageScene.cameraController.Focus(battle.logic.GetActiveCharacters());
        visitor.Wait(1);
        visitor.Picture("arena");
        battle.stageScene.cameraController.Focus(battle[6].character);
        visitor.Wait(1);
        visitor.Picture("audience");
    }

    /// <summary>Where somebody can go, where a skill can be aimed and what it hits, and what two enemies threaten.</summary>
    static void Ranges(Visitor visitor, bool isMirrored)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(isOnline: isMirrored, isMirrored: isMirrored));
        var view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
        var (logic, me) = (battle.logic, battle.logic.myCharacter!);
        battle.stageScene.cameraController.Focus(logic.GetActiveCharacters());
        visitor.Sheet(isMirrored ? "ranges-mirrored" : "ranges", 2, ["move", "preview", "skill", "threat"], what =>
        {
            view.Hide(restoreCamera: false);
            switch (what)
            {
                case "move":
                    view.ShowMove(me.position, true, WalkingRange.Find(logic, me, MovingRangeData.Get(1)!), BattleRangeView.ShowType.Appear, null);
                    break;
                case "preview":
                    view.ShowSkillPreview(me.position, me.orderSequence, SkillData.Get(2005), logic);
                    break;
                case "skill":
                    view.ShowSkillAction(me, null, SkillData.Get(2005), logic, null);
                    break;
                case "threat":
                    view.ShowMove(me.position, true, WalkingRange.Find(logic, me, MovingRangeData.Get(1)!), BattleRangeView.ShowType.None, null);
                    view.ShowAttackWarning(battle[4].character, SkillData.Get(1001), isMyOrder: false);
                    view.ShowAttackWarning(battle[6].character, SkillData.Get(3006), isMyOrder: true);
                    break;
            }
            visitor.Wait(0.8f);
        });
        view.Dispose();
    }

    /// <summary>At home, on a finger, on a friend and on a cell.</summary>
    static void Pins(Visitor visitor, bool isOnline)
    {
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(isOnline: isOnline));
        var view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
        var pins = new RehearsalPins(battle, view);
        var last = battle.stageScene.naviIcons[^1];
        visitor.Sheet(isOnline ? "flags" : "pins", 2, ["home", "drag", "put", "both"], what =>
        {
            var (slot, cell) = (PointerScript.PlaceOf(pins.Slots[^1].Object) + new Vector2(0, 40), PixelOf(battle, 4, 3));
            switch (what)
            {
                case "drag":
                    visitor.Host.Pointer.Down(0, slot.X, slot.Y);
                    visitor.Wait(0.1f);
                    visitor.Host.Pointer.Move(0, cell.X, cell.Y);
                    break;
                case "put":
                    visitor.Host.Pointer.Up(0, cell.X, cell.Y);
                    break;
                case "both":
                    battle.stageScene.naviIcons[0].Put(isOnline ? 4 : 5, isOnline ? 3 : 2);
                    break;
            }
            visitor.Wait(0.9f);
        });
        if (!last.isFocusable && battle.Told.Exists(told => told.EndsWith("to 4,3"))) pins.Canvas.Object.Destroy();
        else throw new TourException("the pin did not land: " + string.Join(", ", battle.Told));
        view.Dispose();
    }

    static Vector2 PixelOf(Rehearsal battle, int x, int y) =>
        battle.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(x, y)) is var point ? new Vector2(point.X, point.Y) : default;
}

using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Tour;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Fingers on the board: what the camera does with them, and what they mean.</summary>
public sealed class BoardTests : SkillTest, IBattleControls
{
    const float Lowest = 10.45f, Highest = 18.4f;

    /// <summary>1 and 2 are the other buttons of a mouse.</summary>
    const int SecondFinger = 3;

    readonly List<string> told = [];
    Rehearsal battle = null!;

    public BoardTests() => BaseScene.Start();

    BattleCameraController Eye => battle.stageScene.cameraController;

    Vector3 Place => battle.stageScene.camera3d.Placement.Position;

    public bool IsNaviSelecting() => false;

    void IBattleControls.OnMoveTileClick(int x, int y, bool bySkill) => told.Add($"move to {x},{y}");

    void IBattleControls.OnInvokeButtonClick(BattleCoreCharacter target, Vector2 tappedScreenPosition) { }

    void IBattleControls.ModifyAp(BattleCoreCharacter character, int delta, bool captured, bool isRevengeBonus) { }

    void Begin(bool isMirrored)
    {
        battle = new Rehearsal(Host, new RehearsalLogic(isOnline: isMirrored, isMirrored: isMirrored)) { controls = this };
        Eye.FinishInterpolation();
        Frames(2);
    }

    Vector2 PixelOf(float x, float y) => battle.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(x, y)) is var seen ? new Vector2(seen.X, seen.Y) : default;

    void Tap(float x, float y)
    {
        var pixel = PixelOf(x, y);
        Host.Pointer.Tap(pixel.X, pixel.Y);
        Frames(2);
    }

    /// <summary>The view ends within the ground that there is.</summary>
    void AssertWithinLimits(string when)
    {
        var camera = battle.stageScene.camera3d;
        Assert.True(Place.Y is >= Lowest - 0.01f and <= Highest, $"{when}: height {Place.Y}");
        foreach (var pixel in (Vector2[])[Vector2.Zero, new(Screen.Width, Screen.Height)])
        {
            Assert.True(MathUtil.GetIntersectionToGround(camera.ScreenToRay(pixel), out var ground));
            Assert.True(BattleUtil.ToStageYFloat(ground.Z) is > -6.5f and < 6.35f, $"{when}: sees row {BattleUtil.ToStageYFloat(ground.Z)}");
        }
        Assert.InRange(BattleUtil.ToStageXFloat(Place.X), 0.99f, 6.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CameraShowsWhomItIsAskedToShow(bool isMirrored)
    {
        Begin(isMirrored);
        for (var x = 0; x < 8; x++)
            for (var y = 0; y < 5; y++)
            {
                Eye.FocusCharacter(x, y);
                Frames(60);
                Assert.True(Eye.IsBillboardVisible(x, y), $"{x},{y}");
                AssertWithinLimits($"focus on {x},{y}");
            }
        Eye.FocusBox(0, 7, 0, 4);
        Frames(60);
        AssertWithinLimits("the whole board");
        Eye.Look(new Vector3(float.NaN));
        Frames(2);
        AssertWithinLimits("nowhere");
    }

    /// <summary>In an own turn everybody, the cells that he can reach and the lowest row lie between the bar and the cards, and beside the buttons or above them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingThatATurnIsAboutIsCovered(bool isMirrored)
    {
        Begin(isMirrored);
        for (var own = 0; own < 40; own++)
            for (var others = 0; others < 40; others++)
            {
                var (a, b) = (new IntVector2(own % 8, own / 8), new IntVector2(others % 8, others / 8));
                foreach (var one in battle.logic.characters) one.SetPosition(b.x, b.y);
                battle.logic.myCharacter!.SetPosition(a.x, a.y);
                Eye.FocusTurn(battle.logic);
                Eye.FinishInterpolation();
                Frames(1);
                foreach (var cell in (ReadOnlySpan<IntVector2>)[a, b])
                    foreach (var height in (ReadOnlySpan<float>)[0, 1.7f]) AssertFree(BattleUtil.ToWorldPosition(cell.x, cell.y) + BattleCameraController.GetBillboardVector(height));
                for (var x = -2; x <= 2; x++)
                    for (var y = Math.Abs(x) - 2; y <= 2 - Math.Abs(x); y++)
                        if (a.x + x is >= 0 and < 8 && a.y + y is >= 0 and < 5) AssertFree(BattleUtil.ToWorldPosition(a.x + x, a.y + y));
                for (var x = a.x; x != b.x; x += Math.Sign(b.x - a.x)) AssertFree(BattleUtil.ToWorldPosition(x, 4));
                AssertWithinLimits($"{a} and {b}");

                void AssertFree(Vector3 place)
                {
                    var point = battle.stageScene.camera3d.WorldToScreen(place);
                    Assert.True(point.X is > 70 and < 1066 && point.Y < 565 && (point.Y > 212 || point.X < 985 && point.Y > 155), $"{a} and {b}: {place} is at {point}");
                }
            }
    }

    [Fact]
    public void FingersMoveTheCameraWithinItsLimits()
    {
        Begin(isMirrored: false);
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (-1, -1)])
        {
            var before = Place;
            for (var i = 0; i < 6; i++) Drag(0, new Vector2(568, 320), new Vector2(568 + x * 500, 320 + y * 300));
            AssertWithinLimits($"dragged to {x},{y}");
            // The board comes along with the finger.
            Assert.True((Place.X - before.X) * x <= 0 && (Place.Z - before.Z) * y <= 0, $"{x},{y}: from {before} to {Place}");
        }
        foreach (var spread in (bool[])[false, true])
        {
            for (var i = 0; i < 5; i++) Pinch(spread ? 60 : 500, spread ? 500 : 60);
            AssertWithinLimits(spread ? "spread" : "pinched");
            Assert.Equal(spread ? Lowest : Highest, Place.Y, 0.1f);
        }
        Eye.userControlEnabled = false;
        var rest = Place;
        Drag(0, new Vector2(500, 320), new Vector2(900, 320));
        Assert.Equal(rest, Place);
        Assert.Empty(battle.Told);
    }

    [Fact]
    public void TapsMeanCells()
    {
        Begin(isMirrored: false);
        var view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
        var (logic, me) = (battle.logic, battle.logic.myCharacter!);
        Tap(4, 3);
        Assert.Equal("nowhere", Assert.Single(battle.Told));
        battle.Told.Clear();
        void ShowMove() => view.ShowMove(me.position, true, WalkingRange.Find(logic, me, MovingRangeData.Get(1)!), BattleRangeView.ShowType.None, null);
        ShowMove();
        Tap(5, 2);
        Assert.Empty(told);
        Assert.Empty(battle.Told);
        Tap(4, 3);
        Assert.Equal("move to 4,3", Assert.Single(told));
        Assert.Equal(BattleRangeViewController.Mode.None, view.mode);
        view.Hide(restoreCamera: false);
        Frames(10);
        ShowMove();
        view.EnableTapGuard(4, 3);
        Tap(4, 3);
        Assert.Single(told);
        Tap(4, 2);
        Assert.Equal("move to 4,2", told[^1]);
        view.Dispose();
        ShowNothingMore();

        void ShowNothingMore()
        {
            battle.Told.Clear();
            Tap(4, 3);
            Assert.Equal("nowhere", Assert.Single(battle.Told));
        }
    }

    void Drag(int finger, Vector2 from, Vector2 to)
    {
        Host.Pointer.Down(finger, from.X, from.Y);
        for (var i = 1; i <= 10; i++)
        {
            Frames(1);
            var at = Vector2.Lerp(from, to, i / 10f);
            Host.Pointer.Move(finger, at.X, at.Y);
        }
        Frames(1);
        Host.Pointer.Up(finger, to.X, to.Y);
        Frames(30);
    }

    void Pinch(float from, float to)
    {
        Host.Pointer.Down(0, 568 - from / 2, 320);
        Host.Pointer.Down(SecondFinger, 568 + from / 2, 320);
        for (var i = 1; i <= 10; i++)
        {
            Frames(1);
            var width = float.Lerp(from, to, i / 10f);
            Host.Pointer.Move(0, 568 - width / 2, 320);
            Host.Pointer.Move(SecondFinger, 568 + width / 2, 320);
        }
        Frames(2);
        Host.Pointer.Up(0, 568 - to / 2, 320);
        Host.Pointer.Up(SecondFinger, 568 + to / 2, 320);
        Frames(30);
    }
}

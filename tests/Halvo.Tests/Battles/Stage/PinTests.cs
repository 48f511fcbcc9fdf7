/*
 * Drags a pin across a battle stage with simulated pointer input and checks where its owner is
 * headed afterwards. Begin builds the battle and fills the battle and pins fields, so it has to
 * run before anything else here. Drag turns board cells into screen pixels and plays press, move
 * and release, with frames stepped in between so that the stage can react. Goal puts the outcome
 * into one string, which the tests compare.
 */
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Tour;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Where a pin ends up that was dragged from its slot and let go.</summary>
public sealed class PinTests : SkillTest
{
    /// <summary>
    /// NaN stands for the slot instead of a cell. It never equals itself, so PixelOf has to ask
    /// with IsNaN.
    /// </summary>
    static readonly Vector2 Home = new(float.NaN);

    Rehearsal battle = null!;
    RehearsalPins pins = null!;

    public PinTests() => BaseScene.Start();

    /// <summary>The player's own flag, or the pin for the second friend.</summary>
    BattleNaviIcon Pin => battle.stageScene.naviIcons[^1];

    BattleCoreCharacter Owner => battle[battle.logic.battleType == Models.Data.Battle.Type.Gvg ? RehearsalLogic.Me : 3].character;

    void Begin(bool isOnline)
    {
        battle = new Rehearsal(Host, new RehearsalLogic(isOnline: isOnline));
        var view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
        pins = new RehearsalPins(battle, view);
        Frames(30);
    }

    Vector2 PixelOf(Vector2 cell)
    {
        if (float.IsNaN(cell.X)) return PointerScript.PlaceOf(pins.Slots[0].Object);
        var seen = battle.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(cell.X, cell.Y));
        return new Vector2(seen.X, seen.Y);
    }

    /// <summary>
    /// A pin at home is grabbed at its slot, shifted by 40 pixels. One on the board is grabbed half
    /// a unit along the billboard vector from its position, projected to the screen.
    /// </summary>
    Vector2 PixelOfPin()
    {
        if (Goal() == "home") return PointerScript.PlaceOf(pins.Slots[^1].Object) + new Vector2(0, 40);
        var seen = battle.stageScene.camera3d.WorldToScreen(Pin.Placement.Position + BattleCameraController.GetBillboardVector(0.5f));
        return new Vector2(seen.X, seen.Y);
    }

    void Drag(Vector2 to)
    {
        var (from, end) = (PixelOfPin(), PixelOf(to));
        Host.Pointer.Down(0, from.X, from.Y);
        Frames(2);
        Host.Pointer.Move(0, end.X, end.Y);
        Frames(2);
        // Checked before the release, so that a press which missed the pin fails here and not
        // later as a wrong goal.
        Assert.True(Pin.dragging);
        Host.Pointer.Up(0, end.X, end.Y);
        Frames(40);
    }

    /// <summary>
    /// Without a target cell the answer is "home" or, if the pin cannot be focused, "lost".
    /// Otherwise it is the cell, followed by the talk target if there is one: "5,2 with 5".
    /// </summary>
    string Goal()
    {
        Owner.GetNaviTargetPosition(out var x, out var y, battle.logic);
        var target = Owner.talkTargetBattleCharacterId is { } id ? $" with {id}" : "";
        return x == BattleUtil.UnsetCell ? Pin.isFocusable ? "home" : "lost" : $"{x},{y}{target}";
    }

    [Theory]
    [InlineData(false, 4, 3, "4,3")]
    [InlineData(false, 5, 2, "5,2 with 5")]          // sticks to whoever stands there,
    [InlineData(true, 5, 2, "5,2")]                  // but a flag means the cell
    [InlineData(false, 4.2f, -1.3f, "4,0")]          // just beside the board
    [InlineData(false, 7.8f, 1, "7,1")]
    [InlineData(false, 4, -1.9f, "home")]
    public void DropsOnCells(bool isOnline, float x, float y, string goal)
    {
        Begin(isOnline);
        Drag(new Vector2(x, y));
        Assert.Equal(goal, Goal());
        Drag(Home);
        Assert.Equal("home", Goal());
    }

    [Fact]
    public void CanBeTakenHoweverNearTheCameraIs()
    {
        Begin(isOnline: false);
        battle.stageScene.cameraController.FocusCharacter(4, 2);
        battle.stageScene.cameraController.FinishInterpolation();
        Frames(30);
        Drag(new Vector2(4, 3));
        Assert.Equal("4,3", Goal());
    }

    [Fact]
    public void FollowsItsTargetUntilOneOfThemFalls()
    {
        Begin(isOnline: false);
        Drag(new Vector2(5, 2));
        battle[5].character.SetPosition(6, 4);
        Pin.TrackTarget();
        Assert.Equal("6,4 with 5", Goal());
        // The pin itself must have moved to the new row, not only the goal of its owner.
        Assert.Equal(4, BattleUtil.ToStageY(Pin.Placement.Position));
        // The fall of the target sends the pin home; only the fall of its owner takes it out of
        // use and hides its sprite.
        Pin.OnKnockOut(battle[5].character);
        Assert.Equal("home", Goal());
        Pin.OnKnockOut(Owner);
        Assert.False(Pin.isFocusable);
        Assert.False(Pin.Object.GetBelow<SpriteRenderer>()!.Enabled);
    }
}

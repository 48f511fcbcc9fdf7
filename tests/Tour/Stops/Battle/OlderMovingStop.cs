using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>With the older way of moving the player opens the range with the button, and closes it by turning to anything else.</summary>
public sealed class OlderMovingStop : SampleStop
{
    SampleGame game = null!;
    Visitor visitor = null!;

    public override string Name => "controls-older";

    BattleMoveButton Button => World.Find<BattleMoveButton>()!;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        Preferences.Set(PlayerPrefsKey.BATTLE_LEGACY_MOVE_INPUT, 1);
        using var opened = game = new SampleGame(visitor.Host, Halvo.Models.Data.Battle.Type.Pve);
        this.visitor = visitor;
        visitor.Wait(1.5f);
        game.Asked.Clear();
        ExpectRange(isOpen: false, "the range waits for the button");
        TapCell(0, 1);
        ExpectRange(isOpen: true, "a tap on the board opens it too");
        Expect(game.Asked.Count == 0, "but nobody walks by it");

        visitor.Tap("moveButton");
        visitor.Wait(0.3f);
        ExpectRange(isOpen: false, "the button closes it");
        visitor.Tap("moveButton");
        visitor.Wait(0.3f);
        visitor.Picture("open");
        ExpectRange(isOpen: true, "and opens it");
        Expect(game.Pauses.Contains(BattleGameMaster.PauseSlot.Ui), "a quest waits meanwhile");

        game.actionButtonWindow.OnBackKeyClick();
        visitor.Wait(0.3f);
        ExpectRange(isOpen: false, "going back closes it");
        Expect(game.Pauses.Count == 0, "and time goes on");

        visitor.Tap("moveButton");
        visitor.Wait(0.3f);
        var card = PointerScript.PlaceOf(Visitor.Find("card3")!);
        visitor.Host.Pointer.Down(0, card.X, card.Y);
        visitor.Wait(0.1f);
        Expect(Button.IsGo(), "a look at a card closes it");
        visitor.Wait(0.4f);
        visitor.Host.Pointer.Up(0, card.X, card.Y);
        visitor.Wait(0.3f);
        ExpectRange(isOpen: true, "which opens it again in the end");

        var me = game.Server.myCharacter!.position;
        TapCell(0, 1);
        Expect(game.Asked.Contains($"walk to {me.x},{me.y + 1}"), "a tap on a cell walks there: " + string.Join("; ", game.Asked));
        visitor.Wait(0.5f);
    }

    void TapCell(int right, int down)
    {
        var me = game.Server.myCharacter!.position;
        var seen = game.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(me.x + right, me.y + down));
        visitor.Tap(seen.X, seen.Y);
        visitor.Wait(0.3f);
    }

    void ExpectRange(bool isOpen, string what) => Expect(Button.IsCancel() == isOpen && game.actionButtonWindow.IsMoveRangeShown() == isOpen, what);

    static void Expect(bool isTrue, string what)
    {
        if (!isTrue) throw new TourException(what);
    }
}

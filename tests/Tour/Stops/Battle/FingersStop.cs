using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Type = Halvo.Models.Data.Battle.Type;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>
/// All that fingers do in a battle, in the player's order and in that of his rivals: every wish is heard once, and nothing stays held.
/// </summary>
public sealed class FingersStop : SampleStop
{
    /// <summary>The numbers below belong to the mouse.</summary>
    const int Second = 10;

    SampleGame game = null!;
    Visitor visitor = null!;

    public override string Name => "controls-fingers";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        this.visitor = visitor;
        foreach (var type in (Type[])[Type.Gvg, Type.Pve]) Play(type);
    }

    void Play(Type type)
    {
        using var opened = game = new SampleGame(visitor.Host, type);
        visitor.Wait(1);
        foreach (var isOurs in (bool[])[false, true])
        {
            if (game.Server.IsMyOrder() != isOurs) game.SetTurn(isOurs);
            visitor.Wait(0.4f);
            game.Asked.Clear();
            SlideOverCards();
            SlipOverCards();
            HoldWithTwoFingers();
            DragBoard();
            TapBoard(isOurs);
            PullPin();
        }
        TapCards();
        TapTwice();
        LookWhilePlacesAreChosen();
    }

    void SlideOverCards()
    {
        Down(0, Card(0));
        visitor.Wait(0.1f);
        Move(0, Card(1));
        visitor.Wait(0.1f);
        Expect(!IsPageOpen, "a short touch opens no page");
        visitor.Wait(0.3f);
        Expect(IsPageOpen && game.Pauses.Contains(BattleGameMaster.PauseSlot.UserPause), "a long touch opens the page and stops the time");
        Up(0, Card(1));
        Settle("a card was only looked at");
    }

    void SlipOverCards()
    {
        Down(0, Card(0));
        visitor.Wait(0.05f);
        Move(0, Card(1));
        visitor.Wait(0.05f);
        Up(0, Card(1));
        Settle("a finger slipped over two cards");
    }

    void HoldWithTwoFingers()
    {
        Down(0, Card(0));
        visitor.Wait(0.1f);
        Down(Second, Card(1));
        visitor.Wait(0.4f);
        Up(0, Card(0));
        visitor.Wait(0.1f);
        Up(Second, Card(1));
        Settle("two fingers looked at two cards");
    }

    void DragBoard()
    {
        var before = game.stageScene.cameraController.cameraX;
        visitor.Drag(600, 330, 420, 330);
        visitor.Wait(0.5f);
        Expect(game.stageScene.cameraController.cameraX != before, "the board follows the finger");
        visitor.Drag(420, 330, 600, 330);
        Settle("the board was only moved");
    }

    void TapBoard(bool isOurs)
    {
        var me = game.Server.myCharacter!.position;
        visitor.Tap(CellPixel(me.x, me.y + 1).X, CellPixel(me.x, me.y + 1).Y);
        visitor.Wait(0.2f);
        Settle("a cell was tapped", isOurs ? [$"move {me.x},{me.y + 1}", $"walk to {me.x},{me.y + 1}"] : []);
    }

    void PullPin()
    {
        var isOnline = game.Server.battleType == Type.Gvg;
        var pin = Place(Visitor.Find(isOnline ? "yellow" : "blue")!);
        var friend = game.Server.GetFriendsExceptMe().First();
        var goal = CellPixel(friend.position.x, friend.position.y);
        visitor.Drag(pin.X, pin.Y, goal.X, goal.Y, 0.5f);
        visitor.Wait(1);
        Settle("a pin was put on a friend", isOnline ? [$"talk {friend.position.x},{friend.position.y}", "Navigation of レン太"] : ["Navigation of ゴウ番長"]);
        visitor.Tap(pin.X, pin.Y);
        visitor.Wait(1);
        Settle("the pin was called back", isOnline ? ["talk nothing"] : []);
    }

    /// <summary>Two fingers on two cards choose one of them, and it can be put back.</summary>
    void TapCards()
    {
        Down(0, Card(2));
        Down(Second, Card(3));
        visitor.Wait(0.1f);
        Up(Second, Card(3));
        visitor.Wait(0.1f);
        Up(0, Card(2));
        visitor.Wait(0.4f);
        Expect(game.actionButtonWindow.SelectedSkill?.id == SampleBattle.Hand[2], "the first finger chooses");
        visitor.Tap("back");
        visitor.Wait(0.4f);
        Expect(game.actionButtonWindow.SelectedSkill == null, "the card goes back");
    }

    /// <summary>The button that puts the card back appears under the finger.</summary>
    void TapTwice()
    {
        var card = Card(3);
        for (var i = 0; i < 2; i++) visitor.Tap(card.X, card.Y);
        Expect(game.actionButtonWindow.SelectedSkill != null, "a double tap chooses");
        visitor.Wait(0.4f);
        visitor.Tap("back");
        visitor.Wait(0.4f);
    }

    void LookWhilePlacesAreChosen()
    {
        var window = game.actionButtonWindow;
        game.SetTurn(ours: false);
        window.SetupSelectionMovingRange([new IntVector2(0, 0), new IntVector2(0, 1)]);
        window.UpdateSelectionRangeView();
        visitor.Tap(Card(1).X, Card(1).Y);
        visitor.Wait(0.2f);
        Expect(window.IsMoveRangeShown(), "the places are still there after a look at a card");
        window.ClearSelectionMovingRange();
    }

    void Settle(string what, params string[] expected)
    {
        visitor.Wait(0.2f);
        Expect(game.Asked.Order().SequenceEqual(expected.Order()), $"{what}: asked \"{string.Join("; ", game.Asked)}\", expected \"{string.Join("; ", expected)}\"");
        Expect(!IsPageOpen && game.Pauses.Count == 0 && !IsCardLit, $"{what}: something is still held");
        game.Asked.Clear();
    }

    static bool IsPageOpen => World.Find<BattleSkillDetail>() != null;

    static bool IsCardLit => World.FindAll<BattleSkillCardShineMask>().Any(static mask => mask.Object.GetAllBelow<Image>().Any(static image => image.Object.Name == "maskForDetail" && image.Enabled));

    static void Expect(bool isTrue, string what)
    {
        if (!isTrue) throw new TourException(what);
    }

    static Vector2 Card(int slot) => Place(Visitor.Find($"card{slot + 1}")!);

    static Vector2 Place(SceneObject target) => PointerScript.PlaceOf(target);

    Vector2 CellPixel(int x, int y)
    {
        var seen = game.stageScene.camera3d.WorldToScreen(BattleUtil.ToWorldPosition(x, y));
        return new Vector2(seen.X, seen.Y);
    }

    void Down(int finger, Vector2 place) => visitor.Host.Pointer.Down(finger, place.X, place.Y);

    void Move(int finger, Vector2 place) => visitor.Host.Pointer.Move(finger, place.X, place.Y);

    void Up(int finger, Vector2 place) => visitor.Host.Pointer.Up(finger, place.X, place.Y);
}

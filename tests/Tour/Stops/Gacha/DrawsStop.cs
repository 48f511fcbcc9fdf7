/*
 * Plays two draws from the counter to the shelf and takes pictures on the way. The card pack is
 * confirmed, the program restarted in the middle of its show, and the way through the title and
 * the home must lead straight back into that show. After that comes the draw of ten, whose throw
 * is started by a drag. Each Rig has to come before its draw is confirmed, because it sets what
 * the server rolls next.
 */
using System.Linq;
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Stops.Gacha;

/// <summary>A pack with a card of five stars, although the program is killed while it is opened, and ten darts.</summary>
public sealed class DrawsStop : Stop
{
    public override string Name => "draws";

    public override void Run(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Wait(3);
        visitor.Tap("CardButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the cards");
        visitor.Wait(1);
        // In order: three, five, four, one and two stars.
        visitor.Rig(0.3, 0.01, 0.1, 0.9, 0.6);
        visitor.Tap("DrawButton");
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.Await<GachaSkillAnimationScene>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        visitor.Restart();
        visitor.SkipToTitle();
        visitor.TapToStart();
        visitor.ReadNews();
        // Here the button must open the show and not the counter, for the pack was drawn before
        // the restart and not yet seen to its end.
        visitor.Tap("GachaButton");
        visitor.Await<GachaSkillAnimationScene>();
        visitor.WaitForScreen();
        visitor.Sheet("pack", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.25f));
        visitor.Sheet("cards", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.8f));
        visitor.Tap("SkipAllButton");
        visitor.WaitForShelf();
        visitor.Wait(1);
        visitor.Picture("shelf");
        visitor.Tap(45, 603);
        visitor.Await<GachaTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the list again");

        visitor.Tap(45, 603);
        visitor.Wait(3);
        visitor.Tap("GearButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the gear");
        visitor.Wait(1);
        visitor.Tap("nextButton");
        visitor.Wait(1);
        visitor.Tap("nextButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawManyButton"), "ten at once");
        visitor.Wait(1);
        visitor.Rig(0.1, 0.01, 0.9, 0.3, 0.6, 0.1, 0.3, 0.9, 0.6, 0.3);
        visitor.Tap("DrawManyButton");
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.Await<GachaGearAnimationScene>();
        visitor.WaitForScreen();
        visitor.Sheet("darts", 4, Enumerable.Range(0, 12), _ => visitor.Wait(0.5f));
        // Only y changes, by 120. The pictures before it show the darts at rest, those after it
        // the throw.
        visitor.Drag(568, 240, 568, 120);
        visitor.Sheet("throw", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.3f));
        visitor.Sheet("rare", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.6f));
        visitor.Tap("SkipButton");
        visitor.WaitForShelf();
        visitor.Wait(1);
    }
}

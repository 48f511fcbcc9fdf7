/*
 * Walks through the stall without drawing anything: first the counter and the card list with its
 * popups, then paging by button and by hand, and last the gear list up to the entry that offers
 * ten at once. Each tap waits until its button is ready, and the fixed pauses let movements settle
 * before a picture.
 */
namespace Tour.Stops.Gacha;

/// <summary>Rena's stall: the counter, both lists, odds, contents and the question before a draw.</summary>
public sealed class GachaStop : Stop
{
    public override string Name => "gacha";

    public override void Run(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Wait(5);
        visitor.Picture("top");

        visitor.Tap("CardButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the cards");
        visitor.Wait(3);
        visitor.Picture("cards");
        // Each popup is paired with the button that closes it. The question before a draw is left
        // by CancelButton, so no draw is confirmed and the list is still there for the next steps.
        foreach (var (button, close) in new[] { ("OddsButton", "CloseButton"), ("ContentsButton", "CloseButton"), ("DrawButton", "CancelButton") })
        {
            visitor.Tap(button);
            visitor.WaitUntil(() => Visitor.IsReady(close), $"the popup of {button}");
            visitor.Wait(1);
            visitor.Picture(button);
            visitor.Tap(close);
            visitor.Wait(1);
        }
        // Two to the right and back by hand: the prices follow.
        visitor.Tap("nextButton");
        visitor.Wait(1);
        visitor.Tap("nextButton");
        visitor.Wait(1);
        visitor.Picture("next");
        visitor.Drag(500, 380, 900, 380);
        visitor.Wait(1.5f);
        visitor.Picture("pulled");

        visitor.Tap(45, 603);
        visitor.Wait(3);
        visitor.Tap("GearButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the gear");
        visitor.Wait(1);
        visitor.Tap("nextButton");
        visitor.Wait(1);
        visitor.Tap("nextButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawManyButton"), "ten at once");
        visitor.Wait(3);
    }
}

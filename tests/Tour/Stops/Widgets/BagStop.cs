/*
 * Walks by taps from the home through the gear list into the bag, opens a skill card's popup,
 * enhances the card, takes it out and goes back home. Waits for scenes, conditions or fixed times
 * stand between the taps, since a tap needs the screen that the earlier one opens. The local Press
 * looks for buttons below the popup, so it can be called only once popup is assigned.
 */
using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Widgets;

/// <summary>From the home through the gear into the bag: a card is enhanced, taken out of its deck, and the arrows lead home again.</summary>
public sealed class BagStop : Stop
{
    public override string Name => "bag";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("ItemButton");
        visitor.Await<EquipItemListScene>();
        visitor.Wait(1.5f);
        visitor.Tap("BagButton");
        var bag = visitor.Await<UsualItemListScene>();
        visitor.Wait(2);
        visitor.Tap(bag.Object.GetAllBelow<UsualItemListTabButton>()[0].Object);
        visitor.Wait(1.5f);
        visitor.Picture("cards");
        visitor.Tap(bag.Object.GetBelow<SkillCardGridItem>(inactive: false)!.Object);
        var popup = visitor.Await<SkillCardDetailPopupScene>();
        Press("強化");
        Press("強化する");
        visitor.Await<SkillCardEnhanceAnimationScene>();
        visitor.Wait(1);
        visitor.Picture("enhancing");
        Press("はずす");
        visitor.Wait(0.5f);
        visitor.Picture("question");
        visitor.Tap("OkButton");
        // The scene can be gone while the Clear shield still lies over the screen, so both are
        // awaited before the next picture and tap.
        visitor.WaitUntil(() => World.Find<SkillCardDetailPopupScene>() == null && !ShieldObject.IsEnabled(ShieldObject.Type.Clear), "the card closes");
        visitor.Wait(1);
        visitor.Picture("changed");
        visitor.Tap(45, 603);
        visitor.Await<EquipItemListScene>();
        visitor.Wait(1.5f);
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => Visitor.IsReady("ItemButton"), "home again");
        visitor.Wait(1.5f);

        void Press(string label)
        {
            SceneObject? Button() => popup.Object.GetAllBelow<PlateButton>(inactive: false).FirstOrDefault(button => button.text == label)?.Object;
            // Looks the button up anew at each poll; one with a height scale of zero or under the
            // Clear shield does not count as ready.
            visitor.WaitUntil(() => Button() is { } found && found.Rect.WorldScale.Y > 0 && !ShieldObject.IsEnabled(ShieldObject.Type.Clear), label);
            visitor.Tap(Button()!);
        }
    }
}

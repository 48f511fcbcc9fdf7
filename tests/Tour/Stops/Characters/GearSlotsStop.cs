using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Characters;

/// <summary>A character puts on other gear, piece by piece and all at once.</summary>
public sealed class GearSlotsStop : Stop
{
    public override string Name => "gear-slots";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters("Gear", static () => MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2), isLed: true);
        visitor.Tap("EquipButton");
        visitor.Await<CharaStatusScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Wait(1);
        visitor.Listen(static () => IsSaid("服だけ"));
        visitor.Wait(2);
        visitor.Picture("lesson");
        visitor.Listen(static () => IsSaid("かわいい"));
        visitor.Listen(static () => !IsSaid("かわいい"));
        visitor.Wait(1);
        visitor.Picture("status");

        visitor.Tap("GloveSlot");
        visitor.WaitUntil(() => Visitor.IsReady("ChangeButton"), "the list of gear");
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture("list");
        var cells = World.FindAll<BattleItemGridItem>().ToList();
        visitor.Tap(cells.First(static cell => cell.Object.Name == "cell2").Object);
        visitor.Wait(0.5f);
        visitor.Picture("chosen");
        // The way home asks as the arrow back does, and leaves everything as it is for whoever stays.
        foreach (var leave in new Action[] { () => visitor.Tap("homeButton"), () => visitor.Tap(45, 603) })
        {
            leave();
            visitor.WaitUntil(static () => Visitor.IsReady("CancelButton"), "the question");
            visitor.Picture("leaving");
            visitor.Tap("CancelButton");
            visitor.Wait(1);
        }
        visitor.Tap("ChangeButton");
        visitor.WaitUntil(() => Visitor.IsReady("RecommendButton"), "the stage");
        visitor.Wait(0.4f);
        visitor.Picture("changed");
        visitor.Wait(1.5f);
        visitor.Tap("RecommendButton");
        visitor.Wait(0.4f);
        visitor.Picture("recommended");
        visitor.Wait(2);
        visitor.WaitUntil(() => Visitor.IsReady("LookButton"), "the outfit");

        visitor.Tap("EffectsButton");
        visitor.Await<PassiveEffectListPopupScene>();
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture("effects");
        visitor.Tap(World.FindAll<PassiveEffectThumbnail>().Where(static effect => effect.buttonBase.Object.ActiveInHierarchy && effect.buttonBase.isInteractable).MinBy(static effect => PointerScript.PlaceOf(effect.Object).Y)!.Object);
        visitor.Wait(1);
        visitor.Picture("effects-lowest");
        visitor.Tap(568, 30);
        visitor.Wait(1);
        visitor.Tap(World.FindAll<PassiveEffectListItem>().First().Object.GetAllBelow<EquipEquipmentViewItem>()[0].Object);
        visitor.Await<BattleItemDetailPopupScene>();
        visitor.Wait(0.7f);
        visitor.Picture("effects-piece");
        World.Find<BattleItemDetailPopupScene>()!.Close();
        visitor.Wait(1);
        visitor.Picture("effects-again");
        visitor.Tap(World.FindAll<PassiveEffectListItem>().First().Object.GetAllBelow<EquipEquipmentViewItem>()[0].Object);
        visitor.Await<BattleItemDetailPopupScene>();
        visitor.Wait(0.7f);
        World.Find<BattleItemDetailPopupScene>()!.OnClickRight();
        visitor.Await<EquipItemEnhanceScene>();
        visitor.Wait(2);
        visitor.Picture("effects-enhance");
        World.Find<EquipItemEnhanceScene>()!.OnClickBackButton();
        visitor.WaitUntil(() => Visitor.IsReady("LookButton"), "the outfit again");
        visitor.Wait(0.5f);
        visitor.Picture("effects-left");

        visitor.Tap("LookButton");
        visitor.WaitUntil(() => Visitor.IsReady("TopsTab"), "the fitting room");
        visitor.Tap("TopsTab");
        visitor.WaitForLoading();
        var place = PointerScript.PlaceOf(World.FindAll<BattleItemGridItem>().Last(static cell => cell.Object.Name == "cell3").Object);
        visitor.Tap(place.X, place.Y);
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture("look");
        visitor.Tap("TakeLookButton");
        visitor.WaitUntil(() => Visitor.IsReady("LookButton"), "the stage again");
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
    }

    static bool IsSaid(string words) => World.FindAll<Text>().Any(text => text.Object.ActiveInHierarchy && text.Value.Contains(words, StringComparison.Ordinal));
}

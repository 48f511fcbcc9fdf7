/*
 * Goes through the gear screens as a player would, mostly by taps, with a picture at each stage.
 * Run opens the list, looks at the filter and sort popup and leaves it by cancelling, so that the
 * list is not changed for what follows. Sell then removes five pieces and must bring the list back
 * to its normal mode, and Enhance feeds five others to the forge. Both compare the player's data
 * before and after.
 */
using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Gear;

/// <summary>The shelves, the sale and the forge, from the first tap to the last blow.</summary>
public sealed class GearStop : Stop
{
    public override string Name => "gear";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        Managers.Get<SceneManager>().ChangeScene<EquipItemListScene>();
        var screen = visitor.Await<EquipItemListScene>();
        visitor.WaitUntil(() => Visitor.IsReady("SellButton"), "the shelves");
        visitor.Wait(2);
        visitor.Picture("list");

        visitor.Tap("SortButton");
        visitor.Wait(1.5f);
        visitor.Picture("filter");
        visitor.Tap(150, 488);
        visitor.Wait(0.5f);
        visitor.Picture("sort");
        if (World.Find<EquipItemSortFilterPopupScene>() is { } popup) popup.OnCancel();
        visitor.Wait(1);

        Sell(visitor, screen);
        Enhance(visitor);
    }

    static void Sell(Visitor visitor, EquipItemListScene screen)
    {
        visitor.Tap("SellButton");
        visitor.Wait(1);
        // Marks five pieces in one row, at x 100, 233, 366, 499 and 632. A change of the list's
        // layout moves them away from these points.
        for (var i = 0; i < 5; i++) visitor.Tap(100 + i * 133, 260);
        visitor.Wait(1);
        visitor.Picture("choosing");
        // Copies the ids, so the comparison after the sale does not depend on the live list.
        var owned = MyUserData.Instance!.userBattleItems.ConvertAll(static item => item.id);
        visitor.Tap("SellAllButton");
        visitor.Wait(1.5f);
        visitor.Picture("question");
        visitor.Tap("OkButton");
        visitor.Wait(0.5f);
        // A second question comes only for some selections, so it is answered only if it is there.
        if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
        visitor.WaitUntil(() => Visitor.IsReady("CloseButton"), "the coins");
        visitor.Wait(1.5f);
        visitor.Picture("sold");
        visitor.Tap("CloseButton");
        visitor.Wait(1);
        // Counts old ids that are missing now, so pieces gained meanwhile would not hide a loss.
        if (owned.Except(MyUserData.Instance!.userBattleItems.Select(static item => item.id)).Count() != 5) throw new TourException("Five pieces should be gone.");
        visitor.Tap("StopButton");
        visitor.Wait(1);
        if (screen.controller.mode != EquipItemListItem.Mode.ItemList) throw new TourException("The sale did not end.");
    }

    static void Enhance(Visitor visitor)
    {
        var gear = MyUserData.Instance!.userBattleItems.First(static item => !item.IsMaxLevel());
        var level = gear.level;
        BattleItemDetailPopupScene.OnPopupClickEnhance(gear);
        visitor.Await<EquipItemEnhanceScene>();
        visitor.WaitUntil(() => Visitor.IsReady("FirePlace0"), "the forge");
        visitor.Wait(1);
        visitor.Picture("forge");
        visitor.Tap("FirePlace0");
        visitor.Wait(1);
        // The materials lie at x 410, 538, 666, 794 and 922.
        for (var i = 0; i < 5; i++) visitor.Tap(410 + i * 128, 222);
        visitor.Wait(1);
        visitor.Picture("materials");
        visitor.Tap("FireButton");
        visitor.Wait(1);
        visitor.Picture("fire");
        visitor.Tap("EnhanceButton");
        visitor.Wait(1);
        // The warning depends on the chosen materials; without it the show starts straight away.
        if (Visitor.IsReady("OkButton"))
        {
            visitor.Picture("warning");
            visitor.Tap("OkButton");
        }
        visitor.Await<EquipItemEnhanceRenderingScene>();
        visitor.Wait(1.3f);
        visitor.Picture("blow");
        visitor.Wait(1.2f);
        visitor.Picture("result");
        // Nothing is tapped here: the show has to close by itself.
        visitor.WaitUntil(() => World.Find<EquipItemEnhanceRenderingScene>() == null, "the show ends");
        visitor.WaitUntil(() => Visitor.IsReady("FirePlace0"), "the forge again");
        visitor.Wait(0.5f);
        // The piece must still exist and its points must have grown, while the level may stay.
        // From level 3 with 100 points, level 3 with 120 passes and level 3 with 100 throws.
        if (MyUserData.Instance!.userBattleItems.Find(item => item.id == gear.id) is not { } after || after.levelExperiencePoint <= gear.levelExperiencePoint || after.level < level)
            throw new TourException("The fire has done nothing.");
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => World.Find<EquipItemEnhanceScene>() == null, "the forge closes");
        visitor.Wait(1);
    }
}

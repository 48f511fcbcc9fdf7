/*
 * Opens two gear popups directly with prepared data, without going through the shelves.
 */
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Gear;

/// <summary>The short question before a sale, and what an exchange has brought.</summary>
public sealed class GearPopupsStop : Stop
{
    public override string Name => "gear-popups";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var gear = MyUserData.Instance!.userBattleItems.Take(7).ToList();
        var sold = 0;
        // The callback only counts, so no gear is sold here. The count is read after the popup has
        // gone and must be exactly one.
        EquipItemSellPopup.Open(new EquipItemSellPopupParam(MyUserData.Instance.user.coin, gear), () => sold++);
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture("sell");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => World.Find<EquipItemSellPopup>() == null, "the question goes");
        if (sold != 1) throw new TourException($"answered {sold} times");
        // The overflow warning is passed in by hand, so the player's gear need not really be full.
        CollectionReceiveSuccessPopup.Open(new CollectionReceivePopupParam(new ProductDataWithAmount(Product.Type.BattleItem, gear[0].battleItemId, 1, null), 1, Product.WarnType.BattleItemOverflow));
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
    }
}

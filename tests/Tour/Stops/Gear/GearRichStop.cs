/*
 * Fills the purse to one coin below its limit, sells a cheap piece through the list's controller
 * and expects the purse to stand exactly at the limit afterwards.
 */
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Home;
using Prize = Halvo.Server.Prize;

namespace Tour.Stops.Gear;

/// <summary>A sale that a full purse cannot hold: the window says where the rest goes, and there it is.</summary>
public sealed class GearRichStop : Stop
{
    public override string Name => "gear-rich";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var limit = MasterData.Constant.MAX_USER_COIN_AMOUNT;
        // With a limit of 1000 and 200 coins, 799 are given, which makes 999.
        visitor.Game!.Server!.Developer.Give(new Prize(Product.Type.Coin, limit - (int)MyUserData.Instance!.user.coin - 1, 1));
        // The coins were given on the server; the list and its question need them in the client's
        // data too.
        var reload = Services.Get<UserService>().Userinfo();
        visitor.WaitUntil(() => reload.IsCompleted, "the coins");
        visitor.Change<EquipItemListScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("SellButton"), "the shelves");
        // A price of 1 would just fill the purse. From 2 upwards something is left over, which is
        // the case wanted here.
        var cheap = MyUserData.Instance!.userBattleItems.First(static item => item.IsSellable() && item.battleItemData is { rarity: < 3, priceForSell: > 1 });
        World.Find<EquipItemListScene>()!.controller.OnPopupClickSell(cheap);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Picture("question");
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("CloseButton"), "the sale");
        visitor.Wait(0.5f);
        if (MyUserData.Instance!.user.coin != limit) throw new TourException($"{MyUserData.Instance.user.coin} coins");
    }
}

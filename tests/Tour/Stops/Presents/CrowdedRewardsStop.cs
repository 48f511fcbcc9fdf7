using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Presents;

/// <summary>As much at once as ever comes: everything fits, and the button can be pressed.</summary>
public sealed class CrowdedRewardsStop : Stop
{
    public override string Name => "rewards-crowded";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        List<ProductDataWithAmount> rewards =
        [
            new(Product.Type.Stone, 20, 1, null), new(Product.Type.Stone, 50, 1, null), new(Product.Type.Coin, 2000, 1, null),
            .. Enumerable.Range(1, 6).Select(static soul => new ProductDataWithAmount(Product.Type.Soul, 3 * soul, 5 * soul, null)),
        ];
        MissionMultiReceiveRewardPopup.Open(new MissionMultiReceiveRewardPopupParam(new UserMissionMultiReceiveRewardResponse { receivedUserMissionIds = [1, 2, 3], warnTypes = [] }, rewards, null));
        Take(visitor, "missions");
        var icons = World.FindAll<ItemThumbnailWithAmount>().Count(static icon => icon.Object.ActiveInHierarchy);
        if (icons != 3) throw new TourException($"three kinds of things, and {icons} icons");
        Close(visitor);

        var gifts = Enumerable.Range(0, 20).Select(static i => new UserGiftData { id = i, productType = Product.Type.Soul, productNumber = 1 + i % 20, amount = 10 * i + 1 }).ToList();
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
            .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<PresentBoxReceiveSuccessPopup>(),
                new PresentBoxReceivePopupParam(gifts, gifts.ConvertAll(static gift => gift.id), [Product.WarnType.CoinOverflow, Product.WarnType.BattleItemOverflow, Product.WarnType.Expired])).Open();
        Take(visitor, "presents");
        Close(visitor);
    }

    static void Take(Visitor visitor, string name)
    {
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the popup");
        visitor.WaitForLoading();
        visitor.Wait(0.5f);
        visitor.Picture(name);
    }

    static void Close(Visitor visitor)
    {
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => World.Find<GeneralPopup>() == null, "it closes");
    }
}

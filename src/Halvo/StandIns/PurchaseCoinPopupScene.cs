using System;
using System.Collections;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Changes stones into coins in a plain popup.</summary>
public sealed class PurchaseCoinPopupScene : SceneRoot
{
    public static void Open(SceneManager sceneManager, Action? onClose) => ScriptRunner.StartCoroutine(Exchange(onClose));

    static IEnumerator Exchange(Action? onClose)
    {
        var rows = MasterData.exchangestonetocoins.ToList();
        var chosen = new PlainChoice("コイン購入", rows.Select(row => $"コイン{row.coin + row.bonusCoin:#,0}・ストーン{row.stone}"));
        yield return chosen.Wait();
        if (chosen.Index >= 0)
        {
            var row = rows[chosen.Index];
            if (row.stone > MyUserData.Instance!.stoneHavingAmount) PopupUtil.ShowAlert("コイン購入", "ストーンが足りません。");
            else yield return Services.Get<ShopService>().Coin(row.id);
        }
        ServiceLocator.Current.GetInstance<GeneralHeader>().SetupCoinAndStone();
        onClose?.Invoke();
    }
}

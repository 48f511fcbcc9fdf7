using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Asks, lets the server do it, and shows what became of the piece.</summary>
public sealed partial class EquipItemEnhanceController
{
    const double FadeSeconds = 0.2;

    [Layout]
    public void OnClickEnhance()
    {
        var forecast = GearForecast.CalcExp(_baseItem, selection.Items);
        if (MyUserData.Instance!.user.coin < forecast.price) PopupUtil.ShowAlert("装備強化", "所持金が不足しています");
        else if (!EquipItemEnhanceConfirmPopupWindow.Open(sceneManager, selection.Items, () => Enhance(forecast.exp))) Enhance(forecast.exp);
    }

    public void Enhance(int exp)
    {
        var before = _baseItem;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserBattleItemService>().Enhance(before.id, [.. selection.Items.Select(static item => item.id)]).OnCompleted(call =>
        {
            wait.Dispose();
            if (!call.Success || isDestroiedObject) return;
            var after = MyUserData.Instance!.userBattleItems.Find(item => item.id == before.id) ?? call.Result!.userBattleItem;
            // What was in the fire is burnt: it is not seen again when the show has ended.
            foreach (var slot in _slots) slot.Setup(null);
            EquipItemEnhanceRenderingScene.Open(sceneManager, new(before, after, exp, () => Refresh(after)));
        });
    }

    /// <summary>The same forge goes on with the stronger piece.</summary>
    void Refresh(UserBattleItemData after)
    {
        if (isDestroiedObject) return;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Fade(0).Call(() =>
        {
            DeselectItems();
            Setup(after, null);
            UpdateList();
        }).Append(Fade(1)).OnEnd(wait.Dispose);
    }

    Sequence Fade(float alpha)
    {
        var fading = new Sequence().Wait(FadeSeconds);
        foreach (var group in _itemCanvasGroups) fading.Join(group.FadeTo(alpha, FadeSeconds));
        return fading;
    }
}

using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A poster, and where it leads: a page, a screen, or one of the gachas of this stall.</summary>
public sealed class EventBannerItem : BaseScript, IUiComponent
{
    const string AddressBegin = "<url>";
    const string AddressEnd = "</url>";

    readonly PictureSlot picture = new();

    [Layout] Image banner = null!;

    [Inject] ComicTransition comicTransition = null!;

    BannerData? data;

    public void Setup(BannerData data)
    {
        // A picture that did not come is asked for again.
        if (this.data?.id == data.id && (picture.isLoading || banner.Enabled)) return;
        this.data = data;
        picture.Load(ct => data.LoadAsync(Object, ct), sprite =>
        {
            if (sprite != null) banner.ReplaceSprite(sprite);
            banner.Enabled = sprite != null;
        });
    }

    [Layout]
    public void OnClickBanner()
    {
        if (data is not { link.Length: > 0 }) return;
        if (data.link.Contains(AddressBegin))
        {
            HalvoSceneChanger.Instance.OpenURL(data.link.Replace(AddressBegin, "").Replace(AddressEnd, ""));
            return;
        }
        var mark = data.link.IndexOf('?');
        var (screen, param) = mark < 0 ? (data.link, null) : (data.link[..mark], data.link[(mark + 1)..]);
        if (param != null && screen == nameof(GachaTopScene) && sceneManager.GetActiveScene<GachaTopScene>() is { } top) Choose(top, param);
        else HalvoSceneChanger.Instance.ComicTransition(comicTransition, "Halvo." + screen, param, null);
    }

    /// <summary>The stall is open already: it turns to the gacha.</summary>
    static void Choose(GachaTopScene top, string param)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        HalvoSceneChanger.GetParamAsyncForGachaScene(param, null).OnCompleted(found =>
        {
            wait.Dispose();
            if (found.Success && found.Result is GachaTopScene.Param { gachaId: var id } && GachaData.Get(id) is { } gacha)
            {
                top.InitWithParam(id);
                top.OnSelectGachaType(gacha.contentType);
                return;
            }
            if (found.Exception is HalvoSceneChangeException why) PopupUtil.ShowAlert(why.title ?? "エラー", why.Message);
            else PopupUtil.ShowAlert("エラー", "ガチャの指定に誤りがあります。");
        });
    }

    protected override void Format()
    {
        picture.Dispose();
        data = null;
        base.Format();
    }
}

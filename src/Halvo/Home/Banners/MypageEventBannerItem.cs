using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One picture of the banner strip, and where it leads.</summary>
public sealed class MypageEventBannerItem : BaseScript, IUiComponent
{
    const string AddressBegin = "<url>";
    const string AddressEnd = "</url>";

    [Layout] Image banner = null!;

    [Inject] ComicTransition comicTransition = null!;

    CancellationToken? ct;
    BannerData? data;

    /// <summary>Whether taps count.</summary>
    public bool Interactable { get; set; }

    public UiRect cachedRectTransform => Rect;

    public void Setup(BannerData data)
    {
        if (this.data?.id == data.id) return;
        ct?.Cancel();
        var token = ct = new CancellationToken();
        this.data = data;
        data.LoadAsync(Object, token).OnCompleted(load =>
        {
            if (load.Success && load.Result is { } picture && !token.IsCancellationRequested) banner.ReplaceSprite(picture.AssetObject);
        });
    }

    [Layout]
    public void OnClickBanner()
    {
        if (!Interactable || data is not { link.Length: > 0 }) return;
        if (data.link.Contains(AddressBegin))
        {
            HalvoSceneChanger.Instance.OpenURL(data.link.Replace(AddressBegin, "").Replace(AddressEnd, ""));
            return;
        }
        var parts = data.link.Split('?');
        HalvoSceneChanger.Instance.ComicTransition(comicTransition, "Halvo." + parts[0], parts.Length > 1 ? parts[1] : null, null);
    }

    /// <summary>What did not arrive in time is asked for again at the next showing.</summary>
    protected override void Format()
    {
        ct?.Cancel();
        ct = null;
        data = null;
        base.Format();
    }
}

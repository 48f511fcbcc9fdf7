using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// A strip of banners that pages by itself and follows the finger. Three views are enough for any number of them: the next one comes in
/// from the left over the present one, which in turn can be pulled away to the left from the one before it.
/// </summary>
public sealed partial class MypageEventBannerController : BaseScript, IFollowsClock
{
    const float DisplayTime = 5;
    const float MoveSpeedRate = 0.5f;
    const float BannerWidth = 487;

    [Layout] MypageEventBannerItem prev = null!;
    [Layout] MypageEventBannerItem current = null!;
    [Layout] MypageEventBannerItem next = null!;
    [Layout] UiRect indicatorRoot = null!;
    [Layout] Sprite indicatorOn = null!;
    [Layout] Sprite indicatorOff = null!;
    [Layout] Banner.LocationType locationType = Banner.LocationType.Mypage;

    readonly List<Image> indicators = [];
    readonly List<BannerData> banners = [];

    CanvasGroup? rootCanvas;
    Tween? scrollTweening;
    Moving moving;
    float timer;
    bool isReady;

    enum Moving { None, Next, Current }

    [Inject] public ButtonManager buttonManager { get; private set; } = null!;

    public bool autoScroll { get; set; }

    /// <summary>Which banner is shown; one beyond either end is the one at the other end.</summary>
    public int index
    {
        get;
        set
        {
            ShowIndicator(field, indicatorOff);
            field = value >= banners.Count ? 0 : value < 0 ? banners.Count - 1 : value;
            ShowIndicator(field, indicatorOn);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        rootCanvas = Object.GetAbove<CanvasGroup>();
    }

    /// <summary>What is over is no longer advertised. A strip that moves is not taken from under the finger.</summary>
    public bool FollowClock(DateTime now)
    {
        if (BannerData.FindOpen(locationType).SequenceEqual(banners)) return true;
        if (isDragging || moving != Moving.None) return false;
        Fill();
        return true;
    }

    protected override void Init()
    {
        base.Init();
        Fill();
    }

    void Fill()
    {
        banners.Clear();
        banners.AddRange(BannerData.FindOpen(locationType));
        Object.Active = banners.Count > 0;
        if (banners.Count == 0) return;
        CreateIndicator(banners.Count);
        index = 0;
        timer = 0;
        moving = Moving.None;
        SetPosition();
        autoScroll = true;
    }

    /// <summary>A strip that is hidden under the finger must not leave the game without taps.</summary>
    protected override void Format()
    {
        EndDragging();
        scrollTweening?.Kill();
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (!isReady && rootCanvas is not { Alpha: not 1 })
        {
            isReady = true;
            prev.Interactable = current.Interactable = next.Interactable = true;
        }
        if (isDragging || !autoScroll || banners.Count < 2) return;
        timer += Time.Delta;
        if (timer > DisplayTime) ScrollNext();
    }

    void CreateIndicator(int count)
    {
        for (var i = indicators.Count; i < count; i++)
        {
            var place = new SceneObject("Indicator", indicatorRoot.Object);
            var element = place.Add<LayoutElement>();
            (element.MinWidth, element.MinHeight) = (27, 34);
            var dot = new SceneObject("Image", place).Add<Image>();
            dot.Touchable = false;
            indicators.Add(dot);
        }
        for (var i = 0; i < indicators.Count; i++)
        {
            indicators[i].Object.Parent!.Active = i < count;
            ShowIndicator(i, indicatorOff);
        }
    }

    void ShowIndicator(int i, Sprite picture)
    {
        if (i < 0 || i >= indicators.Count) return;
        indicators[i].ReplaceSprite(picture);
        indicators[i].SetNativeSize();
    }

    void SetPosition()
    {
        prev.Rect.X = current.Rect.X = 0;
        next.Rect.X = -BannerWidth;
        SetData();
    }

    void SetData()
    {
        var count = banners.Count;
        prev.Setup(banners[(index + count - 1) % count]);
        current.Setup(banners[index]);
        next.Setup(banners[(index + 1) % count]);
    }

    void ScrollNext()
    {
        SoundData.Play(SoundData.CommonSe.BannerNext);
        SetPosition();
        Slide(Moving.Next, next, 0, () => index++);
    }

    /// <summary>The rest of the way takes its share of half a second.</summary>
    void Slide(Moving moving, MypageEventBannerItem view, float x, Action? onComplete = null)
    {
        scrollTweening?.Kill();
        this.moving = moving;
        timer = 0;
        scrollTweening = view.Rect.MoveXTo(x, MoveSpeedRate * Math.Abs(x - view.Rect.X) / BannerWidth).Snap().OnComplete(() =>
        {
            onComplete?.Invoke();
            this.moving = Moving.None;
        });
    }
}

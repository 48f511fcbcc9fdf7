using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The posters beside the counter. They turn by themselves once the player has been to a category and back.</summary>
public sealed class EventBannerController : GachaBannerStrip, IFollowsClock
{
    const float DisplayTime = 5;

    [Layout] EventBannerItem prev = null!;
    [Layout] EventBannerItem current = null!;
    [Layout] EventBannerItem next = null!;
    [Layout] Banner.LocationType locationType = Banner.LocationType.Gacha;

    /// <summary>A place may do without them.</summary>
    [Layout] ButtonBase? prevButton = null;
    [Layout] ButtonBase? nextButton = null;

    readonly List<BannerData> banners = [];
    float timer;

    public bool autoScroll { get; set; }

    protected override int Count => banners.Count;

    protected override float Step => 240;

    protected override float Pull => 0.25f;

    public bool FollowClock(DateTime now)
    {
        if (BannerData.FindOpen(locationType).SequenceEqual(banners)) return true;
        if (isDragging) return false;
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
        if (prevButton != null) prevButton.Object.Active = banners.Count > 1;
        if (nextButton != null) nextButton.Object.Active = banners.Count > 1;
        CreateIndicator();
        timer = 0;
        SetPosition();
    }

    protected override void OnUpdate()
    {
        if (isDragging || !autoScroll || Count < 2) return;
        timer += Time.Delta;
        if (timer > DisplayTime) ScrollNext();
    }

    [Layout] public void OnClickNext() => ScrollNext();

    [Layout] public void OnClickPrev() => ScrollPrev();

    public void ScrollNext()
    {
        SoundData.Play(SoundData.CommonSe.BannerNext);
        SetPosition();
        Scroll(1);
    }

    public void ScrollPrev()
    {
        SetPosition();
        Scroll(-1);
    }

    protected override double Seconds(float way) => way / Step * 0.5;

    protected override void Scroll(int way)
    {
        base.Scroll(way);
        timer = 0;
    }

    protected override void SetPosition()
    {
        content.AnchoredPosition = new(-Step, 0);
        EventBannerItem[] views = [prev, current, next];
        for (var i = 0; i < views.Length; i++)
        {
            views[i].Rect.AnchoredPosition = new(i * Step, 0);
            views[i].Setup(banners[GetRoundIndex(index + i - 1)]);
        }
    }
}

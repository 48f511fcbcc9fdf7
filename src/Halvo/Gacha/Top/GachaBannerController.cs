using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The gachas of one category: the chosen one in the middle, its neighbours smaller and grey.</summary>
public sealed class GachaBannerController : GachaBannerStrip
{
    const float FirstX = -234;
    const float NeighbourScale = 0.9f;

    /// <summary>Five, from left to right; the third is the chosen one.</summary>
    [Layout] GachaBannerItem[] banners = [];
    [Layout] ButtonBase prevButton = null!;
    [Layout] ButtonBase nextButton = null!;

    List<GachaData> gachas = [];

    public event Action? onBeginDrag;
    public event Action? onEndDrag;

    /// <summary>The strip stands around another gacha.</summary>
    public event Action? onSetPosition;
    public event Action? onClickChangeButton;

    /// <summary>What the buttons of the screen are about; null while the category has none.</summary>
    public GachaData? current => gachas.Count > 0 ? gachas[index] : null;

    protected override int Count => gachas.Count;

    protected override float Step => 625;

    protected override float Pull => 0.05f;

    public bool IsShowing(List<GachaData> others) => others.Count == gachas.Count && others.TrueForAll(gachas.Contains);

    /// <summary>Takes the list over and sorts it.</summary>
    public void Initialize(List<GachaData> listDatas, GachaData? targetGacha)
    {
        gachas = listDatas;
        Object.Active = gachas.Count > 0;
        if (gachas.Count == 0) return;
        gachas.Sort(static (a, b) => b.sortOrder.CompareTo(a.sortOrder));
        CreateIndicator();
        if (targetGacha != null && gachas.IndexOf(targetGacha) is >= 0 and var found) index = found;
        SetPosition();
    }

    [Layout] public void OnClickPrev() => ScrollPrev();

    [Layout] public void OnClickNext() => ScrollNext();

    public void ScrollPrev() => Change(-1);

    public void ScrollNext() => Change(1);

    public override void OnBeginDrag(Pointer pointer)
    {
        base.OnBeginDrag(pointer);
        if (Count > 1) onBeginDrag?.Invoke();
    }

    public override void OnEndDrag(Pointer pointer)
    {
        base.OnEndDrag(pointer);
        if (Count > 1) onEndDrag?.Invoke();
    }

    protected override double Seconds(float way) => 0.05;

    protected override void SetPosition()
    {
        content.AnchoredPosition = new(-Step, 0);
        for (var slot = 0; slot < banners.Length; slot++)
        {
            var distance = slot - 2;
            banners[slot].Rect.AnchoredPosition = new(slot * Step + FirstX, 0);
            banners[slot].Setup(distance == 0 || Count > 1 ? gachas[GetRoundIndex(index + distance)] : null);
            banners[slot].SetScale(distance == 0 ? 1 : NeighbourScale);
        }
        prevButton.Object.Active = nextButton.Object.Active = Count > 1;
        onSetPosition?.Invoke();
    }

    void Change(int way)
    {
        SoundData.Play(SoundData.GachaSe.GachaMenu);
        onClickChangeButton?.Invoke();
        SetPosition();
        Scroll(way);
    }
}

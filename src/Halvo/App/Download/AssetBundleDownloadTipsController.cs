using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Five pictures of the town's history beside each other; two buttons turn the row.</summary>
public sealed class AssetBundleDownloadTipsController : BaseScript
{
    const double ScrollTime = 0.2;
    const int Center = 2;

    /// <summary>Far left, left, centre, right, far right. Each has the place of the same number.</summary>
    [Layout] AssetBundleDownloadTipsItem[] items = [];

    [Layout] PositionSetting[] settings = [];

    [Layout] CanvasGroup buttonRoot = null!;
    [Layout] ButtonBase prevButton = null!;
    [Layout] ButtonBase nextButton = null!;

    List<TaleMasterData> datas = [];
    Tween? scrollSequence;
    Tween? buttonCanvasTweener;
    int currentIndex;

    public event Action? onSetPosition;

    public int index
    {
        get => currentIndex;
        set => currentIndex = GetRoundIndex(value);
    }

    public sealed class PositionSetting
    {
        [Layout] public Vector2 anchorPosition { get; set; }

        [Layout] public float scale { get; set; } = 1;

        [Layout] public Color color { get; set; } = Color.White;
    }

    public IEnumerator CoInitialize(bool isFirst)
    {
        Debug.Log("AssetBundleDownloadTipsController CoInitialize");
        buttonRoot.Alpha = 0;
        datas = [.. MasterData.talemasters.OrderBy(tale => tale.id)];
        Object.Active = datas.Count > 0;
        if (datas.Count == 0) yield break;
        index = 0;
        SetPosition();
        // A picture that cannot be had is not waited for.
        for (var waited = 0f; !items[Center].image.Enabled && waited < 3; waited += Time.UnscaledDelta) yield return null;
        ShowButton();
    }

    [Layout]
    public void OnClickPrev() => ScrollPrev();

    [Layout]
    public void OnClickNext() => ScrollNext();

    public void ScrollPrev() => Scroll(prevButton, 1);

    public void ScrollNext() => Scroll(nextButton, -1);

    /// <summary>Puts all items at their own places and hands them the tips that belong there now.</summary>
    public void SetPosition()
    {
        for (var i = 0; i < items.Length; i++)
        {
            items[i].cachedRectTransform.AnchoredPosition = settings[i].anchorPosition;
            items[i].cachedRectTransform.LocalScale = new Vector3(settings[i].scale, settings[i].scale, 1);
            if (i == Center || datas.Count > 1) items[i].Setup(datas[GetRoundIndex(index + i - Center)]);
        }
        items[Center].Object.MoveToFront();
        foreach (var button in new[] { prevButton, nextButton })
        {
            button.Object.Active = datas.Count > 1;
            button.SetInteractable(datas.Count > 1);
        }
        onSetPosition?.Invoke();
    }

    public void ShowButton() => FadeButtons(1);

    public void HideButton() => FadeButtons(0);

    public int GetRoundIndex(int idx)
    {
        if (datas.Count == 0) return idx;
        return (idx % datas.Count + datas.Count) % datas.Count;
    }

    /// <param name="button">Rests while the row moves.</param>
    /// <param name="step">1 moves the row to the right.</param>
    void Scroll(ButtonBase button, int step)
    {
        SoundData.Play(SoundData.GachaSe.GachaMenu);
        SetPosition();
        scrollSequence?.Finish();
        button.SetInteractable(false);
        items[Center - step].Object.MoveToFront();
        var sequence = new Sequence();
        for (var i = 0; i < items.Length; i++)
        {
            var target = i + step;
            if (target < 0 || target >= items.Length) continue;
            sequence.Insert(0, items[i].cachedRectTransform.MoveTo(settings[target].anchorPosition, ScrollTime));
            sequence.Insert(0, items[i].cachedRectTransform.ScaleTo(settings[target].scale, ScrollTime));
            sequence.Insert(0, items[i].image.ColorTo(settings[target].color, ScrollTime));
        }
        scrollSequence = sequence.OnComplete(() => button.SetInteractable(true));
        index -= step;
    }

    void FadeButtons(float alpha)
    {
        buttonCanvasTweener?.Finish();
        prevButton.SetInteractable(false);
        nextButton.SetInteractable(false);
        buttonCanvasTweener = buttonRoot.FadeTo(alpha, ScrollTime).OnComplete(() =>
        {
            prevButton.SetInteractable(alpha > 0);
            nextButton.SetInteractable(alpha > 0);
        });
    }
}

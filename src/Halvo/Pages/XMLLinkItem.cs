using System.Collections.Generic;
using Engine;

namespace Halvo.Xml;

/// <summary>Rows with arrows. The page puts a text into each holder and tells its size.</summary>
public sealed class XMLLinkItem : XMLItemBase<XMLLinkItemParam>
{
    public const float TEXT_MARGIN = 8;

    const float ArrowWay = 4;

    [Layout] UiRect[] textItemRoots = [];
    [Layout] LayoutElement[] layoutElements = [];
    [Layout] UiRect[] arrowItemRoots = [];

    Sequence? sequence;

    public IReadOnlyList<UiRect> textItemRootList => textItemRoots;

    public void SetActive(int index, bool enable) => textItemRoots[index].Object.Active = arrowItemRoots[index].Object.Active = enable;

    public void SetLayoutElement(int index, float width, float height) => (layoutElements[index].PreferredWidth, layoutElements[index].PreferredHeight) = (width, height);

    public void SetRectTransformHeight(float height) => SetItemMaxHeight(height + TEXT_MARGIN);

    /// <summary>All arrows point again and again.</summary>
    public void PlayArrowIconAnimation()
    {
        KillTween();
        sequence = new Sequence();
        foreach (var arrow in arrowItemRoots)
        {
            if (!arrow.Object.Active) break;
            sequence.Insert(0, arrow.MoveXTo(arrow.X + ArrowWay, 0.6).Ease(Ease.InOutSine));
        }
        sequence.Loops();
    }

    public void KillTween()
    {
        sequence?.Kill();
        sequence = null;
        foreach (var arrow in arrowItemRoots) arrow.AnchoredPosition = arrow.AnchoredPosition with { X = 0 };
    }

    public override void OnWillReturn()
    {
        KillTween();
        base.OnWillReturn();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < textItemRoots.Length; i++) SetActive(i, false);
    }
}

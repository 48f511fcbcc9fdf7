using System.Numerics;
using Engine;
using Halvo.Xml;

namespace Halvo;

/// <summary>A question, and the answer folded below it.</summary>
public sealed class HelpListItem : ResizableScrollListItem<HelpListItemData>
{
    const float Width = 700, SingleLine = 72, TwoLines = 108, BodyMargin = 58;
    const int LongestLine = 19;

    [Layout] Image subject = null!;
    [Layout] Sprite closedSprite = null!;
    [Layout] Sprite openSprite = null!;
    [Layout] Text titleText = null!;
    [Layout] Text mark = null!;
    [Layout] Image isOpenImage = null!;
    [Layout] Sprite openIconSprite = null!;
    [Layout] Sprite closeIconSprite = null!;
    [Layout] UiRect bodyRoot = null!;
    [Layout] XMLPageView page = null!;

    HelpListItemData? written;

    float SubjectHeight => data?.categoryData.title.Length > LongestLine ? TwoLines : SingleLine;

    public override Vector2 OnUpdateSize() => new(Width, SubjectHeight + (data == null ? 0 : (data.bodySize + BodyMargin) * data.bodyScale));

    /// <summary>Writes the answer and measures it.</summary>
    public void WriteBody()
    {
        if (written == data || data == null) return;
        written = data;
        var own = data;
        // Pictures are only fetched for what can be seen.
        bodyRoot.Object.Active = true;
        page.Show(own.categoryData.body).OnCompleted(_ =>
        {
            if (this.IsGone() || written != own) return;
            // Closed before its pictures came: the next opening fetches them again.
            if (!page.Object.ActiveInHierarchy) written = null;
            if (written == null || own.bodySize == page.Rect.Height) return;
            Measure(own);
            // Pictures come later than texts, and the row has to grow for them.
            (scrollList as HelpList)?.OnGrow(this);
        });
        if (own.bodySize == 0) Measure(own);
        else bodyRoot.Height = own.bodySize + BodyMargin + 6;
    }

    /// <summary>Called again for each step of an opening.</summary>
    public void Show()
    {
        var shown = data!;
        titleText.Value = shown.categoryData.title;
        subject.Rect.Height = SubjectHeight - 2;
        subject.Sprite = shown.isOpen ? openSprite : closedSprite;
        mark.Color = shown.isOpen ? Const.HalvoAlert : Color.Parse("#7A45E0");
        isOpenImage.Sprite = shown.isOpen ? closeIconSprite : openIconSprite;
        bodyRoot.Y = -SubjectHeight + 14;
        bodyRoot.LocalScale = new Vector3(1, shown.bodyScale, 1);
        bodyRoot.Object.Active = shown.bodyScale > 0;
        if (shown.isOpen) WriteBody();
    }

    void Measure(HelpListItemData own)
    {
        own.bodySize = page.Rect.Height;
        bodyRoot.Height = own.bodySize + BodyMargin + 6;
    }

    protected internal override void OnDidUpdateData()
    {
        Show();
        base.OnDidUpdateData();
    }

    protected override void OnWillClearData()
    {
        if (written != null) page.Clear();
        written = null;
        base.OnWillClearData();
    }

    [Layout] void OnClickTitleButton() => (scrollList as HelpList)?.Toggle(this);
}

using System.Collections.Generic;
using System.Numerics;
using Ardun;
using Engine;

namespace Halvo.Xml;

/// <summary>A whole page in a column: news, mail and help put it into their windows.</summary>
public sealed class XMLPageView : Component, IUiComponent
{
    [Layout] XMLItemManager itemManager = null!;

    /// <summary>Height of the rows of links.</summary>
    [Layout] float linkRowHeight = 44;

    [Layout] Color textColor = Const.HalvoWhite;

    readonly List<UiRect> parts = [];

    /// <summary>Replaces what is shown. The view is as high as the page when the operation has ended; texts are there at once.</summary>
    public Operation Show(string page)
    {
        Clear();
        var updates = new List<Operation>();
        foreach (var item in XMLTransfer.ToRichText(page)) updates.Add(Add(item));
        Arrange();
        return Operation.WaitAll(updates).OnCompleted(_ =>
        {
            if (!this.IsGone()) Arrange();
        });
    }

    public void Clear()
    {
        // Rows of links lend their holders.
        foreach (var text in Object.GetAllBelow<XMLTextItem>()) text.Object.SetParent(Object);
        parts.Clear();
        itemManager.ReturnAll();
    }

    Operation Add(XMLItemBaseParam item) => item switch
    {
        XMLTextItemParam text => AddText(text),
        XMLImageItemParam image => Place(itemManager.Obtain<XMLImageItem, XMLImageItemParam>(image)!, image),
        XMLLinkItemParam link => AddLinks(link),
        _ => Operation.Completed,
    };

    Operation AddText(XMLTextItemParam param)
    {
        var item = itemManager.Obtain<XMLTextItem, XMLTextItemParam>(param)!;
        item.text.Color = textColor;
        return Place(item, param);
    }

    Operation Place<T>(XMLItemBase<T> part, T param) where T : XMLItemBaseParam
    {
        parts.Add(part.Rect);
        return part.UpdateItemAnsync(param, Rect.Width);
    }

    Operation AddLinks(XMLLinkItemParam links)
    {
        var item = itemManager.Obtain<XMLLinkItem, XMLLinkItemParam>(links)!;
        var update = Place(item, links);
        var highest = 0f;
        for (var i = 0; i < item.textItemRootList.Count; i++)
        {
            item.SetActive(i, i < links.paramList.Count);
            if (i >= links.paramList.Count) continue;
            var row = itemManager.Obtain<XMLTextItem, XMLTextItemParam>(links.paramList[i])!;
            row.Object.SetParent(item.textItemRootList[i].Object);
            row.Rect.AnchoredPosition = Vector2.Zero;
            row.UpdateItemAnsync(links.paramList[i], Rect.Width);
            item.SetLayoutElement(i, row.text.PreferredWidth + 1, linkRowHeight);
            highest = System.Math.Max(highest, row.text.PreferredHeight);
        }
        item.SetRectTransformHeight(System.Math.Max(highest, linkRowHeight));
        item.PlayArrowIconAnimation();
        return update;
    }

    void Arrange()
    {
        var y = 0f;
        foreach (var part in parts)
        {
            part.AnchoredPosition = new Vector2(0, -y);
            y += part.Height;
        }
        Rect.SizeDelta = Rect.SizeDelta with { Y = y };
    }
}

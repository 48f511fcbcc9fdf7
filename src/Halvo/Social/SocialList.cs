using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Posts, mails, friends or teams, and what is said when there are none.</summary>
public sealed class SocialList : ResizableScrollList<SocialRowData>
{
    [Layout] SocialRow itemTemplate = null!;
    [Layout] Text hint = null!;

    (float Top, float Height)? whole;

    /// <param name="rows">Take the place of all before.</param>
    /// <param name="hintWhenEmpty">What the player can do about it.</param>
    /// <param name="fromEnd">The last row is seen first.</param>
    public void Show(IEnumerable<SocialRowData> rows, string hintWhenEmpty, bool fromEnd = false)
    {
        ClearData();
        Append(rows.Select(Prepare));
        scrollRect.StopMovement();
        scrollRect.VerticalPosition = fromEnd ? 0 : 1;
        RebuildLayout();
        hint.Value = hintWhenEmpty;
        hint.Object.Active = itemsData.Count == 0;
    }

    /// <summary>Below the others, and seen if the end was.</summary>
    public void Add(IEnumerable<SocialRowData> rows)
    {
        Append(rows.Select(Prepare));
        hint.Object.Active = false;
        scrollRect.VerticalPosition = 0;
        RebuildLayout();
    }

    /// <summary>Leaves room above or below for somewhere to type.</summary>
    public void SetRoom(float above, float below)
    {
        whole ??= (Rect.AnchoredPosition.Y, Rect.SizeDelta.Y);
        Rect.SetAnchoredPositionY(whole.Value.Top - above);
        Rect.SetSizeDeltaY(whole.Value.Height - above - below);
    }

    public void AddBelow(IEnumerable<SocialRowData> rows) => Append(rows.Select(Prepare));

    /// <summary>Above the others, which stay where they are.</summary>
    public void AddAbove(List<SocialRowData> rows)
    {
        if (rows.Count > 0) InsertAtWithOffset(0, rows.Select(Prepare), new(rows.Count, 0, 0, true));
    }

    public void Remove(long id)
    {
        for (var i = itemsData.Count - 1; i >= 0; i--)
            if (itemsData[i].data.id == id) RemoveAt(i, 1);
    }

    SocialRowData Prepare(SocialRowData row) => row with { itemPrefab = itemTemplate.Object };
}

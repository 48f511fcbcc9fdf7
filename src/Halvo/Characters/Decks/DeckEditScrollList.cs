using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>The cards below the deck.</summary>
public sealed class DeckEditScrollList : ScrollList<SkillCardListItemParam>
{
    public IEnumerable<DeckEditSkillCardListItem> items => Items.Cast<DeckEditSkillCardListItem>().Where(static item => item.dataIndex != null);

    public void Show(IReadOnlyCollection<SkillCardListItemParam> cards)
    {
        Clear(false);
        Append(cards);
        // Few cards lie at the left, too.
        Content.Width = MathF.Max(Content.Width, scrollRect.Rect.Width);
    }

    public void UpdateListItems()
    {
        foreach (var item in items.ToList()) item.UpdateData(item.dataIndex!.Value, item.data!);
    }
}

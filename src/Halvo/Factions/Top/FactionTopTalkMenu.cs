using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>What can be talked about, one below the other.</summary>
public sealed class FactionTopTalkMenu : BaseScript
{
    /// <summary>Only for the heads of a faction.</summary>
    const int Executive = 2;

    [Layout] FactionTopTalkButton[] buttons = [];

    Vector2[]? places;

    public IEnumerable<ShowHideTween> parts => buttons.Where(static button => button.Object.Active).Select(static button => button.showHide);

    public void Select(int chosen)
    {
        foreach (var (i, button) in buttons.Index()) button.SetSelect(i == chosen);
    }

    /// <summary>Those above a missing one move down to the others.</summary>
    public void Setup(bool isExecutive)
    {
        places ??= [.. buttons.Select(static button => button.Rect.AnchoredPosition)];
        buttons[Executive].Object.Active = isExecutive;
        var place = places.Length;
        foreach (var button in buttons.Reverse())
            if (button.Object.Active) button.Rect.AnchoredPosition = places[--place];
    }
}

using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Up to three choices; a tap closes the popup.</summary>
public sealed class PopupContentChangeDisplay : PopupCustomContentBase<GeneralPopup>
{
    [Layout] List<GenericButton> buttons = [];

    /// <summary>From 1; null if the popup was closed in another way.</summary>
    public int? selectedIndex { get; private set; }

    public override void InitWithParam(object popupParam)
    {
        var choices = ((PopupContentChangeDisplayParam)popupParam).choices;
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].Object.Active = i < choices.Count;
            if (i < choices.Count) buttons[i].text = choices[i];
        }
    }

    [Layout]
    void OnClickButton(int number)
    {
        selectedIndex = number;
        popup.Close();
    }
}

public sealed record PopupContentChangeDisplayParam(List<string> choices);

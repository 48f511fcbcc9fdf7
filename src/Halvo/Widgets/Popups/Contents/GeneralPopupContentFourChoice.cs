using Engine;

namespace Halvo;

/// <summary>Up to four buttons; the one that is tapped closes the popup.</summary>
public sealed class GeneralPopupContentFourChoice : PopupCustomContentBase<GeneralPopup>
{
    [Layout] GenericButton[] buttons = [];

    /// <summary>1 to 4, or what the parameter said if the popup was closed in another way.</summary>
    public int chosenIndex { get; private set; }

    public override void InitWithParam(object popupParam)
    {
        var param = (GeneralPopupContentFourChoiceParam)popupParam;
        for (var i = 0; i < buttons.Length; i++)
        {
            var title = i < param.titles.Length ? param.titles[i] : "";
            buttons[i].text = title;
            buttons[i].Object.Active = title != "";
        }
        chosenIndex = param.chosenIndex;
    }

    [Layout] public void OnClickFirstButton() => Choose(1);

    [Layout] public void OnClickSecondButton() => Choose(2);

    [Layout] public void OnClickThirdButton() => Choose(3);

    [Layout] public void OnClickFourthButton() => Choose(4);

    void Choose(int index)
    {
        chosenIndex = index;
        popup.Close();
    }
}

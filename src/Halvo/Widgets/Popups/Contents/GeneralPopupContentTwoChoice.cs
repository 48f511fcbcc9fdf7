/*
 * Labels two buttons from the parameter and remembers which one was tapped, for the popup's owner
 * to read through GetChoiceType.
 */
using Engine;

namespace Halvo;

/// <summary>Two buttons, either of which closes the popup.</summary>
public sealed class GeneralPopupContentTwoChoice : PopupCustomContentBase<GeneralPopup>
{
    [Layout] GenericButton leftButton = null!;
    [Layout] GenericButton rightButton = null!;

    /// <summary>
    /// Starts as the enum's zero value, so None has to stay 0.
    /// </summary>
    ChoiceType choiceType;

    public enum ChoiceType
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    /// <summary>None if the popup was closed in another way.</summary>
    public ChoiceType GetChoiceType() => choiceType;

    public override void InitWithParam(object popupParam)
    {
        // The cast throws for a parameter of another type.
        var param = (GeneralPopupContentTwoChoiceParam)popupParam;
        leftButton.text = param.leftChoice;
        rightButton.text = param.rightChoice;
    }

    [Layout] public void OnClickLeftButton() => Choose(ChoiceType.Left);

    [Layout] public void OnClickRightButton() => Choose(ChoiceType.Right);

    void Choose(ChoiceType choice)
    {
        // Stored before closing, so that the popup's OnClose callback already finds the choice.
        choiceType = choice;
        popup.Close();
    }
}

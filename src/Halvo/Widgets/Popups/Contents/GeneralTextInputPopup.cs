/*
 * Checks the text in the field and switches the popup's OK button to match. InitWithParam fills in
 * the first text and runs the same check, so the button is right before anything is typed.
 */
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>A field to type into. The popup's OK waits for a text that the game can show.</summary>
public class GeneralTextInputPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] protected HalvoInputField inputField = null!;

    /// <summary>Counts the letters.</summary>
    [Layout] Text? remain = null;

    [Layout] Text? errorText = null;

    public string GetCurrentText() => inputField.Text;

    public override void InitWithParam(object popupParam)
    {
        inputField.Text = ((GeneralTextInputPopupParam)popupParam).initilizeText;
        inputField.takesKeys = true;
        // Uses popup, which SetCustomContent assigns before it calls InitWithParam.
        OnInputValueChange();
    }

    [Layout]
    public virtual void OnInputValueChange()
    {
        var text = inputField.Text;
        if (remain != null)
        {
            remain.Value = $"{text.Length}/{inputField.characterLimit}文字";
            // Red starts one letter past the limit; the length alone does not block OK.
            remain.Color = text.Length > inputField.characterLimit ? HouseColours.Red : HouseColours.Ink;
        }
        // Blanks skip the font check, so a text of nothing but one repeated blank is caught
        // separately.
        var isWrong = IsOneBlankRepeated(text) || !text.All(letter => char.IsWhiteSpace(letter) || HalvoFontChecker.HasCharacter(letter));
        if (errorText != null) errorText.Object.Active = isWrong;
        // An empty text shows no error but still keeps OK off.
        popup.SetOkButtonInteractable(text != "" && !isWrong);
    }

    [Layout] public void OnClickCancel() => popup.Close();

    /// <summary>
    /// The test for an empty text must come first, as text[0] would throw.
    /// </summary>
    static bool IsOneBlankRepeated(string text) => text != "" && char.IsWhiteSpace(text[0]) && text.All(letter => letter == text[0]);

    public sealed record GeneralTextInputPopupParam(string initilizeText);
}

/*
 * Shows a message and an input field in a popup and passes the entered text to a callback after
 * OK. InitWithParam fills the fields and keeps the parameter for the tap.
 */
using System;
using Engine;

namespace Halvo;

public sealed record DebugInputPopupContentParam(string message, string defaultValue, TextContent contentType, Action<string>? onClickOkButtonn);

/// <summary>Asks for one text.</summary>
public sealed class DebugInputPopupContent : PopupCustomContentBase<GeneralPopup>
{
    [Layout] HalvoInputField inputField = null!;
    [Layout] Text messageText = null!;

    DebugInputPopupContentParam? _param;

    public override void InitWithParam(object param)
    {
        _param = param as DebugInputPopupContentParam;
        // A parameter of another type becomes null here; the fields stay as they are and OK just
        // closes the popup.
        if (_param == null) return;
        messageText.Value = _param.message;
        inputField.Content = _param.contentType;
        inputField.Text = _param.defaultValue;
    }

    [Layout]
    public void OnClickOkButton()
    {
        // Read before the popup closes, so that the callback gets the text whatever closing does
        // to the field.
        var text = inputField.Text;
        popup.Close();
        _param?.onClickOkButtonn?.Invoke(text);
    }
}

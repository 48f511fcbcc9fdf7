namespace Engine;

/// <summary>Shows in the text beside it what is typed on the open <see cref="TouchKeyboard"/>, with caret and unfinished input.</summary>
public sealed class TouchKeyboardText : Component, IUiComponent
{
    TouchKeyboard? keyboard;
    EditedText? shown;
    (string, int, int, string) seen;

    protected override void OnLateUpdate()
    {
        var open = TouchKeyboard.Current is { Done: false } current ? current : null;
        if (open != keyboard)
        {
            shown?.Refresh(active: false);
            keyboard = open;
            shown = open == null || Get<Text>() is not { } text ? null : new EditedText(text, open.Editor);
            seen = default;
        }
        if (shown == null || open!.Editor is not { } editor) return;
        var now = (editor.Text, editor.Caret, editor.Anchor, editor.Composition);
        if (now == seen) return;
        seen = now;
        shown.Refresh(active: true);
    }
}

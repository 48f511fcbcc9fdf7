namespace Engine;

/// <summary>
/// The phone's keyboard as the game knows it: opened with a text, read until it is done. Here it takes what is typed on the real
/// one. Return is done, Escape cancels, Shift + Return begins a new line. A <see cref="TouchKeyboardText"/> shows it.
/// </summary>
public sealed class TouchKeyboard
{
    readonly TextEditor editor = new();
    readonly TextSession session;

    TouchKeyboard(string text, string placeholder)
    {
        Placeholder = placeholder;
        editor.Text = text;
        editor.Place(text.Length);
        session = new TextSession(editor, LineKind.Submit) { ShiftBreaksLines = true, KeepsEscape = true, Ended = End };
        session.Begin();
        TextSession.ShowCaret(default);
    }

    /// <summary>The open one, if any.</summary>
    public static TouchKeyboard? Current { get; private set; }

    public string Text
    {
        get => editor.Text;
        set
        {
            if (editor.Text != value) editor.Text = value;
        }
    }

    public string Placeholder { get; }

    /// <summary>The player has finished, by Return or Escape.</summary>
    public bool Done { get; private set; }

    public bool Cancelled { get; private set; }

    internal TextEditor Editor => editor;

    public static TouchKeyboard Open(string text, string placeholder = "")
    {
        Current?.Hide();
        return Current = new TouchKeyboard(text, placeholder);
    }

    public void Hide()
    {
        session.End();
        if (Current == this) Current = null;
    }

    internal static void Reset() => Current = null;

    void End(bool confirmed)
    {
        Done = true;
        Cancelled = !confirmed;
        session.End();
    }
}

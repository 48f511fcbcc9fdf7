namespace Engine;

/// <summary>Keys pressed by a program. What it does takes place in the next frame.</summary>
public sealed class KeyScript(RawInput input)
{
    public void Type(string text) => input.Post(new InputRecord(InputKind.Text) { Text = text });

    /// <summary>Text that an input method still works on; empty to end it.</summary>
    public void Compose(string text) => input.Post(new InputRecord(InputKind.Composition) { Text = text });

    public void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Down(key, modifiers);
        Up(key, modifiers);
    }

    public void Down(Key key, KeyModifiers modifiers = KeyModifiers.None) => input.Post(new InputRecord(InputKind.KeyDown) { Key = key, Modifiers = modifiers });

    public void Up(Key key, KeyModifiers modifiers = KeyModifiers.None) => input.Post(new InputRecord(InputKind.KeyUp) { Key = key, Modifiers = modifiers });
}

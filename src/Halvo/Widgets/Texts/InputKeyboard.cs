using System;
using System.Text;
using Engine;

namespace Halvo;

/// <summary>
/// A text that is typed on the phone's keyboard. It draws nothing. Confirming submits the text; leaving in any other way puts back
/// what was there before.
/// </summary>
public sealed class InputKeyboard : Component, ISelectable, IPointerDown
{
    const char EndOfText = '\x3';

    readonly StringBuilder filtered = new();
    string typed = "";
    string originalText = "";
    int limit;
    TouchKeyboard? keyboard;

    [Layout] public EventHook<string> onSubmit { get; private set; } = new();

    [Layout]
    public string text
    {
        get => typed;
        set
        {
            typed = value ?? "";
            ApplyCharacterLimit();
            if (keyboard != null) keyboard.Text = typed;
        }
    }

    /// <summary>In letters as the program counts them; 0 = none.</summary>
    [Layout]
    public int characterLimit
    {
        get => limit;
        set
        {
            limit = Math.Max(0, value);
            ApplyCharacterLimit();
        }
    }

    /// <summary>Seen on the keyboard that opens next, while it is empty.</summary>
    [Layout] public string textPlaceholder { get; set; } = "";

    public void ApplyCharacterLimit()
    {
        if (limit >= 1 && typed.Length > limit) typed = typed[..limit];
    }

    /// <summary>Selects the field, which opens the keyboard.</summary>
    public void Open()
    {
        if (!Pointers.IsSelecting) Pointers.Selected = Object;
    }

    public void Close(bool submit)
    {
        if (keyboard is { } open)
        {
            keyboard = null;
            open.Hide();
            if (submit) onSubmit.Raise(typed);
            else typed = originalText;
        }
        if (!Pointers.IsSelecting && Pointers.Selected == Object) Pointers.Selected = null;
    }

    public void OnPointerDown(Pointer pointer) => Open();

    public void OnSelect()
    {
        if (keyboard != null) return;
        originalText = typed;
        keyboard = TouchKeyboard.Open(typed, textPlaceholder);
    }

    public void OnDeselect() => Close(submit: false);

    protected override void OnUpdate()
    {
        if (keyboard is not { } open) return;
        if (open.Text != typed)
        {
            typed = Filter(open.Text);
            open.Text = typed;
        }
        if (open.Done) Close(submit: !open.Cancelled);
    }

    protected override void OnDisable() => Close(submit: false);

    string Filter(string entered)
    {
        filtered.Clear();
        foreach (var letter in entered)
            if (!char.IsSurrogate(letter)) filtered.Append(letter is '\r' or EndOfText ? '\n' : letter);
        if (limit > 0 && filtered.Length > limit) filtered.Length = limit;
        return filtered.ToString();
    }
}

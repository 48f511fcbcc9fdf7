using System;

namespace Engine;

/// <summary>Whoever gets what is typed. One at a time; the platform's input method is on only meanwhile.</summary>
sealed class TextSession(TextEditor editor, LineKind lines)
{
    static TextSession? active;

    readonly string original = editor.Text;

    /// <summary>Shift + Return is a line feed also where Return alone ends the input.</summary>
    public bool ShiftBreaksLines { get; init; }

    public bool HidesText { get; init; }

    /// <summary>Escape ends the input and nothing else, also when nothing has been typed.</summary>
    public bool KeepsEscape { get; init; }

    /// <summary>Finds the place one line above (−1) or below (1) the caret.</summary>
    public Func<int, int>? FindLine { get; init; }

    public Action? Changed { get; init; }

    /// <summary>Return (true) or Escape (false).</summary>
    public Action<bool>? Ended { get; init; }

    public static TextSession? Active => active;

    public static void Reset() => active = null;

    public void Begin() => active = this;

    public void End()
    {
        if (active != this) return;
        active = null;
        editor.Compose("", 0);
        EngineHost.Current.Platform.StopTextInput();
    }

    /// <summary>What an input method still works on has been read as written: it stays when the method is stopped.</summary>
    public void KeepComposition()
    {
        if (editor.Composition != "") Take(new InputRecord(InputKind.Text) { Text = editor.Composition });
    }

    /// <summary>Tells the input method where to show its window, in screen pixels.</summary>
    public static void ShowCaret(Area caret) => EngineHost.Current.Platform.StartTextInput(caret);

    /// <summary>Answers whether the record was meant for the text.</summary>
    public bool Take(in InputRecord record)
    {
        var before = editor.Text;
        switch (record.Kind)
        {
            case InputKind.Text:
                editor.Insert(record.Text ?? "");
                break;
            case InputKind.Composition:
                // Some input methods do not say where their caret is.
                var caret = record.SelectionStart + record.SelectionLength;
                editor.Compose(record.Text ?? "", caret > 0 ? caret : int.MaxValue);
                break;
            case InputKind.KeyDown when editor.Composition.Length == 0:
                if (!Press(record)) return false;
                break;
            default:
                return record.Kind == InputKind.KeyDown;
        }
        if (active == this && editor.Text != before) Changed?.Invoke();
        return true;
    }

    bool Press(in InputRecord record)
    {
        var select = (record.Modifiers & KeyModifiers.Shift) != 0;
        var command = (record.Modifiers & (KeyModifiers.Control | KeyModifiers.System)) != 0;
        switch (record.Key)
        {
            case Key.Left: editor.Step(-1, select); break;
            case Key.Right: editor.Step(1, select); break;
            case Key.Up when FindLine != null: editor.Place(FindLine(-1), select); break;
            case Key.Down when FindLine != null: editor.Place(FindLine(1), select); break;
            case Key.Up or Key.Home: editor.Place(0, select); break;
            case Key.Down or Key.End: editor.Place(editor.Text.Length, select); break;
            case Key.Backspace: editor.Delete(-1); break;
            case Key.Delete: editor.Delete(1); break;
            case Key.Escape:
                // With nothing to take back, the player wants to leave more than the text.
                var isChanged = KeepsEscape || editor.Text != original;
                Ended?.Invoke(false);
                return isChanged;
            case Key.Return or Key.PadEnter:
                if (lines == LineKind.Multi || ShiftBreaksLines && select) editor.Insert("\n");
                else
                {
                    // What has been typed may be the answer to more than this field.
                    Ended?.Invoke(true);
                    return false;
                }
                break;
            case Key.A when command: editor.SelectAll(); break;
            case Key.C when command: Copy(); break;
            case Key.X when command:
                if (Copy()) editor.Delete(-1);
                break;
            case Key.V when command: editor.Insert(EngineHost.Current.Platform.Clipboard); break;
            default: return false;
        }
        return true;
    }

    bool Copy()
    {
        if (HidesText || editor.Start == editor.End) return false;
        EngineHost.Current.Platform.Clipboard = editor.Selected;
        return true;
    }
}

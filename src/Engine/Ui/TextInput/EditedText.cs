using System;
using System.Numerics;

namespace Engine;

/// <summary>Shows what is being typed in a text, keeps the caret in sight and turns places into letters.</summary>
sealed class EditedText(Text text, TextEditor editor)
{
    readonly Vector2 home = text.Rect.AnchoredPosition;
    CaretView? view;

    /// <summary>Every letter as a dot.</summary>
    public bool Hidden { get; set; }

    public int IndexAt(Pointer pointer) =>
        text.Rect.ScreenToLocal(pointer.Position, pointer.PressCamera, out var place) ? text.IndexAt(place) : editor.Caret;

    /// <summary>The place one line above or below the caret.</summary>
    public int FindLine(int way)
    {
        var caret = text.CaretAt(editor.Caret);
        return text.IndexAt(new Vector2(caret.X, caret.Center.Y + (way < 0 ? caret.Height : -caret.Height)));
    }

    public void Refresh(bool active)
    {
        text.RichText = false;
        var shown = active ? editor.Shown : editor.Text;
        text.Value = Hidden ? new string('●', shown.Length) : shown;
        if (!active)
        {
            if (view != null) view.Enabled = false;
            text.Rect.AnchoredPosition = home;
            return;
        }
        if (view.IsGone())
        {
            view = new SceneObject("Caret", text.Object).Add<CaretView>();
            view.Text = text;
        }
        view.Enabled = true;
        var composed = editor.Composition.Length;
        var caret = composed > 0 ? editor.Start + editor.CompositionCaret : editor.Caret;
        if (composed > 0) view.Show(caret, 0, 0, editor.Start, editor.Start + composed);
        else view.Show(caret, editor.Start, editor.End, 0, 0);
        KeepInSight(text.CaretAt(caret));
        TellPlatform(text.CaretAt(caret));
    }

    /// <summary>Moves the text so that the caret stays where the text's rectangle was made.</summary>
    void KeepInSight(Area caret)
    {
        var window = text.Rect.Area;
        var way = text.Rect.AnchoredPosition - home;
        way.X -= Math.Max(0, caret.X + 2 + way.X - window.Right) + Math.Min(0, caret.X + way.X - window.X);
        way.Y -= Math.Max(0, caret.Top + way.Y - window.Top) + Math.Min(0, caret.Y + way.Y - window.Y);
        // Back home when there is room again.
        if (text.PreferredWidth <= text.Rect.Width) way.X = 0;
        if (text.PreferredHeight <= text.Rect.Height) way.Y = 0;
        text.Rect.AnchoredPosition = home + way;
    }

    void TellPlatform(Area caret)
    {
        var camera = text.Canvas?.EventCamera;
        TextSession.ShowCaret(Area.Between(text.Rect.LocalToScreen(caret.Min, camera), text.Rect.LocalToScreen(caret.Max, camera)));
    }
}

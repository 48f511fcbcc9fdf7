using System;

namespace Engine;

/// <summary>A field to type into. A press selects it; Return, Escape or a press elsewhere end the input.</summary>
public class InputField : Component, IUiComponent, ISelectable, IPointerDown, IDrag
{
    readonly TextEditor editor = new();
    TextSession? session;
    EditedText? shown;
    string original = "";
    bool telling;

    /// <summary>The desktop has no keyboard on the screen.</summary>
    public static bool HasTouchKeyboard => false;

    /// <summary>Shows what is typed.</summary>
    [Layout] public Text? Label { get; set; }

    /// <summary>Seen while the field is empty.</summary>
    [Layout] public Graphic? Placeholder { get; set; }

    /// <summary>Setting it raises the event of changes, except from within that event.</summary>
    [Layout]
    public string Text
    {
        get => editor.Text;
        set
        {
            value ??= "";
            if (Lines == LineKind.Single) value = value.Replace("\n", "").Replace("\r", "");
            // A pair of surrogates stays whole.
            if (CharacterLimit > 0 && value.Length > CharacterLimit) value = value[..(CharacterLimit - (char.IsHighSurrogate(value[CharacterLimit - 1]) ? 1 : 0))];
            if (editor.Text == value) return;
            editor.Text = value;
            if (!IsEditing) editor.Place(value.Length);
            TellChanged();
        }
    }

    /// <summary>0 = none.</summary>
    [Layout]
    public virtual int CharacterLimit
    {
        get => editor.Limit;
        set => editor.Limit = Math.Max(0, value);
    }

    [Layout] public LineKind Lines { get; set; }

    [Layout] public TextContent Content { get; set; }

    [Layout] public bool Interactable { get; set; } = true;

    [Layout] public EventHook<string> OnChange { get; set; } = new();

    [Layout] public EventHook<string> OnEndEdit { get; set; } = new();

    /// <summary>Finished by Return, after <see cref="OnEndEdit"/>.</summary>
    [Layout] public EventHook OnSubmit { get; set; } = new();

    [Layout] public EventHook OnSelected { get; set; } = new();

    [Layout] public EventHook OnDeselected { get; set; } = new();

    /// <summary>
    /// Asked for each typed character: text so far, place, character; answers what is inserted, 0 for nothing.
    /// Of several, the answer of the last one counts.
    /// </summary>
    public Func<string, int, char, char>? Validate { get; set; }

    public bool IsEditing => session != null;

    public int Caret
    {
        get => editor.Caret;
        set
        {
            editor.Place(value);
            Refresh();
        }
    }

    public void Select() => Pointers.Selected = Object;

    public void Deselect()
    {
        if (Pointers.Selected == Object) Pointers.Selected = null;
    }

    public void SelectAll()
    {
        editor.SelectAll();
        Refresh();
    }

    public virtual void OnSelect()
    {
        if (session != null || !Interactable || !CanvasGroup.AllowsInteraction(Object)) return;
        original = Text;
        editor.Place(Text.Length);
        session = new TextSession(editor, Lines)
        {
            HidesText = Content == TextContent.Password,
            FindLine = Lines == LineKind.Single || Label.IsGone() ? null : way => shown!.FindLine(way),
            Changed = TellChanged,
            Ended = Finish,
        };
        session.Begin();
        OnSelected.Raise();
        Refresh();
    }

    public virtual void OnDeselect()
    {
        if (session == null) return;
        session.KeepComposition();
        session.End();
        session = null;
        Refresh();
        OnEndEdit.Raise(Text);
        OnDeselected.Raise();
    }

    public virtual void OnPointerDown(Pointer pointer)
    {
        if (session == null || shown == null) return;
        editor.Place(shown.IndexAt(pointer), Keyboard.IsShiftHeld);
        Refresh();
    }

    public virtual void OnDrag(Pointer pointer)
    {
        if (session == null || shown == null) return;
        editor.Place(shown.IndexAt(pointer), select: true);
        Refresh();
    }

    protected override void OnCreate()
    {
        editor.Filter = Accept;
        Refresh();
    }

    protected override void OnDisable()
    {
        Deselect();
        OnDeselect();
    }

    /// <summary>What was typed since the last frame shows now.</summary>
    protected override void OnLateUpdate()
    {
        if (session != null && seen != (editor.Caret, editor.Anchor, editor.Composition)) Refresh();
    }

    (int, int, string) seen;

    void Finish(bool confirmed)
    {
        if (!confirmed) Text = original;
        Deselect();
        if (confirmed) OnSubmit.Raise();
    }

    void TellChanged()
    {
        Refresh();
        if (telling || !Created) return;
        telling = true;
        OnChange.Raise(Text);
        telling = false;
    }

    void Refresh()
    {
        seen = (editor.Caret, editor.Anchor, editor.Composition);
        if (!Placeholder.IsGone()) Placeholder.Enabled = editor.Shown.Length == 0;
        if (Label.IsGone()) return;
        shown ??= new EditedText(Label, editor);
        shown.Hidden = Content == TextContent.Password;
        shown.Refresh(session != null);
    }

    char Accept(string text, int index, char letter)
    {
        if (Lines == LineKind.Single && letter == '\n') return '\0';
        var fits = Content switch
        {
            TextContent.Integer => char.IsAsciiDigit(letter) || letter == '-' && index == 0,
            TextContent.Decimal => char.IsAsciiDigit(letter) || letter == '-' && index == 0 || letter == '.' && !text.Contains('.'),
            TextContent.Alphanumeric => char.IsAsciiLetterOrDigit(letter),
            _ => true,
        };
        return !fits ? '\0' : Validate == null ? letter : Validate(text, index, letter);
    }
}

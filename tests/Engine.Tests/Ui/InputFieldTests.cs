using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Ui;

public class InputFieldTests : HostTest
{
    readonly InputField field;
    readonly List<string> log = [];

    public InputFieldTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var place = new SceneObject("Field", canvas);
        place.Add<Image>();
        place.Rect.Size = new(300, 40);
        field = place.Add<InputField>();
        field.Label = new SceneObject("Label", place).Add<Text>();
        field.Placeholder = new SceneObject("Hint", place).Add<Text>();
        field.OnEndEdit.Add(text => log.Add("end " + text));
        Host.Step();
    }

    void Type(string text)
    {
        Host.Keys.Type(text);
        Host.Step();
    }

    void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Host.Keys.Press(key, modifiers);
        Host.Step();
    }

    void Tap()
    {
        Host.Pointer.Tap(field);
        Host.Step();
    }

    [Fact]
    public void Typing_editing_and_the_ways_to_end()
    {
        field.OnChange.Add(text => log.Add(text));
        Type("ignored");
        Tap();
        Assert.True(field.IsEditing);
        Type("名前");
        Assert.False(field.Placeholder!.Enabled);
        Press(Key.Left);
        Type("😀");
        Press(Key.Backspace);
        Press(Key.Home, KeyModifiers.Shift);
        Press(Key.X, KeyModifiers.Control);
        Press(Key.V, KeyModifiers.Control);
        Press(Key.V, KeyModifiers.Control);
        Assert.Equal("名名前", field.Text);
        Assert.Equal("名名前", field.Label!.Value);
        Press(Key.Return);
        Assert.False(field.IsEditing);
        Assert.Equal(["名前", "名😀前", "名前", "前", "名前", "名名前", "end 名名前"], log);
        log.Clear();
        Tap();
        field.Caret = 3;
        Type("x");
        Host.Keys.Down(Key.Escape);
        Host.Step();
        Assert.False(Keyboard.IsBackPressed);
        Assert.Equal(["名名前x", "名名前", "end 名名前"], log);
        Tap();
        Host.Keys.Down(Key.Escape);
        Host.Step();
        Assert.True(Keyboard.IsBackPressed, "there was nothing to take back");
        Assert.False(field.IsEditing);
        Tap();
        field.Enabled = false;
        Assert.False(field.IsEditing);
        Assert.Null(Pointers.Selected);
        Host.Keys.Down(Key.Escape);
        Host.Step();
        Assert.True(Keyboard.IsBackPressed);
    }

    [Fact]
    public void An_unfinished_composition_stands_in_its_place_and_is_no_text_yet()
    {
        field.Text = "あう";
        Tap();
        field.Caret = 1;
        Host.Keys.Compose("い");
        Press(Key.Return);
        Assert.Equal("あいう", field.Label!.Value);
        Assert.Equal("あう", field.Text);
        Host.Keys.Compose("");
        Type("居");
        Assert.Equal("あ居う", field.Text);
        Host.Keys.Compose("え");
        Host.Step();
        field.Deselect();
        Assert.Equal(("あ居えう", "end あ居えう"), (field.Text, log[^1]));
    }

    [Fact]
    public void Limits_contents_and_validators()
    {
        Tap();
        field.CharacterLimit = 4;
        Type("12\n3😀5");
        Assert.Equal("123", field.Text);
        field.Text = "";
        field.Content = TextContent.Integer;
        Type("-1-2a");
        Assert.Equal("-12", field.Text);
        field.Text = "";
        field.Content = TextContent.Any;
        field.Validate += (_, _, _) => '\0';
        field.Validate += (_, _, letter) => char.ToUpperInvariant(letter);
        Type("ab");
        Assert.Equal("AB", field.Text);
    }

    [Fact]
    public void Setting_the_text_in_its_own_event_does_not_recurse()
    {
        var calls = 0;
        field.OnChange.Add(text =>
        {
            calls++;
            field.Text = text + "!";
        });
        field.Text = "a";
        Assert.Equal((1, "a!"), (calls, field.Text));
    }

    [Fact]
    public void The_touch_keyboard_takes_what_is_typed_until_it_is_done()
    {
        var keyboard = TouchKeyboard.Open("a", "say");
        Type("b");
        Press(Key.Return, KeyModifiers.Shift);
        Type("c\r\n");
        Press(Key.Backspace);
        keyboard.Text += "d";
        Assert.Equal("ab\ncd", keyboard.Text);
        Press(Key.Escape);
        Assert.True(keyboard is { Done: true, Cancelled: true });
        keyboard = TouchKeyboard.Open("");
        Press(Key.Return);
        Assert.True(keyboard is { Done: true, Cancelled: false });
        keyboard.Hide();
        Type("x");
        Assert.Equal("", keyboard.Text);
    }
}

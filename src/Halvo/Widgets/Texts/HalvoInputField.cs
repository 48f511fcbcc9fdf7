using System;
using System.Collections;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// The game's text field. While typing, a few letters beyond the limit are allowed, so that unfinished input fits; they are cut off
/// in the end. Letters outside the basic plane are not taken.
/// </summary>
public class HalvoInputField : InputField
{
    const int _undefinedCharacterLimit = -1;
    const int _characterLimitOrverLength = 10;
    const float KeyboardPollSeconds = 0.5f;
    const int KeyboardPolls = 6;

    int limit = _undefinedCharacterLimit;
    bool isCheckingKeyboard;
    bool wasInReach;

    /// <summary>The limit that the player sees; 0 = none.</summary>
    public int characterLimit
    {
        get => limit == _undefinedCharacterLimit ? CharacterLimit : limit;
        set
        {
            limit = Math.Max(0, value);
            CharacterLimit = limit < 1 ? 0 : limit + _characterLimitOrverLength;
        }
    }

    /// <summary>Whoever has a keyboard types at once, wherever he has tapped.</summary>
    [Layout] public bool takesKeys { get; set; }

    /// <summary>For codes and numbers: the wide letters of a Japanese input method are taken as plain ones.</summary>
    [Layout] public bool isCode { get; set; }

    protected override void OnUpdate()
    {
        if (!takesKeys || HasTouchKeyboard) return;
        var isInReach = Managers.Get<ButtonManager>().IsInReach(Object);
        wasInReach |= isInReach;
        // What has come to lie over it has the keys. What is typed while its own window opens counts.
        if (wasInReach && !isInReach) Deselect();
        else if (IsEditing) return;
        else if (Pointers.Selected == null) Select();
        else if (Pointers.Selected == Object) OnSelect();
    }

    public override void OnSelect()
    {
        base.OnSelect();
        if (HasTouchKeyboard) StartRoutine(CheckKeyboard());
    }

    protected override void OnStart()
    {
        if (limit == _undefinedCharacterLimit) characterLimit = CharacterLimit;
        Validate = Accept;
        OnEndEdit.Add(CutToLimit);
        if (Lines == LineKind.Multi || !HasTouchKeyboard) return;
        OnEndEdit.Add((string _) => Text = Text.Replace("\n", ""));
        OnChange.Add((string text) =>
        {
            if (text.Contains('\n')) Deselect();
        });
        if (Lines == LineKind.Submit) Lines = LineKind.Multi;
    }

    char Accept(string text, int index, char letter)
    {
        if (isCode && letter is >= '！' and <= '～') letter = (char)(letter - '！' + '!');
        var isRefused = char.IsSurrogate(letter) || letter == '\n' && Lines != LineKind.Multi && !HasTouchKeyboard;
        return isRefused ? '\0' : letter;
    }

    void CutToLimit(string text)
    {
        if (limit < 1 || Text.Length <= limit) return;
        Text = text[..(char.IsHighSurrogate(text[limit - 1]) ? limit - 1 : limit)];
    }

    /// <summary>A phone short of memory may fail to show its keyboard.</summary>
    IEnumerator CheckKeyboard()
    {
        if (isCheckingKeyboard) yield break;
        isCheckingKeyboard = true;
        for (var i = 0; i < KeyboardPolls && TouchKeyboard.Current == null; i++) yield return new WaitSeconds(KeyboardPollSeconds);
        if (TouchKeyboard.Current == null)
            PopupUtil.ShowAlert("エラー", "キーボードが表示されていません。\nバックグラウンドのアプリを終了してから\n再度お試しください。");
        isCheckingKeyboard = false;
    }
}

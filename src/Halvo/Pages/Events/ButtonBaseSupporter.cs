/*
 * Describes a button of a delivered page and passes its presses on. ReplaceSource fills the
 * parameters, then EventPageContainerBase adds the real button, sets the delegates and connects
 * the two handlers. The action numbers are not interpreted here.
 */
using Engine;

namespace Halvo.EventPage;

/// <summary>A place that becomes a button. What its numbers mean is up to whoever shows the page.</summary>
[PageElement]
public sealed class ButtonBaseSupporter : PageContentsComponent
{
    [Layout] string onClickParam = "";
    [Layout] string onLongPressParam = "";

    /// <summary>
    /// Receives the action number and the filled parameter, so one handler can serve both kinds of
    /// press.
    /// </summary>
    public delegate void ButtonEventDelegate(ButtonBaseSupporter supporter, int actionType, string param);

    /// <summary>0 = none.</summary>
    [Layout] public int onClickActionType { get; private set; }

    /// <summary>
    /// Kept as a number and cast to SoundData.ButtonSe when the button is made; a page that sets
    /// none gets the basic sound.
    /// </summary>
    [Layout] public int buttonSeType { get; private set; } = (int)SoundData.ButtonSe.BasicButton;
    /// <summary>
    /// At 0 the long press is not enabled at all.
    /// </summary>
    [Layout] public int onLongPressActionType { get; private set; }
    [Layout] public int longPressSeType { get; private set; } = (int)SoundData.ButtonSe.BasicButton;
    [Layout] public bool useGenericButtonEffect { get; private set; }

    /// <summary>
    /// Empty until ReplaceSource has run.
    /// </summary>
    public string replacedOnClickParam { get; private set; } = "";

    public string replacedOnLongPressParam { get; private set; } = "";

    /// <summary>
    /// While it is null, a click does nothing.
    /// </summary>
    public ButtonEventDelegate? onClickDelegate { get; set; }

    public ButtonEventDelegate? onLongPressDelegate { get; set; }

    public override void ReplaceSource(ReplaceDelegate replace) => (replacedOnClickParam, replacedOnLongPressParam) = (replace(onClickParam), replace(onLongPressParam));

    /// <summary>
    /// The pointer is not used; it is there to fit the click event of the button.
    /// </summary>
    public void OnClickByButtonBase(Pointer pointer) => onClickDelegate?.Invoke(this, onClickActionType, replacedOnClickParam);

    public void OnLongPressByButtonBase() => onLongPressDelegate?.Invoke(this, onLongPressActionType, replacedOnLongPressParam);
}

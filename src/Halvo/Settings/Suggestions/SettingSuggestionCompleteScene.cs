/*
 * Ends the suggestion path with a single button that changes to MyPageScene.
 */
using Engine;

namespace Halvo;

/// <summary>Thanks; from here there is only the way home.</summary>
public sealed class SettingSuggestionCompleteScene : SettingPage
{
    protected override string HeaderKey => nameof(SettingSupportScene);

    /// <summary>
    /// Reports the request as handled without closing, so the sent form can't be reached again by
    /// going back.
    /// </summary>
    public override bool TryClose() => true;

    protected override void TakeOverBars()
    {
        base.TakeOverBars();
        // Comes after the base call, which sets the button up.
        generalBackButton.HideImmediately();
    }

    [Layout] void OnClickCompleteButton() => sceneManager.ChangeScene<MyPageScene>();
}

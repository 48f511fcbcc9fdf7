using Engine;

namespace Halvo;

/// <summary>
/// A page of the settings. It lies over the one it was opened from, takes over bar and back button, and gives them back when it
/// closes.
/// </summary>
public abstract class SettingPage : SceneRoot
{
    [Layout] public PopupCommonEffect popupEffect { get; private set; } = null!;

    GeneralHeader.Setting? generalHeaderSetting;
    GeneralBackButton.Setting? generalBackButtonSetting;
    bool isClosing;

    /// <summary>Names the line in the bar.</summary>
    protected virtual string HeaderKey => nameof(SettingScene);

    /// <summary>The panel from which this page was opened. It comes back when the page goes.</summary>
    protected PopupCommonEffect? panelBelow;

    public override bool TryClose()
    {
        OnClickBackButton();
        return true;
    }

    /// <summary>Adds a page and unfolds it in place of the panel it is opened from.</summary>
    public static void Open<T>(SceneManager sceneManager, PopupCommonEffect panel, object? param = null) where T : SettingPage
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(() =>
        {
            // A page without its data does not come up.
            if (sceneManager.GetActiveScene<T>() is not { } page) wait.Dispose();
            else
            {
                page.panelBelow = panel;
                panel.Hide();
                page.popupEffect.Open().OnEnd(wait.Dispose);
            }
        }, param);
    }

    /// <summary>The next page takes the place of this one, and leads back to where this one would.</summary>
    protected void HandOver<T>() where T : SettingPage
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(() =>
        {
            if (sceneManager.GetActiveScene<T>() is not { } page)
            {
                wait.Dispose();
                return;
            }
            (page.panelBelow, page.generalHeaderSetting, page.generalBackButtonSetting) = (panelBelow, generalHeaderSetting, generalBackButtonSetting);
            popupEffect.Hide();
            page.popupEffect.Open().OnEnd(() =>
            {
                wait.Dispose();
                sceneManager.RemoveScene(GetType());
            });
        });
    }

    protected override void Init()
    {
        base.Init();
        isClosing = false;
        TakeOverBars();
    }

    protected virtual void TakeOverBars()
    {
        (generalHeaderSetting, generalBackButtonSetting) = (generalHeader.GetSetting(), generalBackButton.GetSetting());
        generalHeader.Setup(HeaderKey, GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }

    protected void GiveBackBars()
    {
        if (generalHeaderSetting != null) generalHeader.ResumeSetting(generalHeaderSetting);
        if (generalBackButtonSetting != null) generalBackButton.ResumeSetting(generalBackButtonSetting);
    }

    [Layout]
    protected virtual void OnClickBackButton()
    {
        if (isClosing) return;
        isClosing = true;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Hide();
        if (!panelBelow.IsGone()) panelBelow.Open().OnEnd(Leave);
        else Leave();

        void Leave()
        {
            wait.Dispose();
            if (this.IsGone()) return;
            GiveBackBars();
            sceneManager.RemoveScene(GetType());
        }
    }
}

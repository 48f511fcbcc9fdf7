using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The back key does what the player would: closes what lies on top, or leaves the screen.</summary>
public static class BackKeyManager
{
    static readonly string[] ErrorTags =
        [Const.PopupTagErrorActionTypeReturnToTop, Const.PopupTagErrorActionTypeClose, Const.PopupTagErrorActionTypeUserRetry];

    static SceneManager Scenes => Managers.Get<SceneManager>();

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    public static void OnClickBackKey()
    {
        Debug.Log("【BackKeyManager.OnClickBackKey】 バックキーが押されました");
        if (!ServiceLocator.Current.IsRegistered<GeneralPopupManager>() || Pointers.Touches.Count > 0) return;
        if (World.Find<PhoneWindow>() is { } window)
        {
            window.Choose(PhoneAnswer.No);
            return;
        }
        if (CloseError()) return;
        var tutorial = Managers.Get<TutorialManager>();
        if (tutorial.isSkipWindowOpen)
        {
            tutorial.tutorialSkipWindow.OnClickCancelButton();
            return;
        }
        if (Scenes.isChanging || IsShieldUp()) return;
        if (Popups.tailPopup is { isRemoveAfterSceneRootPopup: false } front)
        {
            Close(front);
            return;
        }
        var arrow = Managers.Get<GeneralBackButton>().backButtonArrow;
        if (!arrow.Touchable || IsTutorialHoldingBack(tutorial)) return;
        var buttons = Managers.Get<ButtonManager>();
        if (buttons.FindByKey(Key.Escape) is { } way)
        {
            way.PressByKey();
            return;
        }
        if (IsInLesson(tutorial) && !buttons.IsInReach(arrow.Object) || CloseScreenPart()) return;
        if (Popups.tailPopup is { } last) Close(last);
        else GoBack();
    }

    /// <summary>Errors can be put away even behind a shield.</summary>
    static bool CloseError()
    {
        foreach (var tag in ErrorTags)
        {
            if (!Popups.Contains(tag)) continue;
            Popups.CloseByTab(tag);
            PlayClose();
            return true;
        }
        return false;
    }

    static bool IsShieldUp() =>
        ShieldObject.IsEnabled(ShieldObject.Type.Clear) || ShieldObject.IsEnabled(ShieldObject.Type.Network) || ShieldObject.IsEnabled(ShieldObject.Type.Loading);

    static bool IsTutorialHoldingBack(TutorialManager tutorial)
    {
        if (tutorial.isSpotlightDisplayed && tutorial.lastWithoutDisableTagName is { } tag && tag != TutorialManager.TagName.TutorialBackButton) return true;
        return tutorial.isCharacterInstantiated && tutorial.character.tutorialShield.Object.ActiveInHierarchy;
    }

    /// <summary>Many a lesson leaves the player alone for hours between two of its steps: then whatever he can tap, the key does too.</summary>
    static bool IsInLesson(TutorialManager tutorial)
    {
        return Scenes.GetCurrentMainScene() is not (null or TopScene)
            && (IsWithin(TutorialUtil.ArenaStart, TutorialUtil.StartupComplete) || IsWithin(TutorialUtil.UnionArenaRank, TutorialUtil.UnionTalkEnd)
                || tutorial.growthTutorialStarted);

        static bool IsWithin(int first, int last) => TutorialUtil.GetIsCleared(first) && !TutorialUtil.GetIsCleared(last);
    }

    /// <summary>A screen may have a panel of its own open; the newest is asked first.</summary>
    static bool CloseScreenPart()
    {
        foreach (var root in Scenes.GetActiveScenesByOrder())
        {
            if (root is not SceneRoot { isIgnoredBackButtonTarget: false } screen || !screen.TryClose()) continue;
            if (screen is PopupSceneRoot { isClosing: true }) PlayClose();
            Debug.Log("【BackKeyManager】TryClose: " + screen.Name);
            return true;
        }
        return false;
    }

    static void Close(GeneralPopup popup)
    {
        if (popup.isBackKeyDisable) return;
        popup.TryClose();
        if (popup.isClosing) PlayClose();
    }

    /// <summary>No button has clicked.</summary>
    static void PlayClose() => SoundData.Play(SoundData.CommonSe.PopupClose);

    static void GoBack()
    {
        if (Scenes.GetCurrentMainScene() is SceneRoot screen && screen.TryBack())
        {
            BaseScene.StopAllVoices();
            Debug.Log("【BackKeyManager】TryBack: " + screen.Name);
        }
        else Debug.Log("【BackKeyManager】バック処理が登録されていません。\nバック要求をキャンセルしました。");
    }
}

/*
 * Clears the home's controls away before another screen comes, and restores them when the player
 * turns out to be still at home. Leave runs HideUI, then the change of scene, then AwaitLeaving,
 * which calls ComeBack at once or when loading ends. HideUI and ShowUI share showHideUISequence,
 * and each finishes the running one before it starts its own.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The ways out of the home. Its parts make room before another screen comes.</summary>
public sealed partial class MyPageTopScene
{
    Sequence? showHideUISequence;

    public void HideUI(Action? onComplete)
    {
        showHideUISequence?.Finish();
        playAfterPopupSequence?.Finish();
        bannerCanvas.Interactable = sceneDisplayComplete = false;
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        // Append waits for the step before, Join runs beside it: the speech goes first, the
        // character last, so onComplete finds the stage empty.
        var hide = showHideUISequence = new Sequence().Append(myPageCharacter.serif.Hide()).Append(bannerButtonShowHide.Hide());
        foreach (var item in Active(groundButtonShowHides)) hide.Join(item.Hide());
        foreach (var item in Active(showAfterSNSPopupClosedItems)) hide.Join(item.Hide());
        hide.Append(teamButtonShowHide.Hide()).Append(buttonsLShowHide.Hide()).Join(buttonsRShowHide.Hide()).Append(characterShowHide.Hide());
        // A killed sequence still reaches OnEnd but not OnComplete, so Format can stop a departure
        // without leaving the shield behind.
        hide.OnComplete(() => onComplete?.Invoke()).OnEnd(shield.Dispose);
        // Stands outside the sequence, so onComplete does not wait for the subheader.
        subheaderShowHide.Hide();
    }

    public void ShowUI()
    {
        showHideUISequence?.Finish();
        showHideUISequence = new Sequence()
            .Append(characterShowHide.Show())
            .Append(buttonsLShowHide.Show()).Join(buttonsRShowHide.Show())
            .Append(subheaderShowHide.Show())
            .OnComplete(() => PlayAfterPopup());
    }

    /// <summary>For a screen that has the same moving picture behind it.</summary>
    public void DisapearBackground(float duration, Action? onComplete)
    {
        loopingBackground.Object.Active = true;
        background.FadeTo(0, duration).OnComplete(() =>
        {
            // The callback goes first because it may start the loading that AwaitLeaving looks
            // for. In the other order the home would come back at once.
            onComplete?.Invoke();
            AwaitLeaving();
        });
    }

    /// <summary>The map comes to the front: its camera belongs to it from now on.</summary>
    public void OnClickMapButton()
    {
        playAfterPopupSequence?.Kill();
        mapScene?.StopMapCameraMove();
    }

    public void HideBannerImmidiately() => bannerButtonShowHide.HideImmediately();

    [Layout]
    public void OnClickMyTeamButton()
    {
        // Three cases: a locked team feature only explains itself, a member goes to his team, and
        // a player without one is asked whether to look for a team in the café.
        if (!TutorialUtil.GetTeamUnlocked()) TutorialUtil.ShowTeamAndCafeUnlockPopup();
        else if (MyUserData.Instance!.team != null) Leave(() => sceneManager.ChangeScene<MyTeamScene>());
        else
        {
            generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle)
                .SetTitle("チームに加入").SetMessage("現在、チーム未所属です。チームを探しますか？")
                .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
                .OnClickOkButton(() => Leave(OpenCafe))
                .Open();
        }
    }

    [Layout]
    public void OnClickProfile() => GeneralUserProfilePopupScene.Open(sceneManager, MyUserData.Instance!.user.id, true, null);

    [Layout]
    public void OnClickTwitter() => HalvoSceneChanger.Instance.OpenURL(MasterData.officialTwitterUrl);

    [Layout]
    public void OnClickWebPage() => HalvoSceneChanger.Instance.OpenURL(MasterData.strategyWikiUrl);

    [Layout]
    public void OnClickMirrativ() => MirrativLinkPopupScene.Open(sceneManager);

    void Leave(Action changeScene) => HideUI(() =>
    {
        changeScene();
        AwaitLeaving();
    });

    /// <summary>If the other screen cannot be opened, the home must not stay empty.</summary>
    void AwaitLeaving()
    {
        if (sceneManager.isLoading) sceneManager.AddOnFinishLoadingOnce(ComeBack);
        else ComeBack();
    }

    void ComeBack()
    {
        // After a successful change the main scene is another one, so the home stays hidden. Only
        // a player still on MyPageScene gets it back.
        if (this.IsGone() || sceneManager.currentMainScene != typeof(MyPageScene)) return;
        ResetBackground();
        ShowUI();
    }

    void ResetBackground()
    {
        // Undoes DisapearBackground, which switched the moving picture on and faded the still one
        // to 0.
        loopingBackground.Object.Active = false;
        background.Color = background.Color.WithAlpha(1);
    }

    static void OpenCafe()
    {
        // The stored first-time flag picks the entrance: CafeTransferTopScene when it is set,
        // CafeTopScene otherwise.
        var knowsCafe = MyUserData.LoadFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Cafe);
        HalvoSceneChanger.Instance.ChangeScene(knowsCafe ? typeof(CafeTransferTopScene).FullName! : typeof(CafeTopScene).FullName!);
    }
}

/*
 * Opens mail, chat, news, presents and missions over the home and puts the home right when they
 * close. Presents and missions first close an open news or chat window. Closing callbacks bring
 * back new counts for the buttons and show the hidden items again. The legacy mission window alone
 * hides the whole home through HideUI, so its closing callback has to call ShowUI.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The windows that open over the home.</summary>
public sealed partial class MyPageTopScene
{
    /// <summary>
    /// Unread mail wins: with 3 unread the window starts on mail. With 0 it starts on the team
    /// chat, or on the faction chat for a player without a team.
    /// </summary>
    [Layout]
    public void OnClickMailButton() =>
        OpenSNSWindow(myPageResponse!.unreadMailCount > 0 ? SNSType.Mail : MyUserData.Instance!.team != null ? SNSType.TeamChat : SNSType.FactionChat);

    public void OpenSNSWindow(SNSType snsType)
    {
        // Whoever follows a link out of the window comes back here.
        sceneManager.AddLastHistory(typeof(MyPageTopScene));
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        // RemoveLastHistory is handed over to take back the entry added above, so the two must
        // stay paired.
        var param = new SNSWindowParam(snsType, sceneManager.RemoveLastHistory, openImmdiate: true, removeOnClose: false,
            startupSelectedId: null, isLinkEnabled: true, linkDisableTitle: "", linkDisableMessage: "");
        SNSWindow.Open(param, shield.Dispose);
    }

    [Layout]
    public void OnClickNewsButton() =>
        AddWindow<SNSNewsWindow>(new SNSNewsWindowParam(isLinkEnabled: true, ShowItemsAgain), SetupNewsButton);

    [Layout]
    public void OnClickPresentButton()
    {
        CloseNewsAndChat();
        // The hint flag and balloon are put out only once the box is there to open.
        if (sceneManager.GetScene<PresentBoxPopupScene>() is not { } box) return;
        guide.tutorialPresentBoxFlag = false;
        firstPresentBoxBalloon.Object.Active = false;
        box.OpenPopup(OnClosePresentPopup);
    }

    /// <param name="havingGiftAmount">Below 0: unknown.</param>
    public void OnClosePresentPopup(int havingGiftAmount)
    {
        // 0 is a real count and updates the button; -1 leaves its old number.
        if (havingGiftAmount >= 0) SetupPressentButton(havingGiftAmount);
        ShowItemsAgain();
    }

    [Layout]
    public void OnClickMissionButton() => ShowMissionWindow();

    public void ShowMissionWindow()
    {
        CloseNewsAndChat();
        if (FeatureSwitch.Ordeal.IsEnable()) OpenOrdeal();
        else OpenLegacyMission(CloseLegacyMission);
    }

    /// <summary>
    /// The window is added only after HideUI completes, with the map camera stopped and zoomed out.
    /// Whoever passes another callback must see to it that the home is shown again.
    /// </summary>
    public void OpenLegacyMission(Action<int> onCloseMission) => HideUI(() =>
    {
        mapScene?.StopMapCameraMove();
        mapScene?.SetCameraZoomOutPosition();
        AddWindow<MissionWindow>(new MissionWindow.Param(null, onCloseMission));
    });

    /// <param name="completedMissionCount">Below 0: unknown.</param>
    public void CloseLegacyMission(int completedMissionCount)
    {
        // The home was left while the window was closing: it will ask the server anew.
        if (myPageResponse == null) return;
        if (completedMissionCount >= 0) SetupMissionButton(completedMissionCount);
        ShowUI();
    }

    void OpenOrdeal() => OrdealPopupScene.Open(sceneManager, OrdealPopupScene.DisplayType.List, null, myPageResponse!.completedMissionCount, null);

    void AddWindow<T>(object param, Action? onLoaded = null) where T : SceneRoot
    {
        var shield = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(() =>
        {
            // The shield goes before onLoaded runs, so the callback starts with the screen already
            // released.
            shield.Dispose();
            onLoaded?.Invoke();
        }, param);
    }

    void CloseNewsAndChat()
    {
        sceneManager.GetActiveScene<SNSNewsWindow>()?.OnClickCloseButton();
        sceneManager.GetActiveScene<SNSWindow>()?.OnClickCloseButton();
    }

    void ShowItemsAgain()
    {
        foreach (var item in Active(showAfterSNSPopupClosedItems)) item.ShowImmediately();
    }
}

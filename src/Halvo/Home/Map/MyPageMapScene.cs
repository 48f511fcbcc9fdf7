using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Assets;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// The town from above. As the main screen it leads to every facility; beside the home it lives on unseen, and its picture is shown in
/// the home's map button.
/// </summary>
public sealed partial class MyPageMapScene : SceneRoot, IFollowsClock
{
    const int SettledFrames = 5;

    const int WindowSize = 200;
    const float WindowAngle = 35.6f;

    const float ShadowAlpha = 0.35f;

    List<Area> globalAreaList = [];
    Asset<Sprite>? factionBg;
    MapInfoResponse? infoResponse;
    int myFactionId;

    /// <summary>Beside the home.</summary>
    bool withCameraAnimation;

    bool fromTransition;
    Area fromArea;

    public RenderTexture? mapRenderTexture { get; private set; }

    /// <summary>The whole screen as it will be, while the town grows out of the home's button.</summary>
    public RenderTexture? openingPicture { get; private set; }

    /// <summary>Back from a facility: the local map to which it belongs, or true for the whole town.</summary>
    public override void InitWithParam(object sceneParam)
    {
        if (sceneParam is Area area) fromArea = area;
        if (sceneParam is true) fromTransition = true;
    }

    public override void InitAsync(Action onComplete)
    {
        line.Hide();
        var player = MyUserData.Instance!;
        myFactionId = player.GetFactionData()?.id ?? 0;
        globalAreaList = [.. new[] { GetAreaFromFactionId(myFactionId), Area.G_Arena, Area.G_Gacha, Area.G_Shop, Area.G_Setting }.Where(area => area != Area.None)];
        var background = FactionData.LoadHomeBgAsync(Object, player.user.factionId);
        background.OnCompleted(load => factionBg = load.Success ? load.Result : null);
        var info = Services.Get<MapService>().Info(ct);
        info.OnCompleted(_ =>
        {
            if (info.Success) Learn(info.Result);
        });
        Operation.WaitAll([background, info]).OnCompleted(all =>
        {
            if (!all.Success) MyPageScene.GiveUp(sceneManager, generalHeader);
            else
            {
                SetupButtons(globalAreaList);
                UpdateTime();
                mapRenderTexture ??= new RenderTexture(WindowSize, WindowSize, nameof(MyPageMapScene));
            }
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        StopMapCameraMove();
        HideMapIcons();
        base.StartScene();
        // Beside the home nothing of it may be seen, not even until that is known.
        mainCanvas.Enabled = transitionCanvas.Enabled = mapCamera.Enabled = false;
        mapShadow.Color = mapShadow.Color.WithAlpha(0);
        SetLocalIconActive(null, immediate: true);
        if (fromArea != Area.None) GotoLocalMap(fromArea, GetLocalAreaList(fromArea)!, immediate: true);
        StartRoutine(ChooseModeWhenLoaded());
    }

    public override bool TryBack()
    {
        OnClickBackButton();
        return true;
    }

    public override bool CheckChangingDate() => TutorialUtil.GetIsCleared(TutorialUtil.MapEnd) && base.CheckChangingDate();

    protected override void Init()
    {
        base.Init();
        startedMoveOtherScene = false;
        clock.ShowRewards(MyUserData.Instance!);
    }

    protected override void Format()
    {
        StopMapCameraMove();
        buttonSequence?.Kill();
        isPlayingMapMovingAnimation = false;
        line.Hide();
        mapCamera.Enabled = mapRenderTextureCamera.Enabled = false;
        ReturnOpeningPicture();
        (fromArea, fromTransition) = (Area.None, false);
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (infoResponse != null && !withCameraAnimation) UpdateTime();
    }

    /// <summary>Only when everything has opened is it known which screen is the main one.</summary>
    IEnumerator ChooseModeWhenLoaded()
    {
        using (new ShieldObject(ShieldObject.Type.Clear))
        {
            do yield return null;
            while (sceneManager.isLoading || sceneManager.isChanging);
        }
        ChooseMode();
    }

    void ChooseMode()
    {
        StopMapCameraMove();
        withCameraAnimation = sceneManager.currentMainScene != typeof(MyPageMapScene);
        mainCanvas.Enabled = transitionCanvas.Enabled = mapCamera.Enabled = !withCameraAnimation;
        ReturnOpeningPicture();
        mapRenderTextureCamera.Target = withCameraAnimation ? mapRenderTexture : null;
        mapRenderTextureCamera.FieldOfView = WindowAngle;
        mapRenderTextureCamera.Enabled = withCameraAnimation;
        SetSettingsPos();
        SetCameraPosition(withCameraAnimation);
        SetMapRotation(withCameraAnimation);
        if (withCameraAnimation)
        {
            lockMapCameraMoveAnimation = false;
            PlaceMap(mapDefaultPos, MapGlobalScale);
            SetGlobalMapIconActive(myFactionId, onlyMyFactionAndShopAndGacha: true);
            HideTouredBalloons();
        }
        else
        {
            foreach (var button in mapButtons) button.HideImmediately();
            WaitingFrameAction(StartMapScene, SettledFrames, ShieldObject.Type.Clear);
            CheckChangingDate();
        }
    }

    void StartMapScene()
    {
        if (fromArea == Area.None)
        {
            selectGlobalArea = Area.None;
            SetupButtons(globalAreaList);
            PlaceMap(mapDefaultPos, MapGlobalScale);
            SetGlobalMapIconActive(myFactionId, onlyMyFactionAndShopAndGacha: false);
            SetGlobalButtonActive();
        }
        SoundData.PlayBgm(GetType());
        foreach (var icon in settings) icon.ResetBalloonScale();
        var openingArea = fromArea;
        fromArea = Area.None;

        var entrance = buttonSequence = new Sequence();
        if (fromTransition || generalHeader.backButtonTransition.isDisplayedRtoL) entrance.Append(generalHeader.backButtonTransition.PlayLtoR());
        fromTransition = false;
        entrance.Append(mapShadow.FadeTo(ShadowAlpha, 0.5));
        ShowMapButtons(entrance);
        if (openingArea == Area.None) StartLesson(entrance);

        generalHeader.Setup(nameof(MyPageMapScene), GeneralHeader.DisplayType.Description).HideHeaderIcon();
        generalHeader.ShowHeaderTitle(openingArea == Area.None ? "街マップ" : GetAreaName(openingArea)).ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }
}

using System;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Taps through whatever the game has to say: before the home at a start of the program, and after a battle.</summary>
sealed class PageTurner(ScreenFinger finger)
{
    /// <summary>News come a moment after the home.</summary>
    const float Quiet = 4;

    bool wasInBattle;
    double lastPage = double.MaxValue;

    /// <summary>Nothing more covers the home: a battle can begin from here.</summary>
    public bool IsHome => World.Find<MyPageTopScene>() != null && Time.Now - lastPage > Quiet;

    static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <summary>The last tap on the result of a battle is behind the player.</summary>
    static bool IsOver => BattleScene.instance == null && !BattleResumeScene.exists && !Scenes.isChanging && !Scenes.isLoading
        && Scenes.currentMainScene != typeof(BattleScene) && World.Find<TopScene>() == null;

    /// <summary>From the first picture of the program to the home.</summary>
    public Vector2? GoHome()
    {
        var page = NextPage();
        // Who is at home already has no page to turn.
        lastPage = Math.Min(lastPage, Time.Now);
        if (page != null || ScreenFinger.IsShieldUp() || World.Find<MyPageTopScene>() == null || World.Find<SNSNewsWindow>() != null || World.Find<OrdealPopupScene>() != null) lastPage = Time.Now;
        return page;
    }

    /// <summary>Whatever has come to lie over the screen.</summary>
    public Vector2? Uncover() => finger.Find("CloseNewsButton", "OrdealCloseButton", "OkButton");

    /// <summary>Null outside of battles, and while one is fought.</summary>
    public Vector2? LeaveBattle()
    {
        if (BattleScene.instance != null) wasInBattle = true;
        if (!wasInBattle || BattleScene.instance is { } battle && battle.proceedManager?.logic?.isSettled != true) return null;
        if (!IsOver) return finger.Find("OkButton") ?? ScreenFinger.Middle;
        wasInBattle = false;
        return null;
    }

    Vector2? NextPage()
    {
        if ((finger.Find("AgreeButton", "CompleteButton") ?? Uncover()) is { } button) return button;
        var waitsForTap = World.Find<SplashAnimation>() is { isPlaying: true } || World.Find<TitleAnimation>() is { currentCutName: TitleAnimation.Loop }
            || World.FindAll<LoginBonusView>().Any(static view => view.animationState is LoginBonusView.AnimationState.DidCurrentReward or LoginBonusView.AnimationState.DidNextReward);
        return waitsForTap ? ScreenFinger.Middle : null;
    }
}

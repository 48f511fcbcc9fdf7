/*
 * Presents the bonuses one after the other, with a black image between them, then opens the home.
 * InitWithParam must run before StartScene, which begins with ShowBonus(0). ShowBonus darkens,
 * sets up the view for the bonus type, brightens and starts the view; when the view completes, it
 * darkens again, hides the view and calls itself with the next index. Past the last bonus
 * AddMyPageTopScene takes over.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Hands over the presents of the day, one bonus after the other, before the home opens.</summary>
public sealed class LoginBonusScene : SceneRoot
{
    const double DarkenDuration = 4 * Const.spf;
    const double BrightenDuration = 2 * Const.spf;
    const int SettledFrames = 5;

    [Layout] SceneObject viewRoot = null!;
    [Layout] LoginBonusNormal normalTemplate = null!;
    [Layout] LoginBonusCampaign campaignTemplate = null!;
    [Layout] LoginBonusEvent eventTemplate = null!;
    [Layout] Image blackImage = null!;

    LoginBonusSceneParam? param;

    public LoginBonusNormal? normal { get; private set; }

    public LoginBonusCampaign? campaign { get; private set; }

    public LoginBonusEvent? eventInstance { get; private set; }

    public override void InitWithParam(object sceneParam) => param = (LoginBonusSceneParam)sceneParam;

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        if (param == null)
        {
            Debug.LogError("InitWithParamに引数が設定されていません");
            sceneManager.CancelLoading();
            return;
        }
        // A back transition that is still displayed is played out first, after SettledFrames, and
        // the first bonus begins when it ends.
        if (param.fromHeaderBackKey && generalHeader.backButtonTransition.isDisplayedRtoL)
            WaitingFrameAction(() => generalHeader.backButtonTransition.PlayLtoR().OnComplete(() => ShowBonus(0)), SettledFrames);
        else ShowBonus(0);
    }

    /// <summary>The presents are not to be missed by accident.</summary>
    public override bool TryClose() => true;

    public void ShowBonus(int index)
    {
        // Nothing has darkened the screen before the first bonus, so it turns black at once and
        // hides the set-up. Later views begin in the dark left by the one before.
        if (index == 0) blackImage.Color = blackImage.Color.WithAlpha(1);
        var bonuses = param!.loginBonusListData.loginBonusList;
        // Two bonuses are shown at 0 and 1, and 2 opens the home; an empty list opens it at once.
        if (index >= bonuses.Count)
        {
            AddMyPageTopScene();
            return;
        }
        var bonus = bonuses[index];
        if (ViewFor(bonus.loginBonusData.type) is not { } view)
        {
            Debug.LogError("Undefined Login Bonus Type.");
            ShowBonus(index + 1);
            return;
        }
        view.Object.Active = true;
        // The result of the set-up is not looked at, so a failed load does not stop the
        // presentation.
        blackImage.FadeTo(1, DarkenDuration).OnComplete(() => view.SetupAsync(this, bonus).OnCompleted(_ =>
        {
            blackImage.FadeTo(0, BrightenDuration);
            view.Show(() => blackImage.FadeTo(1, DarkenDuration).OnComplete(() =>
            {
                view.Object.Active = false;
                ShowBonus(index + 1);
            }));
        }));
    }

    protected override IEnumerable<string> GetSoundNames() => ["se_login_bonus"];

    /// <summary>The presents have changed the counts at home. If they cannot be fetched again, the old ones will do.</summary>
    void AddMyPageTopScene()
    {
        if (sceneManager.GetActiveScene<MyPageScene>() is not { } home)
        {
            sceneManager.ChangeScene<MyPageScene>();
            return;
        }
        var fetch = MyPageScene.FetchHome(ct);
        fetch.OnCompleted(_ =>
        {
            // Once ct is cancelled nothing is opened, not even the old response.
            if (!ct.IsCancellationRequested) Open(fetch.Success ? fetch.Result! : param!.mypageResponse);
        });

        void Open(MypageResponse response) =>
            home.AddMyPageTopScene(new MyPageSceneParam(response, fromHeaderBackKey: false), () => sceneManager.DestroyScene<LoginBonusScene>());
    }

    /// <summary>
    /// A view is created on first use and kept, so two event bonuses share one instance and
    /// SetupAsync has to reset it.
    /// </summary>
    LoginBonusView? ViewFor(LoginBonus.Type type) => type switch
    {
        LoginBonus.Type.Normal => normal ??= SceneObject.Instantiate(normalTemplate, viewRoot),
        LoginBonus.Type.Campaign => campaign ??= SceneObject.Instantiate(campaignTemplate, viewRoot),
        LoginBonus.Type.Event => eventInstance ??= SceneObject.Instantiate(eventTemplate, viewRoot),
        _ => null,
    };
}

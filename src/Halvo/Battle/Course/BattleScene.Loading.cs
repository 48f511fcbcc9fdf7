using System.Collections;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What lies over the battle until it begins.</summary>
public sealed partial class BattleScene
{
    /// <summary>Who comes from a room of a faction war is looking at its window, which leads into the battle.</summary>
    public bool usingLoadingWindow { get; private set; }

    public BattleLoadingWindow? loadingWindow { get; private set; }

    public void ShowLoading(bool useTip)
    {
        if (!shield.loadingShield.isDisplaying) shield.loadingShield.Display(useTip);
    }

    /// <summary>On a slow machine the screen that led here is still there when the board is ready: it must not be seen again.</summary>
    public IEnumerator CoHideLoading()
    {
        while (sceneManager.isChanging) yield return null;
        shield.loadingShield.TryHide();
        HideLoopingBackground(0);
    }

    /// <summary>Until the board is seen.</summary>
    public IEnumerator CoFinishLoading()
    {
        if (usingLoadingWindow)
        {
            while (loadingWindow == null) yield return null;
            var hasGone = false;
            loadingWindow.StartGame(() => hasGone = true);
            while (!hasGone) yield return null;
        }
        yield return CoHideLoading();
    }

    public void DestroyLoadingScene()
    {
        if (usingLoadingWindow)
        {
            sceneManager.DestroyScene<BattleLoadingWindow>();
            sceneManager.DestroyScene<FactionMapViewScene>();
        }
        loadingWindow = null;
        sceneManager.CleanResources();
        if (sceneManager.IsActive<SNSWindow>()) sceneManager.RemoveScene<SNSWindow>();
    }

    /// <summary>Until the result has been seen there is no way home.</summary>
    /// <param name="result">Of a battle of the factions: the bar shows the merit from before it. Whoever came straight into the battle had no such bar yet.</param>
    public void SetupResultHeader(BattlePostInfoResponse? result)
    {
        if (result == null)
        {
            generalHeader.Setup(nameof(ArenaResultWindow), GeneralHeader.DisplayType.Drink).HideHeaderBackButton();
            return;
        }
        var before = result.userMeritPointRanking.meritPoint - result.receivedMeritPoint;
        generalHeader.Setup(nameof(BattleResultWindow), before, before == generalHeader.meritPoint ? generalHeader.meritRank : result.userMeritPointRanking.rank);
    }

    public void ShowHeader() => generalHeader.ShowImmediately();

    void BeginLoading(Battle.Type battleType)
    {
        usingLoadingWindow = battleType == Battle.Type.Gvg && sceneManager.currentMainScene == typeof(BattleMatchingScene);
        if (!usingLoadingWindow)
        {
            ShowLoading(useTip: true);
            return;
        }
        sceneManager.AddScene<FactionMapViewScene>();
        sceneManager.AddScene<BattleLoadingWindow>(() => loadingWindow = sceneManager.GetScene<BattleLoadingWindow>());
    }
}

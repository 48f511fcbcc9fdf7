using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the player is told when he comes home: each result and each beginning once.</summary>
public sealed partial class FactionTopScene
{
    FactionNotifyWindowParam? _notices;

    /// <summary>The notices have closed themselves; now the leader has the word.</summary>
    public void OnDestroyNotifyWindow()
    {
        _notices = null;
        if (_displayView != DisplayView.Default || _isChanging) return;
        SetupBaseSceneGeneral();
        Arrive(DisplayView.Default);
    }

    /// <summary>The first visit tells nothing: nobody missed what was before.</summary>
    void AskForNotices(FactionTopInfoResponse info, PhaseData current)
    {
        var now = DateTimeUtil.Now;
        if (MyUserData.LoadFirstViewSeason() == 0)
        {
            FactionNotifyState.Obtain(info.season.id).InitializeFirstSeason(now, current, info.phases);
            MyUserData.SaveFirstViewSeason(info.season.id);
        }
        var due = FactionNotifyWindowParam.Ask(info, current, now);
        if (due.shouldShowNotifyWindow) _notices = due;
    }

    bool ShowNotices()
    {
        if (_notices is not { } due) return false;
        _notices = null;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<FactionNotifyWindow>(() =>
        {
            wait.Dispose();
            if (sceneManager.GetActiveScene<FactionNotifyWindow>() == null) OnDestroyNotifyWindow();
        }, due);
        return true;
    }
}

using System;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the player is told when he comes home: each result and each beginning once.</summary>
public sealed partial class FactionTopScene
{
    /// <summary>When the newest answer came, until somebody has asked what is due: whoever asks is told, so it waits until it can be shown.</summary>
    DateTime? _newsAt;

    /// <summary>The notices have closed themselves; now the leader has the word.</summary>
    public void OnDestroyNotifyWindow()
    {
        if (_displayView != DisplayView.Default || _isChanging) return;
        SetupBaseSceneGeneral();
        Arrive(DisplayView.Default);
    }

    /// <summary>The first visit tells nothing: nobody missed what was before.</summary>
    void NoteNews(FactionTopInfoResponse info, PhaseData current)
    {
        var now = DateTimeUtil.Now;
        _newsAt = now;
        if (MyUserData.LoadFirstViewSeason() != 0) return;
        FactionNotifyState.Obtain(info.season.id).InitializeFirstSeason(now, current, info.phases);
        MyUserData.SaveFirstViewSeason(info.season.id);
    }

    bool ShowNotices()
    {
        if (_newsAt is not { } at) return false;
        _newsAt = null;
        var due = FactionNotifyWindowParam.Ask(factionTopInfoResponse!, _currentPhaseData!, at);
        if (!due.shouldShowNotifyWindow) return false;
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<FactionNotifyWindow>(() =>
        {
            wait.Dispose();
            if (sceneManager.GetActiveScene<FactionNotifyWindow>() == null) OnDestroyNotifyWindow();
        }, due);
        return true;
    }
}

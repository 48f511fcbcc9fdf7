using System;
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tells of the season that has ended and of the one that begins, over the arena, and goes.</summary>
public sealed class ArenaNotifyWindow : SceneRoot
{
    const float Dim = 0.6f;

    [Layout] Image background = null!;
    [Layout] ArenaNotifySeasonEnd seasonEnd = null!;
    [Layout] ArenaNotifySeasonStart seasonStart = null!;

    ArenaNotifyWindowParam _param = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (ArenaNotifyWindowParam)sceneParam;
        background.Color = background.Color.WithAlpha(0);
    }

    public override void StartScene()
    {
        base.StartScene();
        StartRoutine(CoNotify());
    }

    /// <summary>There is nothing to close: a tap goes on.</summary>
    public override bool TryClose() => true;

    IEnumerator CoNotify()
    {
        yield return background.FadeTo(Dim, 30 * Const.spf).Ended;
        if (_param is { shouldNotifySeasonEnd: true, endArenaSeason: { } ended, endArenaSeasonRankData: { } final })
        {
            generalHeader.Setup(nameof(ArenaNotifyWindow), GeneralHeader.DisplayType.Description).HideHeaderBackButton()
                .ShowHeaderIcon(GeneralHeader.HeaderIconType.Arena).ShowHeaderTitle(MyPageMapScene.GetAreaName(MyPageMapScene.Area.G_Arena)).ShowImmediately();
            yield return seasonEnd.CoShow(ended, final);
        }
        if (_param.shouldNotifySeasonStart) yield return seasonStart.CoShow(_param.startArenaSeason, _param.startArenaSeasonRankData);
        var onComplete = _param.onComplete;
        sceneManager.DestroyScene<ArenaNotifyWindow>();
        onComplete?.Invoke();
    }
}

public sealed record ArenaNotifyWindowParam(
    ArenaSeasonData startArenaSeason, UserArenaRankData startArenaSeasonRankData, ArenaSeasonData? endArenaSeason, UserArenaRankData? endArenaSeasonRankData,
    bool shouldNotifySeasonStart, bool shouldNotifySeasonEnd)
{
    public Action? onComplete { get; init; }

    public bool shouldShowNotifyWindow => shouldNotifySeasonStart || shouldNotifySeasonEnd;
}

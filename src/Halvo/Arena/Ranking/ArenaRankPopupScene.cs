using System;
using System.Numerics;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The ladder of the arena as stairs, with the player on his own.</summary>
public sealed class ArenaRankPopupScene : SceneRoot
{
    const float Below = -620;

    static readonly Vector2 besideTitle = new(290, -34);

    [Layout] CanvasGroup group = null!;
    [Layout] ArenaRankExplanation[] explanations = [];
    [Layout] UiRect here = null!;
    [Layout] AvatarPlace avatar = null!;
    [Layout] UiRect hereLabel = null!;

    /// <summary>Lies above the lowest stairs, unless the player stands there.</summary>
    [Layout] UiRect help = null!;

    Param _param = new(null);

    public static void Open(SceneManager sceneManager, ArenaTopInfoResponse? topInfo)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<ArenaRankPopupScene>(wait.Dispose, new Param(topInfo));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
    }

    public override void InitAsync(Action onComplete)
    {
        if (_param.topInfo != null)
        {
            base.InitAsync(onComplete);
            return;
        }
        var fetch = Services.Get<ArenaService>().TopInfo(ct);
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) _param = new Param(fetch.Result);
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        here.Object.Active = false;
        var rise = new Sequence().Append(group.FadeTo(1, 0.1));
        for (var i = 0; i < explanations.Length; i++)
        {
            var column = explanations[i];
            if (_param.topInfo != null) column.Setup(_param.topInfo.currentUserArenaRank);
            var top = column.Rect.Y;
            column.Rect.Y = Below;
            rise.Insert(0.04 * i, column.Rect.MoveYTo(top, 0.25).Ease(Ease.OutBack));
        }
        rise.OnComplete(ShowMe);
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    [Layout] void OnClickClose() => Close();

    void Close()
    {
        avatar.Clear();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        group.FadeTo(0, 0.12).OnEnd(wait.Dispose).OnComplete(() => sceneManager.RemoveScene<ArenaRankPopupScene>());
    }

    /// <summary>The player jumps up last.</summary>
    void ShowMe()
    {
        if (_param.topInfo?.currentUserArenaRank is not { } rank || isDestroiedObject) return;
        here.Object.Active = true;
        if (rank.rankCode <= User.ArenaRankCode.RankD) help.AnchoredPosition = besideTitle;
        if (rank.rankCode == User.ArenaRankCode.RankE) hereLabel.X = -hereLabel.X;
        here.AnchoredPosition = explanations[(int)rank.rankCode - 1].Rect.AnchoredPosition + new Vector2(26, 4);
        if (MyUserData.Instance!.GetLastUseCharacters() is [{ } me, ..]) avatar.Show(me);
    }

    public sealed record Param(ArenaTopInfoResponse? topInfo);
}

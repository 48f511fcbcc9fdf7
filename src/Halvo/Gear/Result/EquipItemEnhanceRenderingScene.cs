using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The blows that make a piece stronger. A tap goes to the result, another one ends the show.</summary>
public sealed class EquipItemEnhanceRenderingScene : SceneRoot
{
    static readonly string[] _soundNames = ["se_skillcard_open", "se_gear_gage", "se_skillcard_up", "se_release_skill", "jingle_gear_levelup"];

    [Layout] UiRect _itemBg = null!;
    [Layout] EquipItemEmhanceResultItem _resultItem = null!;

    Param _param = null!;
    RenderingStep _step;
    Tween? _renderTweener;
    Sequence? _renderSequence;

    public enum RenderingStep
    {
        First = 0,
        ItemScaled = 1,
        ResultItem = 2,
        Complete = 3,
        Closing = 4,
        Closed = 5,
    }

    public static void Open(SceneManager sceneManager, Param param)
    {
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<EquipItemEnhanceRenderingScene>(loading.Dispose, param);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
        _itemBg.LocalScale = new(1, 0, 1);
        _resultItem.Object.Active = false;
        _step = RenderingStep.First;
    }

    public override void StartScene()
    {
        base.StartScene();
        // A tap may have come before the screen was seen.
        if (_step == RenderingStep.First) _renderTweener = _itemBg.ScaleYTo(1, 0.3).OnComplete(PlayItem);
    }

    /// <summary>Only what has been seen can be closed.</summary>
    public override bool TryClose()
    {
        if (_step == RenderingStep.Complete) Close();
        return true;
    }

    [Layout]
    public void OnClickSkip()
    {
        if (_step == RenderingStep.Closing) End();
        else if (_step == RenderingStep.Complete) Close();
        else if (_step < RenderingStep.Complete)
        {
            _renderTweener?.Kill();
            _itemBg.LocalScale = System.Numerics.Vector3.One;
            _resultItem.Setup(_param);
            _resultItem.Object.Active = true;
            _resultItem.SetComplete();
            OnComplete();
        }
    }

    protected override IEnumerable<string> GetSoundNames() => _soundNames;

    void PlayItem()
    {
        _step = RenderingStep.ItemScaled;
        _resultItem.Setup(_param);
        _resultItem.Object.Active = true;
        _step = RenderingStep.ResultItem;
        _resultItem.ShowAndPlay(OnComplete);
    }

    void OnComplete()
    {
        if (_step >= RenderingStep.Complete) return;
        _step = RenderingStep.Complete;
        _renderSequence = new Sequence().Wait(1).OnComplete(Close);
    }

    void Close()
    {
        if (_step != RenderingStep.Complete) return;
        _step = RenderingStep.Closing;
        _renderSequence?.Kill();
        _resultItem.Object.Active = false;
        _renderTweener = _itemBg.ScaleYTo(0, 0.1).OnComplete(End);
    }

    void End()
    {
        if (_step == RenderingStep.Closed) return;
        _step = RenderingStep.Closed;
        _renderTweener?.Kill();
        sceneManager.RemoveScene<EquipItemEnhanceRenderingScene>();
        Guard.Run(() => _param.onComplete?.Invoke());
    }

    public sealed record Param(UserBattleItemData beforeItem, UserBattleItemData afterItem, int additionalExp, Action? onComplete);
}

using System;
using Engine;

namespace Halvo;

/// <summary>A board that plays once: a tap shows everything at once; that one or the next goes on.</summary>
public abstract class SkippableBoard : BattleResultBoard
{
    [Layout] SceneObject skipButton = null!;
    [Layout] SceneObject tapHint = null!;

    Action? _onCountupComplete;
    bool _isDone;

    /// <summary>The numbers leave with the board as they are in the end; nobody has to tap twice for them.</summary>
    protected virtual bool goesOnAtOnce => false;

    public override Sequence SlideIn()
    {
        _isDone = tapHint.Active = false;
        // The second tap of a hurried player does not skip a board that he hasn't seen yet.
        var show = new Sequence().Append(base.SlideIn()).Call(() => skipButton.Active = true);
        AppendShow(show);
        return currentSequence = show.OnComplete(Finish);
    }

    [Layout]
    public void OnClickSkip()
    {
        if (!skipButton.Active) return;
        if (!_isDone)
        {
            FinishSequence();
            if (!goesOnAtOnce) return;
        }
        skipButton.Active = tapHint.Active = false;
        var complete = _onCountupComplete;
        _onCountupComplete = null;
        complete?.Invoke();
    }

    protected void Expect(Action onCountupComplete) => _onCountupComplete = onCountupComplete;

    protected abstract void AppendShow(Sequence show);

    /// <summary>How everything stands in the end, whatever has been seen of it.</summary>
    protected abstract void ShowEnd();

    protected override void Init()
    {
        base.Init();
        skipButton.Active = false;
    }

    /// <summary>Counting is heard as long as it lasts.</summary>
    protected static void StartCounting() => BaseScene.PlaySe("se_battle_level_up", loop: true);

    protected static void StopCounting() => BaseScene.StopSe("se_battle_level_up");

    void Finish()
    {
        _isDone = true;
        tapHint.Active = true;
        StopCounting();
        ShowEnd();
    }
}

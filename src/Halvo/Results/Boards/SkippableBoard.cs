using System;
using Engine;

namespace Halvo;

/// <summary>A board that plays once: a tap shows everything at once, the next one goes on.</summary>
public abstract class SkippableBoard : BattleResultBoard
{
    [Layout] SceneObject skipButton = null!;

    Action? _onCountupComplete;
    bool _isDone;

    public override Sequence SlideIn()
    {
        skipButton.Active = true;
        _isDone = false;
        var show = new Sequence().Append(base.SlideIn());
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
            return;
        }
        skipButton.Active = false;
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
        StopCounting();
        ShowEnd();
    }
}

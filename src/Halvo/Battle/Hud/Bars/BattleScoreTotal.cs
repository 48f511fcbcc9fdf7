using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The points of the player's team. Each gain stands below for a moment, rises, and is counted in.</summary>
public sealed partial class BattleScoreTotal : Component, IUiComponent, IPerFrameUpdatable
{
    const int Columns = 4, PoolSize = 5;
    const float ColumnOffsetY = 42, TopY = 10;
    const float StepSeconds = 0.5f, SlideSeconds = 0.1f;

    [Layout] Text number = null!;
    [Layout] Image flash = null!;
    [Layout] UiRect battleScoreActionsRoot = null!;
    [Layout] BattleScoreAction scoreActionTemplate = null!;

    readonly List<BattleScoreAction> scoreActions = [];
    readonly BattleScoreAction?[] scoreActionColumn = new BattleScoreAction?[Columns];
    readonly Queue<Param> queue = [];
    int totalScore;
    int immediateTotalScore;
    bool isRequestImmediateSetScore;
    Tween? numberTween;
    float nextUpdateRemainTime;

    public enum ScoreType { Attack = 0, Heal = 1, Support = 2, Coop = 3 }

    bool IPerFrameUpdatable.IsDisposed => false;

    bool IsAnyMoving => scoreActions.Exists(static action => action.Object.Active && action.IsPlaying());

    public static string GetScoreTypeLabel(ScoreType scoreType) => scoreType switch
    {
        ScoreType.Attack => "攻撃",
        ScoreType.Heal => "回復",
        ScoreType.Support => "補助",
        ScoreType.Coop => "協力",
        _ => "得点",
    };

    public static Color GetScoreTypeColor(ScoreType scoreType) => scoreType switch
    {
        ScoreType.Attack => Color.Parse("#FF6F3E"),
        ScoreType.Heal => Color.Parse("#39DA41"),
        ScoreType.Support => Color.Parse("#0F99E8"),
        ScoreType.Coop => Color.Parse("#F5B100"),
        _ => Color.White,
    };

    public void AddScore(ScoreType scoreType, int score) => queue.Enqueue(new Param(scoreType, score));

    /// <summary>Points from before. What is on the screen is counted to its end first.</summary>
    public void SetScoreImmediate(int totalScore)
    {
        (immediateTotalScore, isRequestImmediateSetScore) = (totalScore, true);
        queue.Clear();
        TrySetScoreImmediate();
    }

    public void SetTotalScore(int totalScore)
    {
        this.totalScore = totalScore;
        number.Value = totalScore.ToString(Const.ThreeDigitComma);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        nextUpdateRemainTime -= deltaTime;
        if (nextUpdateRemainTime > 0) return;
        nextUpdateRemainTime = StepSeconds;
        if (IsAnyMoving) return;
        Leave();
        CloseUp();
        if (!isRequestImmediateSetScore) Fill();
    }

    public void Dispose()
    {
    }

    protected override void OnCreate()
    {
        while (scoreActions.Count < PoolSize)
        {
            var action = SceneObject.Instantiate(scoreActionTemplate, battleScoreActionsRoot.Object);
            action.Object.Active = false;
            scoreActions.Add(action);
        }
        SetTotalScore(0);
    }

    void Leave()
    {
        if (scoreActionColumn[0] is not { } top) return;
        top.SlideUp(TopY, SlideSeconds, () => CountIn(top));
        scoreActionColumn[0] = null;
    }

    void CloseUp()
    {
        for (var i = 0; i < Columns - 1; i++)
        {
            if (scoreActionColumn[i] != null) continue;
            var next = System.Array.FindIndex(scoreActionColumn, i, static action => action != null);
            if (next < 0) return;
            (scoreActionColumn[i], scoreActionColumn[next]) = (scoreActionColumn[next], null);
            scoreActionColumn[i]!.SlideUp(ColumnY(i), SlideSeconds, null);
        }
    }

    void Fill()
    {
        for (var i = 0; i < Columns && queue.Count > 0; i++)
        {
            if (scoreActionColumn[i] != null) continue;
            if (scoreActions.Find(static action => !action.Object.Active) is not { } action) return;
            var (scoreType, score) = queue.Dequeue();
            action.Object.Active = true;
            action.Setup(scoreType, score);
            action.Rect.AnchoredPosition = new(0, ColumnY(i));
            scoreActionColumn[i] = action;
            action.SlideIn(i == 0 ? StepSeconds : 0);
        }
    }

    void CountIn(BattleScoreAction action)
    {
        action.Object.Active = false;
        Tweens.Kill(flash);
        flash.Color = Color.White;
        flash.FadeTo(0, Const.spf).Delay(2 * Const.spf);
        numberTween?.Kill();
        var goal = totalScore + action.score;
        numberTween = this.TweenTo(static total => total.totalScore, static (total, score) => total.SetTotalScore((int)score), goal, SlideSeconds)
            .OnComplete(() =>
            {
                numberTween = null;
                SetTotalScore(goal);
                TrySetScoreImmediate();
            });
    }

    void TrySetScoreImmediate()
    {
        if (!isRequestImmediateSetScore || numberTween != null || IsAnyMoving || System.Array.Exists(scoreActionColumn, static action => action != null)) return;
        isRequestImmediateSetScore = false;
        SetTotalScore(immediateTotalScore);
    }

    static float ColumnY(int column) => -ColumnOffsetY * (column + 1);

    readonly record struct Param(ScoreType scoreType, int score);
}

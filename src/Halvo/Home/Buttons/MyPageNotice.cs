using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A mark that hops, pops or pulses until somebody looks.</summary>
public sealed class MyPageNotice : BaseScript, IUiComponent
{
    const int LongestPause = 200;

    [Layout] UiRect animTrans = null!;
    [Layout] int height = 30;
    [Layout] AnimationType type = AnimationType.Basic;

    Sequence? sequence;

    /// <summary>Keeps marks from hopping in step.</summary>
    Random? rand;

    public enum AnimationType
    {
        Basic = 0,
        UnionNotice = 1,
        GroundButton = 2,
    }

    public bool isPlaying => sequence != null;

    public void Play(bool isActive)
    {
        if (isActive) PlayAttentionAnimation();
        else PlayNormalAnimation();
    }

    public void PlayAttentionAnimation()
    {
        KillTween();
        var cycle = new Sequence().Wait(NextPause());
        switch (type)
        {
            case AnimationType.Basic:
                Hop(cycle, new Vector2(0, height), 0.2, 0.4);
                cycle.Wait(0.5);
                break;
            case AnimationType.UnionNotice:
                cycle.Append(animTrans.ScaleTo(1.5f, 0.2).Ease(Ease.OutSine)).Append(animTrans.ScaleTo(1, 0.3).Ease(Ease.OutBounce)).Wait(0.1);
                break;
            case AnimationType.GroundButton:
                for (var i = 0; i < 2; i++) Hop(cycle, new Vector2(height, height), 0.1, 0.1);
                cycle.Wait(0.2);
                break;
            default: throw new InvalidOperationException($"unknown animation {type}");
        }
        sequence = cycle.Loops();
    }

    public void PlayNormalAnimation()
    {
        KillTween();
        sequence = new Sequence().Append(animTrans.ScaleTo(new Vector3(1.1f, 1.1f, 1), 1 + NextPause()).Ease(Ease.InOutSine)).Loops(kind: LoopKind.BackAndForth);
    }

    public void KillTween()
    {
        sequence?.Kill();
        sequence = null;
        animTrans.AnchoredPosition = Vector2.Zero;
        animTrans.LocalScale = Vector3.One;
    }

    protected override void Format()
    {
        KillTween();
        base.Format();
    }

    void Hop(Sequence cycle, Vector2 way, double up, double down) =>
        cycle.Append(animTrans.MoveTo(way, up).Ease(Ease.OutSine)).Append(animTrans.MoveTo(Vector2.Zero, down).Ease(Ease.OutBounce));

    double NextPause() => (rand ??= new Random()).Next(LongestPause) / 1000.0;
}

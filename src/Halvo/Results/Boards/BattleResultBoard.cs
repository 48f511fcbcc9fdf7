using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A board of a result: comes in from the right, leaves to the left, and can be hurried on.</summary>
public abstract class BattleResultBoard : BaseScript
{
    protected const float StartPosition = 1500;
    const float EndPosition = -1500;
    const double SlideSeconds = 0.3;

    /// <summary>The place that was fought for.</summary>
    [Layout] Image? spotImage = null;

    protected Sequence? currentSequence { get; set; }

    public void SetBackground(Sprite? sprite)
    {
        if (sprite != null) spotImage?.ReplaceSprite(sprite);
    }

    public virtual Sequence SlideIn() => Slide(0);

    public virtual Sequence SlideOut()
    {
        FinishSequence();
        // Parts of it may reach further than the board.
        return Slide(EndPosition).OnComplete(() => Object.Active = false);
    }

    /// <summary>Everything that still moves takes its end, and is forgotten before anybody hears of it.</summary>
    protected void FinishSequence()
    {
        var playing = currentSequence;
        currentSequence = null;
        playing?.Finish();
    }

    protected override void Init()
    {
        base.Init();
        Rect.AnchoredPosition = new Vector2(StartPosition, 0);
    }

    protected override void Format()
    {
        currentSequence?.Kill();
        currentSequence = null;
        base.Format();
    }

    Sequence Slide(float x) => new Sequence().Append(Rect.MoveXTo(x, SlideSeconds).Ease(Ease.InOutQuad));
}

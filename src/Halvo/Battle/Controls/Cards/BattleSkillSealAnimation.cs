using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Locks a card: blades cross it, then it crackles now and then. A card that only rests shows its turns alone.</summary>
public sealed class BattleSkillSealAnimation : Component, IUiComponent
{
    const double FoldSeconds = 0.1;

    [Layout] BattleSkillSealThunderAnimation thunderAnim = null!;
    [Layout] BattleSkillSealBladeAnimation bladeAnim = null!;
    [Layout] BattleSealCounter counter = null!;

    /// <summary>Chains that stay on the card.</summary>
    [Layout] Image chains = null!;

    int? _turns;
    Tween? _thunderStart;

    public bool isPlaying => thunderAnim.Object.Active && thunderAnim.isPlaying || bladeAnim.Object.Active && bladeAnim.isPlaying || chains.Enabled || counter.Object.Active;

    public void Play(int? remainingTurns, bool labelOnly)
    {
        _turns = remainingTurns;
        thunderAnim.Object.Active = false;
        bladeAnim.Object.Active = !labelOnly;
        if (labelOnly) Unfold();
        else bladeAnim.Play("blade", OnBladeEnd);
    }

    public void UpdateCounter(int? remainingTurns)
    {
        _turns = remainingTurns;
        if (bladeAnim.Object.Active && bladeAnim.isPlaying) return;
        counter.Object.Active = remainingTurns != null;
        if (remainingTurns is { } turns) counter.SetRemainTurn(turns);
    }

    public void Stop()
    {
        _thunderStart?.Kill();
        thunderAnim.Pause();
        bladeAnim.Pause();
        thunderAnim.Object.Active = bladeAnim.Object.Active = chains.Enabled = false;
        Tweens.Kill(counter.Rect);
        counter.Rect.ScaleYTo(0, FoldSeconds).OnComplete(() => counter.Object.Active = false);
    }

    protected override void OnCreate()
    {
        counter.Placement.LocalScale = new Vector3(1, 0, 0);
        counter.Object.Active = thunderAnim.Object.Active = bladeAnim.Object.Active = chains.Enabled = false;
    }

    protected override void OnDestroy()
    {
        _thunderStart?.Kill();
        thunderAnim.Dispose();
        bladeAnim.Dispose();
        counter.Dispose();
    }

    void OnBladeEnd()
    {
        chains.Enabled = true;
        Unfold();
        _thunderStart = Tweens.Delay(Rng.Range(0f, 1f), () =>
        {
            thunderAnim.Object.Active = true;
            thunderAnim.Play();
        });
    }

    void Unfold()
    {
        counter.Object.Active = _turns != null;
        if (_turns is { } turns) counter.SetRemainTurn(turns);
        Tweens.Kill(counter.Rect);
        counter.Rect.ScaleYTo(1, FoldSeconds);
    }
}

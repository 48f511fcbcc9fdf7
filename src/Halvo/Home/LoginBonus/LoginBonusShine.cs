/*
 * Moves a gleam from -reach to reach, rests for pause and repeats until StopLoop. Starting again
 * or being disabled kills the running sequence and puts the gleam back at -reach.
 */
using Engine;

namespace Halvo;

/// <summary>A gleam that runs over something now and then.</summary>
public sealed class LoginBonusShine : Component, IUiComponent
{
    [Layout] UiRect effect = null!;
    [Layout] float reach = 800;
    [Layout] float pause = 5;

    Sequence? loopSequence;

    public void StartLoop()
    {
        StopLoop();
        loopSequence = new Sequence().Append(effect.MoveXTo(reach, 8 * Const.spf)).Wait(pause).Loops();
    }

    public void StopLoop()
    {
        loopSequence?.Kill();
        loopSequence = null;
        effect.X = -reach;
    }

    protected override void OnDisable() => StopLoop();
}

using System;
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The host beside the news.</summary>
public sealed class ArenaNotifySeasonEndCharacter : BaseScript, IUiComponent
{
    const float AwayX = -800;
    const double FadeSeconds = 8 * Const.spf, MoveSeconds = 4 * Const.spf;

    [Layout] UiRect portraitRoot = null!;
    [Layout] CanvasGroup portraitGroup = null!;
    [Layout] CharacterImage portrait = null!;
    [Layout] SerifBalloon balloon = null!;

    float _place;

    public void HideImmediately()
    {
        balloon.HideImmediately();
        (portraitRoot.X, portraitGroup.Alpha) = (_place + AwayX, 0);
    }

    /// <param name="before">What is seen before the host comes.</param>
    public IEnumerator CoEnter(string sceneName, Func<Sequence> before)
    {
        var line = NpcWordsMasterData.GetData(sceneName);
        yield return portrait.SetupByNpcId(line.npcId);
        yield return before().Ended;
        yield return new Sequence().Append(portraitRoot.MoveXTo(_place, MoveSeconds)).Join(portraitGroup.FadeTo(1, FadeSeconds)).Join(balloon.Show()).Ended;
        yield return CoSay(line);
    }

    public IEnumerator CoSay(string sceneName) => CoSay(NpcWordsMasterData.GetData(sceneName));

    public Sequence Hide() => new Sequence().Append(balloon.Hide()).Append(portraitRoot.MoveXTo(_place + AwayX, MoveSeconds)).Join(portraitGroup.FadeTo(0, FadeSeconds));

    public void Hurry() => balloon.StopSerifTweener();

    protected override void OnCreate()
    {
        base.OnCreate();
        _place = portraitRoot.X;
    }

    IEnumerator CoSay(NpcWordsMasterData line)
    {
        var isSaid = false;
        balloon.SetSerif(line, () => isSaid = true);
        balloon.Play(portrait);
        while (!isSaid) yield return null;
    }
}

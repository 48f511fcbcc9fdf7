using System;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who receives the player in the faction's house, large, with a word for every view.</summary>
public sealed class FactionTopLeader : BaseScript
{
    const double WalkSeconds = 8 * Const.spf;

    [Layout] UiRect standing = null!;
    [Layout] SerifBalloon serif = null!;
    [Layout] SerifBalloon serifS = null!;

    /// <summary>While he explains, a tap anywhere goes on.</summary>
    [Layout] SceneObject beside = null!;

    [Layout] public CharacterImage image { get; private set; } = null!;

    SerifBalloon? _speaking;
    (string key, bool isSmall)? _words;

    public int displayNpcId { get; private set; }

    /// <summary>The leader while a battle runs, his deputy between battles, and between seasons whoever keeps the house.</summary>
    public Operation Choose(FactionTopScene.WarPeriod period)
    {
        if (MyUserData.Instance?.GetFactionData() is not { } faction) return Operation.Completed;
        var (before, words) = (displayNpcId, _words);
        displayNpcId = period switch
        {
            FactionTopScene.WarPeriod.InPeriod => faction.leaderNpcId,
            FactionTopScene.WarPeriod.OffSeason when faction.executiveNpcId != 0 => faction.executiveNpcId,
            _ => faction.subleaderNpcId,
        };
        return image.SetupByNpcId(displayNpcId).OnCompleted(_ =>
        {
            // Whoever takes over says it in his own words.
            if (displayNpcId != before && words is { } said && words == _words && !this.IsGone()) Speak(said.key, said.isSmall);
        });
    }

    public Operation Show(int npcId) => image.SetupByNpcId(npcId);

    public Tween WalkTo(float x, float scale) => new Sequence().Append(standing.MoveXTo(x, WalkSeconds).Ease(Ease.OutCubic)).Join(standing.ScaleTo(scale, WalkSeconds));

    /// <summary>Somebody else has the word on his place.</summary>
    public void Disappear(bool isAway) => standing.Object.Active = !isAway;

    /// <param name="isSmall">From below, where a panel takes the room beside him.</param>
    public void Speak(string key, bool isSmall)
    {
        Silence();
        (_speaking, _words) = (isSmall ? serifS : serif, (key, isSmall));
        var speaking = _speaking;
        speaking.Object.Active = true;
        speaking.SetSerif(NpcWordsMasterData.GetDatas(key, displayNpcId), isPlayRandom: true);
        speaking.Show().OnComplete(() =>
        {
            if (_speaking == speaking) speaking.Play(image, displayNpcId);
        });
    }

    /// <summary>To a newcomer, line by line. What follows comes with the last tap.</summary>
    public void Explain(string key, Action onEnd)
    {
        Silence();
        var lines = NpcWordsMasterData.GetDatas(key, null, MyUserData.Instance!.user.factionId);
        _speaking = serif;
        serif.Object.Active = beside.Active = true;
        serif.SetSerif(lines, () => onEnd(), onCompleteAllNeedClick: true);
        image.SetupByNpcId(lines[0].npcId).OnCompleted(_ => serif.Show().OnComplete(() => serif.Play(image, lines[0].npcId)));
    }

    /// <summary>A silent balloon takes no taps: below it lies the map.</summary>
    public void Silence()
    {
        (_speaking, _words) = (null, null);
        beside.Active = false;
        foreach (var balloon in (ReadOnlySpan<SerifBalloon>)[serif, serifS])
        {
            balloon.HideImmediately();
            balloon.Object.Active = false;
        }
    }

    [Layout] void OnClickBeside() => _speaking?.OnClick();

    protected override void Init()
    {
        base.Init();
        Silence();
    }
}

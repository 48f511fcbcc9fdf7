using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who speaks at the end of a season. A tap anywhere goes on with his lines.</summary>
public sealed class FactionNotifySeasonEndCharacter : BaseScript
{
    const double Seconds = 8 * Const.spf;

    [Layout] UiRect characterRoot = null!;
    [Layout] CanvasGroup characterGroup = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon serif = null!;

    bool _isSpeaking;

    /// <summary>The music steps back for words.</summary>
    public static void SetMusic(float rate)
    {
        if (SoundManager.Current is { } sound) Tweens.To(() => sound.bgmControllRate, value => sound.bgmControllRate = value, rate, 15 * Const.spf);
    }

    public IEnumerator SetupAsync(int npcId)
    {
        serif.HideImmediately();
        characterGroup.Alpha = 0;
        characterRoot.X = 40;
        Object.Active = true;
        yield return characterImage.SetupByNpcId(npcId);
    }

    public Sequence Show() => new Sequence().Append(characterGroup.FadeTo(1, Seconds)).Join(characterRoot.MoveXTo(0, Seconds));

    public Sequence Hide() => new Sequence().Append(serif.Hide()).Append(characterGroup.FadeTo(0, Seconds)).Join(characterRoot.MoveXTo(40, Seconds)).OnComplete(() => Object.Active = false);

    /// <summary>Each line waits for a tap, the last one too.</summary>
    public IEnumerator Say(List<NpcWordsMasterData> lines)
    {
        var isSaid = false;
        serif.SetSerif(lines, () => isSaid = true, onCompleteAllNeedClick: true);
        yield return serif.Show();
        serif.Play(characterImage);
        _isSpeaking = true;
        while (!isSaid) yield return null;
        _isSpeaking = false;
    }

    [Layout]
    void OnClickScreen()
    {
        if (_isSpeaking) serif.OnClick();
    }
}

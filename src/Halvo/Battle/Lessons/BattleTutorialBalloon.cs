using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>The speaker in his comic frame, and his words over the upper bar, where nothing is that a line could be about.</summary>
public sealed class BattleTutorialBalloon : Component
{
    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon serif = null!;
    [Layout] ShowHideTween charaShowHide = null!;

    Routine? _coShow;
    int _speaker;

    public bool isHidden { get; private set; } = true;

    /// <summary>From the beginning of a line until it has been said.</summary>
    public bool isPlaying { get; private set; }

    public void Show(BattleTutorialDirection line, Action<BattleTutorialDirection> onCompleteCurrent)
    {
        isPlaying = true;
        _coShow?.Stop();
        // The second line is never said: it keeps the balloon waiting for a tap.
        serif.SetSerif([line.description, ""], null, () =>
        {
            isPlaying = false;
            onCompleteCurrent(line);
        });
        _coShow = StartRoutine(CoShow(line.npcId));
    }

    public void CompleteImmediately() => serif.ShowCurrentSerifImmediately();

    public void Hide()
    {
        if (isHidden && !isPlaying) return;
        _coShow?.Stop();
        isHidden = true;
        isPlaying = false;
        serif.Hide();
        charaShowHide.Hide();
    }

    protected override void OnCreate() => serif.HideImmediately();

    IEnumerator CoShow(int npcId)
    {
        if (_speaker != npcId)
        {
            yield return characterImage.SetupByNpcId(npcId);
            _speaker = npcId;
        }
        if (isHidden)
        {
            isHidden = false;
            yield return charaShowHide.Show();
            yield return serif.Show();
        }
        serif.Play(characterImage);
    }
}

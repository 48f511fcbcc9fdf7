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
    bool _isSpeakerHidden = true;

    public bool isHidden { get; private set; } = true;

    /// <summary>From the beginning of a line until it has been said.</summary>
    public bool isPlaying { get; private set; }

    public void Show(BattleTutorialDirection line, Action<BattleTutorialDirection> onCompleteCurrent)
    {
        isPlaying = true;
        _coShow?.Stop();
        // The second line is never said: it keeps the balloon waiting for a tap.
        serif.SetSerif(line.isRequest ? [line.description] : [line.description, ""], OnSaid, OnSaid);
        _coShow = StartRoutine(CoShow(line.npcId));

        void OnSaid()
        {
            isPlaying = false;
            onCompleteCurrent(line);
        }
    }

    public void CompleteImmediately() => serif.ShowCurrentSerifImmediately();

    public void Hide()
    {
        if (isHidden && !isPlaying) return;
        _coShow?.Stop();
        isHidden = true;
        isPlaying = false;
        serif.Hide();
        HideSpeaker();
    }

    /// <summary>Whoever stands behind him can be seen again; his words stay.</summary>
    public void HideSpeaker()
    {
        if (_isSpeakerHidden) return;
        _isSpeakerHidden = true;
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
        if (_isSpeakerHidden)
        {
            _isSpeakerHidden = false;
            yield return charaShowHide.Show();
        }
        if (isHidden)
        {
            isHidden = false;
            yield return serif.Show();
        }
        serif.Play(characterImage);
    }
}

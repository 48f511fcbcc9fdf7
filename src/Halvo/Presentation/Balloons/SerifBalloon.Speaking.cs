/*
 * Speaks the lines: Play picks one, sets the portrait's face and starts the voice and the typing,
 * whose completion leads to EndLine. EndLine either reports that all is said or shows the cursor
 * and waits for OnClick, which moves on and calls Play again. A tap during typing only finishes
 * the line. The field serifSequence tells the two cases apart, as it is set only while a line is
 * being typed.
 */
using System.Collections;
using Engine;

namespace Halvo;

public sealed partial class SerifBalloon
{
    /// <summary>
    /// Share of the full size at which shrinking stops. Sizes fall by whole steps, so 20 ends at 16
    /// at the lowest, and 21 (limit 16.8) also at 16.
    /// </summary>
    const float SmallestLetters = 0.8f;

    static readonly Color lampOff = new(0.45f, 0.45f, 0.5f);

    Sequence? serifSequence;
    Tween? mouthStop;
    CharacterImageBase? characterImage;
    Routine? coCursorUpdate;

    int lastRandom = -1;
    /// <summary>
    /// The full size, read once before the first shrinking, so that a long line does not make later
    /// ones smaller.
    /// </summary>
    float? letterSize;

    /// <summary>The first of the present lines has been heard, or is being typed.</summary>
    bool hasBegun;

    bool HasLine => serifIndex < serifDatas.Count;

    /// <summary>Types the present line while the portrait, if there is one, talks.</summary>
    /// <param name="voiceSpeakerId">0 = the person of the portrait.</param>
    public void Play(CharacterImageBase? characterImage = null, int voiceSpeakerId = 0, bool playVoice = true)
    {
        this.characterImage = characterImage;
        KillSequence();
        // Comes after KillSequence, since finishing the old line may just have set a new
        // mouthStop, which would close the mouth in the middle of this line.
        mouthStop?.Kill();
        ShowCursor(false);
        if (!HasLine) return;
        hasBegun = true;
        var line = serifDatas[isPlayRandom ? lastRandom = PickOther() : serifIndex];
        if (!characterImage.IsGone())
        {
            characterImage.SetFaceType(line.faceType);
            characterImage.mouthTweenType = line.mouthTweenType;
            // Stays 0 if the portrait has no npc.
            if (voiceSpeakerId == 0) voiceSpeakerId = characterImage.npc?.id ?? 0;
        }
        serifText.Value = "";
        // Measured with the whole line before typing, so the letters keep one size while they
        // appear.
        FitLetters(line.serif);
        if (playVoice && !string.IsNullOrEmpty(line.voiceName)) SoundManager.For(line.voiceName, "VOICE")?.PlayVoice(line.voiceName, voiceSpeakerId);

        // The dot sound starts after the typing's short pause, not at once.
        var typing = LineTyping.Type(serifText, line.serif, onBegin: PlayDotSound);
        serifSequence = typing;
        typing.OnComplete(() => EndLine(typing)).OnEnd(static () => SoundManager.Current?.StopAllLoopSe());
    }

    /// <summary>Called by the layout for a tap on the balloon.</summary>
    [Layout]
    public void OnClick()
    {
        // Who has not begun yet cannot be urged on.
        if (!HasLine || !hasBegun) return;
        if (serifSequence != null)
        {
            // Finishing runs EndLine, so the same tap must not go on to the next line as well.
            serifSequence.Finish();
            return;
        }
        serifText.Value = serifDatas[serifIndex].serif;
        // With three lines, taps at index 0 and 1 move on; at index 2 only the callback below may
        // be left to run.
        if (serifIndex < serifDatas.Count - 1)
        {
            serifIndex++;
            Play(characterImage);
        }
        else if (onCompleteAllNeedClick)
        {
            // Nothing follows, and some balloons stay.
            if (nextCursor != null) nextCursor.Active = false;
            onCompleteAll?.Invoke();
        }
    }

    /// <summary>A long line is written smaller, so that it keeps off the edges.</summary>
    void FitLetters(string line)
    {
        var size = letterSize ??= serifText.Size;
        serifText.Size = size;
        while (serifText.Size > size * SmallestLetters && serifText.Measure(line, serifText.Rect.Width).Y > serifText.Rect.Height) serifText.Size--;
    }

    /// <summary>Never the same twice in a row.</summary>
    int PickOther()
    {
        // Any line will do if none was picked yet, if the last pick lies beyond a shorter new
        // list, or if there is just one line and so no other.
        if (lastRandom < 0 || lastRandom >= serifDatas.Count || serifDatas.Count == 1) return Rng.Range(0, serifDatas.Count);
        // A step of 1 to Count - 1 never leads back to the same line: with 4 lines, last pick 2
        // and step 3, (2 + 3) % 4 gives 1.
        return (lastRandom + Rng.Range(1, serifDatas.Count)) % serifDatas.Count;
    }

    public void ShowCurrentSerifImmediately()
    {
        if (HasLine) StopSerifTweener();
    }

    public void StopSerifTweener() => serifSequence?.Finish();

    public void PlayDotSound() => SoundManager.Current?.PlaySe(SoundData.ToFileName(SoundData.CommonSe.Message), DotVolume);

    /// <summary>Lets the marker blink as long as it is shown.</summary>
    public void StartCursorUpate()
    {
        if (!Object.ActiveInHierarchy || nextCursorText == null) return;
        // Two routines at once would both toggle the marker and spoil its rhythm.
        coCursorUpdate?.Stop();
        nextCursorText.Rect.LocalScale = new(1, 1, 1);
        coCursorUpdate = StartRoutine(Blink());
    }

    protected override void OnDisable() => StopDotSound();

    static void StopDotSound() => SoundManager.Current?.StopLoopSe(SoundData.ToFileName(SoundData.CommonSe.Message));

    void EndLine(Sequence typing)
    {
        // KillSequence empties the field before it finishes the typing, so a sequence found here
        // may be another one and must be kept.
        if (serifSequence == typing) serifSequence = null;
        StopDotSound();
        mouthStop = LineTyping.StopMouthLater(characterImage);
        // In random play each line counts as the last. If a click is needed, even the last line
        // goes on to the cursor, and OnClick runs onCompleteAll.
        if ((serifIndex >= serifDatas.Count - 1 || isPlayRandom) && !onCompleteAllNeedClick)
        {
            onCompleteAll?.Invoke();
            return;
        }
        ShowCursor(true);
        StartCursorUpate();
        onCompleteCurrent?.Invoke();
    }

    void ShowCursor(bool shown)
    {
        if (nextCursor != null) nextCursor.Active = shown;
        if (lamp != null) lamp.Color = shown ? lampOff : Color.White;
    }

    IEnumerator Blink()
    {
        // Checked once per half second, so hiding the cursor ends the routine at its next turn.
        while (nextCursor is { Active: true })
        {
            yield return new WaitSeconds(0.5f);
            nextCursorText!.Enabled = !nextCursorText.Enabled;
        }
    }
}

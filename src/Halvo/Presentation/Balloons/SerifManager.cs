/*
 * Types the lines of a list into one text, one at a time. Set fills the list after a Reset, Play
 * types the line at serifIndex, and a tap either ends the typing or moves the index on and plays
 * again. messageSequence ties these together: it is set while a line is being typed and null
 * otherwise, which is how a tap knows what to do. The callbacks put on the sequence handle the
 * sound, the sign and the mouth.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Says lines in a fixed message box: set them, set the portrait, <see cref="Play"/>.</summary>
public sealed class SerifManager : Component, IUiComponent
{
    readonly List<SerifData> serifDatas = [];

    [Layout] Text messageText = null!;
    [Layout] NextAnchor nextAnchor = new();
    [Layout] ButtonBase? button = null;

    int serifIndex;
    bool shouldDisplayNextAnchor;
    CharacterImage? characterImage;
    Sequence? messageSequence;
    Tween? mouthStop;

    public delegate void OnCompleteDelegate();

    /// <param name="onComplete">Never called.</param>
    public SerifManager SetNpcWord(NpcWordsMasterData npcWord, OnCompleteDelegate? onComplete = null) => Set([npcWord], showsAnchor: false);

    /// <inheritdoc cref="SetNpcWord"/>
    public SerifManager SetNpcWords(IReadOnlyList<NpcWordsMasterData> npcWords, OnCompleteDelegate? onComplete = null) => Set(npcWords, npcWords.Count > 1);

    public SerifManager SetCharacterImage(CharacterImage? characterImage)
    {
        this.characterImage = characterImage;
        return this;
    }

    /// <summary>
    /// Has to come after SetNpcWord or SetNpcWords, since Set overwrites the flag.
    /// </summary>
    public SerifManager SetNextAnchor(bool shouldDisplayNextAnchor)
    {
        this.shouldDisplayNextAnchor = shouldDisplayNextAnchor;
        return this;
    }

    /// <summary>Types the present line and gives its sequence.</summary>
    public Sequence Play(bool playVoice)
    {
        EndLine();
        // With no line to type the caller still gets a sequence, an empty one, to chain on.
        if (serifIndex >= serifDatas.Count) return new Sequence();
        var line = serifDatas[serifIndex];
        if (playVoice && line.voiceName != "") SoundManager.For(line.voiceName, "VOICE")?.PlayVoice(line.voiceName, 0);
        var sequence = LineTyping.Type(messageText, line.serif);
        messageSequence = sequence;
        return sequence.OnBegin(() => BeginLine(line)).OnComplete(() => OnLineComplete(sequence));
    }

    public void Reset()
    {
        EndLine();
        serifIndex = 0;
        serifDatas.Clear();
        messageText.Value = "";
        nextAnchor.SetActive(false);
    }

    /// <summary>A tap: the line at once, or the next one.</summary>
    public void OnClickMessage(Pointer pointer)
    {
        if (serifIndex >= serifDatas.Count) return;
        if (messageSequence != null) EndLine();
        else if (serifIndex < serifDatas.Count - 1)
        {
            // With three lines the index stops at 2, and further taps leave the last line
            // standing. The voice is asked for here whatever the first Play was given.
            serifIndex++;
            Play(true);
        }
    }

    protected override void OnCreate()
    {
        Reset();
        button?.onClick.Add(OnClickMessage);
    }

    protected override void OnDisable() => EndLine();

    SerifManager Set(IReadOnlyList<NpcWordsMasterData> rows, bool showsAnchor)
    {
        Reset();
        serifDatas.AddRange(rows.Select(row => new SerifData(row)));
        shouldDisplayNextAnchor = showsAnchor;
        return this;
    }

    void BeginLine(SerifData line)
    {
        // A stop still waiting from the line before would otherwise still the mouth in the middle
        // of this one.
        mouthStop?.Kill();
        SoundData.Play(SoundData.CommonSe.Message, loop: true);
        nextAnchor.SetActive(false);
        if (characterImage.IsGone()) return;
        characterImage.SetFaceType(line.faceType);
        characterImage.mouthTweenType = line.mouthTweenType;
    }

    /// <summary>A line that is being typed is there at once.</summary>
    void EndLine()
    {
        // The field is emptied before Finish, so whatever Finish sets off already finds no line
        // running.
        var running = messageSequence;
        messageSequence = null;
        running?.Finish();
    }

    void OnLineComplete(Sequence sequence)
    {
        // A late completion of an older sequence must not clear the field of a line begun since.
        if (messageSequence == sequence) messageSequence = null;
        SoundManager.Current?.StopAllLoopSe();
        if (shouldDisplayNextAnchor) nextAnchor.SetActive(true);
        mouthStop = LineTyping.StopMouthLater(characterImage);
    }

    /// <summary>The pulsing sign that there is more to hear.</summary>
    public sealed class NextAnchor
    {
        [Layout] Graphic? nextAnchor = null;

        [Layout] float hideAlpha = 0.1f;

        /// <summary>Seconds from faint to full.</summary>
        [Layout] float delay = 0.5f;

        bool isActive = true;
        Tween? nextAnchorTween;

        public void SetActive(bool isActive)
        {
            if (nextAnchor.IsGone() || isActive == this.isActive) return;
            nextAnchorTween?.Kill();
            this.isActive = isActive;
            nextAnchor.Object.Active = isActive;
            // Each switch begins at the faint alpha, so the pulse runs between hideAlpha and 1,
            // with delay seconds for one way.
            nextAnchor.Color = nextAnchor.Color.WithAlpha(hideAlpha);
            nextAnchorTween = isActive ? nextAnchor.FadeTo(1, delay).Loops(kind: LoopKind.BackAndForth) : null;
        }
    }
}

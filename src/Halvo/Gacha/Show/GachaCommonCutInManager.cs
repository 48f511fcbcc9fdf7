/*
 * Plays a short cut-in made of a character's face, a word, a sound and a voice line. Setup chooses
 * all of these and hangs PlayInternal on the animation, which calls it from OnPlay, so sound and
 * voice begin together with the picture. Setup has to come before Play; otherwise the animation
 * runs without sound.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Rena says in one word what she thinks of a draw.</summary>
public sealed class GachaCommonCutInManager : Component, IUiComponent
{
    const int _npcId = 9001;

    [Layout] GachaCommonCutInAfterEffectsAnimation animation = null!;
    [Layout] CharacterImage characterImage = null!;

    SoundData.GachaSe _se = SoundData.GachaSe.GachaSkillNice;
    int _voiceSituationNumber;

    /// <summary>Her face: as it is, happy, or overcome.</summary>
    public enum CharacterType { A = 0, B = 1, C = 2 }

    /// <summary>
    /// The numbers matter: they pick the image in ShowWord and the voice line in PlayInternal.
    /// </summary>
    public enum SerifType { Nice = 0, Good = 1, Great = 2, Marvellous = 3 }

    public void Setup(CharacterType characterType, SerifType serifType)
    {
        // The face is set only when the image reports that it is done. Without an NPC entry this
        // is left out, but word and sound are still set.
        if (NpcData.Get(_npcId) is { } npc) characterImage.Setup(npc).OnCompleted(_ => SetFace(characterType));
        animation.ShowWord(serifType);
        _se = serifType switch
        {
            SerifType.Nice => SoundData.GachaSe.GachaSkillNice,
            SerifType.Good => SoundData.GachaSe.GachaSkillGood,
            SerifType.Great => SoundData.GachaSe.GachaSkillGreat,
            SerifType.Marvellous => SoundData.GachaSe.GachaSkillMarvelous,
            _ => _se,
        };
        _voiceSituationNumber = (int)serifType;
        // Assigned, not added, so setting up again replaces the callback and the sound isn't
        // played twice.
        animation.onPlay = PlayInternal;
    }

    public void Play(Action onComplete) => animation.Play("", onComplete);

    void SetFace(CharacterType type)
    {
        // The image can be gone by the time its setup completes. Type A keeps the face and its
        // movement as they are.
        if (characterImage.IsGone() || type == CharacterType.A) return;
        characterImage.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
        characterImage.mouthTweenType = CharacterImageBase.MouthTweenType.Stoped;
        characterImage.SetFaceType(type == CharacterType.B ? Npc.FacialExpressionType.Happy : Npc.FacialExpressionType.Shy, CharacterImageBase.EyeType.Open, CharacterImageBase.MouthType.Close);
    }

    void PlayInternal()
    {
        SoundData.Play(_se);
        var line = NpcWordsMasterData.GetData("gacha_animation", _npcId, _voiceSituationNumber);
        if (line.GetPlayVoiceName() is { Length: > 0 } voice) SoundManager.Current?.PlayVoice(voice, line.npcId);
    }
}

/// <summary>Tells when it starts, whoever starts it.</summary>
public sealed class GachaCommonCutInAfterEffectsAnimation : AfterEffectsAnimation
{
    [Layout] Image nice = null!;
    [Layout] Image good = null!;
    [Layout] Image great = null!;
    [Layout] Image marvellous = null!;

    public Action? onPlay { get; set; }

    public void ShowWord(GachaCommonCutInManager.SerifType word)
    {
        // Must stay in the order of SerifType: Great is 2 and shows words[2].
        Image[] words = [nice, good, great, marvellous];
        for (var i = 0; i < words.Length; i++) words[i].Object.Active = i == (int)word;
    }

    protected override void OnPlay() => onPlay?.Invoke();
}

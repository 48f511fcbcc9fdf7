using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

public sealed partial class HalvoSpineAvatar
{
    readonly Queue<string> runtimeAnimationNames = [];
    List<string> idleNames = [];
    List<string> dyingNames = [];
    List<string> readyNames = [];
    List<string> characterIdleNames = [];
    RandomType randomType;

    /// <summary>What a figure does by itself.</summary>
    public enum RandomType
    {
        None = 0,
        Idle = 1,
        IdleWithCharacter = 2,
        Ready = 3,
        Dying = 4,
    }

    /// <summary>Takes the place of idling from the next request on.</summary>
    public bool isDying { get; set; }

    public string GetReadyAnimationNameRandom() => readyNames.Count > 0 ? readyNames[Rng.Range(0, readyNames.Count)] : "";

    public bool GetIsReadyAnimation(string name) => readyNames.Contains(name);

    /// <param name="withCharacterIdle">Now and then something that only this character does.</param>
    public void PlayIdleAnimation(bool withCharacterIdle, bool shouldPlayWhileSkillPlaying = false)
    {
        var wanted = isDying ? RandomType.Dying : withCharacterIdle ? RandomType.IdleWithCharacter : RandomType.Idle;
        if (wanted == randomType) return;
        // Both stand about: what is playing goes on.
        if (IsIdle(wanted) && IsIdle(randomType)) randomType = wanted;
        else EnterRandomLoop(wanted, shouldPlayWhileSkillPlaying);
    }

    public void PlayReadyAnimation(bool shouldPlayWhileSkillPlaying = false)
    {
        if (randomType != RandomType.Ready) EnterRandomLoop(RandomType.Ready, shouldPlayWhileSkillPlaying);
    }

    public void EnterRandomLoop(RandomType randomType, bool shouldPlayWhileSkillPlaying = false)
    {
        Debug.Assert(randomType != RandomType.None, "ランダムできるモーションがない");
        if (this.randomType != randomType || runtimeAnimationNames.Count == 0) ReloadRunTimeAnimationNames(randomType);
        this.randomType = randomType;
        if (!runtimeAnimationNames.TryDequeue(out var next)) return;
        // A repetition of the motion that has just ended is a new one.
        if (PlayInternal(next, false, shouldPlayWhileSkillPlaying, null) != null) onRandomCompletedOneTime = ContinueRandomLoop;
        // Refused while a skill plays: the next request must not take this for a loop that runs.
        else if (onRandomCompletedOneTime == null) this.randomType = RandomType.None;
    }

    public void EndRandomLoop()
    {
        randomType = RandomType.None;
        runtimeAnimationNames.Clear();
        onRandomCompletedOneTime = null;
    }

    /// <summary>Lines up motions for 2 to 5 seconds, those of the character last.</summary>
    public void ReloadRunTimeAnimationNames(RandomType randomType)
    {
        runtimeAnimationNames.Clear();
        var names = randomType switch
        {
            RandomType.None => [],
            RandomType.Idle or RandomType.IdleWithCharacter => idleNames,
            RandomType.Ready => readyNames,
            RandomType.Dying => dyingNames,
            _ => throw new ArgumentOutOfRangeException(nameof(randomType)),
        };
        var left = Rng.Range(2f, 5f);
        while (names.Count > 0 && left > 0)
        {
            var name = names[Rng.Range(0, names.Count)];
            runtimeAnimationNames.Enqueue(name);
            if (durations.GetValueOrDefault(name) is not (> 0 and var length)) break;
            left -= length;
        }
        if (randomType == RandomType.IdleWithCharacter && characterIdleNames.Count > 0)
            runtimeAnimationNames.Enqueue(characterIdleNames[Rng.Range(0, characterIdleNames.Count)]);
    }

    static bool IsIdle(RandomType type) => type is RandomType.Idle or RandomType.IdleWithCharacter;

    void ContinueRandomLoop()
    {
        onRandomCompletedOneTime = null;
        EnterRandomLoop(randomType, shouldPlayWhileSkillPlaying: true);
    }
}

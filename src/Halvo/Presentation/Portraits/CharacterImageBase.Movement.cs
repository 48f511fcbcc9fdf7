using Engine;

namespace Halvo;

public abstract partial class CharacterImageBase
{
    EyeTweenType currentEyeTween;
    bool isEyeBlink;
    int blinkCount;
    int blinkTargetCount;
    float eyeTimer;
    float eyeIntervalTime;

    MouthTweenType currentMouthTween;
    float talkTimer;
    float mouthCloseTime;

    public EyeTweenType eyeTweenType
    {
        get => currentEyeTween;
        set
        {
            if (value == currentEyeTween) return;
            if (value == EyeTweenType.Stoped && eyeType != EyeType.Open) SetEyeType(EyeType.Open);
            if (value == EyeTweenType.WillStopAfterOpen && eyeType == EyeType.Open) value = EyeTweenType.Stoped;
            currentEyeTween = value;
        }
    }

    public MouthTweenType mouthTweenType
    {
        get => currentMouthTween;
        set
        {
            if (value == currentMouthTween) return;
            if (value == MouthTweenType.Stoped && mouthType != MouthType.Close) SetMouthType(MouthType.Close);
            currentMouthTween = HasReached(value) ? MouthTweenType.Stoped : value;
        }
    }

    /// <summary>Blinks twice in quick succession, then looks for some seconds.</summary>
    void UpdateEyes(float seconds)
    {
        if (currentEyeTween == EyeTweenType.Stoped) return;
        eyeTimer += seconds;
        if (eyeTimer > eyeIntervalTime)
        {
            eyeTimer = 0;
            eyeIntervalTime = StepEyes();
        }
        if (currentEyeTween == EyeTweenType.WillStopAfterOpen && eyeType == EyeType.Open) currentEyeTween = EyeTweenType.Stoped;
    }

    /// <summary>Gives the time until the next step.</summary>
    float StepEyes()
    {
        if (!isEyeBlink)
        {
            (isEyeBlink, blinkCount, blinkTargetCount) = (true, 0, Rng.Range(2, 4));
            return Rng.Range(0.1f, 0.25f);
        }
        if (blinkCount > blinkTargetCount)
        {
            isEyeBlink = false;
            SetEyeType(EyeType.Open);
            return Rng.Range(2f, 7f);
        }
        blinkCount++;
        var opens = eyeType == EyeType.Close;
        SetEyeType(opens ? EyeType.Open : EyeType.Close);
        return opens ? Rng.Range(0.1f, 0.25f) : Rng.Range(0.05f, 0.1f);
    }

    void UpdateMouth(float seconds)
    {
        if (currentMouthTween == MouthTweenType.Stoped) return;
        talkTimer += seconds;
        if (mouthType == MouthType.Open)
        {
            if (talkTimer > 5 * Const.spf)
            {
                talkTimer = 0;
                SetMouthType(MouthType.Close);
                mouthCloseTime = Rng.Range(5f, 10f);
            }
        }
        else if (talkTimer > Const.spf * mouthCloseTime)
        {
            talkTimer = 0;
            SetMouthType(MouthType.Open);
        }
        if (HasReached(currentMouthTween)) currentMouthTween = MouthTweenType.Stoped;
    }

    /// <summary>Whether a mouth that is to stop in some state is in that state.</summary>
    bool HasReached(MouthTweenType wish) =>
        wish == MouthTweenType.WillStopAfterOpen && mouthType == MouthType.Open || wish == MouthTweenType.WillStopAfterClose && mouthType == MouthType.Close;
}

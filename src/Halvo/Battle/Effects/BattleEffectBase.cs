using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// One effect of a fight: made from a layout of its own, shown any number of times, handed back in between. An effect that has
/// been handed back has no size; whoever shows it gives it one.
/// </summary>
public abstract class BattleEffectBase : Component
{
    Vector3 turned;
    Routine? lifeTimer;
    int soundChannel = SoundManager.NotPlayed;
    string? soundName;
    bool stopsSound;
    bool disposed;

    /// <summary>Called by <see cref="Return"/>: the effect is free again.</summary>
    public Action<BattleEffectBase>? onCompleted { get; set; }

    /// <summary>Called after each round of a skeleton's motion.</summary>
    public Action<BattleEffectBase>? OnCompletedEveryTime { get; set; }

    /// <summary>Called in every frame, to follow somebody.</summary>
    public Action? update { get; set; }

    /// <summary>Called in every frame with the seconds that have passed, to fly somewhere.</summary>
    public Action<float>? updatePosition { get; set; }

    public string? effectName { get; set; }

    /// <summary>Which of its shows an effect plays, if it has several.</summary>
    public string? animName { get; set; }

    public bool autoCache { get; set; }

    /// <summary>Grows each time the effect is lent, see <see cref="BattleEffectLoan"/>.</summary>
    public int loanNumber { get; set; }

    public virtual float speed { get; set; } = 1;

    public virtual bool loop { get; set; }

    public virtual float duration { get; set; }

    public virtual int sortingOrder { get; set; }

    public virtual Color color { get; set; } = Color.White;

    public Vector3 scale
    {
        get => Placement.LocalScale;
        set => Placement.LocalScale = value;
    }

    /// <summary>Degrees about each axis.</summary>
    public Vector3 rotation
    {
        get => turned;
        set
        {
            turned = value;
            Placement.LocalAngles = value;
        }
    }

    /// <summary>Whether the effect can play. Each kind says when.</summary>
    protected bool initialized { get; set; }

    /// <summary>A new effect of that name; null if there is none.</summary>
    public static BattleEffectBase? Create(string name, SceneObject? parent = null)
    {
        if (Layouts.Get($"Effects/CompressedTransparent/{name}/{name}") is not { } template)
        {
            Debug.LogError($"can't load effect: {name}");
            return null;
        }
        var made = SceneObject.Instantiate(template, parent);
        if (made.Get<BattleEffectBase>() is not { } effect)
        {
            Debug.LogError($"ロードしたエフェクト {name} がBattleEffectBaseでない!");
            made.Destroy();
            return null;
        }
        effect.effectName = name;
        return effect;
    }

    /// <summary>Turns what is seen, not the place where it stands.</summary>
    public virtual void RotateTo(float x, float y, float z)
    {
    }

    public void RotateTo(Vector3 degrees) => RotateTo(degrees.X, degrees.Y, degrees.Z);

    public void Play(BattleSkillEffectData data, bool isPlaySe) => Play(data, data.GenerateRandomDelay(), isPlaySe);

    /// <summary>Plays as the description says, but after another delay.</summary>
    public void Play(BattleSkillEffectData data, float overrideDelay, bool isPlaySe)
    {
        loop = data.loop;
        if (data.lifeTime > 0) PlayUntilLifeTimeEnd(overrideDelay, data.lifeTime);
        else PlayAfterDelay(overrideDelay);
        if (!isPlaySe || !data.hasSound || data.soundLoop && !Object.ActiveInHierarchy) return;
        (soundName, stopsSound) = (data.sound, data.soundLoop);
        soundChannel = BaseScene.PlaySe(data.sound, data.soundVolume, data.soundLoop, data.isStopSameSound, 1,
            data.soundDelayIndependent ? data.soundDelay : data.soundDelay + overrideDelay);
    }

    public virtual void PlayAfterDelay(float delay) => StopLifeTimer();

    /// <summary>Plays, again and again if need be, and ends after so many seconds.</summary>
    public virtual void PlayUntilLifeTimeEnd(float delay, float lifeTime)
    {
        PlayAfterDelay(delay);
        // One with nothing to show has ended already.
        if (Object.ActiveInHierarchy) StartLifeTimer(delay, lifeTime);
    }

    public virtual void Pause()
    {
    }

    public virtual void Stop()
    {
        StopSound();
        StopLifeTimer();
    }

    /// <summary>Ends a sound that would go on for ever; others sound to their end.</summary>
    public void StopSound()
    {
        if (stopsSound && soundName != null && soundChannel >= 0) BaseScene.instance?.soundManager?.StopSe(soundChannel, soundName);
        stopsSound = false;
    }

    /// <summary>Ends the effect and gives it back to whoever lends it.</summary>
    public void Return()
    {
        Reset();
        if (autoCache) onCompleted?.Invoke(this);
    }

    public virtual void Reset()
    {
        Stop();
        (update, animName, soundName, soundChannel) = (null, null, null, SoundManager.NotPlayed);
        (speed, loop, sortingOrder, scale) = (1, false, 0, Vector3.Zero);
        RotateTo(0, 0, 0);
        Placement.LocalPosition = Vector3.Zero;
        rotation = Vector3.Zero;
    }

    public virtual void Dispose()
    {
        (lifeTimer, onCompleted, update, updatePosition, effectName, animName) = (null, null, null, null, null, null);
        disposed = true;
    }

    public virtual bool IsDisposed() => disposed;

    public void StartLifeTimer(float delay, float lifeTime)
    {
        StopLifeTimer();
        if (lifeTime > 0) lifeTimer = StartRoutine(CoStartLifeTimer(delay, lifeTime));
        else Debug.LogWarning("ライフタイムは０秒以下になっています。");
    }

    public void StopLifeTimer()
    {
        lifeTimer?.Stop();
        lifeTimer = null;
    }

    protected override void OnCreate() => autoCache = true;

    protected override void OnUpdate()
    {
        update?.Invoke();
        updatePosition?.Invoke(Time.Delta * Time.Scale);
    }

    IEnumerator CoStartLifeTimer(float delay, float lifeTime)
    {
        while (!initialized) yield return null;
        if (lifeTime > duration) loop = true;
        yield return new UserWait(delay + lifeTime);
        Return();
    }
}

using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>
/// The numbers and words that fly over one fighter. Some start at once, others wait for a sign of the one before. All fighters share what
/// flies.
/// </summary>
public sealed class BattleFlyingObjectController : Component, IUiComponent, IDisposable
{
    /// <summary>What the bar with the clock takes of the screen, and how far numbers reach above their place.</summary>
    const float BarRoom = 68, NumberRoom = 55;

    /// <summary>Less than a cell: a blow can strike neighbours at once, and their numbers must not read as one.</summary>
    const float WidestBesideOthers = 96;

    [Layout] BattleFlyingText textTemplate = null!;
    [Layout] BattleFlyingTextForNullify nullifyTextTemplate = null!;
    [Layout] BattleFlyingNumber numberTemplate = null!;
    [Layout] BattleFlyingCounter counterTemplate = null!;
    [Layout] BattleFlyingAdditionNumber additionNumberTemplate = null!;
    [Layout] BattleFlyingAdditionalAttackNumber additionalAttackTemplate = null!;

    readonly List<BattleFlyingObjectBase> waitingObjects = [];
    readonly List<BattleFlyingObjectData> waitingDatas = [];
    readonly List<BattleFlyingAdditionNumber> additionNumbers = [];
    int playingCount;
    float restY;
    bool isDisposed;
    static Dictionary<Type, Queue<BattleFlyingObjectBase>> cachedObjects = [];

    static BattleFlyingObjectController() => EngineHost.Reset += () => cachedObjects = [];

    /// <summary>Somebody stands beside him, over whom something may fly as well.</summary>
    public bool isCramped { get; set; }

    public bool IsPlaying() => playingCount > 0;

    public bool IsDisposed() => isDisposed;

    /// <param name="waitPrevious">Takes its turn behind what waits already.</param>
    public void PlayFlyingNumber(int amount, bool isCritical, bool isDamage, bool waitPrevious) =>
        Play<BattleFlyingNumber>(new BattleFlyingNumberData(amount, isCritical, isDamage, waitPrevious), waitPrevious);

    /// <param name="waitForNextRelease">Seconds after which the next one may start; with 0 this one does not wait itself.</param>
    public void PlayFlyingText(string text, float offsetY, float wait, bool isUp, float waitForNextRelease) =>
        Play<BattleFlyingText>(new BattleFlyingTextData(text, offsetY, wait, isUp, waitForNextRelease), MathF.Abs(waitForNextRelease) > 1e-6f);

    public void PlayFlyingTextForNullify(string text, float offsetY, float wait, bool isUp, float waitForNextRelease) =>
        Play<BattleFlyingTextForNullify>(new BattleFlyingTextData(text, offsetY, wait, isUp, waitForNextRelease), isQueued: true);

    /// <summary>How often something still works; below 1 that it is over.</summary>
    public void PlayFlyingCount(int count, float offsetY, float wait, bool isUp, float waitForNextRelease) =>
        Play<BattleFlyingCounter>(new BattleFlyingCounterData(count, offsetY, wait, isUp, waitForNextRelease), isQueued: true);

    public void PlayFlyingAdditionalAttackNumber(int amount, bool leftTureOrRightFalse) =>
        Play<BattleFlyingAdditionalAttackNumber>(new BattleFlyingAdditionalAttackNumberData(amount, leftTureOrRightFalse), isQueued: false);

    /// <summary>One of several hits, shown as the sum so far.</summary>
    /// <param name="damageCount">How many hits will come in all.</param>
    public void PlayFlyingAdditionNumber(BattleAdditionNumberIdetifier identifier, int amount, bool isCritical, bool isColorfulNumber, int damageCount)
    {
        var data = new BattleFlyingAdditionNumberData(identifier, amount, isCritical, isColorfulNumber, damageCount);
        if (additionNumbers.Find(number => !number.IsGone() && number.identifier == identifier) is not { } sum)
        {
            sum = Play<BattleFlyingAdditionNumber>(data, isQueued: false);
            if (sum == null) return;
            additionNumbers.Add(sum);
        }
        sum.Fire(data);
    }

    protected override void OnCreate() => restY = Rect.Y;

    public void Dispose()
    {
        isDisposed = true;
        waitingObjects.Clear();
        waitingDatas.Clear();
        additionNumbers.Clear();
        DropPool();
    }

    /// <summary>Nothing flies over somebody who is not there.</summary>
    T? Play<T>(BattleFlyingObjectData data, bool isQueued) where T : BattleFlyingObjectBase
    {
        if (isDisposed || !Object.ActiveInHierarchy) return null;
        if (playingCount == 0) StayBelowBar();
        var flying = Obtain<T>();
        if (isQueued) Enqueue(flying, data);
        else PlayRightNow(flying, data);
        return flying;
    }

    /// <summary>Over the farthest row of the board they would fly behind the bar.</summary>
    void StayBelowBar()
    {
        Rect.Y = restY;
        var screen = Object.GetAbove<Canvas>()!.Root.Rect;
        Rect.Y -= MathF.Max(0, screen.ToLocal(Rect.Position).Y + NumberRoom - (screen.Area.Top - BarRoom));
    }

    void PlayRightNow(BattleFlyingObjectBase objBase, BattleFlyingObjectData objData)
    {
        playingCount++;
        objBase.widest = isCramped ? WidestBesideOthers : float.MaxValue;
        objBase.Play(objData);
    }

    void Enqueue(BattleFlyingObjectBase obj, BattleFlyingObjectData data)
    {
        waitingObjects.Add(obj);
        waitingDatas.Add(data);
        PlayNextWaiting();
    }

    /// <summary>The head stays in the queue until it gives the sign.</summary>
    void PlayNextWaiting()
    {
        if (waitingObjects.Count > 0 && !waitingObjects[0].isPlaying) PlayRightNow(waitingObjects[0], waitingDatas[0]);
    }

    void OnWaitingReleased(BattleFlyingObjectBase obj)
    {
        Forget(obj);
        PlayNextWaiting();
    }

    void OnCompleted(BattleFlyingObjectBase obj)
    {
        playingCount--;
        if (obj is BattleFlyingAdditionNumber sum) additionNumbers.Remove(sum);
        Forget(obj);
        Return(obj);
    }

    void Forget(BattleFlyingObjectBase obj)
    {
        var index = waitingObjects.IndexOf(obj);
        if (index < 0) return;
        waitingObjects.RemoveAt(index);
        waitingDatas.RemoveAt(index);
    }

    protected override void OnDisable()
    {
        foreach (var waiting in waitingObjects)
            if (!waiting.isPlaying) Return(waiting);
        waitingObjects.Clear();
        waitingDatas.Clear();
    }

    T Obtain<T>() where T : BattleFlyingObjectBase
    {
        var flying = Take(typeof(T)) ?? SceneObject.Instantiate(TemplateOf(typeof(T)), Object);
        flying.Object.SetParent(Object);
        (flying.onCompleted, flying.onWaitingReleased) = (OnCompleted, OnWaitingReleased);
        return (T)flying;
    }

    BattleFlyingObjectBase TemplateOf(Type type) =>
        type == typeof(BattleFlyingAdditionNumber) ? additionNumberTemplate
        : type == typeof(BattleFlyingAdditionalAttackNumber) ? additionalAttackTemplate
        : type == typeof(BattleFlyingText) ? textTemplate
        : type == typeof(BattleFlyingTextForNullify) ? nullifyTextTemplate
        : type == typeof(BattleFlyingCounter) ? counterTemplate
        : numberTemplate;

    /// <summary>What went with the plate of its last fighter is passed over.</summary>
    static BattleFlyingObjectBase? Take(Type type)
    {
        if (!cachedObjects.TryGetValue(type, out var idle)) return null;
        while (idle.TryDequeue(out var flying))
            if (!flying.IsGone()) return flying;
        return null;
    }

    static void Return(BattleFlyingObjectBase flying)
    {
        if (flying.IsGone()) return;
        if (!cachedObjects.TryGetValue(flying.GetType(), out var idle)) cachedObjects[flying.GetType()] = idle = new();
        idle.Enqueue(flying);
        flying.Object.Active = false;
    }

    static void DropPool()
    {
        foreach (var idle in cachedObjects.Values)
            foreach (var flying in idle)
                if (!flying.IsGone()) flying.Object.Destroy();
        cachedObjects = [];
    }
}

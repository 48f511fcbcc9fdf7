using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The growing sum of all hits of one attack on one fighter.</summary>
public sealed class BattleFlyingAdditionNumber : BattleFlyingObjectBase
{
    /// <summary>A hit that was announced and does not come must not keep the battle waiting.</summary>
    const float LongestPause = 5;

    [Layout] BattleAdditionNumber numberTemplate = null!;

    readonly Stack<BattleAdditionNumber> cache = [];
    readonly Queue<BattleAdditionNumber> appearing = [];
    int curDamage;
    int firedCount;
    int expectedCount;
    int returnedCount;
    double lastHit;

    public BattleAdditionNumberIdetifier identifier { get; private set; }

    public override void Play(BattleFlyingObjectData data)
    {
        var first = (BattleFlyingAdditionNumberData)data;
        (curDamage, firedCount, returnedCount, expectedCount) = (0, 0, 0, first.damageCount);
        (identifier, lastHit) = (first.identifier, Time.Now);
        base.Play(data);
    }

    public void Fire(BattleFlyingAdditionNumberData data)
    {
        lastHit = Time.Now;
        if (++firedCount > expectedCount) return;
        if (appearing.TryDequeue(out var before)) before.Disappear();
        var number = Obtain();
        number.widest = widest;
        number.Appear(curDamage += data.amount, data.isCritical, data.isColorfulNumber, firedCount == expectedCount);
        if (firedCount == expectedCount) number.Disappear();
        else appearing.Enqueue(number);
    }

    protected override IEnumerator CoWaitAnimationComplete()
    {
        canvasGroup.Alpha = 1;
        while (returnedCount < expectedCount)
        {
            yield return null;
            if (firedCount < expectedCount && Time.Now > lastHit + LongestPause) Close();
        }
        identifier = BattleAdditionNumberIdetifier.zero;
    }

    protected override void OnDisable()
    {
        // The numbers stop with the group, and are ready for the next one.
        foreach (var child in Object.Children)
            if (child.Active && child.Get<BattleAdditionNumber>() is { } number) Return(number);
        appearing.Clear();
        base.OnDisable();
    }

    void Close()
    {
        expectedCount = firedCount;
        while (appearing.TryDequeue(out var waiting)) waiting.Disappear();
    }

    BattleAdditionNumber Obtain()
    {
        var number = cache.TryPop(out var idle) ? idle : SceneObject.Instantiate(numberTemplate, Object);
        number.Object.Active = true;
        number.Object.MoveToFront();
        number.onComplete = Return;
        return number;
    }

    void Return(BattleAdditionNumber number)
    {
        returnedCount++;
        number.onComplete = null;
        number.Object.Active = false;
        cache.Push(number);
    }
}

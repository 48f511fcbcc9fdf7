/*
 * Keeps two accounts of loot. Drop adds it to the totals at once and starts the animations, while
 * the counters of the bar rise only when UpdatePerFrame sees something arrive. Restore fills both
 * without any flight. The lists of boxes and sprays serve as pools: whatever is not playing is
 * used again, and new ones are made only when none is free. Setup must come first, since it gives
 * the stage and the cameras.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lets loot fly out of those who fall into the counters of the bar, and remembers what there was.</summary>
public sealed class LootRain : Component, IUiComponent
{
    const float UiPlaneDistance = 20;
    /// <summary>
    /// Added to the order of the fallen one, so coins and souls get a higher order than the box.
    /// </summary>
    const int BoxOrder = 3, CoinOrder = 4;

    [Layout] BattleTopInfoPveCounterItem soulCounter = null!;
    [Layout] BattleTopInfoPveCounterItem coinCounter = null!;
    [Layout] BattleTopInfoPveCounterItem boxCounter = null!;
    [Layout] BattleBoxDropAnimationNormal normalBoxTemplate = null!;
    [Layout] BattleBoxDropAnimationRare rareBoxTemplate = null!;
    [Layout] BattleCoinSoulDropAnimation coinSoulTemplate = null!;
    [Layout] CounterSprites soul = new();
    [Layout] CounterSprites coin = new();
    [Layout] CounterSprites box = new();

    readonly List<BattleBoxDropAnimation> boxes = [];
    readonly List<BattleCoinSoulDropAnimation> coinSouls = [];
    SceneObject stage = null!;
    Camera camera2d = null!;
    Camera camera3d = null!;

    /// <summary>
    /// Includes what is still flying, so it can be ahead of the counter on the bar.
    /// </summary>
    public int commonSoulCount { get; private set; }

    public int coinCount { get; private set; }

    public int normalBoxCount { get; private set; }

    public int rareBoxCount { get; private set; }

    public void Setup(SceneObject stage, Camera camera2d, Camera camera3d)
    {
        (this.stage, this.camera2d, this.camera3d) = (stage, camera2d, camera3d);
        soulCounter.Setup(soul.icon, soul.white);
        coinCounter.Setup(coin.icon, coin.white);
        boxCounter.Setup(box.icon, box.white);
    }

    /// <summary>
    /// Reads place and loot from the character at the moment of the call; nothing of it is needed
    /// later.
    /// </summary>
    public void Drop(BattleCoreCharacter fallen, int sortingOrder)
    {
        var place = BattleUtil.ToWorldPosition(fallen.position.x, fallen.position.y);
        if (fallen.dropCoin > 0 || fallen.dropCommonSoul > 0)
            FindCoinSoul().Play(place, camera3d, fallen.dropCoin, fallen.dropCommonSoul, sortingOrder + CoinOrder);
        // A character may drop a box, coins and souls together, or nothing.
        if (fallen.dropItemType != Battle.DropItemType.None) FindBox(fallen.dropItemType).Play(place, sortingOrder + BoxOrder);
        Add(fallen);
    }

    /// <summary>What had been picked up before the player came back.</summary>
    public void Restore(IEnumerable<BattleCoreCharacter> fallen)
    {
        foreach (var one in fallen) Add(one);
        // Hands over the whole totals and not just what was added, so a second call would give the
        // counters the earlier amounts again.
        soulCounter.Play(commonSoulCount);
        coinCounter.Play(coinCount);
        boxCounter.Play(normalBoxCount + rareBoxCount);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        foreach (var drop in boxes)
        {
            // Needed for both lists: a resting box would be moved back to its start, and a resting
            // spray fails its assertion.
            if (!drop.playing) continue;
            // The goal is worked out anew in each frame, as camera or counter may move.
            drop.UpdatePerFrame(out var hasArrived, deltaTime, GoalOf(boxCounter));
            if (hasArrived) Count(boxCounter, 1, "se_box_up");
        }
        foreach (var drop in coinSouls)
        {
            if (!drop.playing) continue;
            drop.UpdatePerFrame(out var hasCoin, out var hasSoul, deltaTime, camera3d, GoalOf(coinCounter), GoalOf(soulCounter));
            // The spray may have stopped itself in this very update, but its amounts are still
            // there.
            if (hasCoin) Count(coinCounter, drop.coinCount, "se_coin_soul_up");
            if (hasSoul) Count(soulCounter, drop.soulCount, "se_coin_soul_up");
        }
        // Counters come last, so that a count started above moves in the same frame.
        PerFrameUpdatable.UpdatePerFrame(soulCounter, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(coinCounter, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(boxCounter, deltaTime);
    }

    /// <summary>
    /// Totals stay as they are. Loot still in the air no longer reaches its counter, and the next
    /// Drop makes new objects.
    /// </summary>
    public void Clear()
    {
        foreach (var drop in boxes) drop.Dispose();
        foreach (var drop in coinSouls) drop.Dispose();
        boxes.Clear();
        coinSouls.Clear();
    }

    /// <summary>
    /// Shared by Drop and Restore, so that both count alike.
    /// </summary>
    void Add(BattleCoreCharacter fallen)
    {
        commonSoulCount += fallen.dropCommonSoul;
        coinCount += fallen.dropCoin;
        if (fallen.dropItemType == Battle.DropItemType.Rare) rareBoxCount++;
        else if (fallen.dropItemType == Battle.DropItemType.Normal) normalBoxCount++;
    }

    static void Count(BattleTopInfoPveCounterItem counter, int amount, string sound)
    {
        BaseScene.PlaySe(sound);
        counter.Play(amount);
    }

    /// <summary>Before the stage's camera, where the icon covers it.</summary>
    System.Numerics.Vector3 GoalOf(BattleTopInfoPveCounterItem counter) => MathUtil.GetUiWorldPosition(camera2d, camera3d, counter.iconTransform.Position, UiPlaneDistance);

    /// <summary>
    /// Any resting spray will do, because Play gives it new amounts and a new place.
    /// </summary>
    BattleCoinSoulDropAnimation FindCoinSoul()
    {
        if (coinSouls.Find(static drop => !drop.playing) is { } free) return free;
        var drop = SceneObject.Instantiate(coinSoulTemplate, stage);
        drop.Setup(camera3d);
        coinSouls.Add(drop);
        return drop;
    }

    BattleBoxDropAnimation FindBox(Battle.DropItemType type)
    {
        // The type must match too, for it was fixed together with the template when the box was
        // made.
        if (boxes.FirstOrDefault(drop => !drop.playing && drop.type == type) is { } free) return free;
        // Everything but Rare gets the normal template, so None must be kept out before, as Drop
        // does.
        BattleBoxDropAnimation drop = type == Battle.DropItemType.Rare ? SceneObject.Instantiate(rareBoxTemplate, stage) : SceneObject.Instantiate(normalBoxTemplate, stage);
        drop.Setup(type, camera3d);
        boxes.Add(drop);
        return drop;
    }

    /// <summary>
    /// The two pictures of one counter, handed over in Setup; either may be null.
    /// </summary>
    sealed class CounterSprites
    {
        [Layout] public Sprite? icon = null;
        [Layout] public Sprite? white = null;
    }
}

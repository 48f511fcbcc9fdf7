/*
 * Checks small helpers that have little to do with each other: saved screen states, compression,
 * things bound to scene objects, singletons, durations, a heap, a pool, searches and the geometry
 * between two cameras. Each test stands for itself and takes its data from literals or fixed
 * seeds. The small classes at the end stand in for what callers supply; they count or record
 * calls, so that the tests can see when a helper called them.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using Ardun;
using Ardun.Data;
using Ardun.Util;
using Engine;
using Halvo.Util;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class HelperTests : HostTest
{
    [Fact]
    public void StateOfAScreenKeepsItsNewestGenerations()
    {
        for (var i = 1; i <= 4; i++) PersistentData.Save("default", new State { Page = i, Words = ["日本語"] }, 3);
        // Generation 1 is the newest. Four saves with a limit of 3 leave pages 4, 3 and 2, and the
        // file of page 1 is gone.
        Assert.Equal((4, 2), (PersistentData.Restore<State>("default", 1).Page, PersistentData.Restore<State>("default", 3).Page));
        Assert.Equal("日本語", PersistentData.Restore<State>("default", 1).Words[0]);
        Assert.Equal(3, Directory.GetFiles(Files.Persistent, "*", SearchOption.AllDirectories).Length);
        Assert.False(PersistentData.Exist<State>("other", 3));
        // Leaves a hole: the older generations keep their numbers instead of moving up.
        PersistentData.Remove<State>("default", 1);
        Assert.False(PersistentData.Exist<State>("default", 1));
        Assert.True(PersistentData.Exist<State>("default", 2));
        PersistentData.Clean();
        Assert.Throws<FileNotFoundException>(() => PersistentData.Restore<State>("default", 3));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(100_000)]
    public void CompressedDataComesBackOrFails(int length)
    {
        var data = new byte[length];
        // Only the first half is random and the rest stays zero, so both kinds of data are packed.
        // For length 1 the half is 0 bytes.
        new Random(1).NextBytes(data.AsSpan(0, length / 2));
        var packed = CompressUtil.Compress(data);
        Assert.Equal(data, CompressUtil.Decompress(packed));
        for (var i = 0; i < 4; i++)
        {
            // Each of the first four bytes is spoilt alone; the second XOR with the same value
            // restores it before the next turn. Even empty data is packed into at least these
            // four.
            packed[i] ^= 0x41;
            Assert.Throws<InvalidDataException>(() => CompressUtil.Decompress(packed));
            packed[i] ^= 0x41;
        }
        Assert.Throws<InvalidDataException>(() => CompressUtil.Decompress(packed.AsSpan(0, 3)));
    }

    [Fact]
    public void BoundThingsGoWithTheirLastHost()
    {
        var first = new SceneObject("first");
        var second = new SceneObject("second");
        var disposed = new List<string>();
        var moved = new Thing(() => disposed.Add("moved"));
        new Thing(() => throw new IOException("dispose")).Bind(first);
        new Thing(() => disposed.Add("a")).Bind(first);
        moved.Bind(first);
        // The new host takes over, so the end of the first must not dispose it.
        moved.Bind(second);
        first.Destroy();
        Frames(2);
        // "a" was bound after the one that throws and is still disposed; the exception is only
        // reported.
        Assert.Equal(["a"], disposed);
        Assert.Single(Errors);
        Errors.Clear();
        second.Destroy();
        Frames(1);
        // The host is already gone, so binding disposes at once; without that the thing would wait
        // for an end that has passed.
        moved.Bind(second);
        Assert.Equal(["a", "moved", "moved"], disposed);
    }

    [Fact]
    public void OnlyOneComponentOfAKindLives()
    {
        Assert.Throws<InvalidOperationException>(() => Only.Instance);
        var first = new SceneObject("1").Add<Only>();
        var second = new SceneObject("2").Add<Only>();
        Assert.Same(first, Only.Instance);
        // The later one is removed as soon as it is added and the first stays the instance.
        Assert.True(second.IsGone());
        first.Object.Destroy();
        // No frame passes after Destroy: the place has to be free at once.
        var third = new SceneObject("3").Add<Only>();
        Assert.Same(third, Only.Instance);
        Assert.Equal((1, 1), (first.Inits, third.Inits));
    }

    [Theory]
    [InlineData("1.05:00:00", "1日", "1日", "最終プレイ：1日前", "1 日")]
    [InlineData("05:07:00", "5時間7分", "5時間", "最終プレイ：5時間前", "5 時間")]
    [InlineData("00:42:00", "42分", "42分", "最終プレイ：42分前", "42 分")]
    [InlineData("00:00:45", "0分", "0分", "ついさっき", "45 秒")]
    [InlineData("100.00:00:00", "100日", "100日", "最終プレイ：だいぶ前", "100 日")]
    public void DurationsReadAsOnTheScreens(string duration, string full, string brief, string lastLogin, string parts)
    {
        var span = TimeSpan.Parse(duration);
        // Days hide the hours after them: 1 day 5 hours reads as 1日. The full form adds minutes to
        // hours, the brief one does not. Below one minute both say 0分, while the last login has
        // words of its own.
        Assert.Equal((full, brief, lastLogin), (span.ToFormatString(), span.ToShortFormatString(), span.ToLastLoginFormatString(true)));
        Assert.Equal(parts, $"{span.ToValue()} {span.ToUnitString()}");
        Assert.Equal(parts, span.ToFormatString(TimeSpanUtilFormat.Day_Hour_Minutes_Seconds, "{0} ", "{0}"));
        // Now plus the span lies in the future, which has no past time to tell.
        Assert.Equal("-", (DateTimeUtil.Now + span).PastTimeToString());
    }

    [Fact]
    public void HeapGivesTheSmallestAndDropsWhatDoesNotFit()
    {
        var queue = new Halvo.PriorityQueue<int>(4);
        // The fifth is refused because the heap is full, even though 0 is smaller than all it
        // holds.
        Assert.Equal([true, true, true, true, false], new[] { 5, 3, 8, 1, 0 }.Select(queue.Enqueue));
        Assert.Equal([1, 3, 5, 8], Enumerable.Range(0, 4).Select(_ => queue.Dequeue()));
        Assert.Throws<InvalidOperationException>(() => queue.Dequeue());
    }

    [Fact]
    public void PoolReusesInOrderAndRefusesMisuse()
    {
        var pool = new SceneObjectPoolManager<Item>(() => new Item());
        var (a, b) = (pool.Obtain(), pool.Obtain());
        pool.Return(a);
        pool.Return(b);
        // First returned, first obtained: b stays in the pool, which is why returning it again
        // fails below.
        Assert.Same(a, pool.Obtain());
        Assert.Equal("【SceneObjectPoolManager】すでに返却済みのアイテムを検出しました", Assert.Throws<InvalidOperationException>(() => pool.Return(b)).Message);
        Assert.Throws<InvalidOperationException>(() => pool.Return(new Item()));
        pool.Shutdown();
        // a was out when the pool shut down. Its second return comes from Shutdown, the first from
        // Return.
        Assert.Equal((2, 2), (a.Obtained, a.Returned));
        Assert.Equal("【SceneObjectPoolManager】Shutdown後にObtainが呼ばれました", Assert.Throws<InvalidOperationException>(() => pool.Obtain()).Message);
    }

    [Fact]
    public void SearchesAndDrawsAreExact()
    {
        // Gives the index of the last entry not above the search, and -1 when even the first is
        // larger.
        Assert.Equal([-1, 0, 1, 2, 2], new[] { 5, 10, 25, 30, 99 }.Select(search => MathUtil.FindLargestLessEqual([10, 20, 30], search)));
        int[] sorted = [1, 2, 2, 2, 3];
        // Among equal entries the first index counts: 2 stands at 1, 2 and 3 and gives 1.
        Assert.Equal([1, 4, MathUtil.NotFound], new[] { 2, 3, 4 }.Select(search => MathUtil.FindFirstInSorted(sorted, search, (item, wanted) => item.CompareTo(wanted))));
        // Halves go away from zero, unlike Math.Round, which would make 2 of 2.5.
        Assert.Equal([3, -3, 0], new[] { 2.5f, -2.5f, 0f }.Select(MathUtil.Round));
        // Seed 0 has to draw the same first value as seed 1.
        Assert.Equal(Enumerable.Range(0, 5).Select(_ => 0), Enumerable.Range(0, 5).Select(_ => new MathUtil.Random(0).Next(0, 1000) - new MathUtil.Random(1).Next(0, 1000)));
        // Pins the first value for a seed, so that a change of the generator is noticed.
        Assert.Equal(270369, new MathUtil.Random(1).Next(0, int.MaxValue));
        // Each byte is mixed by itself and cut down: half of FF is 7F, half of 80 is 40.
        Assert.Equal(0x7F407F00u, ColorUtil.Lerp(0x00000000u, 0xFF80FF00u, 0.5f));
    }

    [Fact]
    public void StageAndInterfaceMeet()
    {
        Assert.True(MathUtil.GetIntersectionToGround(new Vector3(0, 2, 0), new Vector3(1, -1, 0), out var ground));
        Assert.Equal(new Vector3(2, 0, 0), ground);
        // Looking up from above the ground never meets it.
        Assert.False(MathUtil.GetIntersectionToGround(new Vector3(0, 2, 0), Vector3.UnitY, out _));

        var flat = new SceneObject("2d").Add<Camera>();
        flat.Placement.Position = new Vector3(0, 0, -10);
        var stage = new SceneObject("3d").Add<Camera>();
        stage.Perspective = true;
        stage.Placement.Position = new Vector3(0, 5, -10);
        stage.Placement.Angles = new Vector3(30, 0, 0);
        var point = new Vector3(1, 1, 2);
        var rect = new SceneObject("rect").Rect;
        var local = MathUtil.GetUiLocalPositionFromWorldPosition(flat, stage, point, rect);
        var back = MathUtil.GetUiWorldPosition(flat, stage, new Vector3(local, 0), 3);
        var along = Vector3.Normalize(point - stage.Placement.Position);
        // Depth is lost on the flat interface, so the way back need not hit the point itself, only
        // the same ray from the stage camera. Two unit vectors in one direction have a dot product
        // of 1.
        Assert.Equal(1, Vector3.Dot(along, Vector3.Normalize(back - stage.Placement.Position)), 0.0001f);
    }

    public sealed class State
    {
        public int Page { get; set; }

        public List<string> Words { get; set; } = [];
    }

    sealed class Thing(Action dispose) : IDisposable
    {
        public void Dispose() => dispose();
    }

    sealed class Only : Singleton<Only>
    {
        public int Inits { get; private set; }

        protected override void Init() => Inits++;
    }

    sealed class Item : ISceneObjectPoolItem
    {
        public int Obtained { get; private set; }

        public int Returned { get; private set; }

        public void OnWillObtain() => Obtained++;

        public void OnWillReturn() => Returned++;
    }
}

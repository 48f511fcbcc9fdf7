/*
 * Checks the base library: bit reader, text files, keyed hashes, application states, dispatcher,
 * pooled objects, assertions, developer's log and made-up error answers. Several of these keep
 * static state, such as the current application or the switches of the log, so the order of steps
 * within a test matters. What other threads queue runs only when the test's own thread lets the
 * host go on with Wait. The Application class at the end makes visible which earlier state a
 * launch was given.
 */
#define IS_DEBUG
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text;
using System.Threading;
using Ardun;
using Ardun.Diagnostics;
using Ardun.IO;
using Ardun.Net.Http;
using Ardun.Threading;
using Ardun.Util;
using Engine;
using Halvo.Models;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class LibraryTests : HostTest
{
    /// <param name="steps">Bits to read, or "b" and a number of bytes.</param>
    [Theory]
    [InlineData("4 4 8", "A 5 F0")]
    [InlineData("1 3 9 3", "1 2 BE 0")]
    [InlineData("3 b2 8", "5 F012 34")]
    [InlineData("64", "A5F0123456789ABC")]
    [InlineData("4 64", "A 5F0123456789ABCD")]
    [InlineData("8 b9 4", "A5 F0123456789ABCDE !")]
    public void BitsAreReadAcrossPieces(string steps, string expected)
    {
        using var reader = new BufferedBitReader([0xA5]);
        // Only the three bytes inside the segment count; the zeros around them would show in the
        // results if offset or length were ignored. Together the pieces read A5 F0 12 34 56 78 9A
        // BC DE.
        reader.PushBuffer(new ArraySegment<byte>([0, 0xF0, 0x12, 0x34, 0], 1, 3));
        reader.PushBuffer([0x56, 0x78, 0x9A, 0xBC, 0xDE]);
        // 1 3 9 3 cuts A5F0 into 1, 010, 010111110 and 000, that is 1, 2, BE and 0. After 4 bits a
        // read of 64 touches all nine bytes.
        Assert.Equal(expected, string.Join(' ', steps.Split(' ').Select(Step)));

        string Step(string step)
        {
            if (step[0] != 'b')
            {
                var count = int.Parse(step);
                // Bits are all or nothing: with too few left, Read throws instead of giving a
                // part, which the case writes as "!".
                if (reader.Length - reader.Position >= count) return reader.Read(count).ToString("X");
                Assert.Throws<ArgumentOutOfRangeException>(() => reader.Read(count));
                return "!";
            }
            var bytes = new byte[10];
            // Bytes start at the next whole byte: after 3 bits the other five of A5 are skipped.
            // Unlike Read, ReadBytes gives what is left: asked for 9 with 8 there, it returns 8.
            return Convert.ToHexString(bytes, 0, reader.ReadBytes(bytes, 0, int.Parse(step[1..])));
        }
    }

    [Fact]
    public void FilesOfTextComeBackAndMissingOnesAreNothing()
    {
        var path = Path.Combine(TextFileUtil.DocumentPath(), "a/b.txt");
        // The folder "a" does not have to exist beforehand. A file that is already there gives
        // false instead of an exception.
        Assert.Equal([true, false], new[] { TextFileUtil.CreateNewFile(path), TextFileUtil.CreateNewFile(path) });
        TextFileUtil.WriteAllToFile(path, "日本語\r\n2");
        Assert.Equal("日本語\r\n2", TextFileUtil.ReadAllFromFile(path));
        TextFileUtil.WriteToFile("lines.txt", ["一", "", "3"]);
        Assert.Equal(["一", "", "3"], TextFileUtil.ReadFromFile("lines.txt")!);
        Assert.Null(TextFileUtil.ReadFromFile("none.txt"));
        Assert.Null(TextFileUtil.ReadFromResources("none"));
        // The line break at the end does not add an empty line, while the empty line in the middle
        // of lines.txt above is kept.
        Assert.Equal(["x", "y"], TextFileUtil.ReadFromTextObject(new TextAsset("t", "x\ny\n"u8.ToArray()))!);
        // As an object the dictionary is written as JSON, which is the text that comes back.
        TextFileUtil.WriteTextToCompressFile(path, (object)new Dictionary<string, int> { ["a"] = 1 });
        Assert.Equal("""{"a":1}""", TextFileUtil.ReadTextFromCompressFile(path));
        Assert.Equal("語", StringUtil.CompressedDataToText(StringUtil.TextToCompressedData("語")));
    }

    [Fact]
    public void AnotherKeyHoldsForOneHash()
    {
        using var hash = new ArdunHashAlgorithm("own"u8.ToArray());
        var before = hash.ComputeHashInHexString("text");
        Assert.Equal(DigestUtill.HmacSha256Hex("text", "other"), hash.ComputeHashInHexString("text", Encoding.UTF8.GetBytes("other")));
        // The key given for the one call must not replace the hash's own, or later hashes would
        // differ without notice.
        Assert.Equal(before, hash.ComputeHashInHexString("text"));
        Assert.Equal(DigestUtill.HmacSha256Hex("text", "own"), before);
    }

    [Fact]
    public void ApplicationKnowsAtTheNextStartThatItEndedInTheBackground()
    {
        Assert.Throws<InvalidOperationException>(CoreApplication.EnsureApplicationIsRunning);
        var first = new SceneObject("app").Add<Application>();
        new SceneObject("second").Add<Application>();
        // A second application does not take the place of the running one.
        Assert.Same(first, CoreApplication.Current);
        var steps = new List<string>();
        first.Suspending += _ => steps.Add("suspending");
        first.Resuming += _ => steps.Add("resuming");
        Host.SetPaused(true);
        Host.SetPaused(false);
        Host.SetPaused(true);
        Assert.Equal(["suspending", "resuming", "suspending"], steps);
        Assert.Equal(ApplicationExecutionState.NotRunning, first.Before);
        // Ends while suspended, so the next launch is told Terminated.
        first.Object.Destroy();
        Assert.Equal(ApplicationExecutionState.Terminated, new SceneObject("app").Add<Application>().Before);
        // The one destroyed in Again got no pause of its own, so the launch after it is told
        // NotRunning; the earlier Terminated must not linger.
        Assert.Equal(ApplicationExecutionState.NotRunning, Again().Before);

        static Application Again()
        {
            CoreApplication.Current!.Object.Destroy();
            return new SceneObject("app").Add<Application>();
        }
    }

    [Fact]
    public void WorkOfOtherThreadsRunsOnTheMainOne()
    {
        var main = Dispatcher.Current;
        Assert.Same(main, DispatcherStore.GetForThread(Thread.CurrentThread));
        Dispatcher? other = null;
        var source = new OperationCompletionSource();
        var operation = source.Operation;
        Thread? ranOn = null;
        var thread = new Thread(() =>
        {
            other = Dispatcher.Current;
            main.EnqueueOperation((Action)(() => ranOn = Thread.CurrentThread), Dispatcher.DelegateType.Action, null, source);
        });
        thread.Start();
        // After Join the other thread has surely set its dispatcher and queued the work. Nothing
        // has run yet, as this thread has not let the host go on.
        thread.Join();
        Assert.NotSame(main, other);
        // The entry can still be found after its thread has ended.
        Assert.Same(other, DispatcherStore.GetForThread(thread));
        Wait(() => operation.IsCompleted);
        Assert.Same(Thread.CurrentThread, ranOn);
    }

    [Fact]
    public void SwitchedOffCopiesAreUsedAgain()
    {
        var template = new SceneObject("Item");
        template.Placement.LocalX(5);
        var pool = new SceneObject("pool").Add<PoolingContainer>();
        (pool.template, pool.parent, pool.preparedCount) = (template, new SceneObject("parent"), 2);
        pool.Prepare();
        // Two copies are prepared and the third is made on demand, with the number in its name
        // simply going on.
        var (first, second, third) = (pool.GetObject(), pool.GetObject(), pool.GetObject());
        Assert.Equal(["Item_0", "Item_1", "Item_2"], pool.GetActiveObjects().Select(item => item.Name));
        // Copies start at zero and do not take over the template's offset of 5.
        Assert.Equal(Vector3.Zero, third.Placement.LocalPosition);
        // Switching a copy off is what gives it back: the next GetObject takes it before making
        // another.
        second.Active = false;
        Assert.Same(second, pool.GetObject());
        first.SetParent(null);
        // Brings back even copies that were moved elsewhere and switches all of them off.
        pool.CollectAllObject();
        Assert.Same(pool.parent, first.Parent);
        Assert.Empty(pool.GetActiveObjects<Placement>());
    }

    [Fact]
    public void FailedAssertionNamesItsPlace()
    {
        Dbg.Assert(true, "fine");
        var error = Assert.Throws<AssertFailedException>(() => Dbg.Assert(false, "wrong"));
        Assert.Equal("wrong", error.Message);
        // The assertion fails inside a lambda, whose method name the compiler chooses, so only the
        // namespace is compared.
        Assert.StartsWith("Halvo.Tests.Core.", error.StackTrace);
        // Created directly in the method, so class and method can be compared. The trace is there
        // although the exception was never thrown.
        Assert.StartsWith($"Halvo.Tests.Core.{nameof(LibraryTests)}:{nameof(FailedAssertionNamesItsPlace)}()", new AssertFailedException("here").StackTrace);
    }

    [Fact]
    public void DevelopersLogIsSilentUntilItIsSwitchedOn()
    {
        DebugUtil.logFileEnabled = true;
        // The switch for files alone does nothing while logEnabled is off; not even the folder is
        // made.
        DebugUtil.Log("nothing", DebugUtil.Console.Warning);
        Assert.False(Directory.Exists(DebugUtil.logDirectoryPath));
        DebugUtil.logEnabled = true;
        DebugUtil.SetDefaultConsole(DebugUtil.Console.Warning);
        try
        {
            DebugUtil.Log(2, "first");
            DebugUtil.UploadLog();
            DebugUtil.LogFormat(2, DebugUtil.Console.None, "{0}番", 2);
            DebugUtil.UploadLog();
        }
        finally
        {
            (DebugUtil.logEnabled, DebugUtil.logFileEnabled) = (false, false);
            // These settings are static and would otherwise reach whatever runs next.
            DebugUtil.SetDefaultConsole(DebugUtil.Console.None);
        }
        // Only "first" went to the default console; the formatted entry asked for None and is
        // found in the file alone.
        Assert.Equal(["first"], Warnings);
        // The second UploadLog keeps the earlier log under prev_. That file is read first, so the
        // older entry has to come before the newer one.
        Assert.Equal("first\n2番\n", string.Concat(new[] { "prev_", "" }.Select(prefix => File.ReadAllText($"{DebugUtil.logDirectoryPath}/{prefix}halvoLog2.txt"))).ReplaceLineEndings("\n"));
    }

    [Fact]
    public void RefusalCanBeMadeUp()
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri("http://localhost/api/resume"));
        using var answer = DebugUtil.CreateErrorResponseOperation(request, 1003, HttpStatusCode.InternalServerError).Result;
        var body = new MemoryStream();
        answer.Content!.ReadAsStream().CopyTo(body);
        var read = Json.Read<JsonResponse>(body.ToArray())!;
        // The refusal shows twice: in the body through its error code and in the answer through
        // status 500.
        Assert.Equal((1003, false, false), (read.errorCode, read.Success, answer.IsSuccessStatusCode));
        // The timestamp is in seconds of Unix time; a minute either way allows for the time
        // between making and checking it.
        Assert.InRange(read.timestamp, DateTimeOffset.UtcNow.ToUnixTimeSeconds() - 60, DateTimeOffset.UtcNow.ToUnixTimeSeconds() + 60);
    }

    sealed class Application : CoreApplication
    {
        public ApplicationExecutionState Before { get; private set; }

        /// <summary>
        /// Runs while the component is being added, so Before can be read right after Add.
        /// </summary>
        protected override void OnLaunched(CoreApplicationLaunchEventArgs arguments) => Before = arguments.PreviousExecutionState;
    }
}

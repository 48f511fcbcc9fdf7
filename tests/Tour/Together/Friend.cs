/*
 * Starts this same program again as a guest process and talks to it in lines: orders go to its
 * input, and answers come back on its output. Begin queues a pending answer and sends the order;
 * Read, called on other threads as lines arrive, completes the oldest pending one. Do waits for
 * that while the own game goes on stepping. Answers carry no number, so the guest must answer in
 * the order in which it was asked.
 */
using System;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Threading.Tasks;

namespace Tour.Together;

/// <summary>The other player, as the first one's program sees him: orders go in, answers come out.</summary>
sealed class Friend : IDisposable
{
    readonly Visitor visitor;
    readonly ConcurrentQueue<TaskCompletionSource<string>> asked = new();
    /// <summary>
    /// Every line the guest has written, kept for the message when it ends.
    /// </summary>
    readonly ConcurrentQueue<string> said = new();
    readonly Process process;

    public Friend(Visitor visitor, string dataFolder, string pictures)
    {
        this.visitor = visitor;
        var start = new ProcessStartInfo(Environment.ProcessPath!, [Guest.Argument, visitor.Game!.Server!.Address.ToString(), dataFolder, pictures])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        process = Process.Start(start)!;
        process.OutputDataReceived += (_, line) => Read(line.Data);
        process.ErrorDataReceived += (_, line) => Read(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    /// <summary>Goes on playing until the friend has done it.</summary>
    public string Do(string order)
    {
        var answer = Begin(order);
        visitor.WaitUntil(() => answer.IsCompleted, $"the friend: {order}", 240);
        // The task is complete by now, so this does not block; a failure is thrown as the
        // TourException itself, not wrapped.
        return answer.GetAwaiter().GetResult();
    }

    public Task<string> Begin(string order)
    {
        var answer = new TaskCompletionSource<string>();
        // Queued before the order is written, or a quick answer could find nobody waiting.
        asked.Enqueue(answer);
        process.StandardInput.WriteLine(order);
        return answer.Task;
    }

    /// <summary>The program ends as it does when the power fails.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        if (!process.HasExited) Kill();
        process.Dispose();
    }

    void Read(string? line)
    {
        // Null marks the end of a stream. All pending orders fail then, so nobody waits out the
        // time limit for a dead program.
        if (line == null)
        {
            while (asked.TryDequeue(out var open)) open.TrySetException(new TourException($"The friend's program has ended. {string.Join("\n", said)}"));
            return;
        }
        said.Enqueue(line);
        // "=> 12 0" completes the oldest order with "12 0". Lines with neither prefix are only
        // kept in said.
        if (line.StartsWith(Pair.Answer, StringComparison.Ordinal) && asked.TryDequeue(out var done)) done.TrySetResult(line[Pair.Answer.Length..]);
        else if (line.StartsWith(Pair.Failure, StringComparison.Ordinal) && asked.TryDequeue(out var failed)) failed.TrySetException(new TourException($"The friend: {line[Pair.Failure.Length..]}"));
    }
}

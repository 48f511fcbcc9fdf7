using System;
using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>A thread that may use the device beside the main one. It makes textures and nothing else.</summary>
sealed class TextureCarrier
{
    readonly BlockingCollection<Task> errands = [];

    /// <param name="begin">Lets the new thread use the device; false if it may not.</param>
    TextureCarrier(Func<bool> begin, TaskCompletionSource<bool> begun) => new Thread(() =>
    {
        var works = begin();
        begun.SetResult(works);
        if (!works) return;
        foreach (var errand in errands.GetConsumingEnumerable()) errand.RunSynchronously();
    }) { IsBackground = true, Name = "Textures" }.Start();

    /// <returns>Null where the device allows only one thread.</returns>
    public static TextureCarrier? Start(Func<bool> begin)
    {
        var begun = new TaskCompletionSource<bool>();
        var carrier = new TextureCarrier(begin, begun);
        return begun.Task.GetAwaiter().GetResult() ? carrier : null;
    }

    public Task Run(Action action)
    {
        var errand = new Task(action);
        errands.Add(errand);
        return errand;
    }
}

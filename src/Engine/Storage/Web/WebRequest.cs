using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// A request to a web server, read once a frame or yielded by a routine. With a body, even an empty one, it is a POST.
/// An error status gives an error text, headers with the status line under "STATUS", and the body; no answer at all gives the text only.
/// </summary>
public sealed class WebRequest : Request, IDisposable
{
    static int underway;

    readonly WebTransfer transfer;
    readonly MemoryStream target = new();

    /// <param name="read">Makes something of the body while still on the worker: see <see cref="Content"/>.</param>
    public WebRequest(string address, byte[]? body = null, IReadOnlyDictionary<string, string>? headers = null, Func<byte[], object?>? read = null)
    {
        transfer = new WebTransfer(address, body, headers);
        Interlocked.Increment(ref underway);
        Task.Run(async () =>
        {
            await transfer.Run(target).ConfigureAwait(false);
            // An answer that came in one piece has filled the array exactly.
            var bytes = target.GetBuffer();
            if (bytes.Length != target.Length) bytes = target.ToArray();
            object? content = null;
            if (read != null && transfer.Status != 0) Guard.Run(() => content = read(bytes));
            MainThread.Post(() => End(bytes, content));
            // Here, since a game that ends no longer hears of it.
            Interlocked.Decrement(ref underway);
        });
    }

    /// <summary>A POST of form fields.</summary>
    public static WebRequest Form(string address, IEnumerable<KeyValuePair<string, string>> fields)
    {
        var text = new StringBuilder();
        foreach (var (name, value) in fields)
            text.Append(text.Length > 0 ? "&" : "").Append(Uri.EscapeDataString(name)).Append('=').Append(Uri.EscapeDataString(value));
        return new WebRequest(address, Encoding.ASCII.GetBytes(text.ToString()), new Dictionary<string, string> { ["Content-Type"] = "application/x-www-form-urlencoded" });
    }

    /// <summary>How many requests wait for their answer.</summary>
    public static int Underway => Volatile.Read(ref underway);

    /// <summary>0 before the first byte; changes with every block that arrives.</summary>
    public new float Progress => Done ? base.Progress : transfer.Progress;

    public long Received => transfer.Received;

    /// <summary>Null after a success.</summary>
    public string? Error { get; private set; }

    /// <summary>0 without an answer.</summary>
    public int Status { get; private set; }

    /// <summary>Names are found in any case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();

    public byte[] Bytes { get; private set; } = [];

    /// <summary>What the reader made of the body; null without a reader or an answer.</summary>
    public object? Content { get; private set; }

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Breaks off the transfer if it still runs.</summary>
    public void Dispose()
    {
        transfer.Dispose();
        if (Done) return;
        Error = "The request was released.";
        Complete();
    }

    void End(byte[] bytes, object? content)
    {
        if (Done) return;
        (Error, Status, Headers, Bytes, Content) = (transfer.Error, transfer.Status, transfer.Headers, bytes, content);
        Complete();
    }
}

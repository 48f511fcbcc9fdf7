using System;
using System.Collections.Generic;
using System.IO;
using System.Net;
using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>One exchange with a web server. Every failure ends as text; what is read goes to the target block by block.</summary>
sealed class WebTransfer(string address, byte[]? body, IReadOnlyDictionary<string, string>? headers) : IDisposable
{
    /// <summary>How long a server may stay silent. Callers usually lose patience earlier.</summary>
    internal static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

    static readonly Dictionary<string, string> NoHeaders = [];

    static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        ConnectTimeout = TimeSpan.FromSeconds(30),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        Proxy = new OutsideProxy(HttpClient.DefaultProxy),
        UseCookies = false,
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    readonly CancellationTokenSource released = new();
    readonly Dictionary<string, string> answerHeaders = new(StringComparer.OrdinalIgnoreCase);
    long received;
    long expected;

    public string? Error { get; private set; }

    /// <summary>Set when the answer could not be put away: most often the disk is full.</summary>
    public IOException? StorageError { get; private set; }

    public int Status { get; private set; }

    public IReadOnlyDictionary<string, string> Headers => answerHeaders;

    public long Received => Interlocked.Read(ref received);

    /// <summary>Moves with every block, also while nobody knows how many will come, and is 0 before the first.</summary>
    public float Progress
    {
        get
        {
            double got = Received, all = Interlocked.Read(ref expected);
            return (float)(all > 0 ? Math.Min(got / all, 1) : got / (got + 1_000_000));
        }
    }

    public async Task Run(Stream target)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(released.Token);
        try
        {
            silence.CancelAfter(Patience);
            var uri = new Uri(address, UriKind.Absolute);
            if (ResidentServers.Find(uri)?.Answer(uri, body, headers ?? NoHeaders) is { } near)
            {
                Take(await near.WaitAsync(silence.Token).ConfigureAwait(false), target);
                return;
            }
            using var answer = await client.SendAsync(Message(uri), HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
            Read(answer);
            await using var source = await answer.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
            var block = new byte[32768];
            while (true)
            {
                silence.CancelAfter(Patience);
                var count = await source.ReadAsync(block, silence.Token).ConfigureAwait(false);
                if (count == 0) break;
                try
                {
                    target.Write(block, 0, count);
                }
                catch (IOException error)
                {
                    StorageError = error;
                    throw;
                }
                Interlocked.Add(ref received, count);
            }
        }
        catch (OperationCanceledException) when (released.IsCancellationRequested)
        {
            Fail("The request was released.");
        }
        catch (OperationCanceledException)
        {
            Fail("The server has not answered in time.");
        }
        catch (Exception error)
        {
            Fail(error.InnerException is { } inner && !error.Message.Contains(inner.Message) ? $"{error.Message} {inner.Message}" : error.Message);
        }
    }

    public void Dispose() => released.Cancel();

    /// <summary>An answer that breaks off is none: without its status nobody takes it for one.</summary>
    void Fail(string text)
    {
        Error = text;
        answerHeaders.Remove("STATUS");
        Status = 0;
    }

    void Take(WebAnswer answer, Stream target)
    {
        foreach (var (name, value) in answer.Headers) answerHeaders[name] = value;
        Begin(answer.Status, Reason((HttpStatusCode)answer.Status), "1.1");
        target.Write(answer.Body);
        Interlocked.Exchange(ref expected, answer.Body.Length);
        Interlocked.Exchange(ref received, answer.Body.Length);
    }

    HttpRequestMessage Message(Uri uri)
    {
        if (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps) throw new NotSupportedException($"{uri.Scheme} is no web address.");
        var message = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, uri);
        if (body != null) message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers ?? NoHeaders)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    void Read(HttpResponseMessage answer)
    {
        foreach (var group in new[] { answer.Headers, (IEnumerable<KeyValuePair<string, IEnumerable<string>>>)answer.Content.Headers })
            foreach (var (name, values) in group) answerHeaders[name] = string.Join(", ", values);
        Begin((int)answer.StatusCode, string.IsNullOrWhiteSpace(answer.ReasonPhrase) ? Reason(answer.StatusCode) : answer.ReasonPhrase, answer.Version.ToString());
        Interlocked.Exchange(ref expected, answer.Content.Headers.ContentLength ?? 0);
    }

    void Begin(int status, string reason, string version)
    {
        Status = status;
        answerHeaders["STATUS"] = $"HTTP/{version} {status} {reason}";
        if (status is < 200 or > 299) Error = $"{status} {reason}";
    }

    static string Reason(HttpStatusCode code)
    {
        if (code == HttpStatusCode.OK) return "OK";
        if (!Enum.IsDefined(code)) return "Unknown";
        var words = new StringBuilder();
        foreach (var c in code.ToString())
        {
            if (char.IsUpper(c) && words.Length > 0) words.Append(' ');
            words.Append(c);
        }
        return words.ToString();
    }

    /// <summary>The system's proxy, but never for this machine, where the local server runs.</summary>
    sealed class OutsideProxy(IWebProxy system) : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => system.Credentials;
            set => system.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => system.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }
}

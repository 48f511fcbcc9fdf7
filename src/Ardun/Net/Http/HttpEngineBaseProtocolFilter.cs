/*
 * Runs a GET or POST as a routine that ScriptRunner steps through: Start opens the transfer,
 * Receive watches it and reports progress, and Answer turns the finished transfer into a response.
 * The caller's token ends one request, while the filter's own token, cancelled by Dispose, ends
 * whatever is still running. A timeout, or an error without a readable status line, is thrown
 * wrapped in an AggregateException.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Ardun.Net.Http;

/// <summary>The end of the chain: hands requests to the engine. An error status is an answer here, not a failure.</summary>
public sealed partial class HttpEngineBaseProtocolFilter : IHttpFilter
{
    readonly CancellationToken disposal = new();

    /// <summary>How long a request may stand still. A slow one that keeps moving never fails.</summary>
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(100);

    public Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // This check and the next throw straight at the caller, whereas Receive is an iterator and
        // runs nothing until it is stepped.
        ObjectDisposedException.ThrowIf(disposal.IsCancellationRequested, this);
        if (request.Method != HttpMethod.Get && request.Method != HttpMethod.Post)
        {
            throw new NotSupportedException("Only GET and POST method is supported.");
        }
        return cancellationToken.IsCancellationRequested
            ? Operation<HttpResponseMessage>.Canceled
            : ScriptRunner.Run<HttpResponseMessage>(Receive(request, cancellationToken));
    }

    public void Dispose() => disposal.Cancel();

    static WebRequest Start(HttpRequestMessage request)
    {
        var headers = new Dictionary<string, string>(request.Headers, StringComparer.OrdinalIgnoreCase);
        // Headers of the content win over those of the same name in the request; the copy keeps
        // the request's own collection unchanged.
        foreach (var (name, value) in request.Content?.Headers ?? []) headers[name] = value;
        // A POST without content still passes an empty array, while a GET passes null.
        var body = request.Method == HttpMethod.Post ? request.Content?.ReadAsBytes() ?? [] : null;
        return new WebRequest(request.RequestUri.AbsoluteUri, body, headers, request.GetProperty<Func<byte[], IHttpContent?>>(HttpRequestProperties.ContentReader));
    }

    IEnumerator Receive(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        using var transfer = Start(request);
        var progress = 0f;
        var changedAt = Time.Real;
        while (!transfer.Done)
        {
            if (disposal.IsCancellationRequested) throw new OperationCanceledException();
            cancellationToken.ThrowIfCancellationRequested();
            // A change of progress restarts the clock. With a timeout of 100 seconds, a transfer
            // that last moved at second 20 fails at the first step after second 120.
            if (transfer.Progress != progress)
            {
                progress = transfer.Progress;
                changedAt = Time.Real;
            }
            else if (Time.Real - changedAt > Timeout.TotalSeconds)
            {
                throw new AggregateException(new TimeoutException($"Request timeout: {request.RequestUri}"));
            }
            yield return Operation.ReportProgress(progress);
        }
        yield return Answer(request, transfer);
    }

    static HttpResponseMessage Answer(HttpRequestMessage request, WebRequest transfer)
    {
        var response = new HttpResponseMessage { RequestMessage = request, Source = HttpResponseMessageSource.Network, StatusCode = HttpStatusCode.Ok, ReasonPhrase = "OK" };
        if (transfer.Error != null)
        {
            // An error with a status line is an answer from the server and keeps its code; an
            // error without one is thrown as a failure.
            var status = StatusLine().Match(transfer.Headers.TryGetValue("STATUS", out var line) ? line : "");
            if (!status.Success) throw new AggregateException(new WebException(transfer.Error));
            response.StatusCode = (HttpStatusCode)int.Parse(status.Groups["code"].Value, CultureInfo.InvariantCulture);
            response.ReasonPhrase = status.Groups["reason"].Value;
        }
        foreach (var (name, value) in transfer.Headers) response.Headers[name] = value;
        response.Content = transfer.Content as IHttpContent ?? new HttpBytesContent(transfer.Bytes);
        return response;
    }

    /// <summary>
    /// "HTTP/1.1 404 Not Found" gives the code 404 and the reason "Not Found".
    /// </summary>
    [GeneratedRegex(@"^\S+ (?<code>\d+) (?<reason>.+)$")]
    private static partial Regex StatusLine();
}

/*
 * Works on both directions of a send. The object under JsonContent is written on a pool thread and
 * becomes the request's content before the inner send starts; the body of the response is then
 * wrapped as HttpJsonContent and decoded at once if the request names a ContractType. Without that
 * type, decoding is left to the first reader.
 */
using System;
using System.Collections;
using System.Text;
using Ardun.Threading;
using Engine;

namespace Ardun.Net.Http;

/// <summary>Writes the object of a request as JSON and decodes the answer.</summary>
public sealed class HttpJsonFilter(IHttpFilter innerFilter, Encoding jsonEncoding) : ChainedHttpFilter(innerFilter)
{
    public HttpJsonFilter(IHttpFilter innerFilter) : this(innerFilter, Encoding.UTF8) { }

    public Encoding Encoding => jsonEncoding;

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken));

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (request.GetProperty<object>(HttpRequestProperties.JsonContent) is { } body)
        {
            var writing = AsyncHelper.RunAsOperation(() => Json.Write(body));
            yield return writing;
            request.Content = new HttpStringContent(writing.Result, jsonEncoding, "application/json");
        }
        var send = base.SendRequestAsync(request, cancellationToken);
        yield return send;
        // Result throws for a failed send, so the steps below can count on a response.
        var response = send.Result;
        if (response.Content is { } content)
        {
            // Content that is already JSON content is kept, along with any object it has decoded.
            var json = content as HttpJsonContent ?? new HttpJsonContent(content.ReadAsBytes(), jsonEncoding);
            response.Content = json;
            if (request.GetProperty<Type>(HttpRequestProperties.ContractType) is { } contract) yield return json.ReadAsObjectAsync(contract).Await();
        }
        yield return response;
    }
}

/*
 * Turns the JsonContent object of a request into a JSON body and the bytes of the answer into
 * HttpJsonContent. Send leaves a reader in the request's properties, so that the transfer can
 * decode the answer itself. Only if the content comes back undecoded does Send decode it again,
 * this time to learn the error, which Explain then fits to the status.
 */
using System;
using System.Collections;
using System.Text;
using Ardun;
using Ardun.Net.Http;
using Ardun.Threading;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Net;

/// <summary>Writes the body of a request and decodes the answer, both on pool threads.</summary>
public sealed class HalvoHttpJsonFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken));

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // Runs before the inner filters, because HalvoHttpSignatureFilter signs this content. A
        // request without JsonContent keeps the content it has.
        if (request.GetProperty<object>(HttpRequestProperties.JsonContent) is { } body)
        {
            var writing = AsyncHelper.RunAsOperation(() => Json.Write(body));
            yield return writing;
            request.Content = new HttpStringContent(writing.Result, Encoding.UTF8, "application/json");
        }

        // The path alone decides: "/a/b.dat" is decompressed first, and a query after it does not
        // matter, since AbsolutePath leaves it out.
        var isCompressed = request.RequestUri.AbsolutePath.EndsWith(".dat", StringComparison.Ordinal);
        var contract = request.GetProperty<Type>(HttpRequestProperties.ContractType);
        // Together with the transfer: on its own the decoding would cost every call a frame.
        request.Properties[HttpRequestProperties.ContentReader] = (Func<byte[], IHttpContent?>)(bytes => TryDecode(bytes, isCompressed, contract));
        var send = base.SendRequestAsync(request, cancellationToken);
        yield return send;
        var response = send.Result;
        // Reached with content only if the reader gave null or was not used. An answer without
        // content passes as it is.
        if (response.Content is { } content and not HttpJsonContent)
        {
            // It cannot be read, and now somebody can be told why.
            var bytes = content.ReadAsBytes();
            // The bytes have been taken out already, so the old content can be disposed of whether
            // or not this succeeds.
            var decoding = AsyncHelper.RunAsOperation(() => Decode(bytes, isCompressed, contract));
            yield return decoding;
            content.Dispose();
            if (decoding.Exception != null) throw new AggregateException(Explain(decoding.Exception, response, isCompressed));
            response.Content = decoding.Result;
        }
        yield return response;
    }

    /// <summary>
    /// Gives null instead of throwing, so that a bad body does not break the transfer; Send finds
    /// the reason later.
    /// </summary>
    static HttpJsonContent? TryDecode(byte[] bytes, bool isCompressed, Type? contract)
    {
        try
        {
            return Decode(bytes, isCompressed, contract);
        }
        catch (Exception)
        {
            return null;
        }
    }

    static HttpJsonContent Decode(byte[] bytes, bool isCompressed, Type? contract)
    {
        var content = new HttpJsonContent(isCompressed ? CompressUtil.Decompress(bytes) : bytes);
        // The object is not used here. Reading it now makes a body that does not fit the contract
        // fail in Decode, and not at some later reader.
        if (contract != null) content.ReadAsObject(contract);
        return content;
    }

    /// <summary>What a body that cannot be read means depends on the status it came with.</summary>
    static Exception Explain(Exception error, HttpResponseMessage response, bool isCompressed)
    {
        const string NoJson = "response is not json response";
        // A 200 with a bad body keeps the decoding error, as does compressed data. A 502 with an
        // HTML page becomes a StatusCodeException ending in "502 BadGateway", and a 503 becomes
        // maintenance.
        if (isCompressed || response.IsSuccessStatusCode) return error;
        return response.StatusCode == HttpStatusCode.ServiceUnavailable
            ? new MaintenanceException(NoJson)
            : new StatusCodeException($"{NoJson}: {(int)response.StatusCode} {response.StatusCode}", ErrorData.CreateStatusCodeError(), response.StatusCode);
    }
}

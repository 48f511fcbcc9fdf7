/*
 * Collects the parameters of one HTTP call, sends it and decodes the answer. GetResponseAsync runs
 * a coroutine that applies the parameters once and then loops: send, decode, and on a refusal ask
 * UserRetryContext whether to send again. A refusal that is not retried ends in an exception,
 * usually after ErrorHandlingContext has been told. The service hears of each attempt before it is
 * sent and of the outcome at the end.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using Ardun.Net.Http;

namespace Ardun.ServiceModel;

/// <summary>One server call: filled by a service method, then sent once.</summary>
public sealed class SendContext(WebServiceBase service, HttpClient client, HttpMethod method, Uri requestUri, int apiId)
{
    readonly List<object> sessionParameters = [];
    HttpQueryString? parameters;
    object? jsonBody;
    HttpRequestMessage? request;

    /// <summary>
    /// Made on first use and kept, so what a caller changes here before sending is part of the
    /// message that is sent.
    /// </summary>
    public HttpRequestMessage RequestMessage => request ??= client.CreateRequest(requestUri, method);

    /// <summary>The body of a POST, written as JSON when it is sent.</summary>
    public object? PostJsonParameter
    {
        get => jsonBody;
        set
        {
            if (method != HttpMethod.Post) throw new InvalidOperationException("Only post request can use json parameter");
            jsonBody = value;
            // Body and parameters exclude each other: the one set last wins, as AddParameter drops
            // the body in turn.
            parameters = null;
        }
    }

    /// <summary>Adds to the query of a GET or to the form of a POST; of a list every element, of nothing an empty text, of an enumeration its number.</summary>
    public SendContext AddParameter(string name, object? value)
    {
        jsonBody = null;
        parameters ??= new HttpQueryString();
        // A string is itself a sequence of characters and must not be split. A list of 1 and 2
        // under "id" adds "id" twice; an empty list adds no entry.
        if (value is IEnumerable list and not string)
        {
            foreach (var item in list) parameters.Add(name, Text(item));
        }
        else
        {
            parameters.Add(name, Text(value));
        }
        return this;
    }

    /// <summary>Adds what the session data holds under the key when the call is sent. "session" brings the data versions with it.</summary>
    public SendContext AddSessionParameter(string key)
    {
        sessionParameters.Add(key);
        return key == "session" ? AddSessionParameter("client_data_version").AddSessionParameter("assetbundle_data_version") : this;
    }

    public SendContext AddSessionParameter(string key, string parameterName)
    {
        // Key "a" with parameter name "b" is kept as "a|b"; equal names are kept as the bare key.
        sessionParameters.Add(key == parameterName ? key : $"{key}|{parameterName}");
        return this;
    }

    public Operation<T> GetResponseAsync<T>() where T : class, IServiceResponse => GetResponseAsync<T>(CancellationToken.None);

    public Operation<T> GetResponseAsync<T>(CancellationToken cancellationToken) where T : class, IServiceResponse
    {
        // A call canceled this early sends nothing and does not reach the service's received
        // callback.
        if (cancellationToken.IsCancellationRequested) return Operation<T>.Canceled;
        return ScriptRunner.Run<T>(SendRequestAsyncWithRetry<T>(cancellationToken), cancellationToken)
            .OnCompleted(call => service.OnReceivedResponse(apiId, call, call.Success ? call.Result : null));
    }

    /// <summary>
    /// The invariant culture keeps 1.5 as "1.5" whatever the language of the device.
    /// </summary>
    static string Text(object? value) =>
        (value is Enum number ? number.ToString("D") : Convert.ToString(value, CultureInfo.InvariantCulture)) ?? "";

    IEnumerator SendRequestAsyncWithRetry<T>(CancellationToken cancellationToken) where T : class, IServiceResponse
    {
        // Reset once per call and outside the loop, so that a retry counter can add up over the
        // attempts.
        UserRetryContext.Current.ResetRetryCounter();
        // Disposed when the run ends, while the field still holds it; this is why a context serves
        // for one call only.
        using var message = RequestMessage;
        message.Properties[HttpRequestProperties.ContractType] = typeof(T);
        ApplyParameter(message);
        // Saved after the parameters were applied, so a retry keeps the query of a GET without
        // appending it a second time.
        var address = message.RequestUri;
        while (true)
        {
            // The filters write into the address: each send starts again from what the service gave.
            message.RequestUri = address;
            if (sessionParameters.Count > 0) message.Properties[HttpRequestProperties.SessionParameters] = sessionParameters;
            // An address set by the callback lasts for this attempt, since the loop restores it;
            // its other changes to the message carry over to a retry.
            service.OnSendingRequest(apiId, message);

            var send = client.SendRequestAsync(message, cancellationToken);
            yield return send;
            using var response = send.Result;
            response.EnsureSuccessStatusCode();
            if (response.Content is not HttpJsonContent content) throw new WebException("Response content is not json content.");
            var decoding = content.ReadAsObjectAsync<T>();
            yield return decoding;
            var answer = decoding.Result ?? throw new WebException("Response content is empty.");
            // The yielded answer becomes the result of the run; what follows is for refusals.
            if (answer.Success) yield return answer;

            var retry = UserRetryContext.Current.HandleUserRetry(answer);
            yield return retry;
            // Only Success sends again, and leaving the iteration disposes the old response; None
            // and Failed both go on to the error.
            if (retry.Result == UserRetryContext.RetryStatus.Success) continue;

            var error = new ServiceFailedException($"Server Error: {message.RequestUri.AbsoluteUri}", service, answer);
            // A quiet refusal still fails the call, but is not posted to ErrorHandlingContext.
            if (message.Properties.ContainsKey(HttpRequestProperties.IsRefusalQuiet)) throw new AggregateException(error);
            var posted = ErrorHandlingContext.PostError(
                ((int)response.StatusCode).ToString(CultureInfo.InvariantCulture), response.Headers.GetValueOrDefault("X-REQUEST-ID") ?? "", error, ErrorSource.Service);
            yield return posted;
            // An exception from the error handling takes precedence over the refusal itself.
            throw new AggregateException(posted.Exception ?? error);
        }
    }

    void ApplyParameter(HttpRequestMessage message)
    {
        if (jsonBody != null) message.Properties[HttpRequestProperties.JsonContent] = jsonBody;
        // Without parameters, the address and the content stay as they are.
        if (parameters == null) return;
        if (method == HttpMethod.Get) message.RequestUri = parameters.AppendToUri(message.RequestUri);
        else message.Content = new HttpFormUrlEncodedContent(parameters);
    }
}

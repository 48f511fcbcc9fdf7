using System;
using System.Globalization;
using Ardun.Net.Http;
using Halvo.Models.Data;

namespace Halvo.Net;

/// <summary>An answer with an HTTP error status; the row of the error table says how the player hears of it.</summary>
public sealed class StatusCodeException(string message, ErrorData errorData, HttpStatusCode status) : Exception(message)
{
    public StatusCodeException(ErrorData errorData, HttpStatusCode status)
        : this($"Http Status Code Exception:Status Code {(int)status}", errorData, status) { }

    public ErrorData errorData { get; } = errorData;

    public string statusCode { get; } = ((int)status).ToString(CultureInfo.InvariantCulture);
}

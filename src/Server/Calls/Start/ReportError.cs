using System;

namespace Halvo.Server;

/// <summary>Keeps what a client says went wrong, a limited amount of it. Always succeeds: a report must not lead to another.</summary>
sealed class ReportError() : PostCall("report_error", Access.Open)
{
    const int MaxLength = 4096, PerMinute = 20;

    public override object? Answer(Request request)
    {
        var input = request.Input;
        var text = $"{input.OptionalText("app_signature")} {input.OptionalLong("user_id")} {input.OptionalText("uri")}\n{input.OptionalText("cause")}\n{input.OptionalText("detail")}";
        request.World.Reports.Add("error", text[..Math.Min(text.Length, MaxLength)], request.Now, PerMinute, TimeSpan.FromMinutes(1));
        return null;
    }
}

using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class ErrorService : HalvoServiceBase<ErrorService.Api>
{
    public enum Api { Report }

    public Operation<ErrorReportResponse> Report(
        string appSignature, long? userId, string? uri, string cause, string? detail, CancellationToken? cancellationToken = null) =>
        Post<ErrorReportResponse>(Api.Report, "api/report_error", new ReportRequest(appSignature, userId, uri, cause, detail), cancellationToken);

    public sealed record ReportRequest(string appSignature, long? userId, string? uri, string cause, string? detail) : RequestBase;
}

/*
 * Plain records for a failed request: one wraps an ErrorData, the other keeps codes, messages,
 * request details and a place in code as flat fields. Neither checks what it is given.
 */
namespace Halvo.Models.Data;

public class ResponseErrorData
{
    public ErrorData errorInfo { get; set; }
}

public class ErrorResponseData
{
    public int errorCode { get; set; }
    public string file { get; set; }
    public string subroutine { get; set; }
    public string agent { get; set; }
    public string errorName { get; set; }
    public string package { get; set; }
    public string systemMessage { get; set; }
    public string errorMessage { get; set; }
    public string request { get; set; }
    public int status { get; set; }
    public string requestParameters { get; set; }
    public int line { get; set; }
}

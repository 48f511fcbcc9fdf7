namespace Ardun.ServiceModel;

/// <summary>The decoded answer of a call.</summary>
public interface IServiceResponse
{
    bool Success { get; }

    int ErrorCode { get; }
}

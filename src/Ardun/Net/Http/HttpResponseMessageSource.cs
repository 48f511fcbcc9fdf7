namespace Ardun.Net.Http;

/// <summary>Where an answer comes from.</summary>
public enum HttpResponseMessageSource
{
    None = 0,
    Cache = 1,
    Network = 2,
    DebugFile = 3,
}

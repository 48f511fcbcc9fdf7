namespace Halvo.Server;

/// <summary>Something to be downloaded: a document made by the server, or a file.</summary>
sealed record Asset(byte[]? Document, string? File);

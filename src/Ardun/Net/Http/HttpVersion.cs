namespace Ardun.Net.Http;

public enum HttpVersion
{
    None = 0,
    Http10 = 1,
    Http11 = 2,
    Http20 = 3,
}

namespace Ardun.Util;

public enum NetworkType
{
    NotConnected = 0,
    WiFi = 1,
    Mobile = 2,
}

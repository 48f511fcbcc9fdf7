namespace Halvo.Models.Data;

public static class Background
{
    public enum Pivot { Center = 0, Top = 1, Bottom = 2 }
}

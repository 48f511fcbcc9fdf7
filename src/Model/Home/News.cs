namespace Halvo.Models.Data;

public static class News
{
    public enum CategoryType { All = 1, Notice = 2, Trouble = 3, Event = 4 }
}

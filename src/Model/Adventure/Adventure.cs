namespace Halvo.Models.Data;

public static class Adventure
{
    public enum FrameTween { FromTopToBottom = 1, FromLeftToRight = 2, FromRightToLeft = 3, FromBottomToTop = 4 }
}

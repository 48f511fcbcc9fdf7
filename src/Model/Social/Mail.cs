/*
 * Numbers a mail's direction, its category and the list filters.
 */
namespace Halvo.Models.Data;

public static class Mail
{
    public enum Type { Send = 1, Receive = 2 }

    public enum CategoryType { All = 1, Admin = 2, Friend = 3, Navi = 4 }

    public enum FilterType { All = 1, Unread = 2, Read = 3, Send = 4 }
}

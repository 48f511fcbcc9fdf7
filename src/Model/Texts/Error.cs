/*
 * Names what the client does after an error has been shown.
 */
namespace Halvo.Models.Data;

public static class Error
{
    public enum ActionType
    {
        ReturnToTop = 1, UserRetry = 2, Close = 3, ApplicationDecide = 4, AutoRetry = 5, ReturnToMyPageTop = 6
    }
}

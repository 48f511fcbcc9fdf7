namespace Ardun.Notifications;

public sealed class AndroidNotification
{
    public string title = "";
    public string message = "";
    public string ticker = "";
    public string sound = "";
}

using System.Globalization;

namespace Halvo;

/// <summary>One message to the player, as it is pushed and as it is shown.</summary>
public sealed class ReceiveNotification
{
    public string message = "";
    public string badge = "";
    public string notificationCategory = "";
    public string notificationType = "";
    public string sound = "";

    public int GetNotificationCategory() => Parse(notificationCategory);

    public int GetNotificationType() => Parse(notificationType);

    public string GetBody() => message;

    public void SetData(string message, int category, int type)
    {
        this.message = message;
        notificationCategory = category.ToString(CultureInfo.InvariantCulture);
        notificationType = type.ToString(CultureInfo.InvariantCulture);
    }

    static int Parse(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

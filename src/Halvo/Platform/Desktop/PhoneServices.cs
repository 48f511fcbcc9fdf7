using Engine;

namespace Halvo;

/// <summary>What a phone brings to the game and a desktop machine does not. Each of these services answers every request exactly once.</summary>
public static class PhoneServices
{
    public static void Register()
    {
        Phone.Register("IaBilling", typeof(StoreService));
        Phone.Register("StorePage", typeof(StorePageService));
        Phone.Register("GcmRegister", typeof(PushRegistrationService));
        Phone.Register("GcmUtil", typeof(PushSettingsService));
        Phone.RegisterSilent("GcmNotificationManager");
        Phone.Register("NotificationController", typeof(LocalNotificationService));
        Phone.Register("NotificationOpenHelper", typeof(LaunchNotificationService));
        Phone.Register("GoogleSigninPlugin", typeof(GoogleSigninService));
        Phone.Register("LineLoginPlugin", typeof(LineLoginService));
    }
}

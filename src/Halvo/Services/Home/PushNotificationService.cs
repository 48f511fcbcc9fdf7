/*
 * Reads and switches the push notification settings and hands the device's push token to the
 * server. Settings is a Get without arguments; the other calls post a record.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class PushNotificationService : HalvoServiceBase<PushNotificationService.Api>
{
    public enum Api { Settings, Switch, SaveApnsToken, SaveGcmToken }

    public Operation<SettingsResponse> Settings(CancellationToken? cancellationToken = null) =>
        Get<SettingsResponse>(Api.Settings, "api/push_notification/settings", cancellationToken);

    /// <summary>
    /// Changes one category per call and sends the wanted state, not a toggle, so repeating it asks
    /// for the same state.
    /// </summary>
    public Operation<SwitchResponse> Switch(PushNotification.MessageCategory category, bool isEnable, CancellationToken? cancellationToken = null) =>
        Post<SwitchResponse>(Api.Switch, "api/push_notification/switch", new SwitchRequest(category, isEnable), cancellationToken);

    /// <summary>
    /// The token paths lie directly under api, not under push_notification like the two calls
    /// above.
    /// </summary>
    public Operation<SaveApnsTokenResponse> SaveApnsToken(string apns, CancellationToken? cancellationToken = null) =>
        Post<SaveApnsTokenResponse>(Api.SaveApnsToken, "api/save_apns_token", new SaveApnsTokenRequest(apns), cancellationToken);

    /// <summary>
    /// APNs and GCM tokens are both plain strings, so the choice of method alone tells the server
    /// which kind it gets.
    /// </summary>
    public Operation<SaveGcmTokenResponse> SaveGcmToken(string gcm, CancellationToken? cancellationToken = null) =>
        Post<SaveGcmTokenResponse>(Api.SaveGcmToken, "api/save_gcm_token", new SaveGcmTokenRequest(gcm), cancellationToken);

    public sealed record SwitchRequest(PushNotification.MessageCategory category, bool isEnable) : SessionRequest;

    public sealed record SaveApnsTokenRequest(string apns) : SessionRequest;

    public sealed record SaveGcmTokenRequest(string gcm) : SessionRequest;
}

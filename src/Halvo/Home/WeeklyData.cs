using System;
using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// Festivals, seasons and rewards stand in the master data for the running week only. Whoever leaves the game open beyond it finds those of
/// the next one when he comes home.
/// </summary>
static class WeeklyData
{
    const string Version = "client_data_version";

    static long knownHour;

    static WeeklyData() => EngineHost.Reset += () => knownHour = 0;

    /// <summary>Asks once an hour. Also ends when nobody answers: the old data stays, and is asked for again.</summary>
    public static Operation Renew()
    {
        var (session, hour) = (ApplicationData.SessionData, DateTimeUtil.Now.Ticks / TimeSpan.TicksPerHour);
        var isKnown = knownHour == 0 || knownHour == hour || !session.ContainsKey(Version);
        knownHour = hour;
        if (isKnown) return Operation.Completed;
        var (root, before, renewal) = (Services.Get<RootService>(), session.Get<int>(Version), new OperationCompletionSource());
        root.RequiredVersion().OnCompleted(asked =>
        {
            if (!asked.Success || asked.Result.clientDataVersion == before) renewal.SetCompleted();
            else root.ClientDataJson().OnCompleted(loaded =>
            {
                // What the player owns tells of the new rows as well.
                if (loaded.Success) Services.Get<UserService>().Userinfo().OnCompleted(_ => renewal.SetCompleted());
                else
                {
                    session.Set(Version, before);
                    renewal.SetCompleted();
                }
            });
        });
        return renewal.Operation;
    }
}

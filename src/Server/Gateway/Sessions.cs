using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>Who is logged in. One session an account: a new login ends the older one.</summary>
sealed class Sessions
{
    readonly Dictionary<string, long> accounts = [];
    readonly Dictionary<long, string> sessions = [];

    public void Begin(long account, string session)
    {
        End(account);
        accounts[session] = account;
        sessions[account] = session;
    }

    public void End(long account)
    {
        if (sessions.Remove(account, out var session)) accounts.Remove(session);
    }

    public long? AccountOf(string? session) => session != null && accounts.TryGetValue(session, out var account) ? account : null;
}

using System;

namespace Halvo;

public sealed class GoogleSigninManager
{
    public void Signin(Action<bool, string, string> onCompleteSignin) => onCompleteSignin(true, OutsideAccount.Id, Environment.UserName);
}

public sealed class LineLoginManager
{
    public void Login(Action<bool, string> onComplete) => onComplete(true, OutsideAccount.Id);
}

/// <summary>Whoever uses this machine counts as signed in.</summary>
static class OutsideAccount
{
    public static string Id => $"{Environment.UserName}@{Environment.MachineName}";
}

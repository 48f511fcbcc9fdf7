using System;

namespace Halvo;

public sealed class GoogleSigninManager
{
    public void Signin(Action<bool, string, string> onCompleteSignin) => onCompleteSignin(true, DeviceInfo.GetUuid(), Environment.UserName);
}

public sealed class LineLoginManager
{
    public void Login(Action<bool, string> onComplete) => onComplete(true, DeviceInfo.GetUuid());
}

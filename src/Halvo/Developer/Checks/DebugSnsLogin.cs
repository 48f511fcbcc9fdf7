using Engine;

namespace Halvo;

/// <summary>The sign-ins of others, and what they answer.</summary>
public sealed class DebugSnsLogin : DebugCheckAssetPanel
{
    const string Failed = "ログインに失敗しました";

    [Layout] Text text = null!;

    public override DebugType type => DebugType.SnsLogin;

    [Layout]
    public void OnClickLoginButton()
    {
        text.Value = $"Click: LineLogin\nLineChannelId: {Config.LINE_CHANNGEL_ID}\n※iOSの場合はInfo.plistのChannelIdが利用されます\n\n";
        BaseScene.instance!.lineLoginManager.Login((isSuccess, userId) => text.Value += isSuccess ? $"UserId: {userId}\n" : "LineLoginに失敗しました\n");
    }

    [Layout]
    public void OnClickGpgsButton()
    {
        GameServicesPlatform.Activate();
        GameServicesPlatform.Authenticate(isSuccess =>
        {
            text.Value = isSuccess ? $"userID:{GameServicesPlatform.UserId}\nuserName{GameServicesPlatform.UserName}\n" : Failed;
            GameServicesPlatform.SignOut();
        });
    }

    [Layout] public void OnClickGooglePlusButton() => BaseScene.instance!.googleSigninManager.Signin((isSuccess, userId, displayName) =>
        text.Value = isSuccess ? $"userID:{userId}\nuserName{displayName}\n" : Failed);

    protected override void Initialize() { }
}

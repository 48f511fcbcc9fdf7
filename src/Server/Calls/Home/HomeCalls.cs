namespace Halvo.Server;

static class HomeCalls
{
    public static readonly Call[] All =
    [
        new Mypage(), new MapInfo(), new NewsList(), new EventInfo(), new PushSettings(), new PushSwitch(),
        new SavePushToken("save_gcm_token", "gcm"), new SavePushToken("save_apns_token", "apns"), new InquiryPost(), new ChatMenuInfo(),
    ];
}

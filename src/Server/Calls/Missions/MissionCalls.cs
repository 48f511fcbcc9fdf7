namespace Halvo.Server;

/// <summary>Missions, ordeals and the present box.</summary>
static class MissionCalls
{
    public static readonly Call[] All =
        [new MissionList(), new ReceiveReward(), new ReceiveAllRewards(), new OrdealInfo(), new OrdealReplace(), new GiftList(), new GiftReceive()];
}

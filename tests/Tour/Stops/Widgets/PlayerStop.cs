using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Widgets;

/// <summary>Widgets that show something of the player or of the world, for a member of the first faction.</summary>
public abstract class PlayerStop : SampleStop
{
    protected static UserinfoResponse Player { get; private set; } = null!;

    public sealed override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        Player = MyUserData.Instance = new UserinfoResponse
        {
            user = new UserLargeData { coin = 128500, factionId = 1, tutorialProgress = TutorialUtil.StartupComplete },
            stoneHavingAmount = 3240,
            userItems = [],
            characters = [],
        };
        Show(visitor);
    }

    protected abstract void Show(Visitor visitor);
}

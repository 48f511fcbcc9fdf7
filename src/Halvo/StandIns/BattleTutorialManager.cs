namespace Halvo;

public static class BattleTutorialManager
{
    const int FirstEpisode = 200;

    public static bool IsTimerLocked => false;

    public static bool IsTutorial(int questId) => questId < FirstEpisode;
}

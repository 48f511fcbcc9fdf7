using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public static class TutorialUtil
{
    public const int ShownMovie = 10;
    public const int AssetDownloaded = 20;
    public const int DeckEditEnd = 3100;
    public const int Read1_5 = 4100;
    public const int ArenaStart = 7000;
    public const int StartupComplete = 7600;
    public const int UnionArenaRank = 8000;
    public const int UnionTalkEnd = 8120;

    public static void Resume() => ResumeController.Resume(fromBattle: false);

    public static Operation Clear(int step) => Services.Get<TutorialService>().ProgressUpdate(step);

    public static bool GetIsFactionDecided() => GetIsCleared(Read1_5);

    public static bool GetIsCleared(int step) => MyUserData.Instance?.user.tutorialProgress >= step;
}

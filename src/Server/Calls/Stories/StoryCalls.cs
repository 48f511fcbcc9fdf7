namespace Halvo.Server;

static class StoryCalls
{
    public static readonly Call[] All = [new StoryInfo(), new ChallengeInfo(), new CompleteAdv(), new ScriptInfo()];
}

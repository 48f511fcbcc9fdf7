namespace Halvo;

public sealed class BattleActionScheduler
{
    public sealed class Schedule(long actionNumber)
    {
        public long actionNumber { get; } = actionNumber;

        public bool isEnd { get; set; }
    }
}

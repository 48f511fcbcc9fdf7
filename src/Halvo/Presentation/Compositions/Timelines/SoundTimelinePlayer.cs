/*
 * Plays a sound timeline from elapsed time. At 30 frames a second, a first step of 0.5 moves from
 * 0 to 15 and fires frames 0 to 14; frame 15 belongs to the next step.
 */
namespace Halvo;

public sealed class SoundTimelinePlayer : TimelinePlayer<SoundTimeline>
{
    /// <summary>Drives a timeline of somebody else, to which it adds nothing.</summary>
    public SoundTimelinePlayer(SoundTimeline timeline, float frameRate = 30) : base(timeline, frameRate, isMine: false)
    {
    }

    public SoundTimelinePlayer(bool loop = false, float frameRate = 30) : base(new SoundTimeline(loop), frameRate, isMine: true)
    {
    }

    public SoundTimelinePlayer Add(int frame, string name, SoundTimeline.Type type = SoundTimeline.Type.PlaySe)
    {
        // Does nothing for a timeline handed in.
        Own?.Add(frame, name, type);
        return this;
    }

    protected override void Execute(SoundTimeline timeline, float previous, float current) => timeline.Execute(previous, current);
}

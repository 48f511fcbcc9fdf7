namespace Halvo;

public sealed partial class SkillCardRenderTextureItemNew
{
    /// <summary>The clock by which all cards of a hand show their values and the changes of them by turns.</summary>
    public sealed class Runner(float valueDuration, float calcDuration) : IPerFrameUpdatable
    {
        /// <summary>Seconds since the last change.</summary>
        public float current { get; private set; }

        /// <summary>The changes are shown.</summary>
        public bool isCalc { get; private set; }

        public float duration => isCalc ? calcDuration : valueDuration;

        public bool IsDisposed => false;

        public void UpdatePerFrame(float deltaTime)
        {
            current += deltaTime;
            if (current >= duration) (current, isCalc) = (0, !isCalc);
        }

        public void Dispose()
        {
        }
    }
}

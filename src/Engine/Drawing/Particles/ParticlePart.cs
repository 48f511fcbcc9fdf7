namespace Engine;

/// <summary>Moves all particles once a frame.</summary>
sealed class ParticlePart() : FramePart(FramePhase.Animation)
{
    public override void Step(EngineHost host)
    {
        var all = ParticleSystem.All;
        for (var i = 0; i < all.Count; i++) all[i].Advance(Time.Delta);
    }
}

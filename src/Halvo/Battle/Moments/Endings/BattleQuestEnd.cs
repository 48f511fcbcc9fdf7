namespace Halvo;

/// <summary>The banner after a quest. Its jingle takes the place of the battle's music, and it ends on a dark screen.</summary>
public abstract class BattleQuestEnd : AfterEffectsAnimation
{
    protected abstract string Jingle { get; }

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.AddCallback(0, () => BaseScene.PlayBgm(Jingle, loop: false));
    }
}

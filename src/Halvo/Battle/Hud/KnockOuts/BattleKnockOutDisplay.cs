/*
 * Remembers whom the mark stands for, so that a Watcher notices when the pool has already given
 * the mark to somebody else.
 */
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed class BattleKnockOutDisplay : KnockOutMark
{
    public BattleCoreCharacter? knockedOut { get; private set; }

    public override void Play(UiRect manager, BattleCoreCharacter knockedOut, Camera camera3d, Camera camera2d, float height)
    {
        this.knockedOut = knockedOut;
        base.Play(manager, knockedOut, camera3d, camera2d, height);
    }
}

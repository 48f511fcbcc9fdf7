using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed class BattleAdditionalAttackFace : Component, IUiComponent
{
    const float FrameRate = 30;

    static readonly AfterEffectsCurveFloat ImpactScale = new([0, 2, 4], [1, 1.2f, 1]), FlashOpacity = new([0, 1, 4], [1, 1, 0]);

    [Layout] CharacterImageBase portrait = null!;
    [Layout] Graphic flash = null!;
    [Layout("base")] Image ground = null!;
    [Layout] Sprite? friendSprite = null;
    [Layout] Sprite? enemySprite = null;

    BattleCoreCharacter? character;
    float impactFrame;

    public void Setup() => impactFrame = float.MaxValue;

    public void Show(BattleCoreCharacter? character, bool forFriend)
    {
        this.character = character;
        Object.Active = character != null;
        if (character?.npc is { } npc) portrait.Setup(npc);
        ground.Sprite = forFriend ? friendSprite : enemySprite;
    }

    public void OnImpact(BattleCoreCharacter hitter)
    {
        if (character?.id == hitter.id) impactFrame = 0;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        var (opacity, scale) = (FlashOpacity.Get(impactFrame), ImpactScale.Get(impactFrame));
        impactFrame += deltaTime * FrameRate;
        flash.Color = Color.White.WithAlpha(opacity);
        Rect.LocalScale = new Vector3(scale, scale, 1);
    }
}

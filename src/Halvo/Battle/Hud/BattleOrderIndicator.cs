/*
 * Colours the screen by whose order it is. Setup fixes the enemy's look for the kind of battle,
 * ChangeOrder switches between the two sides, and UpdatePerFrame keeps the glow going in the
 * colour chosen last. Setup has to come before ChangeOrder, which reads the edge colour it stores.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>Whose turn it is, in one colour at once: a plate with words, and both edges of the screen.</summary>
public sealed class BattleOrderIndicator : Component, IUiComponent, IPerFrameUpdatableComponent
{
    /// <summary>
    /// Seconds for one full breath.
    /// </summary>
    const float GlowPeriod = 2;

    static readonly Color FriendGlow = Color.Parse("#00FFE4"), EnemyGlow = Color.Parse("#FF0000");
    static readonly Color FriendEdge = Color.Parse("#12E2F0"), RivalEdge = Color.Parse("#FF7A14"), QuestEdge = Color.Parse("#FF2A2A");
    static readonly Color RivalText = Color.Parse("#FF7700"), QuestText = Color.Parse("#FF0000");

    /// <summary>Breathes over the edges.</summary>
    [Layout] Graphic[] glows = [];

    [Layout] Graphic[] edges = [];
    [Layout] Graphic friendText = null!;
    [Layout] Graphic friendTextPost = null!;
    [Layout] Graphic enemyText = null!;
    [Layout] Image enemyTextPost = null!;
    [Layout] Sprite? rivalPlate = null;
    [Layout] Sprite? questPlate = null;

    float time;
    Color color;
    /// <summary>
    /// The rival's or the quest's colour; the player's own edge colour is the same in both.
    /// </summary>
    Color enemyEdge;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup(bool isGvg) =>
        (enemyText.Color, enemyTextPost.Sprite, enemyEdge) = isGvg ? (RivalText, rivalPlate, RivalEdge) : (QuestText, questPlate, QuestEdge);

    public void ChangeOrder(bool isMyOrder)
    {
        friendText.Enabled = friendTextPost.Enabled = isMyOrder;
        enemyText.Enabled = enemyTextPost.Enabled = !isMyOrder;
        // Half a period makes the cosine -1 and the alpha 0. The new colour thus swells up from
        // nothing and is full one second later.
        time = GlowPeriod / 2;
        color = isMyOrder ? FriendGlow : EnemyGlow;
        foreach (var edge in edges) edge.Color = isMyOrder ? FriendEdge : enemyEdge;
        // Applies colour and alpha now; otherwise the glow would keep the old side's colour until
        // the next frame.
        UpdatePerFrame(0);
    }

    public void UpdatePerFrame(float deltaTime)
    {
        time += deltaTime;
        // The cosine runs from -1 to 1, which this maps to an alpha from 0 to 1.
        foreach (var glow in glows) glow.Color = color.WithAlpha(0.5f + 0.5f * MathF.Cos(2 * MathF.PI * time / GlowPeriod));
    }

    public void Dispose() => IsDisposed = true;
}

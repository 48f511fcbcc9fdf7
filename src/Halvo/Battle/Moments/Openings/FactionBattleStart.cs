using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Two factions and their leaders, before a battle of the war.</summary>
public sealed class FactionBattleStart : AfterEffectsAnimation
{
    [Layout] Graphic leftColorderBackground = null!;
    [Layout] Graphic rightColorderBackground = null!;
    [Layout] BattleStartEmblemFire fireLeft = null!;
    [Layout] BattleStartEmblemFire fireRight = null!;
    [Layout] Text leftTeamName = null!;
    [Layout] Text rightTeamName = null!;
    [Layout] BattleStartCard friendLeader = null!;
    [Layout] BattleStartCard friendSubLeader = null!;
    [Layout] BattleStartCard enemyLeader = null!;
    [Layout] BattleStartCard enemySubLeader = null!;
    [Layout] Image layer22_embrem_l_black_png = null!;
    [Layout] Image layer25_embrem_l_red_png = null!;

    /// <summary>What is null keeps what it showed.</summary>
    public void Play(Sprite? friendEmblemSprite, Sprite? enemyEmblemSprite, int friendFactionId, int enemyFactionId, FactionData? friendFaction, FactionData? enemyFaction, Action? onEnd)
    {
        Initialize();
        Show(layer22_embrem_l_black_png, friendEmblemSprite, leftColorderBackground, fireLeft, friendFactionId, friendFaction, leftTeamName, friendLeader, friendSubLeader);
        Show(layer25_embrem_l_red_png, enemyEmblemSprite, rightColorderBackground, fireRight, enemyFactionId, enemyFaction, rightTeamName, enemyLeader, enemySubLeader);
        Play(onEnd);
    }

    static void Show(
        Image emblem, Sprite? sprite, Graphic ground, BattleStartEmblemFire fire, int factionId, FactionData? faction, Text name, BattleStartCard leader, BattleStartCard subLeader)
    {
        if (sprite != null) emblem.Sprite = sprite;
        ground.Color = FactionData.GetBackColor(factionId);
        fire.Play(FactionData.GetFireColor(factionId), true);
        if (faction == null) return;
        name.Value = faction.name;
        if (faction.leaderNpc is { } first) leader.Show(first, ground.Color);
        if (faction.subLeaderNpc is { } second) subLeader.Show(second, ground.Color);
    }
}

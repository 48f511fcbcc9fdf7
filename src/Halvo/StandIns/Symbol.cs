using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows fixed pictures and the emblems of factions; those of players and teams are missing.</summary>
public sealed class Symbol : Component, IUiComponent, IDisposable
{
    [Layout] Image layer = null!;

    public void SetUserSize() { }

    public void SetTeamSize() { }

    public void FixParentSize() { }

    public void Setup(Sprite? sprite) => layer.Sprite = sprite;

    public void Setup(int factionId, FactionData.FactionEmblemType emblemType) => layer.Sprite = Assets.Load<Sprite>($"Widgets/Emblems/faction_{factionId}_110");

    public void Setup(UserSymbolSettingData setting) => layer.Sprite = null;

    public void Setup(TeamSymbolSettingData setting) => layer.Sprite = null;

    public void SetupTeamEmpty() => layer.Sprite = null;

    public void Dispose() { }
}

using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A part or a colour to choose for the emblem.</summary>
public sealed class SymbolCell : BaseScript, IUiComponent
{
    [Layout] Image ground = null!;
    [Layout] SceneObject tick = null!;
    [Layout] SceneObject picture = null!;
    [Layout] Image drop = null!;
    [Layout] SceneObject none = null!;

    Symbol? symbol;
    Action? onClick;

    /// <summary>Null is no part at all.</summary>
    public void Setup(UserSymbolMasterData? part, Action choose)
    {
        onClick = choose;
        none.Active = part == null;
        drop.Object.Active = false;
        if (part == null) return;
        symbol ??= Symbol.Create(picture);
        symbol.Setup(new UserSymbolSettingData { userSymbolMasterId3 = part.id, colorId3 = part.canChangeColor ? SymbolScene.PartColour : null });
    }

    public void Setup(ColorData colour, Action choose)
    {
        onClick = choose;
        none.Active = false;
        drop.Color = colour.GetColor32();
    }

    public void SetChosen(bool isChosen)
    {
        ground.Color = isChosen ? HouseColours.Yellow : HouseColours.Paper;
        tick.Active = isChosen;
    }

    [Layout] void OnClick() => onClick?.Invoke();
}

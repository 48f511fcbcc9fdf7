/*
 * Shows one character as a row of a scroll list and hands its master data to a callback when the
 * row is tapped.
 */
using System;
using Engine;

namespace Halvo;

public sealed record DebugCharacterSelectionButtonParam(DebugCharacterMasterData charaMasterData, Action<DebugCharacterMasterData>? onClickCharacterSelectionButton, bool isServerContainsThisAssetbundle);

public sealed class DebugCharacterSelectionButton : ScrollListItem<DebugCharacterSelectionButtonParam>
{
    [Layout] DebugCharacterItem charaItem = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] ButtonBase buttonBase = null!;

    [Layout] public void OnClickSkillSelectionButton() => data?.onClickCharacterSelectionButton?.Invoke(data.charaMasterData);

    protected override void OnDidDataUpdated()
    {
        charaItem.Setup(data!.charaMasterData, true);
        // The flag was worked out when the parameter was made; the row does not ask again.
        DebugRow.Mark(backgroundImage, buttonBase, data.isServerContainsThisAssetbundle);
    }
}

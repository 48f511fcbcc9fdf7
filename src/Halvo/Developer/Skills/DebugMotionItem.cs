/*
 * Shows one motion name as a row of a scroll list and passes that name to the row's callback on a
 * click.
 */
using System;
using Engine;

namespace Halvo;

public sealed record DebugMotionItemParam(string motionName, Action<string> onClickMotionButton);

public sealed class DebugMotionItem : ScrollListItem<DebugMotionItemParam>
{
    [Layout] Text motionText = null!;

    [Layout] public void OnClickMotionNameButton() => data?.onClickMotionButton(data.motionName);

    protected override void OnDidDataUpdated() => motionText.Value = data!.motionName;
}

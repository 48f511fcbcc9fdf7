using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A row of buttons that can be used again.</summary>
public sealed class DebugCheckAssetButtons : BaseScript, ISceneObjectPoolItem
{
    [Layout] public List<DebugCheckAssetButton> buttons { get; private set; } = [];

    public UiRect rectTransform => Rect;

    public void OnWillReturn() => Object.Active = false;

    public void OnWillObtain() => Object.Active = true;
}

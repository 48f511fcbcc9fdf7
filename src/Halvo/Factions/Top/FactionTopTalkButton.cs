using Engine;

namespace Halvo;

/// <summary>One of the things that can be talked about.</summary>
public sealed class FactionTopTalkButton : BaseScript
{
    [Layout] Image face = null!;
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite selectedSprite = null!;
    [Layout] public ShowHideTween showHide { get; private set; } = null!;

    public void SetSelect(bool isSelected) => face.Sprite = isSelected ? selectedSprite : normalSprite;
}

using Engine;

namespace Halvo;

/// <summary>The two tabs at the upper edge: by itself, and not at all.</summary>
public sealed class StoryAdvButtonManager : BaseScript
{
    [Layout] ButtonBase autoButton = null!;
    [Layout] Image autoImage = null!;
    [Layout] Text autoText = null!;
    [Layout] Sprite manualSprite = null!;
    [Layout] Sprite autoSprite = null!;
    [Layout] ButtonBase skipButton = null!;
    [Layout] Text skipText = null!;

    public bool isSkipDisabled => !skipButton.Object.Active;

    public void OnChangeProceedType(StoryAdvCmdManager.ProceedType type)
    {
        var isAuto = type == StoryAdvCmdManager.ProceedType.Auto;
        autoImage.Sprite = isAuto ? autoSprite : manualSprite;
        autoText.Color = isAuto ? Const.HalvoWhite : Const.HalvoBlack;
    }

    public void SetSkipButtonDisbale()
    {
        autoButton.Rect.AnchoredPosition = skipButton.Rect.AnchoredPosition;
        skipButton.Object.Active = false;
    }

    /// <summary>Who plays for the first time may read it later.</summary>
    public void SetSkipButtonTutorial()
    {
        autoButton.Object.Active = false;
        skipText.Value = "あとで見る";
    }
}

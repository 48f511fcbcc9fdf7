using Engine;

namespace Halvo;

/// <summary>The count on a button of the lower bar.</summary>
public sealed class MyPageGroundButtonTween : BaseScript, IUiComponent
{
    [Layout] SceneObject? batchButtonObj = null;
    [Layout] Text? batchText = null;

    public void Setup(bool isActive, string batchText)
    {
        if (batchButtonObj != null) batchButtonObj.Active = isActive;
        SetBatchText(batchText);
    }

    public void SetBatchText(string text)
    {
        if (batchText != null) batchText.Value = text;
    }
}

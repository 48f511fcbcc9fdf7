using Engine;

namespace Halvo;

/// <summary>A page to read, from the top. It unfolds by itself, so that a link can open it over any screen.</summary>
public abstract class SettingTextPage : SettingPage
{
    [Layout] ScrollView scrollRect = null!;

    public override void StartScene()
    {
        base.StartScene();
        scrollRect.Vertical = false;
        scrollRect.VerticalPosition = 1;
        popupEffect.Open().OnEnd(() =>
        {
            scrollRect.VerticalPosition = 1;
            scrollRect.Vertical = true;
        });
    }
}

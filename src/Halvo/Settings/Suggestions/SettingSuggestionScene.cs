using Engine;

namespace Halvo;

/// <summary>The way to tell a wish begins here: subjects, text, a last look, thanks.</summary>
public sealed class SettingSuggestionScene : SettingPage
{
    protected override string HeaderKey => nameof(SettingSupportScene);

    [Layout] void OnClickSendButton() => Open<SettingSuggestionCategorySelectScene>(sceneManager, popupEffect);
}

using System;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Settings;

/// <summary>Every key of the radio, and back with its button.</summary>
public sealed class SettingsStop : Stop
{
    const string Text = "夜の屋台にも行きたいです。屋上で花火を見ながら、みんなで焼きそばを食べられたら最高です。";

    public override string Name => "settings";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        HalvoSceneChanger.Instance.ChangeScene<SettingScene>(null, null, null);
        visitor.Await<SettingScene>();
        visitor.WaitForScreen();
        visitor.Picture("menu");
        Look<SettingSoundScene>(visitor, "SoundKey", "sound");
        Look<SettingGraphicsScene>(visitor, "GraphicsKey", "graphics", () => visitor.Tap("Fps2"));
        Look<SettingPushScene>(visitor, "PushKey", "push", () => visitor.Tap("PushTeam/PushSwitch"));
        Look<SettingBackupScene>(visitor, "BackupKey", "backup");
        Look<SettingSupportScene>(visitor, "SupportKey", "support");
        Look<SettingInformationScene>(visitor, "InfoKey", "info", () => Look<SettingLicenseScene>(visitor, "LicenseButton", "license"));
        Look<SettingSuggestionScene>(visitor, "SuggestionKey", "suggestion", () =>
            Look<SettingSuggestionCategorySelectScene>(visitor, "SuggestionStartButton", "subjects", () =>
            {
                visitor.Tap("Category1");
                visitor.Tap("Category2");
                Look<SettingSuggestionInputScene>(visitor, "SuggestionNextButton", "text", () =>
                {
                    visitor.Tap("Comment");
                    visitor.Type(Text);
                    if (Visitor.Find("Comment")!.Get<HalvoInputField>()!.Label!.LineCount < 2) throw new TourException("Only the end of a long line can be seen.");
                });
                // Another subject does not cost what was written.
                visitor.Tap("Category3");
                visitor.Tap("SuggestionNextButton");
                visitor.WaitUntil(() => Visitor.Find("Comment")?.Get<HalvoInputField>()?.Text == Text, "what was written");
                visitor.WaitForScreen();
                visitor.Tap(45, 603);
                visitor.WaitUntil(() => World.Find<SettingSuggestionInputScene>() == null, "the subjects again");
            }));
        GoInCircles(visitor);
        visitor.WaitUntil(() => Visitor.IsReady("SoundKey"), "the radio again");
        visitor.Wait(0.4f);
    }

    /// <summary>The mail leads to the form for wishes, and that to the mail. There is a way out all the same.</summary>
    static void GoInCircles(Visitor visitor)
    {
        visitor.Tap("SupportKey");
        Wish(visitor);
        visitor.Tap("SuggestionStartButton");
        visitor.Tap("Category0");
        visitor.Tap("SuggestionNextButton");
        Wish(visitor);
        foreach (var place in new[] { "SuggestionNextButton", "SuggestionStartButton", "SoundKey" })
        {
            visitor.WaitUntil(() => Visitor.IsReady(place), place);
            if (place != "SoundKey") visitor.Tap(45, 603);
        }
    }

    static void Wish(Visitor visitor)
    {
        visitor.Tap("CategoryButton");
        visitor.Tap("SecondButton");
        visitor.WaitForScreen();
        visitor.Tap("SendButton");
    }

    static void Look<T>(Visitor visitor, string key, string name, Action? use = null) where T : SettingPage
    {
        visitor.Tap(key);
        visitor.Await<T>();
        visitor.WaitForScreen();
        use?.Invoke();
        visitor.WaitForScreen();
        visitor.Picture(name);
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => World.Find<T>() == null, $"{name} closes");
    }
}

using System;

namespace Halvo;

/// <summary>Kinds of content that can be looked through.</summary>
public enum DebugType
{
    ApiLog = 0,
    GameStory = 1,
    CharacterStory = 2,
    TutorialStory = 3,
    CharacterImage = 4,
    AdventureScript = 5,
    AdventureBackground = 6,
    SpotBackground = 7,
    SoundData = 8,
    Mission = 9,
    LoginBonus = 10,
    SnsLogin = 11,
}

public static class DebugAssetsTypeExtension
{
    public static string ToDisplayString(this DebugType type) => type switch
    {
        DebugType.ApiLog => "APIログ",
        DebugType.GameStory => "ゲームストーリー",
        DebugType.CharacterStory => "キャラストーリー",
        DebugType.TutorialStory => "チュートリアルストーリー",
        DebugType.CharacterImage => "キャラ立ち絵",
        DebugType.AdventureScript => "ADVスクリプト",
        DebugType.AdventureBackground => "ADV背景",
        DebugType.SpotBackground => "スポット背景",
        DebugType.SoundData => "サウンドデータ",
        DebugType.Mission => "ミッション",
        DebugType.LoginBonus => "ログインボーナス",
        DebugType.SnsLogin => "ログイン",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "Undefined Exception."),
    };
}

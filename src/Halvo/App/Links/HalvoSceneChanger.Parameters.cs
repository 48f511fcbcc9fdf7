using System;
using System.Globalization;
using Ardun;

namespace Halvo;

/// <summary>Lets a screen build what it is opened with from the short text of a link, and takes its word if it cannot.</summary>
public sealed partial class HalvoSceneChanger
{
    /// <summary>The title above a message that something is over.</summary>
    public const string Ended = "期間終了";

    /// <summary>The full name of the main screen, for the way back.</summary>
    public static string From => Scenes.currentMainScene?.FullName ?? "";

    public static int ReadNumber(string? text, string what) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new HalvoSceneChangeException(what + "の指定に誤りがあります。", "エラー");

    /// <summary>The first gacha of the list that is open now.</summary>
    public static Operation<object> GetParamAsyncForGachaScene(string? paramStr, object? fromSceneParam) =>
        PreOpenSceneAndGetSceneParamAsync(typeof(GachaTopScene).FullName!, paramStr, fromSceneParam);

    static Operation<object> PreOpenSceneAndGetSceneParamAsync(string sceneName, string? param, object? fromSceneParam)
    {
        try
        {
            return Operation<object>.Complete(ReadLink(sceneName, param, fromSceneParam)!);
        }
        catch (OperationCanceledException)
        {
            return Operation<object>.Canceled;
        }
        catch (HalvoSceneChangeException error)
        {
            return Operation<object>.Fault(error);
        }
    }
}

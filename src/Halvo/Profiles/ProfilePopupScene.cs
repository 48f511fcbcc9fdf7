using System;
using System.Globalization;
using Ardun;
using Engine;

namespace Halvo;

/// <summary>Somebody introduces himself. Whoever opened the profile is told once when it has gone, or never came.</summary>
public abstract class ProfilePopupScene : PopupSceneRoot
{
    [Layout] Text comment = null!;
    [Layout] Text factionName = null!;

    Action? onClose;

    protected override void OnClosed()
    {
        var waiting = onClose;
        onClose = null;
        waiting?.Invoke();
    }

    protected static void Open<TScene, TAnswer>(SceneManager sceneManager, Operation<TAnswer> call, Func<TAnswer, object> read, Action? onClose) where TScene : ProfilePopupScene
    {
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        call.OnCompleted(_ =>
        {
            if (!call.Success)
            {
                loading.Dispose();
                onClose?.Invoke();
                return;
            }
            sceneManager.AddScene<TScene>(
                () =>
                {
                    loading.Dispose();
                    if (sceneManager.GetActiveScene<TScene>() is { } profile) profile.onClose = onClose;
                    else onClose?.Invoke();
                },
                read(call.Result));
        });
    }

    protected void ShowWords(int factionId, string words)
    {
        factionName.Value = Models.Data.FactionData.Get(factionId)?.name ?? "";
        comment.Value = string.IsNullOrEmpty(words) ? "……" : words;
    }

    protected static string Place(int? place) => place is { } known ? known.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture) + "位" : "-";
}

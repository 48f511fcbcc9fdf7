using System;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Covers the screen in the colour of the player's faction while a main area of the game is exchanged for another one, and uncovers it
/// when the new one runs smoothly.
/// </summary>
public sealed partial class ComicTransition : BaseScript
{
    const float TiltedAngle = -8;
    const float LongestEmblemLoad = 0.5f;

    static readonly Color UndecidedColor = new Color32(144, 133, 130, 255);

    [Layout] SceneObject panel = null!;
    [Layout] ColorTintGroup rootColor = null!;
    [Layout] ComicBars background = null!;
    [Layout] Image emblem = null!;

    string transitionTargetScene = "";
    object? transitionTargetSceneParam;
    Func<Operation>? loadParamOperation;
    Func<object?>? getParamMethod;
    CancellationToken? emblemLoad;
    Routine? waitForEmblem;
    bool isCovering;
    bool isWaitOperation;

    /// <summary>Runs when the present transition, or else the next one, has ended.</summary>
    public Action? onTransitionCompleteOnce { get; set; }

    /// <summary>The screen is covered, or is being covered or uncovered.</summary>
    public bool isExecute { get; private set; }

    public void Transition<T>(object? sceneParam = null) where T : SceneRootBase => Transition(typeof(T).FullName!, sceneParam);

    /// <param name="sceneName">Full name of the screen's class.</param>
    /// <param name="sceneParam">Handed to the screen.</param>
    public void Transition(string sceneName, object? sceneParam) => Request(sceneName, sceneParam, null, null);

    /// <summary>Fetches what the screen needs while the panel covers the old one.</summary>
    /// <param name="loadSceneParamMethod">Starts the fetching.</param>
    /// <param name="getParamMethod">Gives the screen's parameter afterwards.</param>
    public void Transition<T>(Func<Operation> loadSceneParamMethod, Func<object?>? getParamMethod) where T : SceneRootBase =>
        Request(typeof(T).FullName!, null, loadSceneParamMethod, getParamMethod);

    /// <summary>Back to rest, whatever runs.</summary>
    public void ResetPanel()
    {
        Tweens.Kill(this);
        emblemLoad?.Cancel();
        waitForEmblem?.Stop();
        changing?.Stop();
        uncovering?.Stop();
        paramLoading = null;
        onTransitionCompleteOnce = null;
        isExecute = isWaitOperation = isUncovering = false;
        background.Progress = 0;
        rootColor.UpdateAlpha(0);
        panel.Active = false;
        emblem.Rect.Angles = new(0, 0, TiltedAngle);
        emblem.Rect.LocalScale = new(0.8f);
    }

    protected override void Init()
    {
        base.Init();
        ResetPanel();
    }

    void Request(string sceneName, object? sceneParam, Func<Operation>? load, Func<object?>? getParam)
    {
        if (sceneManager.currentMainScene?.FullName == sceneName)
        {
            Debug.Log("同じシーンだったので弾きました");
            return;
        }
        if (isExecute)
        {
            Debug.Log("実行中だったので弾きました");
            return;
        }
        isExecute = true;
        isCovering = false;
        (transitionTargetScene, transitionTargetSceneParam) = (sceneName, sceneParam);
        (loadParamOperation, getParamMethod) = (load, getParam);
        panel.Active = true;
        rootColor.UpdateAlpha(0);
        emblem.Object.Active = false;
        if (PlayerFaction.Decided is { } faction) LoadEmblem(faction);
        else
        {
            background.Color = UndecidedColor;
            Cover();
        }
    }

    void LoadEmblem(FactionData faction)
    {
        background.Color = faction.color;
        var token = emblemLoad = new CancellationToken();
        FactionData.LoadFactionEmblemAsync(emblem.Object, faction.id, FactionData.FactionEmblemType.Size650x650Line, token).OnCompleted(load =>
        {
            if (!token.IsCancellationRequested) CoverWith(load.Success ? load.Result?.AssetObject : null);
        });
        if (isCovering) return;
        // Without its emblem the transition is only less beautiful; the player must not wait for it.
        waitForEmblem = Repeat(LongestEmblemLoad, float.MaxValue, () =>
        {
            token.Cancel();
            CoverWith(null);
        });
    }

    void CoverWith(Sprite? picture)
    {
        waitForEmblem?.Stop();
        if (picture != null)
        {
            emblem.Object.Active = true;
            emblem.ReplaceSprite(picture);
            emblem.SetNativeSize();
            rootColor.UpdateGraphics(includeInactive: false);
            rootColor.UpdateAlpha(0);
        }
        Cover();
    }
}

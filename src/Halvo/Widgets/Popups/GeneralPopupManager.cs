using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Makes, lists and closes the popups of the whole game. After a change of the screen it clears away those of the last one.</summary>
public sealed class GeneralPopupManager : BaseScript
{
    readonly List<GeneralPopup> popupList = [];
    bool isListening;

    [Layout] GeneralPopup circleTemplate = null!;
    [Layout] GeneralPopup circleBlackTemplate = null!;

    public enum PopupDesign
    {
        Circle = 0,
        CircleBlack = 1,
    }

    /// <summary>Below the shields that keep touches away.</summary>
    [Layout] public SceneObject underShieldTrans { get; private set; } = null!;

    /// <summary>Above them, for what must be read while the game waits.</summary>
    [Layout] public SceneObject overShieldTrans { get; private set; } = null!;

    public int popupCount => popupList.Count;

    /// <summary>The newest one.</summary>
    public GeneralPopup? tailPopup => popupList.Count > 0 ? popupList[^1] : null;

    /// <summary>The content of that class, to be given to <see cref="GeneralPopup.SetCustomContent"/>.</summary>
    public static T? GetCustomContentPrefab<T>() where T : Component
    {
        var path = "Prefabs/PopupCustomContents/" + typeof(T).FullName;
        var content = (T?)Assets.Load(typeof(T), path);
        if (content == null) Debug.LogError("NotFound : " + path);
        return content;
    }

    public GeneralPopup Create(PopupDesign design) => Create("", design);

    /// <summary>An open popup with the same tag is given again instead of a new one.</summary>
    public GeneralPopup Create(string tag, PopupDesign design)
    {
        if (tag != "" && popupList.Find(listed => listed.popupTag == tag && !listed.isClosing) is { } open) return open;
        var template = design switch
        {
            PopupDesign.Circle => circleTemplate,
            PopupDesign.CircleBlack => circleBlackTemplate,
            _ => throw new ArgumentException("Undefined PoupDesigin"),
        };
        var popup = SceneObject.Instantiate(template, underShieldTrans);
        popup.Initialize(this, tag, sceneManager.currentLoadingScene ?? sceneManager.currentMainScene);
        popupList.Add(popup);
        return popup;
    }

    public bool Contains(string popupTag) => Find(popupTag) != null;

    public GeneralPopup? Find(string popupTag) => popupList.Find(popup => popup.popupTag == popupTag);

    public void CloseAll(Predicate<GeneralPopup>? filter = null)
    {
        foreach (var popup in popupList.FindAll(filter ?? (_ => true))) popup.Close();
    }

    public void CloseByTab(string popupTag) =>
        (Find(popupTag) ?? throw new ArgumentException("Undefiend PopupTag: " + popupTag)).Close();

    public bool Remove(GeneralPopup popup) => popupList.Remove(popup);

    /// <summary>Nobody reads on: all but the errors of calls go, and what would have followed them does not.</summary>
    public void Drop()
    {
        foreach (var popup in popupList.FindAll(static popup => !IsError(popup))) popup.Destroy();
    }

    /// <summary>Calls wait for its answer, on whatever screen.</summary>
    static bool IsError(GeneralPopup popup) => popup.popupTag.StartsWith(Const.PopupTagErrorPrefix, StringComparison.Ordinal);

    protected override void Init()
    {
        base.Init();
        if (isListening) return;
        isListening = true;
        sceneManager.AddOnFinishChangeScene(OnFinishChangeScene);
    }

    void OnFinishChangeScene()
    {
        if (sceneManager.isCanceledLoading) return;
        foreach (var popup in popupList.FindAll(popup => popup.belongingScene != sceneManager.currentMainScene && !IsError(popup))) popup.Destroy();
    }
}

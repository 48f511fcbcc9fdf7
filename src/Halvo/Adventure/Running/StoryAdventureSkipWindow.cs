using System;
using System.Globalization;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Skip this story? And, if the player wants, all that he knows already for the rest of the day.</summary>
public sealed class StoryAdventureSkipWindow : PopupSceneRoot
{
    [Layout] CheckBox checkBox = null!;

    /// <summary>Where a newcomer finds it again.</summary>
    [Layout] SceneObject promise = null!;

    StoryAdventureSkipWindowParam param = null!;
    bool isSkipping;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryAdventureSkipWindowParam)sceneParam;
    }

    protected override void Show()
    {
        checkBox.Object.Active = param.canSkip;
        promise.Active = !param.canSkip;
        checkBox.isChecked = StorySceneUtil.ReadSkipDay() == DateTimeUtil.Now.Date;
    }

    protected override void OnClosed()
    {
        sceneManager.DestroyScene<StoryAdventureSkipWindow>();
        if (isSkipping) param.onClickOkButton?.Invoke();
        else param.onClickCancelButton?.Invoke();
    }

    [Layout]
    void OnClickOkButton()
    {
        if (checkBox.isChecked) Preferences.Set(PlayerPrefsKey.ADV_SKIP_DATE, DateTimeUtil.Now.Date.Ticks.ToString(CultureInfo.InvariantCulture));
        else Preferences.Delete(PlayerPrefsKey.ADV_SKIP_DATE);
        Preferences.Save();
        isSkipping = true;
        Close();
    }
}

/// <param name="canSkip">Whether the rest of the day can be skipped, too.</param>
public sealed record StoryAdventureSkipWindowParam(bool canSkip, Action? onClickOkButton, Action? onClickCancelButton);

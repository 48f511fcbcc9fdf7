using System;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The bar at the top of all screens outside a battle. A screen sets it up while it opens, or goes without one; a screen whose opening
/// was cancelled gets its bar back.
/// </summary>
public sealed partial class GeneralHeader : BaseScript
{
    const float TitleGap = 10;

    string setupKey = "";
    bool isSetup;
    DisplayType displayType;

    public int meritPoint { get; private set; }

    public int meritRank { get; private set; }

    /// <summary>What stands at the right end.</summary>
    public enum DisplayType
    {
        Description = 0,
        CoinAndStone = 1,
        SceneNameOnly = 2,
        MeritPoint = 3,
        Drink = 4,
    }

    static HalvoShield Shields => Managers.Get<HalvoShield>();

    static UserinfoResponse? Player => MyUserData.Instance;

    /// <param name="key">Names the line that explains the screen; most screens give their class name.</param>
    /// <param name="display">What stands at the right end.</param>
    /// <param name="onClick">Called when the player goes home, before the screen changes.</param>
    public GeneralHeader Setup(string key, DisplayType display, Action? onClick = null)
    {
        // The screen that is being left may still say something.
        if (isPlayingBackToMypageAnimation) return HideHeaderBackButton();
        (onClickHeaderBackButton, askBeforeHome) = (onClick, null);
        setupKey = key;
        FindContent(key);
        return SetupDisplay(display);
    }

    public GeneralHeader Setup(DisplayType display)
    {
        FindContent("");
        return SetupDisplay(display);
    }

    public GeneralHeader Setup(string key, int meritPoint, int meritRank)
    {
        setupKey = key;
        FindContent(key);
        return Setup(meritPoint, meritRank, isUpdate: false, showBackButton: false);
    }

    /// <param name="meritPoint">The player's points now.</param>
    /// <param name="meritRank">The place among all players.</param>
    /// <param name="isUpdate">Shows how many points have just come.</param>
    /// <param name="showBackButton">Whether there is a way home.</param>
    public GeneralHeader Setup(int meritPoint, int meritRank, bool isUpdate, bool showBackButton)
    {
        (this.meritPoint, this.meritRank) = (meritPoint, meritRank);
        meritPointController.Setup(meritPoint, meritRank, isUpdate);
        isSetup = true;
        displayType = DisplayType.MeritPoint;
        HideHeaderNameButton();
        return showBackButton ? ShowHeaderBackButton() : HideHeaderBackButton();
    }

    public GeneralHeader Setup(UserMeritPointRankingData? meritRanking, bool isUpdate, bool showBackButton) =>
        Setup(meritRanking?.meritPoint ?? 0, meritRanking?.rank ?? 0, isUpdate, showBackButton);

    public void ShowImmediately()
    {
        ApplyDisplayType();
        headerShowHide.ShowImmediately();
    }

    public Sequence Show()
    {
        ApplyDisplayType();
        return headerShowHide.Show();
    }

    public Sequence Hide() => headerShowHide.Hide().OnComplete(Clear);

    public void HideImmediately()
    {
        headerShowHide.HideImmediately();
        Clear();
    }

    public bool isShowing() => headerRoot.Active;

    /// <summary>Where the player sees how much there is of it; null if the header does not show it now.</summary>
    public UiRect? GetCounter(Product.Type type) => !coinAndStoneRoot.ActiveInHierarchy ? null : type switch
    {
        Product.Type.Coin => coinCount.Object.Rect,
        Product.Type.Stone => stoneCount.Object.Rect,
        _ => null,
    };

    public void SetupCoinAndStone()
    {
        stoneCount.Show(Player?.stoneHavingAmount ?? 0);
        coinCount.Show(Player?.user?.coin ?? 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sceneManager.AddOnStartChangeScene(StartChangeScene);
        sceneManager.AddOnFinishChangeScene(FinishChangeScene);
        HideImmediately();
    }

    protected override void OnLateUpdate()
    {
        if (headerRoot.Active) PlaceLeft();
    }

    protected override void OnDestroy()
    {
        sceneManager.RemoveOnStartChangeScene(StartChangeScene);
        sceneManager.RemoveOnFinishChangeScene(FinishChangeScene);
        base.OnDestroy();
    }

    /// <summary>From the left: the common back button, which is not part of the bar, the title, the way home, the running line.</summary>
    void PlaceLeft()
    {
        leftRoot.X = generalBackButton.isButtonActive ? cornerWidth : 0;
        afterTitle.X = titleRoot.Active ? titleRoot.Rect.X + sizeBgImage.Rect.Width + TitleGap : 0;
        var rest = headerRoot.Rect.Width - leftRoot.X - afterTitle.X - rightLayoutGroup.Rect.Width + rightLayoutGroup.Rect.X - TitleGap;
        descriptionRoot.Rect.Width = rest;
    }

    GeneralHeader SetupDisplay(DisplayType display)
    {
        isSetup = true;
        displayType = display;
        if (display == DisplayType.Drink) drinkCount.Show(Player?.GetDrinkHavingAmount() ?? 0);
        if (display == DisplayType.CoinAndStone) SetupCoinAndStone();
        HideHeaderNameButton();
        return ShowHeaderBackButton();
    }

    void ApplyDisplayType()
    {
        // A hiding that still runs ends by clearing the bar.
        headerShowHide.KillSequence();
        headerRoot.Active = true;
        if (displayType != DisplayType.SceneNameOnly)
        {
            batteryRoot.Active = timerRoot.Active = descriptionBgRoot.Active = true;
            descriptionRoot.Active = displayType == DisplayType.Description;
            coinAndStoneRoot.Active = displayType == DisplayType.CoinAndStone;
            drinkRoot.Active = displayType == DisplayType.Drink;
            meritPointRoot.Active = displayType == DisplayType.MeritPoint;
            ShowHeaderContent();
        }
        Layout.Now(rightLayoutGroup.Rect);
    }

    void Clear()
    {
        headerRoot.Active = false;
        contentKey = "";
        Line.Stop();
    }

    void StartChangeScene()
    {
        Keep();
        isSetup = false;
    }

    void FinishChangeScene()
    {
        if (sceneManager.isCanceledLoading) BringBack();
        else if (!isSetup) HideImmediately();
        kept = null;
    }
}

using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's characters. Status, growth and deck of one of them open above this list, which lends them its side bar.</summary>
public sealed partial class CharaTopScene : SceneRoot
{
    public const double animationDuration = 0.2;

    static readonly List<Type> linkedScenes = [typeof(CharaGrowthTreeScene)];

    [Layout] CharaTopList charaTopList = null!;
    [Layout] UiRect footer = null!;
    [Layout] UiRect footerButtonRoot = null!;
    [Layout] Canvas canvas = null!;
    [Layout] public SideBarCharaAbilityView sideBar { get; private set; } = null!;

    CharaTopList.Mode startMode = CharaTopList.Mode.Skill;
    GrowthTreeParam? growthParam;
    Param? param;

    public CharaTopList.Mode currentMode => charaTopList.currentMode;

    public MyPageBackController backController => field ??= Object.GetOrAdd<MyPageBackController>();

    public override List<Type> GetLinkedScenes() => linkedScenes;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        if (sceneParam is string text)
        {
            if (text.Contains("Gear", StringComparison.Ordinal)) startMode = CharaTopList.Mode.Status;
            else if (text.Contains("Skill", StringComparison.Ordinal)) startMode = CharaTopList.Mode.Skill;
        }
        (growthParam, param) = (sceneParam as GrowthTreeParam, sceneParam as Param);
    }

    public override void InitAsync(Action onComplete)
    {
        PrepareLesson();
        UpdateList(null, CharaTopList.Mode.Unknown);
        charaTopList.StartFadeAnimation();
        charaTopList.InitializePosition();
        footer.AnchoredPosition = footerOutPosition;
        sideBar.cachedRectTransform.AnchoredPosition = sideBarOutPosition;
        ShowHeader(startMode);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        ShowHeader(currentMode);
        if (!guide.growthTutorialStarted) CheckChangingDate();
        if (growthParam is { } growth && MyUserData.Instance!.characters.Find(chara => chara.characterMasterId == growth.characterMasterId) is { } chara) OpenCharaGrowthTree(chara);
        else if (comicTransition.isExecute) comicTransition.onTransitionCompleteOnce += PlayStartScene;
        else PlayStartScene();
    }

    public void ShowHeader(CharaTopList.Mode mode) =>
        generalHeader.Setup(mode == CharaTopList.Mode.Status ? "CharaTopStatus" : "CharaTopSkill", GeneralHeader.DisplayType.Description).HideHeaderIcon().AskBeforeHome(AskBeforeLeaving).ShowImmediately();

    /// <summary>Nobody leaves, whichever way he takes, before enough characters can fight. The rooms above the list ask it for the way home, too.</summary>
    public static void AskBeforeLeaving(Action leave)
    {
        if (MyUserData.BattleLegalCheck()) leave();
        else PopupUtil.ShowAlert("出撃不能", "出撃可能なスキルカードデッキを持つキャラが不足しています");
    }

    public void UpdateList(CharaTopList.Mode mode)
    {
        startMode = mode;
        UpdateList(null, CharaTopList.Mode.Unknown);
    }

    /// <summary>Reads everything anew, and shows a character.</summary>
    /// <param name="chara">Null leaves the list at its start.</param>
    /// <param name="mode">Unknown for that in which the list began.</param>
    public void UpdateList(CharacterLargeData? chara, CharaTopList.Mode mode)
    {
        // Below an open room nothing is seen of it; it is read anew when the room closes.
        if (!canvas.Object.Active) return;
        charaTopList.Setup(mode == CharaTopList.Mode.Unknown ? startMode : mode);
        if (chara != null) charaTopList.ScrollTo(shown => shown.id == chara.id);
    }

    /// <summary>Favourites stand first: the rows go, and come back in their new order.</summary>
    public void UpdateFavorite(CharacterLargeData chara)
    {
        charaTopList.BeforeUpdateFavorite(chara).Shielded().OnComplete(() =>
        {
            UpdateList(chara, currentMode);
            charaTopList.InitializePosition();
            charaTopList.AfterUpdateFavorite(chara).Shielded();
        });
    }

    public void OnClickBackButton() => AskBeforeLeaving(GoBack);

    void GoBack()
    {
        if (sceneManager.previousMainScene is { } last && (last == typeof(GachaSkillAnimationScene) || last == typeof(GachaGearAnimationScene))) sceneManager.ChangeScene<GachaTopScene>();
        else if (param == null || !sceneManager.BackScene()) backController.OnClickBackToMyPage();
    }

    void PlayStartScene()
    {
        if (this.IsGone()) return;
        charaTopList.PlayStartAnimation()
            .Append(footer.MoveTo(Vector2.Zero, 0.1)).Append(footerButtonRoot.ScaleTo(1.1f, 0.1)).Append(footerButtonRoot.ScaleTo(1, 0.05)).Shielded().OnComplete(StartLesson);
    }

    /// <summary>Opened from the choice of a team: the way back leads there.</summary>
    public sealed record Param;

    /// <summary>Leads straight to the growth of a character.</summary>
    public sealed record GrowthTreeParam(int characterMasterId);
}

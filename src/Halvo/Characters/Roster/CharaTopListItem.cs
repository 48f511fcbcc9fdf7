using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A character with his own card, and either his deck or his strength.</summary>
public sealed class CharaTopListItem : ResizableScrollListItem<CharaTopListData>
{
    const float outPositionX = 1600;
    const int FullDeck = 8;
    const double CardSeconds = 0.5;
    const double StatusSeconds = 0.25;

    static readonly Vector2 contentSize = new(1136, 232);
    static readonly Vector2[] statusWindow = [new(20, -40), new(430, -40), new(366, 40), new(318, 219), new(23, 219)];
    static readonly Vector2[] deckWindow = [new(20, -40), new(326, -40), new(262, 40), new(214, 219), new(23, 219)];

    [Layout] UiRect root = null!;
    [Layout] SceneObject statusRoot = null!;
    [Layout] SceneObject cardRoot = null!;
    [Layout] SceneObject statusParts = null!;
    [Layout] SceneObject deckParts = null!;
    [Layout] Image statusPane = null!;
    [Layout] Image cardPane = null!;
    [Layout] HeroPortrait portrait = null!;
    [Layout] Image favoritePicture = null!;
    [Layout] Sprite[] favoriteSprites = [];
    [Layout] Text statusName = null!;
    [Layout] Text cardName = null!;
    [Layout] Text level = null!;
    [Layout] SceneObject[] limitbreakStars = [];
    [Layout] CharaAbilityView charaAbilities = null!;
    [Layout] UiRect avarageApRoot = null!;
    [Layout] Text avarageAp = null!;
    [Layout] CharaTopCard statusCard = null!;
    [Layout] CharaTopCard deckCard = null!;
    [Layout] CharaTopCard[] skills = [];
    [Layout] ShowHideTween equipmentButton = null!;
    [Layout] public ShowHideTween enhanceButton { get; private set; } = null!;
    [Layout] public ShowHideTween deckEditButton { get; private set; } = null!;
    [Layout] FlashImage flashWhite = null!;
    [Layout] List<AnimeSequence> statusAnimationItems = [];
    [Layout] List<AnimeSequence> cardAnimationItems = [];

    bool isUpdateFavorite;

    public IReadOnlyList<CharaTopCard> cardList => skills;

    CharaTopScene? Screen => sceneManager.GetActiveScene<CharaTopScene>();

    /// <summary>Rounded up to one decimal.</summary>
    public static float GetAverageAp(IReadOnlyCollection<SkillCardData> deck) =>
        deck.Count == 0 ? 0 : MathF.Ceiling(deck.Sum(static card => card.skillMasterData?.consumeAp ?? 0) * 10f / deck.Count) / 10;

    public override Vector2 OnUpdateSize() => contentSize;

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var (chara, isSkill) = (data!.chara, data.mode == CharaTopList.Mode.Skill);
        var master = chara.characterMaster!;
        var deck = MyUserData.Instance!.GetSkillDeckByCharacterId(chara.id);
        deck.Sort(MyUserData.SortDeckCards);
        var own = deck.Find(static card => card.skillMasterData?.isCharacterSkill == true);

        statusName.Value = cardName.Value = $"{master.npc?.name}：{master.job?.name}";
        statusPane.Color = cardPane.Color = master.GetColour();
        statusRoot.Active = statusParts.Active = !isSkill;
        cardRoot.Active = deckParts.Active = isSkill;
        if (isSkill) portrait.Pose(new Vector2(150, 162), 0.66f, deckWindow);
        else portrait.Pose(new Vector2(190, 162), 0.72f, statusWindow);
        portrait.Show(master, isSkill && deck.Count < FullDeck ? Npc.FacialExpressionType.Sad : Npc.FacialExpressionType.Normal);
        ShowFavorite();
        if (isSkill) ShowDeck(deck, own);
        else ShowStatus(chara, own);
    }

    public Sequence PlayStartAnimation(bool isSkill, double duration)
    {
        var coming = new Sequence().Append(SlideIn(duration));
        return isSkill ? coming.Append(deckEditButton.Show()) : coming.Append(equipmentButton.Show()).Append(enhanceButton.Show());
    }

    public Sequence PlayModeChangeAnimation(bool isSkill)
    {
        var (groups, seconds) = isSkill ? (cardAnimationItems, CardSeconds) : (statusAnimationItems, StatusSeconds);
        var change = new Sequence().Wait(seconds);
        for (var i = 0; i < groups.Count; i++)
        {
            groups[i].Hide();
            change.Insert(0, groups[i].Show(seconds * (i + 1) / groups.Count));
        }
        if (isSkill)
        {
            deckEditButton.HideImmediately();
            avarageApRoot.LocalScale = new Vector3(0, 0, 1);
            return change.Append(avarageApRoot.ScaleTo(1, 0.1)).Append(deckEditButton.Show());
        }
        equipmentButton.HideImmediately();
        enhanceButton.HideImmediately();
        return change.Wait(0.1).Append(equipmentButton.Show()).Join(enhanceButton.Show());
    }

    public Tween SlideIn(double duration) => root.MoveXTo(0, duration);

    public Tween SlideOut(double duration) => root.MoveXTo(outPositionX, duration);

    public void SlideInImmediately() => root.X = 0;

    public void SlideOutImmediately() => root.X = outPositionX;

    public void Flash() => flashWhite.Flash();

    [Layout]
    public void OnClickSwapFavorite()
    {
        if (isUpdateFavorite) return;
        isUpdateFavorite = true;
        var chara = data!.chara;
        chara.isFavorite = !chara.isFavorite;
        // The tag turns once about its upright axis.
        new Sequence().Append(favoritePicture.Rect.ScaleXTo(0, 0.1)).Call(ShowFavorite).Append(favoritePicture.Rect.ScaleXTo(1, 0.1))
            .OnEnd(() =>
            {
                isUpdateFavorite = false;
                Screen?.UpdateFavorite(chara);
            });
    }

    [Layout] public void OnClickEquip() => Screen?.AddChildScene(data!.chara, typeof(CharaStatusScene));

    [Layout] public void OnClickEnhance() => Screen?.AddChildScene(data!.chara, typeof(CharaGrowthTreeScene));

    [Layout]
    public void OnClickDeckEdit()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd)) TutorialUtil.Clear(TutorialUtil.DeckEditMoveEnd);
        Screen?.AddChildScene(data!.chara, typeof(CharaSkillDeckEditScene));
    }

    void ShowFavorite() => favoritePicture.Sprite = favoriteSprites[data!.chara.isFavorite ? 1 : 0];

    void ShowStatus(CharacterLargeData chara, SkillCardData? own)
    {
        level.Value = $"{chara.level}";
        for (var i = 0; i < limitbreakStars.Length; i++) limitbreakStars[i].Active = i < chara.limitBreakLevel;
        charaAbilities.Setup(chara);
        statusCard.Setup(own, disableDetach: false, 0);
        equipmentButton.ShowImmediately();
        enhanceButton.ShowImmediately();
    }

    void ShowDeck(List<SkillCardData> deck, SkillCardData? own)
    {
        avarageAp.Value = GetAverageAp(deck).ToString("0.0", CultureInfo.InvariantCulture);
        deckCard.Setup(own, disableDetach: false, 0);
        var others = deck.FindAll(static card => card.skillMasterData?.isCharacterSkill != true);
        for (var i = 0; i < skills.Length; i++) skills[i].Setup(others.ElementAtOrDefault(i), disableDetach: false, 1 + i % 2);
        deckEditButton.ShowImmediately();
    }
}

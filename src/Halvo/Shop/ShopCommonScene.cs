/*
 * Keeps the shop's background and its keeper, which the other shop screens fetch from the scene
 * manager and move about. InitAsync loads the background first, then the keeper, and only then
 * lets the base report completion. The screens place him in the middle or at the left, and his
 * balloon is put away whenever he goes left.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The stall with its keeper, behind everything in the shop.</summary>
public sealed class ShopCommonScene : SceneRoot
{
    const int TopNpcId = 9002;
    const float LeftX = -386;
    const double MoveSeconds = 4 * Const.spf;

    readonly PictureSlot picture = new();

    [Layout] Image background = null!;
    [Layout] UiRect keeper = null!;

    [Layout] public CharacterImage characterImage { get; private set; } = null!;

    [Layout] public ShowHideTween characterShowHide { get; private set; } = null!;

    [Layout] public SerifBalloon serif { get; private set; } = null!;

    /// <summary>
    /// Taken in OnCreate, before any screen has moved him; it is the only record of where the
    /// middle is.
    /// </summary>
    float startX;

    public override void InitAsync(Action onComplete)
    {
        if (AdventureBackgroundMasterData.GetByABName("adventure_background_shop_indoor") is { } row)
            // Without its picture the stall is only dark.
            picture.Load(_ => row.LoadAsync(background.Object), sprite =>
            {
                background.Sprite = sprite;
                // Only a picture that has come gets full white; without one the colour stays as it
                // was.
                if (sprite != null) background.Color = Color.White;
                LoadKeeper(onComplete);
            });
        else LoadKeeper(onComplete);
    }

    /// <summary>He says why one should buy. Nothing can be touched until he begins.</summary>
    public Sequence PlaySerif(NpcWordsMasterData? line = null)
    {
        serif.SetSerif(line ?? NpcWordsMasterData.GetData("shop_top", TopNpcId));
        serif.Object.Active = true;
        // The sequence ends once he starts to speak, not when he has finished. Callers hang on to
        // that moment with OnComplete.
        return new Sequence().Append(serif.Show()).Call(() => serif.Play(characterImage)).Shielded();
    }

    /// <summary>Makes room for the goods.</summary>
    public Sequence MoveCharacterToLeft(bool immediately = false)
    {
        serif.HideImmediately();
        serif.Object.Active = false;
        characterShowHide.ShowImmediately();
        // Immediately means a move of 0 seconds, so callers get a sequence either way.
        return new Sequence().Append(keeper.MoveTo(LeftX, keeper.Y, immediately ? 0 : MoveSeconds).Ease(Ease.OutCubic));
    }

    public void MoveCharacterToMiddle() => keeper.X = startX;

    protected override void OnCreate()
    {
        base.OnCreate();
        startX = keeper.X;
    }

    protected override void Init()
    {
        base.Init();
        serif.HideImmediately();
        serif.Object.Active = false;
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    /// <summary>
    /// The outcome is ignored: the screen also goes on if the keeper could not be loaded.
    /// </summary>
    void LoadKeeper(Action onComplete) => characterImage.SetupByNpcId(TopNpcId).OnCompleted(_ => base.InitAsync(onComplete));
}

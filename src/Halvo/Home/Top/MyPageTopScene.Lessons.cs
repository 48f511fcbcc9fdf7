using System;
using System.Linq;
using System.Numerics;
using Ardun;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The home leads a new player on: the guide says where to go, and the spotlight shows the way.</summary>
public sealed partial class MyPageTopScene
{
    const int GuideNpcId = 9000;

    const float GuideAtRight = 840, AboveFooter = 90;

    /// <summary>Held from the opening until somebody speaks, so that nobody walks off before.</summary>
    ShieldObject? lessonShield;

    /// <summary>What is to be said and shown at this visit.</summary>
    /// <param name="before">Stored before somebody speaks; 0 for nothing.</param>
    /// <param name="after">Stored when all has been said.</param>
    /// <param name="place">Where the player is to go; none if he may stay.</param>
    sealed record Lesson(string words, int before, int after, Place place);

    enum Place { None, Map, Characters, Story, Tour }

    Lesson? FindLesson(DateTime now)
    {
        if (!Is(TutorialUtil.GachaEnd)) return new("tutorial_mypage", TutorialUtil.GachaMoveTalk, TutorialUtil.GachaMoveStart, Place.Map);
        if (!Is(TutorialUtil.DeckEditEnd)) return new("tutorial_mypage_after_gacha", TutorialUtil.DeckEditMoveTalk, TutorialUtil.DeckEditMoveStart, Place.Characters);
        if (!Is(TutorialUtil.CleardBattle1_4)) return new("tutorial_mypage_after_deck_edit", TutorialUtil.StoryMoveTalk, TutorialUtil.StoryMoveStart, Place.Story);
        if (Is(TutorialUtil.ArenaStart) && !Is(TutorialUtil.ArenaBattleEndWin))
            return myPageResponse?.currentArenaSeason?.IsOpen(now) == true ? new("tutorial_mypage_arena_unlocked", TutorialUtil.ArenaMoveTalk, TutorialUtil.ArenaMoveStart, Place.Map) : null;
        if (Is(TutorialUtil.ArenaBattleEndWin) && !Is(TutorialUtil.StartupComplete)) return new("tutorial_mypage_after_unlock_arena", TutorialUtil.MyPageArenaEndTalk, 0, Place.Tour);
        if (IsUnionDue) return FindUnionLesson(now);
        if (Is(TutorialUtil.UnionEnd) && !Is(TutorialUtil.End))
        {
            TutorialUtil.Clear(TutorialUtil.End);
            return null;
        }
        return guide.growthTutorialStarted ? new("tutorial_mypage_growth_tree_unlocked", 0, 0, Place.Characters) : null;

        static bool Is(int step) => TutorialUtil.GetIsCleared(step);
    }

    static bool MayJoinWar => MyUserData.GetMaxCharacterLevel() >= MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL;

    /// <summary>Who has risen in the arena is told whether there is a war. Whoever may join it is taught nothing else before he has.</summary>
    static bool IsUnionDue => TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) && !TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd)
        && (MayJoinWar || !TutorialUtil.GetIsCleared(TutorialUtil.UnionNotificationDisplayed));

    /// <summary>He hears of the war as soon as there is one that he may join.</summary>
    Lesson? FindUnionLesson(DateTime now)
    {
        var before = TutorialUtil.GetIsCleared(TutorialUtil.UnionNotificationDisplayed) ? 0 : TutorialUtil.UnionNotificationDisplayed;
        if (MayJoinWar && myPageResponse?.currentPhase?.IsOpenPeriod(now) == true) return new("tutorial_mypage_union_unlocked", before, 0, Place.Map);
        return TutorialUtil.GetIsCleared(TutorialUtil.UnionOutOfPeriod) ? null : new("tutorial_mypage_out_period", before, TutorialUtil.UnionOutOfPeriod, Place.None);
    }

    /// <summary>The war has begun while the player is at home: he hears of it as soon as nothing lies over the home any more.</summary>
    void TeachWar(DateTime now)
    {
        if (!sceneDisplayComplete || guide.unionTutorialStarted || !TutorialUtil.GetIsCleared(TutorialUtil.UnionOutOfPeriod) || !IsUnionDue || FindUnionLesson(now) == null || IsCovered()) return;
        sceneDisplayComplete = false;
        HoldForLesson();
        WaitingFrameAction(() => StartLesson(), SettledFrames);
    }

    bool IsCovered() => sceneManager.isLoading || sceneManager.isChanging || comicTransition.isExecute || generalPopupManager.popupCount > 0
        || ShieldObject.IsEnabled(ShieldObject.Type.Clear) || ShieldObject.IsEnabled(ShieldObject.Type.Network) || ShieldObject.IsEnabled(ShieldObject.Type.Loading)
        || sceneManager.EnumerateActiveScenes().Any(static root => root is SceneRoot { isIgnoredBackButtonTarget: false } and not (MyPageTopScene or MyPageScene or MyPageMapScene));

    /// <summary>The card lies in the deck, but the step could not be stored then: nobody is taught it twice.</summary>
    static Operation RepairDeckLesson()
    {
        if (TutorialUtil.GetIsCleared(TutorialUtil.DeckEditEnd) || MyUserData.Instance is not { } player) return Operation.Completed;
        var pupil = player.characters.Find(static character => character.characterMasterId == MasterData.Constant.TUTORIAL_MAIN_CHARACTER_ID);
        if (pupil == null || !player.GetSkillDeckByCharacterId(pupil.id).Exists(static card => card.skillId == MasterData.Constant.TUTORIAL_SKILL_ID)) return Operation.Completed;
        return TutorialUtil.Clear(TutorialUtil.DeckEditEnd).OnCompleted(static clear =>
        {
            if (!clear.Success) Debug.LogError("【MyPageTopScene】Tutorial Status Update is failed.");
        });
    }

    void HoldForLesson()
    {
        lessonShield?.Dispose();
        lessonShield = FindLesson(DateTimeUtil.Now) == null ? null : new ShieldObject(ShieldObject.Type.Clear);
    }

    /// <summary>True if there is something to learn now.</summary>
    bool StartLesson()
    {
        if (lessonShield is not { } wait) return false;
        lessonShield = null;
        if (FindLesson(DateTimeUtil.Now) is not { } lesson)
        {
            wait.Dispose();
            return false;
        }
        guide.SpotlightHideImmediately();
        guide.SpotlightSetAsFirstSibling();
        guide.unionTutorialStarted |= lesson.words == "tutorial_mypage_union_unlocked";
        (lesson.before > 0 ? TutorialUtil.Clear(lesson.before) : Operation.Completed).OnCompleted(_ =>
        {
            if (!this.IsGone() && Object.Active)
            {
                if (lesson.place == Place.Tour) StartTour();
                else guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas(lesson.words), onPlayed: () => EndTalk(lesson), alpha: 0.5f);
            }
            wait.Dispose();
        });
        return true;
    }

    void EndTalk(Lesson lesson)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        (lesson.after > 0 ? TutorialUtil.Clear(lesson.after) : Operation.Completed).OnCompleted(_ =>
        {
            wait.Dispose();
            if (this.IsGone() || !Object.Active) return;
            switch (lesson.place)
            {
                case Place.Map: Show(mapButton.Rect, TutorialManager.TagName.Tutorial3, TutorialHand.Direction.DownRight, new(66, -60)); break;
                case Place.Characters: Show(characterButton, TutorialManager.TagName.Tutorial2, TutorialHand.Direction.UpRight, new(60, 60)); break;
                case Place.Story: Show(tutorialToStoryButton, TutorialManager.TagName.Tutorial1, TutorialHand.Direction.DownLeft, new(-160, -40)); break;
            }
            sceneDisplayComplete = true;
        });

        void Show(UiRect button, TutorialManager.TagName tag, TutorialHand.Direction direction, Vector2 offset)
        {
            TutorialUtil.SetTag(tag, button.Object);
            guide.SpotlightShow(tag, button, handDirection: direction, handOffset: offset, shape: ShapeFor(button));
        }
    }

    /// <summary>A long button gets a flat light, so that its neighbours stay dark.</summary>
    static Vector2? ShapeFor(UiRect button) => button.Width > 2 * button.Height ? new(1.08f, 0.36f) : null;

    /// <summary>The last lesson: the guide shows the home and leaves it to the player.</summary>
    void StartTour() => Say(1, null, () => Say(2, tutorialToStoryButton, () => Say(3, mapButton.Rect, () => Say(4, null, () =>
    {
        guide.character.Hide(() =>
        {
            guide.EnableRaycasts();
            guide.ResetCharacter();
            BaseScene.instance!.adjustManager.SendTrackEvent(Const.AdjustEndOfTutorialEventToken);
            BaseScene.GATrackEvent(Const.AnalyticsKeyEndTutorial, "", "finish", 0);
            guide.tutorialPresentBoxFlag = true;
            sceneManager.ChangeScene<TutorialLoadingScene>(TutorialUtil.StartupComplete);
        });
    }))));

    void Say(int situation, UiRect? place, Action next)
    {
        var lines = NpcWordsMasterData.GetDatas("tutorial_mypage_after_unlock_arena", GuideNpcId, situation);
        if (situation == 1) guide.character.ShowAndPlay(lines, onPlayed: next);
        else if (place == null)
        {
            // She speaks about the presents, which lie below her balloon.
            guide.character.RaiseBalloon(AboveFooter);
            guide.character.Play(lines, next);
        }
        // It lies behind her: she speaks about it from the other side.
        else if (place == mapButton.Rect)
            guide.character.Hide(() => guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, place, () =>
                guide.character.ShowAndPlay(lines, onPlayed: () => guide.SpotlightHide(next), offsetX: GuideAtRight, side: TutorialCharacter.BalloonSide.Right)));
        else guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, place, () => guide.character.Play(lines, () => guide.SpotlightHide(next)), shape: ShapeFor(place));
    }
}

/*
 * Carries a draw from the button to its show. TryGachaLot compares price and holdings and goes on
 * to the request, the stone shortage popup or the question. FetchTryGachaLot covers the screen,
 * calls the service that fits content and payment, stores the answer and hands it to one of the
 * Play methods; CatchUp joins there with a stored draw. The Play methods use the animation scene
 * if it is active and otherwise open it behind the network shield, which HideShield takes away
 * when the scene change has finished.
 */
using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The way of every draw: price, question, request, and the show that fits what was drawn.</summary>
public static class GachaProcess
{
    /// <summary>Of the last card draw that changed the screen; it is hidden when the show stands.</summary>
    static SceneObject? _grayShield;

    /// <summary>
    /// The field is static, so it has to be cleared on a reset, or it would go on pointing to an
    /// object from before.
    /// </summary>
    static GachaProcess() => EngineHost.Reset += () => _grayShield = null;

    static SceneManager Scenes => Managers.Get<SceneManager>();

    static Shield Network => Managers.Get<HalvoShield>().networkingShield;

    /// <summary>
    /// Worked out anew at each use, so it can change while a request runs; AskWhetherDrawn depends
    /// on that.
    /// </summary>
    static bool IsFirstLesson => !TutorialUtil.GetIsCleared(TutorialUtil.GachaEnd);

    public static void TryGachaLot(GachaConfirmPopup confirmPopupTemplate, GachaData gachaData, bool isMultiple, SceneObject? grayShield)
    {
        var price = new GachaPrice(gachaData, isMultiple);
        var (having, need) = (price.held, price.amount);
        // Made before the request, because the constructor notes what the player owns at this
        // moment, and that later tells new things from old ones.
        var result = new GachaResultData(gachaData, isMultiple);
        if (IsFirstLesson) FetchTryGachaLot(result, gachaData, isMultiple, grayShield);
        else if (gachaData.consumeType == Gacha.ConsumeType.Stone && having < need) StoneShortageCommonPopup.Open(having, need);
        else
            GachaConfirmPopup.Open(confirmPopupTemplate, result, isShortage: having < need, () =>
            {
                // Uses the numbers read before the question was opened. With too few tickets
                // neither branch applies, and OK merely closes the popup.
                if (having >= need) FetchTryGachaLot(result, gachaData, isMultiple, grayShield);
                else if (gachaData.consumeType == Gacha.ConsumeType.Stone) Scenes.ChangeScene<ShopTopScene>(null, true);
            });
    }

    /// <summary>
    /// Does not check the price, which is up to the caller. From here the screen stays covered
    /// until Handle or GiveBack disposes of the wait shield.
    /// </summary>
    public static void FetchTryGachaLot(GachaResultData result, GachaData gachaData, bool isMultiple, SceneObject? grayShield)
    {
        var backButton = Managers.Get<GeneralBackButton>();
        // On the result screen it was hidden before, and leads to a screen that has gone.
        var hadBackButton = backButton.isButtonActive;
        if (grayShield != null) grayShield.Active = true;
        backButton.HideImmediately();
        var wait = new ShieldObject(ShieldObject.Type.Network);

        // The lesson is asked first, as it draws cards whatever the content type says.
        if (IsFirstLesson || gachaData.contentType == Gacha.ContentType.SkillCard) DrawCards();
        else if (gachaData.contentType == Gacha.ContentType.BattleItem) DrawGear();
        else GiveBack("undefined gacha content type");

        void DrawCards()
        {
            var service = Services.Get<GachaService>();
            var call = IsFirstLesson ? service.SkillCardTutorialDrawByStone(gachaData.id)
                : gachaData.consumeType == Gacha.ConsumeType.Ticket ? service.SkillCardDrawByTicket(gachaData.id)
                : service.SkillCardDrawByStone(gachaData.id);
            call.OnCompleted(answer => Handle(answer, drawn =>
            {
                // The first evening has its own way back.
                if (!IsFirstLesson) GachaDrawState.Keep(result, drawn.acquiredSkillCards, [], []);
                result.SetData(drawn.acquiredSkillCards);
                MyUserData.UpdateGachaDraw(drawn.userGachaDraw);
                PlayGachaSkillResult(result, grayShield);
            }));
        }

        void DrawGear()
        {
            var service = Services.Get<GachaService>();
            var call = gachaData.consumeType == Gacha.ConsumeType.Ticket
                ? service.BattleItemDrawByTicket(gachaData.id, isMultiple)
                : service.BattleItemDrawByStone(gachaData.id, isMultiple);
            call.OnCompleted(answer => Handle(answer, drawn =>
            {
                // Keep writes the bare ids, while SetData looks them up in the player's gear and
                // leaves out those it does not find.
                GachaDrawState.Keep(result, [], drawn.acquiredUserBattleItemIds, drawn.acquiredUserGifts);
                result.SetData(drawn.acquiredUserBattleItemIds, drawn.acquiredUserGifts);
                MyUserData.UpdateGachaDraw(drawn.userGachaDraw);
                PlayGachaGearResult(result, grayShield);
            }));
        }

        // The common end of both requests: show runs only on success. A failed lesson first asks
        // the server about the player, and any other failure gives the screen back at once.
        void Handle<T>(Operation<T> answer, Action<T> show)
        {
            if (!answer.Success)
            {
                if (IsFirstLesson) AskWhetherDrawn();
                else GiveBack("GachaFail");
                return;
            }
            Managers.Get<GeneralHeader>().SetupCoinAndStone();
            // The next shield is up before this one goes.
            show(answer.Result);
            wait.Dispose();
        }

        // The free draw is given once: whoever has it although the answer got lost goes on from home.
        void AskWhetherDrawn() => Services.Get<UserService>().Userinfo().OnCompleted(_ =>
        {
            // The screen is given back whatever this second request brought. IsFirstLesson is then
            // read again: false means that the lesson's draw did count, so the way leads home.
            GiveBack("TutorialGachaFail");
            if (!IsFirstLesson) Scenes.ChangeScene<MyPageScene>();
        });

        // Undoes what was done to the screen before the request; the back button returns only if
        // it was there before.
        void GiveBack(string reason)
        {
            Debug.LogWarning(reason);
            if (hadBackButton) backButton.ShowImmediately();
            // The object may have gone while the answer was awaited, so it is asked through OrNull
            // again.
            if (grayShield.OrNull() != null) grayShield!.Active = false;
            wait.Dispose();
        }
    }

    /// <summary>Shows a draw whose show was cut off.</summary>
    /// <returns>Whether there is one.</returns>
    public static bool CatchUp()
    {
        // Take removes what it reads, so asking again gives false until another draw is kept.
        if (GachaDrawState.Take() is not { } missed) return false;
        ScriptRunner.Run(CoCatchUp(missed));
        return true;
    }

    static IEnumerator CoCatchUp(GachaResultData missed)
    {
        // The screen that asks is still being opened.
        while (Scenes.isChanging || Scenes.isLoading) yield return null;
        if (missed.gachaData.contentType == Gacha.ContentType.BattleItem) PlayGachaGearResult(missed, null);
        else PlayGachaSkillResult(missed, null);
    }

    public static void PlayGachaSkillResult(GachaResultData result, SceneObject? grayShield)
    {
        if (Scenes.GetActiveScene<GachaSkillAnimationScene>() is { } show)
        {
            // The next draw plays in the open scene; no scene changes, so no shield has to be put
            // up.
            show.Play(result);
            return;
        }
        // Kept in the field because HideShield runs later, as a callback without arguments.
        _grayShield = grayShield;
        Open<GachaSkillAnimationScene>(result);
    }

    public static void PlayGachaGearResult(GachaResultData result, SceneObject? grayShield)
    {
        if (Scenes.GetActiveScene<GachaGearAnimationScene>() is { } show) show.Play(result);
        else Open<GachaGearAnimationScene>(result);
    }

    public static void HideShield()
    {
        if (_grayShield.OrNull() != null) _grayShield!.Active = false;
        _grayShield = null;
        // The callback takes itself off, or every later scene change would run it again.
        Scenes.RemoveOnFinishChangeScene(HideShield);
        Network.Hide();
    }

    static void Open<T>(GachaResultData result) where T : SceneRootBase
    {
        Network.Display();
        // Registered before the change starts, so that its end cannot be missed.
        Scenes.AddOnFinishChangeScene(HideShield);
        Scenes.ChangeScene<T>(result, true);
    }
}

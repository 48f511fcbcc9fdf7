/*
 * Runs the flow that the exchange screens share: a shelf of offers, then a confirm view with an
 * amount. Init resets the state, the derived scene fills the shelf through SetOffers, a row's
 * click arrives in OnSelect, and OnClickConfirmOk hands offer and amount to the derived Exchange.
 * That has to call OnCompleteReceive after a trade, which books it locally and chooses the next
 * view. _mode, Selected and _exchangeCount hold the state between these calls.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>The counter of the shop: first the shelf, then how many. Derived screens say what is paid with and what there is.</summary>
public abstract class ExchangeScene : SceneRoot
{
    /// <summary>
    /// How far to each side the two halves of the confirm view stand before they slide in and after
    /// they slide out.
    /// </summary>
    const int _exchangeConfirmWidth = 613;
    const double SlideSeconds = 0.2;

    [Layout] Image _background = null!;
    [Layout] CharacterImage _characterImage = null!;
    [Layout] ShowHideTween _buttonsShowHide = null!;
    [Layout] SceneObject _listRoot = null!;
    [Layout] protected ExchangeList _exchangeList = null!;
    [Layout] SerifBalloon _exchangeSerif = null!;
    [Layout] Text _amount = null!;
    [Layout] SerifBalloon _confirmSerif = null!;
    [Layout] SceneObject _confirmRoot = null!;
    [Layout] UiRect _leftRoot = null!;
    [Layout] UiRect _rightRoot = null!;
    [Layout] Text _targetIncentiveName = null!;
    [Layout] Text _exchangeAmountText = null!;
    [Layout] ButtonBase _exchangeAmountPlus = null!;
    [Layout] ButtonBase _exchangeAmountMinus = null!;
    [Layout] SceneObject _exchangeLimitRoot = null!;
    [Layout] Text _exchangeLimitCount = null!;
    [Layout] ButtonBase _exchangeButton = null!;
    [Layout] Text _useNum = null!;
    [Layout] Text _remainNum = null!;
    [Layout] SceneObject _buttonRoot = null!;

    Mode _mode;
    int _exchangeCount;

    public enum Mode
    {
        None = 0,
        List = 1,
        Confirm = 2,
    }

    /// <summary>
    /// Kept in the order of the rows in _exchangeList, because a row is removed by its index here.
    /// </summary>
    protected List<ExchangeOffer> Offers { get; private set; } = [];

    protected ExchangeOffer? Selected { get; private set; }

    /// <summary>What the player has left to pay with.</summary>
    protected int HavingAmount { get; private set; }

    /// <summary>
    /// The names under which Keeper.Say looks up what is said at the shelf and at the confirm view.
    /// </summary>
    protected abstract (string List, string Confirm) Lines { get; }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        var opening = new ShieldObject(ShieldObject.Type.Clear);
        _buttonsShowHide.Show().OnEnd(() =>
        {
            _exchangeSerif.Say(Lines.List, _characterImage);
            opening.Dispose();
        });
    }

    public void OnSelect(ExchangeOffer offer)
    {
        // Does nothing if the confirm view is already open, as after a trade with more to take;
        // then only the target is refreshed and the amount goes back to 1.
        SetMode(Mode.Confirm);
        Selected = offer;
        _targetIncentiveName.Value = offer.name;
        ShowTarget(offer);
        _exchangeCount = 1;
        UpdateExchangeCount();
    }

    [Layout] public void OnClickExchangeAmountPlus() => OnChangeExchangeAmount(_exchangeCount + 1);

    [Layout] public void OnClickExchangeAmountMinus() => OnChangeExchangeAmount(_exchangeCount - 1);

    /// <summary>
    /// Takes amounts out of range too, since UpdateExchangeCount brings them back into it.
    /// </summary>
    public void OnChangeExchangeAmount(int amount)
    {
        if (Selected == null) return;
        _exchangeCount = amount;
        UpdateExchangeCount();
    }

    [Layout]
    public void OnClickConfirmOk()
    {
        // The amount is 0 when the offer's maxCount is 0, and then nothing is sent.
        if (Selected is { } offer && _exchangeCount > 0) Exchange(offer, _exchangeCount);
    }

    [Layout] public void OnClickConfirmCancel() => SetMode(Mode.List);

    public void OnClickBackButton()
    {
        if (_mode == Mode.Confirm)
        {
            SetMode(Mode.List);
            return;
        }
        // None holds before the offers are set and while the screen is leaving; going back is
        // ignored then.
        if (_mode != Mode.None) Close();
    }

    void Close()
    {
        // Stops a second press on the back button. It also matters if the next scene does not
        // open: SetMode(List) then comes from None and restores the shelf at once, without a
        // slide.
        _mode = Mode.None;
        var leaving = new ShieldObject(ShieldObject.Type.Clear);
        _buttonsShowHide.Hide().OnEnd(() =>
        {
            leaving.Dispose();
            Keeper.Leave(sceneManager, this, Leave, () =>
            {
                SetMode(Mode.List);
                _buttonsShowHide.Show();
            });
        });
    }

    protected abstract void Leave();

    protected abstract void ShowTarget(ExchangeOffer offer);

    /// <summary>Asks the server; <see cref="OnCompleteReceive"/> follows when the thing has been handed over.</summary>
    protected abstract void Exchange(ExchangeOffer offer, int count);

    protected void LoadBackground(Action onComplete) => Keeper.LoadBackground(_background, onComplete);

    protected void SetOffers(IEnumerable<ExchangeOffer> offers, int having)
    {
        // The order counts: the copy runs a lazy query once, so that shelf and Offers hold the
        // same objects, and SetHaving writes the balance into them before Append lets rows draw
        // prices and buttons from it.
        Offers = [.. offers];
        _exchangeList.ClearData();
        SetHaving(having);
        _exchangeList.Append(Offers);
        SetMode(Mode.List);
    }

    /// <summary>The thing has changed hands.</summary>
    protected void OnCompleteReceive(int count)
    {
        if (Selected is not { } offer) return;
        offer.exchangedCount += count;
        // With 30 held, taking 2 at a price of 10 leaves 10.
        SetHaving(HavingAmount - offer.requiredAmount * count);
        if (RemovesExhausted && offer is { isLimited: true, remaining: < 1 })
        {
            // The row goes first, because its index can only be found while the offer is still in
            // Offers.
            _exchangeList.RemoveAt(Offers.IndexOf(offer), 1);
            Offers.Remove(offer);
        }
        _exchangeList.Redraw();
        // For an unlimited offer at a price of 10: with 10 left the confirm view stays for one
        // more, with 5 left the shelf returns, and with 0 left the screen closes if
        // ClosesWhenSpent is set.
        if (offer.maxCount > 0) OnSelect(offer);
        else if (ClosesWhenSpent && HavingAmount < 1) Close();
        else SetMode(Mode.List);
    }

    /// <summary>
    /// If false, a used-up offer stays on the shelf with its button off.
    /// </summary>
    protected virtual bool RemovesExhausted => false;

    /// <summary>Without anything to pay with there is nothing left to do here.</summary>
    protected virtual bool ClosesWhenSpent => false;

    protected override void Init()
    {
        base.Init();
        (_mode, Selected) = (Mode.None, null);
        generalHeader.Setup("CollectionExchangeScene", GeneralHeader.DisplayType.Description);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        _characterImage.SetupByNpcId(Keeper.NpcId);
        _exchangeSerif.HideImmediately();
        _confirmSerif.HideImmediately();
        _confirmRoot.Active = false;
    }

    /// <summary>
    /// Each offer works out its maxCount from its own copy of the balance, so all copies have to
    /// change together with HavingAmount.
    /// </summary>
    void SetHaving(int having)
    {
        HavingAmount = having;
        _amount.Value = having.ToString(CultureInfo.InvariantCulture);
        foreach (var offer in Offers) offer.havingAmount = having;
    }

    void SetMode(Mode mode)
    {
        if (mode == _mode) return;
        var before = _mode;
        _mode = mode;
        // Coming from None, the shelf is shown at once, without a slide or a spoken line;
        // StartScene says the first line itself.
        if (mode == Mode.List && before != Mode.Confirm)
        {
            (_listRoot.Active, _confirmRoot.Active, Selected) = (true, false, null);
            return;
        }
        var isConfirm = mode == Mode.Confirm;
        var sliding = new ShieldObject(ShieldObject.Type.Clear);
        _buttonRoot.Active = false;
        // On the way in, the views change places first so that the halves are seen arriving. On
        // the way back the change waits for the end of the slide, so that they are seen leaving.
        if (isConfirm)
        {
            (_listRoot.Active, _confirmRoot.Active) = (false, true);
            (_rightRoot.X, _leftRoot.X) = (_exchangeConfirmWidth, -_exchangeConfirmWidth);
        }
        new Sequence().Append(_rightRoot.MoveXTo(isConfirm ? 0 : _exchangeConfirmWidth, SlideSeconds)).Join(_leftRoot.MoveXTo(isConfirm ? 0 : -_exchangeConfirmWidth, SlideSeconds)).OnEnd(() =>
        {
            sliding.Dispose();
            // Cuts off a line that is still being spoken before the other balloon begins.
            SoundManager.Current?.StopAllVoice();
            (_listRoot.Active, _confirmRoot.Active, _buttonRoot.Active) = (!isConfirm, isConfirm, isConfirm);
            // Kept until the slide is over, and dropped only on the way back to the shelf.
            if (!isConfirm) Selected = null;
            (isConfirm ? _exchangeSerif : _confirmSerif).HideImmediately();
            (isConfirm ? _confirmSerif : _exchangeSerif).Say(isConfirm ? Lines.Confirm : Lines.List, _characterImage);
        });
    }

    void UpdateExchangeCount()
    {
        var (offer, max) = (Selected!, Selected!.maxCount);
        // The upper limit comes last, so that it wins: with a max of 3, an amount of 5 becomes 3
        // and 0 becomes 1, but with a max of 0 the result is 0.
        _exchangeCount = Math.Min(Math.Max(1, _exchangeCount), max);
        _exchangeLimitRoot.Active = offer.isLimited;
        // For an unlimited offer this number means nothing, but its root is hidden then.
        _exchangeLimitCount.Value = $"残り {offer.remaining}";
        _exchangeAmountPlus.SetInteractable(_exchangeCount < max);
        _exchangeAmountMinus.SetInteractable(_exchangeCount > 1);
        _exchangeAmountText.Value = $"{_exchangeCount}";
        // With 50 held, a price of 10 and an amount of 3, the texts read x30 and 50 → 20.
        var pay = offer.requiredAmount * _exchangeCount;
        _useNum.Value = $"x{pay}";
        _remainNum.Value = $"{HavingAmount} → {HavingAmount - pay}";
        _exchangeButton.SetInteractable(_exchangeCount > 0);
    }
}

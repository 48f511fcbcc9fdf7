using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Shows again and again how a pin is dragged from one place to another.</summary>
public sealed class BattleTutorialFinger : Component, IUiComponent, ISceneObjectPoolItem
{
    /// <summary>Where the pin hangs, seen from the tip of the finger, in pixels.</summary>
    static readonly Vector2 grip = new(-20, -30);

    readonly Pointer _pointer = new();

    [Layout] CanvasGroup canvasGroup = null!;

    UiRect _parentRect = null!;
    Sequence? _sequence;
    TutorialHand? _hand;
    BattleNaviIcon? _pin;

    /// <summary>What it was taken for.</summary>
    public int? indentifier { get; set; }

    static BaseScene Root => BaseScene.instance!;

    /// <param name="parent">In which it moves.</param>
    public void Setup(UiRect parent)
    {
        _parentRect = parent;
        Object.SetParent(parent.Object);
    }

    public void DragNaviBetween(ILocatable locatableFrom, ILocatable locatableTo, BattleNaviIcon naviIcon)
    {
        Stop();
        Rect.LocalScale = new(1, 1, 1);
        canvasGroup.Alpha = 1;
        if (_hand == null)
        {
            _hand = Managers.Get<TutorialManager>().ShowHand();
            _hand.Object.SetParent(Object);
        }
        _hand.Object.Active = true;
        _hand.Setup(TutorialHand.Direction.DownRight, null, playShake: false);
        _pin = naviIcon;
        var (from, to) = (locatableFrom.GetLocalPosition(_parentRect), locatableTo.GetLocalPosition(_parentRect));
        _sequence = new Sequence()
            .Call(() =>
            {
                (Rect.AnchoredPosition, canvasGroup.Alpha) = (from, 1);
                if (naviIcon.IsDisposed) return;
                naviIcon.Home(immediately: true);
                naviIcon.OnBeginDrag(null);
            })
            .Wait(0.5)
            .Append(Rect.MoveTo(to, 0.5))
            .Append(canvasGroup.FadeTo(0, 0.2))
            .Call(() =>
            {
                if (!naviIcon.IsDisposed) naviIcon.OnEndDrag(null);
            })
            .Wait(1)
            .Loops()
            .OnUpdate(() => Carry(naviIcon));
    }

    /// <summary>The pin is back in its slot.</summary>
    public void Stop()
    {
        _sequence?.Kill();
        _sequence = null;
        if (_pin is { IsDisposed: false } pin) pin.Home(immediately: true);
        _pin = null;
        if (!_hand.IsGone()) _hand!.Object.Active = false;
    }

    public void OnWillObtain() => Object.Active = true;

    public void OnWillReturn()
    {
        Stop();
        Object.Active = false;
        indentifier = null;
    }

    protected override void OnDestroy() => Stop();

    void Carry(BattleNaviIcon pin)
    {
        if (pin.IsDisposed) return;
        var place = Root.camera2d.WorldToScreen(Rect.Position);
        _pointer.Position = new Vector2(place.X, place.Y) + grip;
        pin.OnDrag(_pointer);
    }
}

/*
 * Builds a column of words, slides it in and out beside a button, and passes the text of a chosen
 * word to a callback. Setup comes first and makes the button; SetStyle then builds the items and
 * sets the resting state, and may be called again with other words. NotifyButtonClick and Hide
 * start a slide through Begin, and UpdatePerFrame drives it through Slide until _state settles at
 * Appeared or Hided. Dispose ends the button and the items together.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Short words to the others: a tab that a tap stretches, and a column of words that slides in above it.</summary>
public class BattleEmoticonMenu : Component, IUiComponent, IPerFrameUpdatableComponent, IOverAvatarUiLocator
{
    const float ItemHideOffset = -300;
    const float HidingDuration = 0.1f;
    const float AppearingDuration = 0.07f;
    const float ItemDelay = 0.03f;

    [Layout] BattleEmoticonItem? itemTemplate = null;
    [Layout] BattleEmoticonItem resultItemTemplate = null!;
    [Layout] BattleEmoticonButton buttonTemplate = null!;

    /// <summary>Where the player's own words appear.</summary>
    [Layout] SceneObject emoticonLocation = null!;

    readonly List<BattleEmoticonItem> _items = [];
    BattleEmoticonButton? _button;
    Action? _onAppearingMenu;
    Action<string>? _onClickItem;
    /// <summary>
    /// A toggle asked for in mid-slide, kept until the slide is over. It is a flag and no counter,
    /// so two taps during one slide act as one.
    /// </summary>
    bool _toggleRequested;
    Style _style;

    public enum State { Hided = 0, Appearing = 1, Appeared = 2, Hiding = 3 }

    public enum Style { None = 0, Ingame = 1, Matching = 2, Result = 3 }

    public UiRect rectTransform => Rect;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => itemTemplate == null;

    public bool isLeft => false;

    public bool stayAtFirstPosition => false;

    public Vector3 position => emoticonLocation.Placement.Position;

    public bool is3d => false;

    public int stageY => BattleUtil.UnsetCell;

    public float offsetX => 0;

    public float offsetY => 0;

    /// <summary>Seconds since the slide began.</summary>
    protected float _time { get; private set; }

    protected State _state { get; private set; }

    /// <summary>
    /// Style.None keeps UpdatePerFrame idle until SetStyle has built the words.
    /// </summary>
    public virtual void Setup(Action<string>? onClickItem, Action? onAppearingMenu)
    {
        (_style, _onClickItem, _onAppearingMenu) = (Style.None, onClickItem, onAppearingMenu);
        _button = SceneObject.Instantiate(buttonTemplate, Object);
        _button.Object.Name = "Words";
        _button.Setup(this);
    }

    /// <summary>Offers these words, and stands closed; after a battle it has no tab, and the words stand in a row.</summary>
    public void SetStyle(Style style, IEnumerable<EmoticonType> types)
    {
        Debug.Assert(_button != null, "call Setup()");
        _style = style;
        var isOpen = style == Style.Result;
        if (!isOpen) _button!.SetStyle(style == Style.Matching);
        // Closed words wait 300 units to the left of the button, which is where a slide in begins
        // and a slide out ends.
        var from = isOpen ? Vector2.Zero : _button!.rectTransform.AnchoredPosition + new Vector2(ItemHideOffset, 0);
        _state = isOpen ? State.Appeared : State.Hided;
        _button!.Object.Active = !isOpen;
        Clear();
        // The words are counted before the loop because each one's height depends on the total: of
        // three, the first stands three item heights above the button and the last one height.
        // _items.Count serves as the index, since an item is added at the end of its round.
        var offered = types.ToList();
        foreach (var type in offered)
        {
            var item = SceneObject.Instantiate(isOpen ? resultItemTemplate : itemTemplate!, Object);
            item.Object.Name = type.name;
            item.Object.Active = true;
            item.Setup(type.name, this, _items.Count);
            item.SetStyle(style);
            item.rectTransform.AnchoredPosition = isOpen ? new Vector2(_items.Count * item.rectTransform.Width, 0) : from + new Vector2(0, (offered.Count - _items.Count) * item.height);
            _items.Add(item);
        }
    }

    public void NotifyButtonClick()
    {
        if (_state is State.Appearing or State.Hiding) _toggleRequested = true;
        else Begin(_state == State.Hided ? State.Appearing : State.Hiding);
    }

    public void NotifyPointerClick(int index) => _onClickItem?.Invoke(_items[index].text);

    public void Hide()
    {
        // While the words are still appearing this leaves a request, so they come in fully before
        // they go out.
        if (_state is State.Appearing or State.Appeared) NotifyButtonClick();
    }

    public virtual void UpdatePerFrame(float deltaTime)
    {
        if (_style == Style.None) return;
        _button?.UpdatePerFrame(_state, _time);
        if (_state == State.Appearing) Slide(deltaTime, AppearingDuration, -ItemHideOffset, State.Appeared);
        else if (_state == State.Hiding) Slide(deltaTime, HidingDuration, ItemHideOffset, State.Hided);
    }

    public void Dispose()
    {
        // IsDisposed reads this field, so clearing it marks the menu as disposed.
        itemTemplate = null;
        _button?.Dispose();
        _button = null;
        Clear();
        _onClickItem = null;
        GC.SuppressFinalize(this);
    }

    public void SetOverridePositionRelative(Vector3? position) => throw new NotImplementedException();

    /// <summary>The lowest word goes first.</summary>
    void Slide(float deltaTime, float duration, float way, State then)
    {
        _time += deltaTime;
        // Both ways are measured from the button. With the button at X 20, opening runs from -280
        // to an end of 20, and closing from 20 to an end of -280.
        var shown = _button!.rectTransform.AnchoredPosition.X;
        var end = way > 0 ? shown : shown + way;
        var isOver = _time >= duration + ItemDelay * _items.Count;
        for (var i = 0; i < _items.Count; i++)
        {
            // With four words opening, the last starts after 0.03 seconds and the first after
            // 0.12; each takes 0.07, so the slide is over at 0.19.
            var part = Math.Clamp((_time - ItemDelay * (_items.Count - i)) / duration, 0, 1);
            _items[i].SetX(isOver ? end : end - way * (1 - part));
        }
        if (!isOver) return;
        // Begin also clears the request; otherwise the menu would go on opening and closing by
        // itself.
        if (_toggleRequested) Begin(then == State.Appeared ? State.Hiding : State.Appearing);
        else (_state, _time) = (then, 0);
    }

    void Begin(State state)
    {
        (_time, _state, _toggleRequested) = (0, state, false);
        if (state == State.Appearing) _onAppearingMenu?.Invoke();
    }

    void Clear()
    {
        foreach (var item in _items)
        {
            item.Dispose();
            item.Object.Destroy();
        }
        _items.Clear();
    }
}

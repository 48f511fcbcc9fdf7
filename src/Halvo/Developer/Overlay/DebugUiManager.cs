/*
 * Feeds the engine's pointer events to a tree of DebugUiControl and has the tree drawn through a
 * DebugPrimitiveRenderer2D. The pointer callbacks do little more than record state in one shared
 * Input, in the renderer's reference coordinates. UpdatePerFrame then hands that state to the
 * tree, updates it and draws it. Initialize has to come before Add, Remove and UpdatePerFrame, and
 * Dispose lets go of the tree, the input and the renderer.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// The root of the developers' windows. It takes the touches that are meant for their controls and lets all others through to the game.
/// Its owner updates it once a frame, and then the renderer.
/// </summary>
public sealed class DebugUiManager : Graphic, IHitFilter, IPointerClick, IPointerDown, IPointerUp, IBeginDrag, IDrag, IPerFrameUpdatableComponent
{
    DebugUiControl? _root;
    Input? _input;
    DebugPrimitiveRenderer2D? _renderer;

    /// <summary>Holds all that was added.</summary>
    public DebugUiControl? root => _root;

    public bool inputEnabled { get; set; }

    public bool hasInitialized => _renderer != null;

    public DebugPrimitiveRenderer2D primitiveRenderer => _renderer!;

    public bool isDragging => _input?.draggedControl != null;

    public Vector2 pointerPosition => _input == null ? default : new Vector2(_input.pointerX, _input.pointerY);

    /// <summary>
    /// Needs Initialize first: pointerPosition answers with zero without it, but the conversion
    /// reads the renderer.
    /// </summary>
    public Vector2 enginePointerPosition
    {
        get
        {
            var (x, y) = (pointerPosition.X, pointerPosition.Y);
            ConvertCoordToEngineScreen(ref x, ref y);
            return new Vector2(x, y);
        }
    }

    public SceneObject sceneObject => Object;

    /// <summary>
    /// Also true before Initialize, because the root is created there.
    /// </summary>
    public bool IsDisposed => _root == null;

    /// <summary>Begins with an empty tree.</summary>
    public void Initialize(DebugPrimitiveRenderer2D renderer) => (_renderer, _root, _input, inputEnabled) = (renderer, new DebugUiControl(""), new Input(), true);

    /// <summary>On top of what is there.</summary>
    public void Add(DebugUiControl control, float offsetX, float offsetY) => _root!.AddChild(control, offsetX, offsetY);

    public void Remove(DebugUiControl control) => _root!.RemoveChild(control);

    public void RemoveAll() => _root?.RemoveAllChild();

    public void UpdatePerFrame(float deltaTime)
    {
        Debug.Assert(_renderer != null, "call Initialize()");
        if (_renderer == null || _root == null || _input == null) return;
        // Forgets the taker of the last frame, so that onEventConsume at the end fires only for an
        // event taken in this one.
        _input.eventConsumer = null;
        // Events go through the tree before the two "just" flags are cleared, so a click or a drag
        // start lasts for one pass. The pressed state and the position stay until a pointer event
        // changes them.
        _root.UpdateEventRecursive(0, 0, _input, true);
        (_input.hasJustClicked, _input.hasJustDragStarted) = (false, false);
        _root.UpdateRecursive();
        _root.DrawRecursive(0, 0, _renderer);
        if (_input.draggedControl is { } dragged) DrawDragMark(dragged);
        _input.eventConsumer?.onEventConsume?.Invoke();
    }

    /// <summary>
    /// The engine counts y from the bottom, the controls from the top. With a reference height of
    /// 1000 on a screen 2000 high, y = 1500 becomes 1000 - 1000 * 1500 / 2000 = 250.
    /// </summary>
    public void ConvertCoordFromEngineScreen(ref float x, ref float y)
    {
        Debug.Assert(_renderer != null, "call SetRenderer()");
        (x, y) = (_renderer!.referenceScreenWidth * x / Screen.Width, _renderer.referenceScreenHeight - _renderer.referenceScreenHeight * y / Screen.Height);
    }

    /// <summary>
    /// The inverse of ConvertCoordFromEngineScreen: with the same heights, 250 becomes 2000 - 2000
    /// * 250 / 1000 = 1500.
    /// </summary>
    public void ConvertCoordToEngineScreen(ref float x, ref float y)
    {
        Debug.Assert(_renderer != null, "call SetRenderer()");
        (x, y) = (Screen.Width * x / _renderer!.referenceScreenWidth, Screen.Height - Screen.Height * y / _renderer.referenceScreenHeight);
    }

    /// <summary>
    /// The renderer is only let go here; disposing it is left to whoever passed it in.
    /// </summary>
    public void Dispose() => (_root, _input, _renderer) = (null, null, null);

    /// <summary>While something is dragged, every touch is ours.</summary>
    bool IHitFilter.Accepts(Vector2 point, Camera? camera)
    {
        if (_renderer == null || _input == null || !inputEnabled) return false;
        if (_input.draggedControl != null) return true;
        var (x, y) = (point.X, point.Y);
        ConvertCoordFromEngineScreen(ref x, ref y);
        // A miss also resets the pointer to released and far outside, so the next event pass does
        // not find it where the last touch was.
        if (_root!.RaycastRecursive(0, 0, x, y)) return true;
        (_input.isPointerDown, _input.pointerX, _input.pointerY) = (false, float.MinValue, float.MinValue);
        return false;
    }

    void IPointerDown.OnPointerDown(Pointer pointer)
    {
        if (Follow(pointer) is { } input) input.isPointerDown = true;
    }

    void IBeginDrag.OnBeginDrag(Pointer pointer)
    {
        if (Follow(pointer) is { } input) (input.isPointerDown, input.hasJustDragStarted) = (true, true);
    }

    void IDrag.OnDrag(Pointer pointer)
    {
        if (Follow(pointer) is { } input) input.isPointerDown = true;
    }

    void IPointerUp.OnPointerUp(Pointer pointer)
    {
        if (Follow(pointer) is not { } input) return;
        input.isPointerDown = false;
        // The drag is cleared before the callback runs, so onDragEnd already sees isDragging as
        // false.
        var dragged = input.draggedControl;
        input.draggedControl = null;
        dragged?.onDragEnd?.Invoke();
    }

    void IPointerClick.OnPointerClick(Pointer pointer)
    {
        if (Follow(pointer) is { } input) input.hasJustClicked = true;
    }

    /// <summary>
    /// Adds no mesh of its own, since the controls are drawn by the renderer.
    /// </summary>
    protected override void BuildMesh(MeshBuilder mesh) { }

    /// <summary>
    /// Records where the pointer is and gives the input to change, or null before Initialize and
    /// after Dispose, which turns the callbacks into no-ops.
    /// </summary>
    Input? Follow(Pointer pointer)
    {
        if (_renderer == null || _input == null) return null;
        var (x, y) = (pointer.Position.X, pointer.Position.Y);
        ConvertCoordFromEngineScreen(ref x, ref y);
        (_input.pointerX, _input.pointerY) = (x, y);
        return _input;
    }

    void DrawDragMark(DebugUiControl dragged)
    {
        // The tip is at the pointer and the body above it: at (200, 300) with size 100 the other
        // corners are (150, 200) and (250, 200).
        var (x, y, size) = (_input!.pointerX, _input.pointerY, dragged.dragMarkSize);
        _renderer!.color = dragged.dragMarkColor;
        _renderer.AddTriangle(x, y, x - size / 2, y - size, x + size / 2, y - size);
        _renderer.color = Color32.White;
        _renderer.AddTriangleFrame(x, y, x - size / 2, y - size, x + size / 2, y - size, size / 8);
        if (dragged.dragMarkLetter == '\0') return;
        _renderer.color = dragged.dragMarkLetterColor;
        _renderer.AddText(dragged.dragMarkLetter.ToString(), size / 2, x - size / 4, y - size, size, size, DebugPrimitiveRenderer.Alignment.Left, false);
    }

    /// <summary>What the pointer has done since the last frame.</summary>
    public sealed class Input
    {
        public float pointerX { get; set; }

        public float pointerY { get; set; }

        public bool isPointerDown { get; set; }

        public DebugUiControl? draggedControl { get; set; }

        public bool hasJustClicked { get; set; }

        public bool hasJustDragStarted { get; set; }

        /// <summary>At most one control in each frame.</summary>
        public DebugUiControl? eventConsumer { get; set; }
    }
}

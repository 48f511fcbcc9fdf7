/*
 * Walks the control tree for enabling, pointer events, hit tests, updates and drawing. Positions
 * are relative to the parent, so the passes that need them hand down the sum of the offsets. In
 * the event pass the controls share one Input, whose eventConsumer is set by the first control to
 * take a click, drag or press and keeps the others from taking it too.
 */
namespace Halvo;

/// <summary>What goes through the whole tree: events from the topmost down, updates and drawing the other way.</summary>
public partial class DebugUiControl
{
    public void OnEnableRecursive()
    {
        OnEnable();
        for (var child = _firstChild; child != null; child = child._nextBrother)
            if (child._enabled) child.OnEnableRecursive();
    }

    public void UpdateEventRecursive(float offsetX, float offsetY, DebugUiManager.Input input, bool parentEnabled)
    {
        // Kept before the flags are cleared, since a drag under way depends on the last pass.
        var wasDragging = isDragging;
        (hasJustClicked, hasJustDragStarted, isPointerDown, isPointerOver, isDragging) = (false, false, false, false, false);
        (leftX, topY) = (localLeftX + offsetX, localTopY + offsetY);
        // Children of a disabled control are still visited, so that their flags from the last pass
        // are cleared.
        var isThere = parentEnabled && _enabled;
        for (var child = _lastChild; child != null; child = child._previousBrother) child.UpdateEventRecursive(leftX, topY, input, isThere);
        if (!isThere) return;
        (localPointerX, localPointerY) = (input.pointerX - offsetX, input.pointerY - offsetY);
        isPointerOver = Contains(localLeftX, localTopY, localPointerX, localPointerY);
        if (!eventEnabled) return;
        // The pointer may leave the control during a drag; the drag lasts until the pointer is
        // released.
        isDragging = wasDragging && draggable && input.isPointerDown;
        if (input.eventConsumer == null && isPointerOver) TakeEvent(input);
        // A click elsewhere, even on nothing, takes the focus away.
        if (input.hasJustClicked) hasFocus = input.eventConsumer == this && isPointerOver;
    }

    public bool RaycastRecursive(float offsetX, float offsetY, float pointerX, float pointerY)
    {
        if (!_enabled) return false;
        var (left, top) = (localLeftX + offsetX, localTopY + offsetY);
        // Children are tested even where they reach beyond their parent. The order does not
        // matter, as the answer is just yes or no.
        for (var child = _firstChild; child != null; child = child._nextBrother)
            if (child.RaycastRecursive(left, top, pointerX, pointerY)) return true;
        return eventEnabled && Contains(left, top, pointerX, pointerY);
    }

    /// <summary>A control may take itself or others away while it is updated.</summary>
    public void UpdateRecursive()
    {
        if (!_enabled) return;
        Update();
        for (var child = _firstChild; child != null;)
        {
            var next = child._nextBrother;
            child.UpdateRecursive();
            // A child that is still here leads to its present next brother, one that is gone to
            // the brother noted before. If A removes itself, B follows; if A removes B as well,
            // the rest waits for the next pass.
            child = child._parent == this ? child._nextBrother : next?._parent == this ? next : null;
        }
    }

    public void DrawRecursive(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        if (!_enabled) return;
        var (left, top) = (localLeftX + offsetX, localTopY + offsetY);
        if (backgroundEnabled)
        {
            renderer.color = backgroundColor;
            renderer.AddRectangle(left, top, width, height);
        }
        if (borderEnabled)
        {
            renderer.color = borderColor;
            renderer.AddRectangleFrame(left, top, width, height, borderWidth);
        }
        // Draw gets the parent's offset and adds its own position, while children get the sum.
        // They come last and so cover this control.
        Draw(offsetX, offsetY, renderer);
        for (var child = _firstChild; child != null; child = child._nextBrother) child.DrawRecursive(left, top, renderer);
    }

    void TakeEvent(DebugUiManager.Input input)
    {
        if (input.hasJustClicked) (input.eventConsumer, hasJustClicked) = (this, true);
        if (draggable && input.hasJustDragStarted)
        {
            (isDragging, hasJustDragStarted, input.eventConsumer, input.draggedControl) = (true, true, this, this);
            onDragStart?.Invoke();
        }
        if (input.isPointerDown) (input.eventConsumer, isPointerDown) = (this, true);
    }

    /// <summary>
    /// The right and bottom edges are outside, so neighbours never share a point. After Destroy the
    /// values are NaN and no point is inside.
    /// </summary>
    bool Contains(float left, float top, float x, float y) => x >= left && x < left + width && y >= top && y < top + height;
}

/*
 * Keeps a control's children in a doubly linked list, whose order is also the drawing order: the
 * first child lies at the bottom, the last on top. Adding links a child at the tail; reordering
 * unlinks it and links it again at one end. Removing unlinks it, disposes it and then destroys it
 * with its own children.
 */
using System.Collections.Generic;

namespace Halvo;

public partial class DebugUiControl
{
    const string NotMyChild = "それは樸の子じゃないよ!";

    DebugUiControl? _previousBrother, _nextBrother, _firstChild, _lastChild, _parent;

    /// <summary>The child must not have a parent.</summary>
    public virtual void AddChild(DebugUiControl child, float offsetX, float offsetY)
    {
        (child.localLeftX, child.localTopY) = (child.localLeftX + offsetX, child.localTopY + offsetY);
        child._parent = this;
        LinkChildToTail(child);
    }

    /// <summary>With all that it holds, for ever.</summary>
    public virtual void RemoveChild(DebugUiControl child) => RemoveChildNow(child);

    /// <summary>A child may take brothers with it.</summary>
    public void RemoveAllChild()
    {
        while (_firstChild is { } child) RemoveChildNow(child);
    }

    /// <summary>For one that has been detached.</summary>
    public void Destroy()
    {
        // Comes first, so that the children are disposed before this control loses its own place
        // and size.
        RemoveAllChild();
        (_parent, _previousBrother, _nextBrother, _enabled) = (null, null, null, false);
        (localLeftX, localTopY, width, height) = (float.NaN, float.NaN, float.NaN, float.NaN);
    }

    public void SetAsLastSibling() => _parent?.SetAsLastChild(this);

    public void SetAsFirstSibling() => _parent?.SetAsFirstChild(this);

    public void SetAsLastChild(DebugUiControl child)
    {
        // UnlinkChild leaves _parent as it is, so linking again is enough.
        if (UnlinkChild(child)) LinkChildToTail(child);
    }

    public void SetAsFirstChild(DebugUiControl child)
    {
        if (UnlinkChild(child)) LinkChildToHead(child);
    }

    /// <summary>Ends when the child that was given last has been taken away.</summary>
    public IEnumerable<DebugUiControl> EnumerateChildren()
    {
        // The link is read after the caller comes back, and UnlinkChild has by then cleared it for
        // a child taken away.
        for (var child = _firstChild; child != null; child = child._nextBrother) yield return child;
    }

    void RemoveChildNow(DebugUiControl child)
    {
        // Unlinked before Dispose, so that RemoveAllChild, which reads _firstChild anew each time,
        // moves on.
        if (!UnlinkChild(child)) return;
        child.Dispose();
        child.Destroy();
    }

    void LinkChildToTail(DebugUiControl child)
    {
        (child._previousBrother, child._nextBrother) = (_lastChild, null);
        // In an empty list the child becomes both ends.
        if (_lastChild == null) _firstChild = child;
        else _lastChild._nextBrother = child;
        _lastChild = child;
    }

    void LinkChildToHead(DebugUiControl child)
    {
        (child._previousBrother, child._nextBrother) = (null, _firstChild);
        if (_firstChild == null) _lastChild = child;
        else _firstChild._previousBrother = child;
        _firstChild = child;
    }

    bool UnlinkChild(DebugUiControl child)
    {
        Debug.Assert(child._parent == this, NotMyChild);
        // A control with another parent is refused before any link changes, so both lists stay
        // whole.
        if (child._parent != this) return false;
        // No previous brother means that the child was the head, so the head moves on; the tail is
        // handled likewise below. Taking B out of A, B, C links A and C to each other, and taking
        // out an only child leaves both ends null.
        if (child._previousBrother == null) _firstChild = child._nextBrother;
        else child._previousBrother._nextBrother = child._nextBrother;
        if (child._nextBrother == null) _lastChild = child._previousBrother;
        else child._nextBrother._previousBrother = child._previousBrother;
        (child._previousBrother, child._nextBrother) = (null, null);
        return true;
    }
}

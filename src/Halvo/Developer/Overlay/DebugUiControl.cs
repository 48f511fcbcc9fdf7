using System;
using Engine;

namespace Halvo;

/// <summary>
/// A box of the developers' windows, placed from the upper left corner of its parent. By itself it shows nothing and holds others.
/// Later children lie on top of earlier ones.
/// </summary>
public partial class DebugUiControl(string name) : IDisposable
{
    bool _enabled = true;

    public string name { get; set; } = name;

    public Action? onDragStart { get; set; }

    public Action? onDragEnd { get; set; }

    /// <summary>At the end of a frame whose event this control took.</summary>
    public Action? onEventConsume { get; set; }

    public bool draggable { get; set; }

    /// <summary>Takes touches.</summary>
    public bool eventEnabled { get; set; }

    public bool borderEnabled { get; set; }

    public bool backgroundEnabled { get; set; }

    public Color32 backgroundColor { get; set; } = new(0, 0, 0, 128);

    public Color32 borderColor { get; set; } = new(255, 255, 255, 128);

    /// <summary>Also the distance between neighbours.</summary>
    public float borderWidth { get; set; } = 2;

    public Color32 dragMarkColor { get; set; } = new(255, 0, 0, 192);

    public float dragMarkSize { get; set; } = 100;

    /// <summary>'\0' for none.</summary>
    public char dragMarkLetter { get; set; } = '↓';

    public Color32 dragMarkLetterColor { get; set; } = Color32.White;

    public float localLeftX { get; set; }

    public float localTopY { get; set; }

    public float width { get; set; }

    public float height { get; set; }

    /// <summary>On the screen, as of the last frame.</summary>
    public float leftX { get; private set; }

    public float topY { get; private set; }

    /// <summary>From the parent's corner.</summary>
    public float localPointerX { get; private set; }

    public float localPointerY { get; private set; }

    public float pointerX => localPointerX - localLeftX + leftX;

    public float pointerY => localPointerY - localTopY + topY;

    public bool hasJustClicked { get; private set; }

    public bool hasJustDragStarted { get; private set; }

    /// <summary>The last click was for this control.</summary>
    public bool hasFocus { get; private set; }

    public bool isPointerDown { get; private set; }

    public bool isPointerOver { get; private set; }

    public bool isDragging { get; private set; }

    /// <summary>Off: neither this control nor what it holds is there.</summary>
    public bool enabled
    {
        get => _enabled;
        set
        {
            var wasEnabled = _enabled;
            _enabled = value;
            if (value && !wasEnabled) OnEnableRecursive();
        }
    }

    /// <summary>It and all that hold it are there.</summary>
    public bool isShown => _enabled && _parent is not { isShown: false };

    /// <summary>Gives what it was before.</summary>
    public bool ToggleEnabled()
    {
        enabled = !enabled;
        return !enabled;
    }

    public void SetLocalPosition(float localLeftX, float localTopY) => (this.localLeftX, this.localTopY) = (localLeftX, localTopY);

    public void SetSize(float width, float height) => (this.width, this.height) = (width, height);

    /// <summary>As large as the children that are there need it.</summary>
    public virtual void AdjustSize()
    {
        (width, height) = (0, 0);
        for (var child = _firstChild; child != null; child = child._nextBrother)
            if (child._enabled) (width, height) = (MathF.Max(width, child.localLeftX + child.width), MathF.Max(height, child.localTopY + child.height));
        if (borderEnabled) (width, height) = (width + 2 * borderWidth, height + 2 * borderWidth);
    }

    /// <summary>It has left its tree for ever.</summary>
    public virtual void Dispose() => GC.SuppressFinalize(this);

    protected virtual void OnEnable() { }

    protected virtual void Update() { }

    /// <param name="offsetX">Of the parent's corner on the screen.</param>
    protected virtual void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer) { }
}

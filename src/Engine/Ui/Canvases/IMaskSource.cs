namespace Engine;

/// <summary>A component that cuts off what lies below it.</summary>
interface IMaskSource
{
    DrawMask Mask { get; }

    /// <summary>Follows the rectangle; called once a frame.</summary>
    void UpdateMask();
}

namespace Engine;

/// <summary>
/// What a component says about the size of its rectangle. Below 0 = no opinion. Heights are asked when the width is final.
/// The largest answer of an object's components counts; a <see cref="LayoutElement"/> overrules the others.
/// </summary>
public interface ILayoutSize
{
    float MinWidth => -1;

    float MinHeight => -1;

    float PreferredWidth { get; }

    float PreferredHeight { get; }
}

using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>The costly part of an entry: pictures and texts. A list lends it only to the rows in sight.</summary>
public abstract class ItemListContent : BaseScript, IReusable, IUiComponent
{
    /// <summary>Its pictures are there.</summary>
    public virtual bool isLoaded => true;

    /// <summary>Back in the pool.</summary>
    public virtual void Cleanup() { }

    /// <summary>Out of the pool.</summary>
    public virtual void Reset() { }

    public abstract void Setup(BattleItemListItemParam param);
}

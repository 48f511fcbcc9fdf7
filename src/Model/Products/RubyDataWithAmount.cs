/*
 * Lets rubies stand in a list of items without an item row, by overriding the members that would
 * read one.
 */
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's rubies, in a list of items.</summary>
public sealed class RubyDataWithAmount(int amount) : ItemDataWithAmount(null, amount)
{
    /// <summary>
    /// One bundle that holds the whole amount: for 30 rubies the reward amount is 30 * 1 = 30.
    /// </summary>
    readonly ProductDataWithAmount rubyData = new(Product.Type.Ruby, amount, 1, null);

    public override ProductDataWithAmount productDataWithAmount => rubyData;

    public override string name => rubyData.GetName();

    public override string shortExplanation => rubyData.GetExplanation();
}

/*
 * Gives the goals of four kinds of story one common row: a description and the product it rewards.
 * The concrete classes add no members; each passes itself as TRow, so MasterRow is closed over a
 * separate type for each kind.
 */
namespace Halvo.Models.Data;

public interface ChallengeMaster
{
    string description { get; }
}

/// <summary>A goal of a scenario and what reaching it for the first time gives.</summary>
public abstract class ChallengeMasterRow<TRow> : MasterRow<TRow>, ChallengeMaster, IStoryChallengeMasterData, Product
    where TRow : ChallengeMasterRow<TRow>
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public string description { get; set; }

    private ProductDataWithAmount? _productDataWithAmount;

    /// <summary>
    /// Built from the product fields on first use and then kept, so fill those fields before
    /// reading it; later changes to them do not show here.
    /// </summary>
    public ProductDataWithAmount productDataWithAmount => _productDataWithAmount ??= new(productType, productNumber, amount, null);
}

public class GameStoryChallengeMasterData : ChallengeMasterRow<GameStoryChallengeMasterData>;

public class CharacterStoryChallengeMasterData : ChallengeMasterRow<CharacterStoryChallengeMasterData>;

public class EventStoryChallengeMasterData : ChallengeMasterRow<EventStoryChallengeMasterData>;

public class FactionStoryChallengeMasterData : ChallengeMasterRow<FactionStoryChallengeMasterData>;

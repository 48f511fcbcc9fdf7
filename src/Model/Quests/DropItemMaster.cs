/*
 * Gives quest drops and enemy drops one shape, so shared code can read either.
 */
namespace Halvo.Models.Data;

public interface DropItemMaster
{
    int dropCoinMin { get; }
    int dropCoinMax { get; }
    int dropCommonSoulMin { get; }
    int dropCommonSoulMax { get; }
    int? dropItemNormalProductSeriesId { get; }
    int? dropItemRareProductSeriesId { get; }
}

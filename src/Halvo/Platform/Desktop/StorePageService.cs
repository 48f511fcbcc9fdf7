namespace Halvo;

/// <summary>The game's page in the store, on a machine where there is none: a small window says so.</summary>
public sealed class StorePageService
{
    public void ShowReviews() => PhoneWindow.Open(
        new PhoneQuestion("ストア", "この町に、ストアはありません", "星をつける場所も、ありません。\n気持ちだけ、ごちそうさまです！") { No = "" }, static _ => { });
}

using Engine;

namespace Halvo;

/// <summary>The table behind the cards: whatever happens to it is the editor's business.</summary>
public sealed class DeckEditBackground : BaseScript, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    [Layout] DeckEditController controller = null!;

    public void OnPointerDown(Pointer pointer) => controller.OnPointerDown(pointer);

    public void OnPointerUp(Pointer pointer) => controller.OnPointerUp(pointer);

    public void OnPointerClick(Pointer pointer) => controller.OnPointerClick(pointer);

    public void OnBeginDrag(Pointer pointer) => controller.OnBeginDrag(pointer);

    public void OnDrag(Pointer pointer) => controller.OnDrag(pointer);

    public void OnEndDrag(Pointer pointer) => controller.OnEndDrag(pointer);
}

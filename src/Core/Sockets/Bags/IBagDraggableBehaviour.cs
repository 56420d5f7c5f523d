namespace Framework.Extensions;

/// <summary>
/// Answers a finger that taps or carries a <see cref="Bag"/>. A subclass of the bag may use an implementation of its own.
/// </summary>
public interface IBagDraggableBehaviour
{
    /// <summary>Begins to listen to the bag's <see cref="Draggable"/>.</summary>
    void AddEventListeners();

    void RemoveEventListeners();

    void Draggable_OnPointerTap(UpInputData inputData);

    void Draggable_OnPointerDrag(DragInputData inputData);
}

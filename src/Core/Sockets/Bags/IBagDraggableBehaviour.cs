namespace Framework.Extensions;

/// <summary>Answers the finger that taps or carries a bag. A bag of a special kind may have its own way to do so.</summary>
public interface IBagDraggableBehaviour
{
    void AddEventListeners();

    void RemoveEventListeners();

    void Draggable_OnPointerTap(UpInputData inputData);

    void Draggable_OnPointerDrag(DragInputData inputData);
}

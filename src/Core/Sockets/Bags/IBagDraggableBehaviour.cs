namespace Framework.Extensions;

/// <summary>How a bag answers the finger; a special bag may bring its own.</summary>
public interface IBagDraggableBehaviour
{
    void AddEventListeners();

    void RemoveEventListeners();

    void Draggable_OnPointerTap(UpInputData inputData);

    void Draggable_OnPointerDrag(DragInputData inputData);
}

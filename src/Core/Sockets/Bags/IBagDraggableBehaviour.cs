namespace Framework.Extensions;

/// <summary>
/// Says what a <see cref="Bag"/> does when a finger taps or carries it. Bags use a <see cref="BagDraggableBehaviour"/>, unless a subclass
/// of <see cref="Bag"/> creates another.
/// </summary>
public interface IBagDraggableBehaviour
{
    /// <summary>Begins to listen to the bag's <see cref="Draggable"/>. The bag calls this when it starts.</summary>
    void AddEventListeners();

    /// <summary>Stops listening. The bag calls this when it is destroyed.</summary>
    void RemoveEventListeners();

    /// <summary>Answers a tap on the bag.</summary>
    void Draggable_OnPointerTap(UpInputData inputData);

    /// <summary>Answers a finger that moves while it holds the bag.</summary>
    void Draggable_OnPointerDrag(DragInputData inputData);
}

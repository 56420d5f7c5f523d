namespace Framework.Extensions;

/// <summary>
/// Opens or closes a bag when a finger taps it. Bags with <see cref="Bag.autoCloseWhenMoved"/> also close when a finger carries them.
/// </summary>
public class BagDraggableBehaviour(Draggable draggable, Bag bag) : IBagDraggableBehaviour
{
    protected readonly Draggable _draggable = draggable;
    protected readonly Bag _bag = bag;

    public virtual void AddEventListeners()
    {
        _draggable.onPointerTap += Draggable_OnPointerTap;
        _draggable.onPointerDrag += Draggable_OnPointerDrag;
    }

    public virtual void RemoveEventListeners()
    {
        _draggable.onPointerTap -= Draggable_OnPointerTap;
        _draggable.onPointerDrag -= Draggable_OnPointerDrag;
    }

    public virtual void Draggable_OnPointerTap(UpInputData inputData)
    {
        if (_bag.IsOpen) _bag.CloseBag();
        else _bag.OpenBag();
    }

    public virtual void Draggable_OnPointerDrag(DragInputData inputData)
    {
        if (_bag.autoCloseWhenMoved && _bag.IsOpen) _bag.CloseBag();
    }
}

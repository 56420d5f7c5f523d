namespace Framework.Extensions;

/// <summary>Opens or closes a bag when a finger taps it, and closes some bags when a finger carries them.</summary>
public class BagDraggableBehaviour : IBagDraggableBehaviour
{
    protected readonly Draggable _draggable;
    protected readonly Bag _bag;

    public BagDraggableBehaviour(Draggable draggable, Bag bag)
    {
        _draggable = draggable;
        _bag = bag;
        AddEventListeners();
    }

    public virtual void AddEventListeners()
    {
        if (_draggable == null) return;
        _draggable.onPointerTap += Draggable_OnPointerTap;
        _draggable.onPointerDrag += Draggable_OnPointerDrag;
    }

    public virtual void RemoveEventListeners()
    {
        if (_draggable == null) return;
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

namespace Framework.Core;

/// <summary>
/// Raises an event when a thing is tapped while it lies wholly on its surface, and another one when a finger picks the thing up. By these,
/// a towel spreads out where it has room, and folds again.
/// </summary>
[Saved]
public class DraggablePointerTapOnColliderEventHandler : DraggableInsideColliderChecker
{
    public FrameworkEvent Tapped = new();
    public bool toggleColliderToTest = true; // whether colliderToTest is on only from a tap to the next drag
    public FrameworkEvent LeftCollider = new();

    public event Action? OnTapped;
    public event Action? OnLeftCollider;

    protected override void Start()
    {
        base.Start();
        SwitchTestedCollider(isActive: false);
        draggable?.onPointerTap += Draggable_OnTapped;
        draggable?.onPointerMoved += Draggable_OnLeft;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        draggable?.onPointerTap -= Draggable_OnTapped;
        draggable?.onPointerMoved -= Draggable_OnLeft;
    }

    private void Draggable_OnTapped(UpInputData inputData)
    {
        SwitchTestedCollider(isActive: true);
        if (!CheckIfInsideOrOnCollider()) return;
        EventPair.Raise(OnTapped, Tapped);
    }

    private void Draggable_OnLeft(DragInputData inputData)
    {
        EventPair.Raise(OnLeftCollider, LeftCollider);
        SwitchTestedCollider(isActive: false);
    }

    private void SwitchTestedCollider(bool isActive)
    {
        if (toggleColliderToTest) colliderToTest.OrNone()?.GameObject.IsActiveSelf = isActive;
    }
}

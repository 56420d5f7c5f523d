namespace Framework.Core;

/// <summary>
/// Raises an event when a thing is tapped while it lies wholly on its surface, and another one when a finger picks the thing up. By these,
/// a towel spreads out where it has room, and folds again.
/// </summary>
[Saved]
public class DraggablePointerTapOnColliderEventHandler : DraggableInsideColliderChecker
{
    /// <summary>The thing was tapped while it lay wholly on its surface.</summary>
    public FrameworkEvent Tapped = new();

    public bool toggleColliderToTest = true; // whether colliderToTest is on only from a tap until the next drag; it is tested in any case

    /// <summary>A finger has picked the thing up, wherever it lay.</summary>
    public FrameworkEvent LeftCollider = new();

    /// <inheritdoc cref="Tapped"/>
    public event Action? OnTapped;

    /// <inheritdoc cref="LeftCollider"/>
    public event Action? OnLeftCollider;

    protected override void Start()
    {
        base.Start();
        SwitchTestedCollider(isActive: false);
        draggable?.onPointerTap += Draggable_OnTapped;
        draggable?.onPointerMoved += Draggable_OnDragBegun;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        draggable?.onPointerTap -= Draggable_OnTapped;
        draggable?.onPointerMoved -= Draggable_OnDragBegun;
    }

    private void Draggable_OnTapped(UpInputData inputData)
    {
        SwitchTestedCollider(isActive: true);
        if (CheckIfInsideOrOnCollider()) EventPair.Raise(OnTapped, Tapped);
    }

    private void Draggable_OnDragBegun(DragInputData inputData)
    {
        EventPair.Raise(OnLeftCollider, LeftCollider);
        SwitchTestedCollider(isActive: false);
    }

    private void SwitchTestedCollider(bool isActive)
    {
        if (toggleColliderToTest) colliderToTest.OrNone()?.GameObject.IsActiveSelf = isActive;
    }
}

namespace Framework.Core;

/// <summary>Unrolls a towel when it is tapped and has room enough on its mat, and rolls it up when a finger picks it up.</summary>
[Saved]
public class DraggablePointerTapOnColliderEventHandler : DraggableInsideColliderChecker
{
    public FrameworkEvent Tapped = new();
    public bool toggleColliderToTest = true; // whether colliderToTest is switched on only from a tap to the next drag
    public FrameworkEvent LeftCollider = new();

    public event Action? OnTapped;
    public event Action? OnLeftCollider;

    protected override void Start()
    {
        base.Start();
        ToggleColliderToTest(false);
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
        ToggleColliderToTest(true);
        if (!CheckIfInsideOrOnCollider()) return;
        EventPair.Raise(OnTapped, Tapped);
    }

    private void Draggable_OnLeft(DragInputData inputData)
    {
        EventPair.Raise(OnLeftCollider, LeftCollider);
        ToggleColliderToTest(false);
    }

    private void ToggleColliderToTest(bool isActive)
    {
        if (toggleColliderToTest) colliderToTest.OrNone()?.GameObject.IsActiveSelf = isActive;
    }
}

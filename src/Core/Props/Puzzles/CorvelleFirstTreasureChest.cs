using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A chest below the floor. A tap on the carpet rolls that away and raises the chest, whose lid opens while its lock is solved;
/// another tap hides it again, and sets a new code.
/// </summary>
public class CorvelleFirstTreasureChest : Prop
{
    private const int ROLLED_AWAY = 3; // the step of the carpet's sequence with which it rolls back

    public EventSequencer carpetSequencer = null!;
    public Clickable carpetClickable = null!;
    public Vector2 chestYPos; // the chest's local height when lowered, and when raised
    public Transform chest = null!;
    public ActionGameObjectAnimator chestDoorAnimator = null!;
    public Clickable chestDoorClickable = null!;
    // Where a finger feels the carpet: rolled up, and lying.
    public BoxCollider2D openedBc2d = null!;
    public BoxCollider2D closedBc2d = null!;
    public bool isOpened;
    public CorvelleFirstCodedCabinet codeBar = null!;

    private readonly ActionModuleTransformPosition chestMover = new();
    private readonly ActionBasicProperty actionBasicProperty =
        new(duration: 1, inDelay: 0, outDelay: -1) { inEase = EaseType.BackOut, outEase = EaseType.BackOut };

    private bool IsMoving => carpetSequencer.isPlaying || chestMover.tweenStartTime != 0 || chestDoorAnimator.IsRunning;

    // All parts come back as they were saved, while it starts afresh.
    protected override void WhenCreated()
    {
        carpetSequencer.current = isOpened ? ROLLED_AWAY : 0;
        carpetSequencer.isPlaying = false;
        chestDoorAnimator.ResetAnimation(updateVisualState: true);
        chest.LocalY = isOpened ? chestYPos.Y : chestYPos.X;
        TakeTouches();
    }

    protected override void Start()
    {
        codeBar = GetComponentBelow<CorvelleFirstCodedCabinet>()!;
        WhenTapped(carpetClickable, CarpetClickable_onPointerTap);
        WhenTapped(chestDoorClickable, ChestClickable_onPointerTap);
        chestMover.type = ActionModule.PosRotType.Local;
        chestMover.offset = new Vector2(chest.LocalX, chestYPos.Y);
        chestMover.origin = new Vector2(chest.LocalX, chestYPos.X);
    }

    /// <summary>The carpet is out of the way, and the chest rises.</summary>
    public void CarpetOpened()
    {
        TakeTouches();
        chestMover.Execute(chest, actionBasicProperty);
    }

    public void OpenChest() => chestDoorAnimator.Execute();

    private void ChestClickable_onPointerTap()
    {
        if (codeBar.unlocked) chestDoorAnimator.ExecuteRevert();
    }

    private void CarpetClickable_onPointerTap()
    {
        if (IsMoving) return;
        isOpened = carpetSequencer.current == 0;
        if (isOpened)
        {
            carpetSequencer.Play(rewind: true);
            return;
        }
        codeBar.ResetCodeBar();
        openedBc2d.IsEnabled = chestDoorClickable.clickableCollider.IsEnabled = false;
        chestMover.OnRevertEnd += HandleChestMoverEnded;
        chestMover.Revert(chest, actionBasicProperty);
        if (chestDoorAnimator.direction < 0) chestDoorAnimator.Revert(); // else it is shut already
    }

    private void HandleChestMoverEnded()
    {
        chestMover.OnRevertEnd -= HandleChestMoverEnded;
        TakeTouches();
        carpetSequencer.Play(rewind: true);
    }

    private void TakeTouches()
    {
        openedBc2d.IsEnabled = isOpened;
        closedBc2d.IsEnabled = !isOpened;
        chestDoorClickable.clickableCollider.IsEnabled = isOpened; // or it would be felt through the floor
    }
}

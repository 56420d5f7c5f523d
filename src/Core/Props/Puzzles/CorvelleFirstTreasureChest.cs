using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A treasure chest below the floor, hidden by a carpet. A tap on the carpet rolls it away and raises the chest. A tap on the chest opens
/// or shuts its lid, once its lock is solved (<see cref="CorvelleFirstCodedCabinet"/>). Another tap on the carpet hides the chest again,
/// and gives the lock a new code.
/// </summary>
public class CorvelleFirstTreasureChest : Prop
{
    // Steps of the carpet's sequence, which content adds.
    private const int ROLLING_AWAY = 0; // the next steps call CarpetOpened, and stop the sequence
    private const int ROLLING_BACK = 3;

    public EventSequencer carpetSequencer = null!;
    public Clickable carpetClickable = null!;
    public Vector2 chestYPos; // units: x is the height of the lowered chest, y that of the raised one
    public Transform chest = null!;
    public ActionGameObjectAnimator chestDoorAnimator = null!; // the lid
    public Clickable chestDoorClickable = null!;

    // Where a finger can touch the carpet: while it is rolled up, and while it lies on the floor.
    public BoxCollider2D openedBc2d = null!;
    public BoxCollider2D closedBc2d = null!;

    public bool isOpened; // whether the carpet is rolled up
    public CorvelleFirstCodedCabinet codeBar = null!; // the lock

    private readonly ActionModuleTransformPosition _chestMover = new();
    private readonly ActionBasicProperty _chestMovement =
        new(duration: 1, inDelay: 0, outDelay: 0) { inEase = EaseType.BackOut, outEase = EaseType.BackOut };

    private bool IsMoving => carpetSequencer.isPlaying || IsChestMoving || chestDoorAnimator.IsRunning;

    private bool IsChestMoving => _chestMover.tweenProgress >= 0;

    private bool IsLidOpen => chestDoorAnimator.currentIndex > 0; // the first picture shows the shut lid

    // The carpet, the chest and the lid are loaded as they were saved. But this component isn't saved, so each visit begins as content has
    // set isOpened, which is with a hidden chest.
    protected override void WhenCreated()
    {
        carpetSequencer.GoTo(isOpened ? ROLLING_BACK : ROLLING_AWAY);
        carpetSequencer.isPlaying = false;
        chestDoorAnimator.ResetAnimation(updateVisualState: true);
        chest.LocalY = isOpened ? chestYPos.Y : chestYPos.X;
        UpdateTouchAreas();
    }

    protected override void Start()
    {
        codeBar = GetComponentBelow<CorvelleFirstCodedCabinet>()!;
        WhenTapped(carpetClickable, CarpetClickable_onPointerTap);
        WhenTapped(chestDoorClickable, ChestClickable_onPointerTap);
        _chestMover.type = ActionModule.PosRotType.Local;
        _chestMover.offset = new Vector2(chest.LocalX, chestYPos.Y);
        _chestMover.origin = new Vector2(chest.LocalX, chestYPos.X);
        _chestMover.OnRevertEnd += RollCarpetBack;
    }

    /// <summary>Raises the chest. The carpet calls this when it has rolled away.</summary>
    public void CarpetOpened()
    {
        UpdateTouchAreas();
        _chestMover.Execute(chest, _chestMovement);
    }

    /// <summary>Opens the lid.</summary>
    public void OpenChest() => chestDoorAnimator.Execute();

    private void ChestClickable_onPointerTap()
    {
        if (codeBar.unlocked) chestDoorAnimator.ExecuteRevert(); // opens a shut lid, and shuts an open one
    }

    private void CarpetClickable_onPointerTap()
    {
        if (IsMoving) return;
        isOpened = carpetSequencer.current == ROLLING_AWAY; // the carpet still lies on the floor
        if (isOpened) PlayNextCarpetSteps();
        else LowerChest();
    }

    /// <summary>Lowers the chest. The carpet rolls back once the chest is down.</summary>
    private void LowerChest()
    {
        codeBar.ResetCodeBar();
        chestDoorClickable.clickableCollider.IsEnabled = false; // nobody can open the lid on the way down
        openedBc2d.IsEnabled = false;
        _chestMover.Revert(chest, _chestMovement);
        if (IsLidOpen) chestDoorAnimator.Revert();
    }

    private void RollCarpetBack()
    {
        UpdateTouchAreas();
        PlayNextCarpetSteps();
    }

    /// <summary>Rolls the carpet away if it lies on the floor, and back if it is rolled up.</summary>
    private void PlayNextCarpetSteps() => carpetSequencer.Play(rewind: true);

    private void UpdateTouchAreas()
    {
        openedBc2d.IsEnabled = isOpened;
        closedBc2d.IsEnabled = !isOpened;
        chestDoorClickable.clickableCollider.IsEnabled = isOpened; // or a finger would touch the chest through the floor
    }
}

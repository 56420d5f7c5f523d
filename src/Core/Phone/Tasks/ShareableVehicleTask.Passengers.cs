using Framework.Actions;
using Framework.Extensions;

namespace Framework.Core;

// Doors, and who gets in and out.
public abstract partial class ShareableVehicleTask
{
    private const float LOOKS_ASIDE_FOR = 1; // seconds

    /// <summary>Leaves once the strip of people is shut, whose camera looks elsewhere.</summary>
    public override void StartLeaveTheSceneProcess()
    {
        if (HideCharacterMenu()) CallLater(nameof(LeaveScene), WAIT_IF_CHAR_MENU_OPENED);
        else LeaveScene();
    }

    public override void SetupForLeavingScene()
    {
        base.SetupForLeavingScene();
        foreach (CharacterController passenger in GetComponentsBelow<CharacterController>())
            passenger.EnableEmotionsMenu(); // which shuts it: an open ring of moods would stay behind
    }

    /// <summary>Whether it was open.</summary>
    protected static bool HideCharacterMenu()
    {
        if (ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone() is not { isOpen: true } strip) return false;
        strip.HideInstant(force: true);
        return true;
    }

    /// <summary>It will stop in the middle of the view, which moves on with it if another vehicle stands there.</summary>
    protected void StopInView()
    {
        if (Camera.Main is not { } camera) return;
        gotoPositionX = Kerb.FindSpot(this, camera.Transform.X, Street);
        if (gotoPositionX != camera.Transform.X)
            roomManager!.GameCameraController.TweenCamera(gotoPositionX, sendEvents: true, LOOKS_ASIDE_FOR);
    }

    protected static void Open(ActionBase? door) => door.OrNone()?.Execute();

    /// <summary>
    /// Leaves a shut door alone, which would otherwise swing open and shut. One that a finger has just touched opens first.
    /// </summary>
    protected internal static void Shut(ActionBase? door)
    {
        if (door.OrNone() is ActionBaseAnimator { IsRunning: true, direction: > 0 } opening) opening.OnAnimationEnd += SwingBack;
        else if (IsOpen(door)) door!.Revert();
    }

    private static void SwingBack(object door, int index, int length)
    {
        var opened = (ActionBaseAnimator)door;
        opened.OnAnimationEnd -= SwingBack;
        opened.Revert();
    }

    protected static bool IsOpen(ActionBase? door) =>
        door is ActionBaseAnimator swing ? swing != null && swing.currentIndex > 0 : door.OrNone()?.isOn == true;

    /// <summary>What a finger taps to open and shut them.</summary>
    protected static Clickable[] HandlesOf(ActionBaseAnimator[] doors) =>
        [.. doors.Select(door => door.GetComponent<Clickable>()).OfType<Clickable>()];

    /// <summary>Lets fingers through, or not.</summary>
    protected static void SetTouchable(Clickable? door, bool isTouchable) =>
        door.OrNone()?.clickableCollider.OrNone()?.IsEnabled = isTouchable;

    protected static void SetBoardable(Socket? seat, bool isBoardable) =>
        seat.OrNone()?.zone.OrNone()?.zoneCollider.OrNone()?.IsEnabled = isBoardable;

    /// <summary>Whoever sits there gets out before it, and so does a teddy.</summary>
    protected static void Empty(Socket? seat)
    {
        if (seat.OrNone() is { Count: > 0 }) seat!.TryToRemoveAll(drop: true, supressErrors: true);
    }

    /// <summary>One person a seat: who carries a child puts it down first, but not if the seat is taken.</summary>
    protected void SeatsOne(Socket? seat)
    {
        if (seat == null) return;
        seat.onBeforeRecevingTry += VehicleTask_onBeforeRecevingTry;
        WhenGone(() => seat.onBeforeRecevingTry -= VehicleTask_onBeforeRecevingTry);
    }

    protected static void DiscardBabies(SocketHandlerBase passenger)
    {
        if (passenger.GetComponentsBelow<CharacterController>() is not [{ socketData: var arms } carrier, _, ..]) return;
        carrier.DiscardElementsFromHands(HoldsSomebody(arms.handLeft), HoldsSomebody(arms.handRight));

        static bool HoldsSomebody(Socket? arm) => arm.OrNone()?.GetComponentBelow<CharacterController>() is not null;
    }

    /// <summary>Seats somebody who can't get out by themselves until the vehicle has arrived.</summary>
    protected bool TryToSeat(CharacterController person, Socket seat, bool disableAllElements = true)
    {
        SocketHandlerBase passenger = person.GetRequiredComponent<SocketHandlerBase>();
        WithinStreet(() =>
        {
            Fetching.BringInto(Street, person, Transform.PositionXY);
            DiscardBabies(passenger);
        });
        seat.IsEnabled = true;
        if (!seat.TryToReceive(passenger, setting: ReceivingSetting.DisableTweens)) return false;
        if (disableAllElements) seat.DisableAllElements();
        return true;
    }

    private void VehicleTask_onBeforeRecevingTry(SocketBase seat, SocketHandlerBase passenger)
    {
        if (passenger != null && seat.CanHold(passenger.GameObject)) DiscardBabies(passenger);
    }
}

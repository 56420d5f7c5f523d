using Framework.Actions;
using Framework.Extensions;

namespace Framework.Core;

// What the vehicles have in common about leaving, about their doors, and about people who get in and out.
public abstract partial class ShareableVehicleTask
{
    private const float VIEW_MOVE_SECONDS = 1; // in which the view goes to the vehicle's stop

    /// <summary>Makes the vehicle leave. If the row of people at the screen's edge is open, that is shut first.</summary>
    public override void StartLeaveTheSceneProcess()
    {
        bool hasViewMoved = HideCharacterMenu();
        if (hasViewMoved) CallLater(nameof(LeaveScene), WAIT_IF_CHAR_MENU_OPENED);
        else LeaveScene();
    }

    public override void SetupForLeavingScene()
    {
        base.SetupForLeavingScene();
        foreach (CharacterController passenger in GetComponentsBelow<CharacterController>())
            passenger.EnableEmotionsMenu(); // also shuts an open menu of moods, which would stay behind in the street
    }

    /// <summary>Shuts the row of people at the screen's edge.</summary>
    /// <returns>Whether the row was open. The view then moves back to where it was before.</returns>
    protected static bool HideCharacterMenu()
    {
        if (ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone() is not { isOpen: true } menu) return false;
        menu.HideInstant(force: true);
        return true;
    }

    /// <summary>
    /// Chooses the middle of the view as the place where the vehicle will stop. If another vehicle stands there, it chooses the nearest
    /// free place, and moves the view there.
    /// </summary>
    protected void ChooseStopInView()
    {
        if (Camera.Main is not { } camera) return;
        gotoPositionX = Kerb.FindSpot(this, camera.Transform.X, Street);
        if (gotoPositionX != camera.Transform.X)
            roomManager!.GameCameraController.TweenCamera(gotoPositionX, sendEvents: true, VIEW_MOVE_SECONDS);
    }

    protected static void Open(ActionBase? door) => door.OrNone()?.Execute();

    /// <summary>Shuts a door if it is open. If a finger has just started to open the door, it opens fully and then shuts.</summary>
    protected internal static void Shut(ActionBase? door)
    {
        if (door.OrNone() is ActionBaseAnimator { IsRunning: true, direction: > 0 } opening)
        {
            opening.OnAnimationEnd += ShutOpenedDoor;
            return;
        }

        // Revert begins with the picture of the open door, so a shut door would swing open first.
        if (IsOpen(door)) door!.Revert();
    }

    private static void ShutOpenedDoor(object door, int index, int length)
    {
        var opened = (ActionBaseAnimator)door;
        opened.OnAnimationEnd -= ShutOpenedDoor;
        opened.Revert();
    }

    protected static bool IsOpen(ActionBase? door)
    {
        if (door == null) return false;
        return door is ActionBaseAnimator animated
            ? animated.currentIndex > 0 // the first picture shows the door shut
            : door.isOn;
    }

    /// <summary>Returns what a finger taps to open and shut the doors.</summary>
    protected static Clickable[] HandlesOf(ActionBaseAnimator[] doors) =>
        [.. doors.Select(door => door.GetComponent<Clickable>()).OfType<Clickable>()];

    /// <summary>Sets whether a finger can tap a door. If not, the finger reaches what is behind.</summary>
    protected static void SetTouchable(Clickable? door, bool isTouchable) =>
        door.OrNone()?.clickableCollider.OrNone()?.IsEnabled = isTouchable;

    /// <summary>Sets whether people can be put onto a seat.</summary>
    protected static void SetBoardable(Socket? seat, bool isBoardable) =>
        seat.OrNone()?.zone.OrNone()?.zoneCollider.OrNone()?.IsEnabled = isBoardable;

    /// <summary>Makes whoever sits on a seat get out. A toy on the seat is put out as well.</summary>
    protected static void EmptySeat(Socket? seat)
    {
        if (seat.OrNone() is { Count: > 0 }) seat!.TryToRemoveAll(drop: true, supressWarnings: true);
    }

    /// <summary>Makes everybody who sits down on a seat first put down the people whom they carry, such as a baby.</summary>
    protected void LimitToOnePerson(Socket? seat)
    {
        if (seat == null) return;
        seat.onBeforeRecevingTry += Seat_onBeforeRecevingTry;
        WhenGone(() => seat.onBeforeRecevingTry -= Seat_onBeforeRecevingTry);
    }

    /// <summary>Makes a person put down the people whom they carry.</summary>
    protected static void DiscardBabies(SocketHandlerBase passenger)
    {
        List<CharacterController> people = passenger.GetComponentsBelow<CharacterController>(); // the passenger, then those in their arms
        if (people.Count < 2) return;
        CharacterController carrier = people[0];
        carrier.DiscardElementsFromHands(HoldsSomebody(carrier.socketData.handLeft), HoldsSomebody(carrier.socketData.handRight));

        static bool HoldsSomebody(Socket? hand) => hand.OrNone()?.GetComponentBelow<CharacterController>() is not null;
    }

    /// <summary>Fetches a person, wherever in the street they are, and puts them onto a seat.</summary>
    /// <param name="disableAllElements">
    /// Whether the person is locked in: no finger can take them out until the seat's elements are enabled.
    /// </param>
    /// <returns>Whether the seat has taken them. The seat is switched on in any case.</returns>
    protected bool TryToSeat(CharacterController person, Socket seat, bool disableAllElements = true)
    {
        SocketHandlerBase passenger = person.GetRequiredComponent<SocketHandlerBase>();
        RunWithinStreet(() =>
        {
            // Babies and used-up things leave the person here.
            Fetching.BringInto(Street, person, Transform.PositionXY);
            DiscardBabies(passenger);
        });
        seat.IsEnabled = true;
        if (!seat.TryToReceive(passenger, setting: ReceivingSetting.DisableTweens)) return false;
        if (disableAllElements) seat.DisableAllElements();
        return true;
    }

    private void Seat_onBeforeRecevingTry(SocketBase seat, SocketHandlerBase passenger)
    {
        if (passenger != null && seat.CanHold(passenger.GameObject)) DiscardBabies(passenger); // not if the seat is taken
    }
}

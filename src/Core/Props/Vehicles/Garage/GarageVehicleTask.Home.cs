namespace Framework.Extensions;

// The way home. A car that is sent away from the street with somebody in it drives home to its garage. The child goes along, and sees it
// drive in at the gate.
public sealed partial class GarageVehicleTask
{
    internal bool HasPassengers => GetComponentBelow<CharacterController>(includeInactive: true) is not null;

    /// <summary>Whether the car has to leave the street, because the child has sent it away or another vehicle is to come.</summary>
    private bool WasSentAway => vehicleState == State.Cancel;

    /// <summary>The x beyond the end of the street to which the car drives off.</summary>
    private float StreetEndX => IsFacingLeft ? InitialPosition : FinalPosition;

    /// <summary>The x just beyond the edge of the view to which the car drives off.</summary>
    private float OutOfViewX
    {
        get
        {
            Rect view = ComponentExtensions.CalculateMainCameraBounds();
            return IsFacingLeft ? view.Min.X - Width : view.Max.X + Width;
        }
    }

    /// <summary>
    /// Brings the car to rest before the street is saved. If the child goes to the car's garage, the car comes along, and keeps all that is
    /// in it.
    /// </summary>
    public override void RoomManager_OnRoomBeforeSave(Room room)
    {
        bool canComeAlong = vehicleState == State.Wait || WasSentAway;
        bool childGoesToGarage = roomManager!.Destination is { } next && next == FindGarage();
        if (canComeAlong && childGoesToGarage) return;
        base.RoomManager_OnRoomBeforeSave(room);
    }

    /// <summary>Finds the room of the garage: the one behind the door that is nearest to where the car comes out into the street.</summary>
    private Room? FindGarage()
    {
        if (!HasDoorInStreet) return null;
        return Scenes.FindComponents<RoomNavigator>()
            .MinBy(door => MathF.Abs(door.Transform.X - garageXPositionOnStreet))?.goToRoom.OrNone();
    }

    /// <summary>Finds the garage to which a car drives that was sent away.</summary>
    /// <returns>Null if the car doesn't drive home, because it is empty, or leaves only to make way for another vehicle.</returns>
    private Room? FindHome()
    {
        if (!WasSentAway || !HasPassengers) return null;
        bool makesWay = phoneSystemManager is { HasScheduledTask: true };
        return makesWay ? null : FindGarage();
    }

    /// <summary>Opens the garage. Returns false if the street can't be left.</summary>
    private bool TryToTakeChildTo(Room garage)
    {
        roomManager!.SaveUnloadAndGoToRoom(garage, garage.ToStartLocation(garageXGoToPosition));
        return roomManager.IsAboutToLeave;
    }

    /// <summary>
    /// Called whenever the game goes on after a pause. If the car was to drive home, but the street could not be left, the passengers get
    /// out in the street.
    /// </summary>
    private void GiveUpGoingHome()
    {
        bool isStillLeaving = IsOnItsWay || IsCallPending(nameof(LeaveScene)); // a car first waits for an open menu to shut
        if (WasSentAway && !isStillLeaving) EndInStreet();
    }

    /// <summary>Ends the car's drive beyond the end of the street, as that of any vehicle that goes nowhere else.</summary>
    private void EndInStreet()
    {
        Transform.LocalX = StreetEndX;
        base.Tweener_GoToEndPositionComplete();
    }
}

namespace Framework.Extensions;

// The way home. A car that is sent away from the street with somebody in it drives home to its garage. The child goes along, and sees it
// drive in at the gate.
public sealed partial class GarageVehicleTask
{
    internal bool HasPassengers => GetComponentBelow<CharacterController>(includeInactive: true) is not null;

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
        bool canComeAlong = vehicleState is State.Wait or State.Cancel;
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
        bool wasSentAway = vehicleState == State.Cancel;
        if (!wasSentAway || !HasPassengers) return null;
        bool makesWay = phoneSystemManager is { HasScheduledTask: true };
        return makesWay ? null : FindGarage();
    }

    /// <summary>Opens the garage. Returns false if the street can't be left.</summary>
    private bool TryToTakeChildTo(Room garage)
    {
        roomManager!.SaveUnloadAndGoToRoom(garage, garage.ToStartLocation(garageXGoToPosition));
        return roomManager.IsAboutToLeave;
    }

    /// <summary>Lets the passengers get out in the street if the game goes on there, because it could not be left after all.</summary>
    private void GiveUpGoingHome()
    {
        bool wasSentAway = vehicleState == State.Cancel;
        bool isStillLeaving = IsOnItsWay || IsCallPending(nameof(LeaveScene)); // a car first waits for an open menu to shut
        if (wasSentAway && !isStillLeaving) EndInStreet();
    }

    /// <summary>Ends the car's drive beyond the end of the street, as that of any vehicle that goes nowhere else.</summary>
    private void EndInStreet()
    {
        Transform.LocalX = StreetEndX;
        base.Tweener_GoToEndPositionComplete();
    }
}

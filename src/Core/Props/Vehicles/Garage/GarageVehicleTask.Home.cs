namespace Framework.Extensions;

// The way home. A car that is sent away from the street with somebody in it drives home to its garage. The child goes along, and sees it
// drive in at the gate.
public sealed partial class GarageVehicleTask
{
    internal bool HasPassengers => GetComponentBelow<CharacterController>(includeInactive: true) is not null;

    /// <summary>
    /// Whether the car drives home. It doesn't if it is empty, or if it only leaves because the child has called another vehicle.
    /// </summary>
    private bool GoesHome => vehicleState == State.Cancel && HasPassengers && Garage is not null &&
        phoneSystemManager is not { HasScheduledTask: true };

    /// <summary>The room of the garage, which is behind the street's nearest door to where the car comes out.</summary>
    private Room? Garage
    {
        get
        {
            if (garageXPositionOnStreet == 0) return null;
            return Scenes.FindComponents<RoomNavigator>()
                .MinBy(door => MathF.Abs(door.Transform.X - garageXPositionOnStreet))?.goToRoom.OrNone();
        }
    }

    /// <summary>The x beyond the end of the street to which the car drives off.</summary>
    private float StreetsEnd => IsFacingLeft ? InitialPosition : FinalPosition;

    /// <summary>The x just beyond the edge of the view to which the car drives off.</summary>
    private float OutOfView
    {
        get
        {
            Rect view = ComponentExtensions.CalculateMainCameraBounds();
            return IsFacingLeft ? view.Min.X - Width : view.Max.X + Width;
        }
    }

    /// <summary>
    /// Brings the car to rest before the street is saved. If the child goes to the car's garage, all that is in it stays there.
    /// </summary>
    public override void RoomManager_OnRoomBeforeSave(Room room)
    {
        bool comesAlong = vehicleState is State.Wait or State.Cancel && roomManager!.Destination is { } next && next == Garage;
        if (!comesAlong) base.RoomManager_OnRoomBeforeSave(room);
    }

    /// <summary>Opens the garage. Returns false if the street can't be left.</summary>
    private bool TryToTakeChildHome()
    {
        Room garage = Garage!;
        roomManager!.SaveUnloadAndGoToRoom(garage, garage.ToStartLocation(garageXGoToPosition));
        return roomManager.IsAboutToLeave;
    }

    /// <summary>Lets the passengers get out in the street if it could not be left after all.</summary>
    private void GiveUpGoingHome()
    {
        if (vehicleState == State.Cancel && !IsOnItsWay && !IsCallPending(nameof(LeaveScene))) EndInStreet();
    }

    private void EndInStreet()
    {
        Transform.LocalX = StreetsEnd;
        base.Tweener_GoToEndPositionComplete();
    }
}

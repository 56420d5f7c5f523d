namespace Framework.Extensions;

// How it comes home from the street with whoever sits in it: the child goes along, and sees it drive in at the gate.
public sealed partial class GarageVehicleTask
{
    internal bool HasPassengers => GetComponentBelow<CharacterController>(includeInactive: true) is not null;

    // Sent away with somebody in it, and not because another that the child has called needs the place.
    private bool GoesHome => vehicleState == State.Cancel && HasPassengers && Garage is not null &&
        phoneSystemManager is not { HasScheduledTask: true };

    // The room behind the door at which it comes out.
    private Room? Garage => garageXPositionOnStreet == 0 ? null : Scenes.FindComponents<RoomNavigator>()
        .MinBy(door => MathF.Abs(door.Transform.X - garageXPositionOnStreet))?.goToRoom.OrNone();

    private float StreetsEnd => IsFacingLeft ? InitialPosition : FinalPosition;

    private float OutOfView
    {
        get
        {
            Rect view = ComponentExtensions.CalculateMainCameraBounds();
            return IsFacingLeft ? view.Min.X - Width : view.Max.X + Width;
        }
    }

    /// <summary>It keeps all that is in it if the child goes to its garage.</summary>
    public override void RoomManager_OnRoomBeforeSave(Room room)
    {
        bool comesAlong = vehicleState is State.Wait or State.Cancel && roomManager!.Destination is { } next && next == Garage;
        if (!comesAlong) base.RoomManager_OnRoomBeforeSave(room);
    }

    private bool TryToTakeChildHome()
    {
        Room garage = Garage!;
        roomManager!.SaveUnloadAndGoToRoom(garage, garage.ToStartLocation(garageXGoToPosition));
        return roomManager.IsAboutToLeave;
    }

    // The street could not be left after all: its passengers get out there.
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

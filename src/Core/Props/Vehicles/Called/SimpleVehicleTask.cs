using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A car with doors and seats, such as a fire engine. One certain person always drives it, and is fetched for that from wherever they are.
/// </summary>
[Saved]
public class SimpleVehicleTask : ShareableVehicleTask
{
    public ActionBaseAnimator[] doorAnimators = [];
    public bool hasDefaultCharacter = true; // whether the car has a driver of its own
    public Socket[] sockets = []; // the seats; the first one is the driver's
    public CharacterTag? characterTag; // names the driver
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable[] _doorHandles = [];

    protected override CharacterTag? DriverTag => hasDefaultCharacter ? characterTag : null;

    protected override void Start()
    {
        base.Start();
        SaveAnimatorClickables();
        if (vehicleState != State.Wait) DisableDoors();
        foreach (Socket seat in sockets) LimitToOnePerson(seat);
    }

    /// <summary>Puts the driver into the car, which then drives in if it is away, and drives out if it waits in the street.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        AddCharacterToSocket();
        ChooseStopInView();
        CloseDoors();
        base.Execute(gameId);
    }

    /// <summary>Opens the car when it has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        OpenDoors();
        EnableDoors();
        foreach (Socket seat in sockets) seat.EnableAllElements(); // from now on, fingers can take the driver out
    }

    /// <summary>Shuts the car, and makes it drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        DisableDoors();
        Play(doorCloseSound);
        CloseDoors();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: false);
    }

    /// <summary>Makes everybody get out, and opens the seats to others.</summary>
    public override void DiscardSockets()
    {
        foreach (Socket seat in sockets)
        {
            seat.IsEnabled = true;
            seat.EnableAllElements();
            EmptySeat(seat);
        }
    }

    /// <summary>Finds the parts of the doors that fingers touch.</summary>
    public void SaveAnimatorClickables() => _doorHandles = HandlesOf(doorAnimators);

    /// <summary>Keeps fingers from opening and shutting the doors.</summary>
    public void DisableDoors() => SetDoorsTouchable(false);

    /// <summary>Lets fingers open and shut the doors.</summary>
    public void EnableDoors() => SetDoorsTouchable(true);

    public void OpenDoors()
    {
        foreach (ActionBaseAnimator door in doorAnimators) Open(door);
    }

    public void CloseDoors()
    {
        foreach (ActionBaseAnimator door in doorAnimators) Shut(door);
    }

    /// <summary>Puts the driver into the first seat, unless somebody else sits there.</summary>
    public void AddCharacterToSocket()
    {
        if (!hasDefaultCharacter) return;
        if (sockets is [var driversSeat, ..])
        {
            if (HoldsDriver(driversSeat)) return;
            if (driversSeat.Count == 0 && TryToSeatDriver(driversSeat)) return;
        }
        Debug.LogWarning($"Simple vehicle can not load character {characterTag.OrNone()?.Name}", this);
    }

    private void SetDoorsTouchable(bool areTouchable)
    {
        foreach (Clickable handle in _doorHandles) SetTouchable(handle, areTouchable);
    }

    private bool HoldsDriver(Socket seat) =>
        seat.GetComponentsBelow<Shareable>().Exists(passenger => passenger.shareableTag == characterTag);

    private bool TryToSeatDriver(Socket seat) => Fetching.Find(Street, characterTag) is { } driver && TryToSeat(driver, seat);
}

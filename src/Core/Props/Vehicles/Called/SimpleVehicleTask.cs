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
    public Socket[] sockets = []; // the first one is the driver's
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

    /// <summary>Lets the car drive in, or go on with what it was doing.</summary>
    public override void Execute(int gameId)
    {
        AddCharacterToSocket();
        ChooseStopInView();
        CloseDoors();
        base.Execute(gameId);
    }

    /// <summary>The car has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        OpenDoors();
        EnableDoors();
        foreach (Socket seat in sockets) seat.EnableAllElements();
    }

    /// <summary>Lets the car drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        DisableDoors();
        Play(doorCloseSound);
        CloseDoors();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: false);
    }

    /// <summary>Lets everybody get out.</summary>
    public override void DiscardSockets() => Array.ForEach(sockets, LetOut);

    /// <summary>Finds the parts of the doors that fingers touch.</summary>
    public void SaveAnimatorClickables() => _doorHandles = HandlesOf(doorAnimators);

    /// <summary>Keeps fingers from opening and shutting the doors.</summary>
    public void DisableDoors() => Array.ForEach(_doorHandles, door => SetTouchable(door, false));

    /// <summary>Lets fingers open and shut the doors.</summary>
    public void EnableDoors() => Array.ForEach(_doorHandles, door => SetTouchable(door, true));

    public void OpenDoors() => Array.ForEach(doorAnimators, Open);

    public void CloseDoors() => Array.ForEach(doorAnimators, Shut);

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

    private static void LetOut(Socket seat)
    {
        seat.IsEnabled = true;
        seat.EnableAllElements();
        EmptySeat(seat);
    }

    private bool HoldsDriver(Socket seat) =>
        seat.GetComponentsBelow<Shareable>().Exists(passenger => passenger.shareableTag == characterTag);

    private bool TryToSeatDriver(Socket seat) => Fetching.Find(Street, characterTag) is { } driver && TryToSeat(driver, seat);
}

using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A car with doors and seats, and somebody who always drives it.</summary>
[Saved]
public class SimpleVehicleTask : ShareableVehicleTask
{
    public ActionBaseAnimator[] doorAnimators = [];
    public bool hasDefaultCharacter = true;
    public Socket[] sockets = []; // the first one is the driver's
    public CharacterTag? characterTag;
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable[] _doorClickables = [];

    protected override CharacterTag? DriverTag => hasDefaultCharacter ? characterTag : null;

    protected override void Start()
    {
        base.Start();
        SaveAnimatorClickables();
        if (vehicleState != State.Wait) DisableDoors();
        foreach (Socket seat in sockets) SeatsOne(seat);
    }

    public override void Execute(int gameId)
    {
        AddCharacterToSocket();
        StopInView();
        CloseDoors();
        base.Execute(gameId);
    }

    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        OpenDoors();
        EnableDoors();
        foreach (Socket seat in sockets) seat.EnableAllElements();
    }

    public override void LeaveScene()
    {
        SetSolid(false);
        DisableDoors();
        Play(doorCloseSound);
        CloseDoors();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: false);
    }

    public override void DiscardSockets() => Array.ForEach(sockets, LetOut);

    public void SaveAnimatorClickables() => _doorClickables = HandlesOf(doorAnimators);

    public void DisableDoors() => Array.ForEach(_doorClickables, door => SetTouchable(door, false));

    public void EnableDoors() => Array.ForEach(_doorClickables, door => SetTouchable(door, true));

    public void OpenDoors() => Array.ForEach(doorAnimators, Open);

    public void CloseDoors() => Array.ForEach(doorAnimators, Shut);

    public void AddCharacterToSocket()
    {
        if (!hasDefaultCharacter) return;
        if (sockets is [var seat, ..] && (IsDriving(seat) || (seat.Count == 0 && TryToSeatDriver(seat)))) return;
        Debug.LogWarning($"Simple vehicle can not load character {characterTag.OrNone()?.Name}", this);
    }

    private static void LetOut(Socket seat)
    {
        seat.IsEnabled = true;
        seat.EnableAllElements();
        Empty(seat);
    }

    private bool IsDriving(Socket seat) => seat.GetComponentsBelow<Shareable>().Exists(it => it.shareableTag == characterTag);

    private bool TryToSeatDriver(Socket seat) => Fetching.Find(Street, characterTag) is { } driver && TryToSeat(driver, seat);
}

using Framework.Actions;

namespace Framework.Extensions;

// The doors and the seats of the car.
public sealed partial class GarageVehicleTask
{
    private Clickable[] _doorHandles = [];
    private AudioController? _openingSound;
    private AudioController? _closingSound;

    /// <summary>Makes everybody get out, and takes out all things.</summary>
    public override void DiscardSockets()
    {
        foreach (Socket seat in sockets) EmptySeat(seat);
    }

    /// <summary>Makes people get out. Things that were packed into the car stay in it.</summary>
    public void LetPeopleOut()
    {
        foreach (Socket seat in sockets)
        {
            bool holdsSomebody = seat.OrNone()?.GetComponentBelow<CharacterController>() is not null;
            if (holdsSomebody) EmptySeat(seat);
        }
    }

    /// <summary>Reserves players for the sounds of the doors.</summary>
    public void InitDoorSounds()
    {
        _openingSound = ReservePlayer(doorOpenSound);
        _closingSound = ReservePlayer(doorCloseSound);
    }

    /// <summary>Lets fingers put people into the seats.</summary>
    public void EnableChairSocketColliders() => SetSeatsBoardable(true);

    /// <summary>Keeps fingers from putting people into the seats.</summary>
    public void DisableChairSocketColliders() => SetSeatsBoardable(false);

    public void OpenDoors()
    {
        _openingSound.OrNone()?.Play();
        foreach (ActionBaseAnimator door in doorAnimators) Open(door);
    }

    /// <summary>Shuts the doors. In the garage, this is heard only if one was open.</summary>
    public void CloseDoors()
    {
        if (IsInStreet || Array.Exists(doorAnimators, IsOpen)) _closingSound.OrNone()?.Play();
        ShutSilently();
    }

    /// <summary>Lets fingers open and shut the doors.</summary>
    public void EnableDoors() => SetDoorsTouchable(true);

    /// <summary>Keeps fingers from opening and shutting the doors.</summary>
    public void DisableDoors() => SetDoorsTouchable(false);

    private void ShutSilently()
    {
        foreach (ActionBaseAnimator door in doorAnimators) Shut(door);
    }

    /// <summary>Lets a seat take one person, who doesn't move their limbs in there.</summary>
    private void HoldStillIn(Socket seat)
    {
        LimitToOnePerson(seat);
        WhenReceived(seat, passenger => passenger.GetComponent<CharacterController>()?.FreezeLimbs());
        WhenRemoved(seat, passenger => passenger.GetComponent<CharacterController>()?.UnfreezeLimbs());
    }

    private void SetSeatsBoardable(bool areBoardable)
    {
        foreach (Socket seat in sockets) SetBoardable(seat, areBoardable);
    }

    private void SetDoorsTouchable(bool areTouchable)
    {
        foreach (Clickable handle in _doorHandles) SetTouchable(handle, areTouchable);
    }

    private AudioController? ReservePlayer(AudioClip? clip) =>
        clip == null ? null : SoundManager.GetSoundManager()?.Allocate(clip, lockController: true, is3D: true, target: Transform);
}

using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A taxi. It opens its rear door when it has stopped, so that the child can put people into it.</summary>
[Saved]
public class TaxiVehicleTask : ShareableVehicleTask
{
    public ActionBaseAnimator rearDoorAnimator = null!;
    public Socket[] sockets = []; // the seats
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable? _doorHandle;

    protected override bool OpensOtherApp => true;

    protected override void Start()
    {
        base.Start();
        _doorHandle = rearDoorAnimator.GetComponent<Clickable>();
        foreach (Socket seat in sockets) LimitToOnePerson(seat);
    }

    /// <summary>Makes the taxi drive in if it is away, and drive out if it waits in the street.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        ChooseStopInView();
        Shut(rearDoorAnimator);
        base.Execute(gameId);
    }

    /// <summary>Opens the taxi when it has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableRearDoorAndStockets();
    }

    /// <summary>Shuts the taxi, and makes it drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        Shut(rearDoorAnimator);
        Play(doorCloseSound);
        DisableRearDoorAndSockets();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Makes everybody get out, and opens the seats to others.</summary>
    public override void DiscardSockets()
    {
        foreach (Socket seat in sockets)
        {
            SetBoardable(seat, true);
            EmptySeat(seat);
        }
    }

    /// <summary>Lets fingers touch the rear door, and put people into the seats.</summary>
    public void EnableRearDoorAndStockets() => SetUsable(true); // misspelt, but saved events may call it by this name

    /// <summary>Keeps fingers from touching the rear door, and from putting people into the seats.</summary>
    public void DisableRearDoorAndSockets() => SetUsable(false);

    private void SetUsable(bool isUsable)
    {
        SetTouchable(_doorHandle, isUsable);
        foreach (Socket seat in sockets) SetBoardable(seat, isUsable);
    }
}

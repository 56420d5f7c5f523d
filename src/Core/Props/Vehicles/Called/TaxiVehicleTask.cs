using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A taxi. It opens its rear door when it has stopped, so that the child can put people into it.</summary>
[Saved]
public class TaxiVehicleTask : ShareableVehicleTask
{
    public ActionBaseAnimator rearDoorAnimator = null!;
    public Socket[] sockets = [];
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

    /// <summary>Lets the taxi drive in, or go on with what it was doing.</summary>
    public override void Execute(int gameId)
    {
        ChooseStopInView();
        Shut(rearDoorAnimator);
        base.Execute(gameId);
    }

    /// <summary>The taxi has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableRearDoorAndStockets();
    }

    /// <summary>Lets the taxi drive out of the street.</summary>
    public override void LeaveScene()
    {
        SetSolid(false);
        Shut(rearDoorAnimator);
        Play(doorCloseSound);
        DisableRearDoorAndSockets();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    /// <summary>Lets everybody get out.</summary>
    public override void DiscardSockets()
    {
        foreach (Socket seat in sockets)
        {
            SetBoardable(seat, true);
            EmptySeat(seat);
        }
    }

    /// <summary>Lets fingers touch the rear door, and put people into the seats.</summary>
    public void EnableRearDoorAndStockets() => SetRearDoorAndSockets(areUsable: true);

    public void DisableRearDoorAndSockets() => SetRearDoorAndSockets(areUsable: false);

    private void SetRearDoorAndSockets(bool areUsable)
    {
        SetTouchable(_doorHandle, areUsable);
        foreach (Socket seat in sockets) SetBoardable(seat, areUsable);
    }
}

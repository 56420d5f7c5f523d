using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Its rear door opens when it has stopped.</summary>
[Saved]
public class TaxiVehicleTask : ShareableVehicleTask
{
    public ActionBaseAnimator rearDoorAnimator = null!;
    public Socket[] sockets = [];
    public AudioClip? doorOpenSound;
    public AudioClip? doorCloseSound;

    private Clickable? _doorClickable;

    protected override bool OpensOtherApp => true;

    protected override void Start()
    {
        base.Start();
        _doorClickable = rearDoorAnimator.GetComponent<Clickable>();
        foreach (Socket seat in sockets) SeatsOne(seat);
    }

    public override void Execute(int gameId)
    {
        StopInView();
        Shut(rearDoorAnimator);
        base.Execute(gameId);
    }

    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        Play(doorOpenSound);
        Open(rearDoorAnimator);
        EnableRearDoorAndStockets();
    }

    public override void LeaveScene()
    {
        SetSolid(false);
        Shut(rearDoorAnimator);
        Play(doorCloseSound);
        DisableRearDoorAndSockets();
        SetupForLeavingScene();
        GoToEndPosition(tweenCamera: true);
    }

    public override void DiscardSockets()
    {
        foreach (Socket seat in sockets)
        {
            SetBoardable(seat, true);
            Empty(seat);
        }
    }

    public void EnableRearDoorAndStockets() => SetRearDoorAndSockets(true);

    public void DisableRearDoorAndSockets() => SetRearDoorAndSockets(false);

    private void SetRearDoorAndSockets(bool areUsable)
    {
        SetTouchable(_doorClickable, areUsable);
        foreach (Socket seat in sockets) SetBoardable(seat, areUsable);
    }
}

using Framework.Actions;
using Framework.Extensions.Pets;

namespace Framework.Extensions;

/// <summary>
/// Brings whatever comes from one other room: people in its seats, luggage in its trunk, which it throws out. It leaves when
/// everybody has been taken out.
/// </summary>
[Saved]
public class FakeShuttleBus : Prop, IStopsInStreet
{
    private const float CameraTweenDuration = 2.2f; // seconds
    private const float BRAKES_AFTER = 2; // seconds
    private const float TRUNK_OPEN_FOR = 0.5f; // seconds
    private const float WHEEL_TURN = 0.5f; // seconds
    private const float BEYOND_THE_END = 10; // units

    private static readonly Vector2 _throw = new(-3, 2);

    public CrossSceneReference roomSpawnPointGuid = new();
    public Socket[] characterSockets = [];
    public Socket[] normalSockets = []; // the trunk's
    public Vector2 destinationPosition;
    public bool leaveRoomToTheLeft;
    public float travelDuration = 3; // seconds
    public ActionBase? doorAction;
    public ActionBase? trunkAction;
    public Transform frontWheel = null!;
    public Transform rearWheel = null!;
    public AudioClip? engineSound;
    public AudioClip? breakingSound;
    public AudioClip? hornSound;
    public bool alreadyComing;
    public bool readyToLeave;
    public bool isEmpty;

    private RoomManager roomManager = null!;
    private AudioController? _engine;
    private AudioController? _brakes;
    private AudioController? _horn;
    private Tween? _drive;
    private Tween? _frontWheelTween;
    private Tween? _rearWheelTween;
    private float _stop;

    float? IStopsInStreet.StopsAt => IsPresent ? (alreadyComing ? _stop : Transform.X) : null;

    private Room Street => roomManager.CurrentRoom!;

    private bool IsNobodyAboard => Array.TrueForAll(characterSockets, seat => seat.Count == 0);

    // Out of the room it is switched off, but for itself, which goes on listening.
    private bool IsPresent => frontWheel.GameObject.IsActiveSelf;

    protected override void WhenCreated()
    {
        roomManager = ManagerRunner.Find<RoomManager>()!;
        EnableSockets();
        WhenArrived(roomSpawnPointGuid.GameObject.OrNone()?.GetComponent<RoomSpawnPoint>(), HandleItemSpawned);
        foreach (Socket seat in characterSockets) WhenRemoved(seat, _ => LookWhetherEmpty());
        _engine = this.AllocateHere(engineSound);
        _engine?.Loop = true;
        _brakes = this.AllocateHere(breakingSound);
        _horn = this.AllocateHere(hornSound);
    }

    protected override void Start() => StartCheck();

    public void StartCheck()
    {
        isEmpty = readyToLeave = IsNobodyAboard;
        if (alreadyComing)
        {
            BringInsideRoom();
            return;
        }
        ThrowDraggablesOutFromTrunk(); // the child may have left before it was open
    }

    public void HandleItemSpawned(Draggable item)
    {
        if (!alreadyComing)
        {
            alreadyComing = true;
            BringInsideRoom();
        }
        SocketHandlerBase? passenger = item.GetComponent<SocketHandlerBase>();
        bool sits = item.GetComponent<CharacterBase>() is not null || item.GetComponent<Pet>() is not null;
        Socket[] places = sits ? characterSockets : normalSockets;
        foreach (Socket place in places)
        {
            if (place.TryToReceive(passenger, setting: ReceivingSetting.DisableTweens)) break;
        }
        isEmpty = IsNobodyAboard;
        readyToLeave = false;
    }

    public void OpenDoor() => doorAction.OrNone()?.Execute();

    public void CloseDoor() => ShareableVehicleTask.Shut(doorAction);

    public void OpenTrunk() => trunkAction.OrNone()?.Execute();

    public void CloseTrunk() => ShareableVehicleTask.Shut(trunkAction);

    public void EnableSockets() => SetSockets(true);

    public void DisableSockets() => SetSockets(false);

    public void BringInsideRoom()
    {
        CancelCalls(nameof(ThrowDraggablesOutFromTrunk));
        SetPresent(true);
        CloseDoor(); // it may still have stood there, for an earlier passenger
        CloseTrunk();
        Transform.Position = new Vector3(Street.LeftLimit - BEYOND_THE_END, destinationPosition.Y, 0);
        EnableSockets();
        _brakes?.Play(BRAKES_AFTER);
        _stop = Kerb.FindSpot(this, destinationPosition.X, Street);
        DriveTo(_stop, Ease.OutSine, HandleArivedInRoom);
        roomManager.GameCameraController.TweenCamera(_stop, sendEvents: true, CameraTweenDuration).Eased(Ease.Linear);
    }

    public void HandleArivedInRoom()
    {
        _horn?.Play();
        OpenDoor();
        OpenTrunk();
        CallLater(nameof(ThrowDraggablesOutFromTrunk), TRUNK_OPEN_FOR);
        StopDriving();
        alreadyComing = false;
    }

    public void ThrowDraggablesOutFromTrunk()
    {
        EmptyTrunk();
        readyToLeave = true;
        TryToLeave();
    }

    public void TryToLeave()
    {
        if (!isEmpty || !readyToLeave || !IsPresent) return;
        isEmpty = readyToLeave = false;
        EmptyTrunk(); // the child may have filled it again
        DisableSockets();
        CloseDoor();
        CloseTrunk();
        DriveTo(leaveRoomToTheLeft ? Street.LeftLimit - BEYOND_THE_END : Street.RightLimit + BEYOND_THE_END, Ease.InSine, () =>
        {
            StopDriving();
            EnableSockets();
            SetPresent(false);
        });
    }

    private void EmptyTrunk()
    {
        foreach ((int index, Socket place) in normalSockets.Index())
        {
            Vector2 farther = _throw with { X = (1 + index) * _throw.X }; // than the last, or one would hide the other
            foreach (SocketHandlerBase luggage in place.Elements.ToList())
            {
                if (place.TryToRemove(luggage, drop: true))
                    luggage.GetComponent<Rigidbody2D>()?.AddForce(farther, ForceMode2D.Impulse);
            }
        }
    }

    private void SetPresent(bool isPresent)
    {
        foreach (Transform part in Transform.Children.ToList()) part.GameObject.IsActiveSelf = isPresent;
    }

    private void SetSockets(bool areOpen)
    {
        foreach (Socket place in (Socket[])[.. characterSockets, .. normalSockets]) place.IsEnabled = areOpen;
    }

    private void LookWhetherEmpty()
    {
        isEmpty = IsNobodyAboard;
        TryToLeave();
    }

    private void DriveTo(float x, Ease ease, Action arrived)
    {
        _drive?.Kill();
        float turn = x < Transform.X ? 360 : -360;
        Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        StopWheels();
        _frontWheelTween = Roll(frontWheel, turn);
        _rearWheelTween = Roll(rearWheel, turn);
        _engine?.Play();
        _drive = Transform.TweenX(x, travelDuration).Eased(ease).WhenComplete(arrived);
    }

    private void StopDriving()
    {
        StopWheels();
        _engine?.Stop();
    }

    private void StopWheels()
    {
        _frontWheelTween?.Kill();
        _rearWheelTween?.Kill();
    }

    private static Tween Roll(Transform wheel, float turn) => wheel
        .TweenLocalRotation(wheel.LocalAngle + turn, WHEEL_TURN, mode: RotateMode.FullWay).Eased(Ease.Linear).Looping();
}

using Framework.Actions;
using Framework.Extensions.Pets;

namespace Framework.Extensions;

/// <summary>
/// A bus that drives into the street when people or things arrive from one certain other room. People and pets sit in it, and luggage lies
/// in its trunk. It throws the luggage out, and leaves when everybody has been taken out.
/// </summary>
/// <remarks>
/// The bus is away until something arrives (<see cref="HandleItemSpawned"/>). It then comes (<see cref="BringInsideRoom"/>), stands in the
/// street (<see cref="HandleArivedInRoom"/>), and leaves (<see cref="TryToLeave"/>). Unlike other vehicles, it can't be called.
/// </remarks>
[Saved]
public class FakeShuttleBus : Prop, IStopsInStreet
{
    private const float CAMERA_SECONDS = 2.2f; // for the way to where the bus stops
    private const float BRAKES_DELAY = 2; // seconds from setting off to the sound of the brakes
    private const float TRUNK_DELAY = 0.5f; // seconds from opening the trunk to throwing out the luggage
    private const float WHEEL_TURN_SECONDS = 0.5f;
    private const float DISTANCE_BEYOND_STREET = 10; // units from the end of the street, where the bus can't be seen

    private static readonly Vector2 _throwImpulse = new(-3, 2); // of the first piece of luggage

    public CrossSceneReference roomSpawnPointGuid = new(); // where arrivals from the other room appear
    public Socket[] characterSockets = []; // the seats
    public Socket[] normalSockets = []; // the trunk
    public Vector2 destinationPosition; // where the bus stops, unless another vehicle stands there
    public bool leaveRoomToTheLeft;
    public float travelDuration = 3; // seconds
    public ActionBase? doorAction;
    public ActionBase? trunkAction;
    public Transform frontWheel = null!;
    public Transform rearWheel = null!;
    public AudioClip? engineSound;
    public AudioClip? breakingSound; // of the brakes
    public AudioClip? hornSound;
    public bool alreadyComing; // whether the bus is driving in

    // The bus leaves as soon as both are true.
    public bool readyToLeave; // whether the luggage has been thrown out
    public bool isEmpty; // whether nobody sat in the bus when somebody last came into it or left it

    private RoomManager _roomManager = null!;
    private AudioController? _engine;
    private AudioController? _brakes;
    private AudioController? _horn;
    private Tween? _drive;
    private Tween? _frontWheelTween;
    private Tween? _rearWheelTween;
    private float _stopX; // where the bus stops this time

    float? IStopsInStreet.StopX
    {
        get
        {
            if (!IsPresent) return null;
            return alreadyComing ? _stopX : Transform.X;
        }
    }

    private Room Street => _roomManager.CurrentRoom!;

    private bool IsNobodyAboard => Array.TrueForAll(characterSockets, seat => seat.Count == 0);

    // While the bus is away, all its parts are switched off. The bus itself stays on, so that it notices arrivals.
    private bool IsPresent => frontWheel.GameObject.IsActiveSelf;

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>()!;
        EnableSockets();
        WhenArrived(roomSpawnPointGuid.GameObject.OrNone()?.GetComponent<RoomSpawnPoint>(), HandleItemSpawned);
        foreach (Socket seat in characterSockets) WhenRemoved(seat, _ => LeaveIfEmpty());
        _engine = this.AllocateHere(engineSound);
        _engine?.Loop = true;
        _brakes = this.AllocateHere(breakingSound);
        _horn = this.AllocateHere(hornSound);
    }

    protected override void Start() => StartCheck();

    /// <summary>
    /// Goes on with what the bus was doing when the room was left: it drives in, or throws out its luggage and leaves if nobody sits in it.
    /// </summary>
    public void StartCheck()
    {
        isEmpty = IsNobodyAboard;
        readyToLeave = isEmpty;
        if (alreadyComing) BringInsideRoom();
        else ThrowDraggablesOutFromTrunk(); // the child may have left before the trunk was emptied
    }

    /// <summary>
    /// Takes in somebody or something that has arrived from the other room, and sets off if the bus isn't coming yet. Whoever finds no room
    /// in the bus stays where they have appeared.
    /// </summary>
    public void HandleItemSpawned(Draggable item)
    {
        if (!alreadyComing)
        {
            alreadyComing = true;
            BringInsideRoom(); // first, because a bus that is just leaving takes nobody in
        }
        SocketHandlerBase? passenger = item.GetComponent<SocketHandlerBase>();
        bool needsSeat = item.GetComponent<CharacterBase>() is not null || item.GetComponent<Pet>() is not null;
        Socket[] places = needsSeat ? characterSockets : normalSockets;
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

    /// <summary>Lets people and things into the bus.</summary>
    public void EnableSockets() => SetSockets(areOn: true);

    /// <summary>Keeps people and things out of the bus.</summary>
    public void DisableSockets() => SetSockets(areOn: false);

    /// <summary>
    /// Makes the bus drive in from beyond the left end of the street. If it still stands in the street, it is put there first, with all who
    /// sit in it.
    /// </summary>
    public void BringInsideRoom()
    {
        CancelCalls(nameof(ThrowDraggablesOutFromTrunk));
        SetPresent(true);

        // The doors are open if the bus still stood in the street, for somebody who came earlier.
        CloseDoor();
        CloseTrunk();
        Transform.Position = new Vector3(Street.LeftLimit - DISTANCE_BEYOND_STREET, destinationPosition.Y, 0);
        EnableSockets();
        _brakes?.Play(BRAKES_DELAY);
        _stopX = Kerb.FindSpot(this, destinationPosition.X, Street);
        DriveTo(_stopX, Ease.OutSine, HandleArivedInRoom);
        _roomManager.GameCameraController.TweenCamera(_stopX, sendEvents: true, CAMERA_SECONDS).Eased(Ease.Linear);
    }

    /// <summary>Opens the bus when it has arrived. The misspelt name stays, because saved events may call it.</summary>
    public void HandleArivedInRoom()
    {
        _horn?.Play();
        OpenDoor();
        OpenTrunk();
        CallLater(nameof(ThrowDraggablesOutFromTrunk), TRUNK_DELAY);
        StopDriving();
        alreadyComing = false;
    }

    /// <summary>Throws out the luggage. After that, the bus leaves if nobody sits in it.</summary>
    public void ThrowDraggablesOutFromTrunk()
    {
        EmptyTrunk();
        readyToLeave = true;
        TryToLeave();
    }

    /// <summary>Leaves if the bus is in the street, empty, and has thrown out the luggage.</summary>
    public void TryToLeave()
    {
        if (!isEmpty || !readyToLeave || !IsPresent) return;
        readyToLeave = false;
        EmptyTrunk(); // the child may have put something into it again
        DisableSockets();
        CloseDoor();
        CloseTrunk();
        float end = leaveRoomToTheLeft ? Street.LeftLimit - DISTANCE_BEYOND_STREET : Street.RightLimit + DISTANCE_BEYOND_STREET;
        DriveTo(end, Ease.InSine, Disappear);
    }

    private void Disappear()
    {
        StopDriving();
        EnableSockets();
        SetPresent(false);
    }

    private void EmptyTrunk()
    {
        for (int i = 0; i < normalSockets.Length; i++)
        {
            // Each piece flies further than the one before. Otherwise, they would hide each other.
            Vector2 impulse = new((i + 1) * _throwImpulse.X, _throwImpulse.Y);
            Socket place = normalSockets[i];
            foreach (SocketHandlerBase luggage in place.Elements.ToList())
            {
                if (place.TryToRemove(luggage, drop: true))
                    luggage.GetComponent<Rigidbody2D>()?.AddForce(impulse, ForceMode2D.Impulse);
            }
        }
    }

    private void SetPresent(bool isPresent)
    {
        foreach (Transform part in Transform.Children.ToList()) part.GameObject.IsActiveSelf = isPresent;
    }

    private void SetSockets(bool areOn)
    {
        foreach (Socket seat in characterSockets) seat.IsEnabled = areOn;
        foreach (Socket place in normalSockets) place.IsEnabled = areOn;
    }

    private void LeaveIfEmpty()
    {
        isEmpty = IsNobodyAboard;
        TryToLeave();
    }

    private void DriveTo(float x, Ease ease, Action arrived)
    {
        _drive?.Kill();
        float turn = x < Transform.X ? 360 : -360; // degrees; the wheels of a bus that drives to the left turn counter-clockwise
        Kerb.ClearTheRoad(this, new Vector2(x, Transform.Y));
        StopWheels();
        _frontWheelTween = TurnForEver(frontWheel, turn);
        _rearWheelTween = TurnForEver(rearWheel, turn);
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

    private static Tween TurnForEver(Transform wheel, float degrees) => wheel
        .TweenLocalRotation(wheel.LocalAngle + degrees, WHEEL_TURN_SECONDS, mode: RotateMode.FullWay).Eased(Ease.Linear).Looping();
}

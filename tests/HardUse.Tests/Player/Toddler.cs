using Framework.Extensions;
using Framework.UI;

namespace HardUse.Tests;

/// <summary>
/// Plays like a two-year-old: presses, drags, flicks and taps with up to three fingers at once, at things more often than
/// not, and never waits for anything to finish. The same seed plays the same game. It knows no place by name.
/// </summary>
internal sealed class Toddler(int seed)
{
    private const int FINGERS = 3;
    private const int REMEMBERED_MOVES = 40;

    // Long enough to take a toy through a door, and too short to reset the world.
    private const int LONGEST_REST = 40;

    private readonly Dice _dice = new(seed);
    private readonly List<Gesture> _gestures = [];
    private readonly Queue<string> _lastMoves = [];
    private int _framesToNextMove;

    /// <summary>Whether the splash is over and no room is being loaded.</summary>
    public static bool IsInARoom => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false, CurrentRoom: not null };

    public int Moves { get; private set; }

    public bool HasFingersDown => _gestures.Count > 0;

    /// <summary>What a failure needs to be played again.</summary>
    public string Story => $"Seed {seed}, after {Moves} moves. The last ones:\n{string.Join('\n', _lastMoves)}";

    /// <summary>Moves its fingers for the coming frame and, if it may, perhaps begins something new.</summary>
    public void Play(bool mayBegin = true)
    {
        _gestures.RemoveAll(gesture => !gesture.GoOn());
        if (!mayBegin || --_framesToNextMove > 0 || _gestures.Count == FINGERS || Camera.Main == null) return;

        _framesToNextMove = OneIn(100) ? _dice.Range(15, 90) : _dice.Range(1, 6);
        Begin();
    }

    /// <summary>The game that its fingers were on has ended.</summary>
    public void Forget() => _gestures.Clear();

    public bool OneIn(int times) => _dice.Range(0, times) == 0;

    /// <summary>Goes to any place, and any part of it, without a door.</summary>
    public void Wander()
    {
        if (!IsInARoom) return;
        RoomManager rooms = ManagerRunner.Find<RoomManager>()!;
        Room room = rooms.Rooms[_dice.Range(0, rooms.Rooms.Length)];
        Note($"goes to {room.Name}");
        rooms.SaveUnloadAndGoToRoom(room, _dice.Value);
    }

    /// <summary>
    /// Sends people and toys to another game of the family: by the vehicle that waits in the street, which is first called there,
    /// or in its fingers through the door to that game.
    /// </summary>
    public void SendOn(string app)
    {
        if (!IsInARoom) return;
        RoomManager rooms = ManagerRunner.Find<RoomManager>()!;
        if (rooms.CurrentRoom!.RoomType != Room.RoomTypes.Entrance)
        {
            Note("goes to the street");
            rooms.SaveUnloadAndGoToRoom(rooms.FindRoom(Room.RoomTypes.Entrance)!, _dice.Value);
            return;
        }
        if (OneIn(10) && Scenes.FindComponent<AppNavigator>() is { } door)
        {
            Note($"goes to {app} by the door");
            door.Navigate();
            return;
        }

        PhoneSystemManager phone = ManagerRunner.Find<PhoneSystemManager>()!;
        ShareableVehicleTask? waiting = Scenes.FindComponents<ShareableVehicleTask>()
            .Find(vehicle => vehicle.VehicleState == ShareableVehicleTaskBase.State.Wait);
        if (waiting is not null) SendOn(waiting, app);
        else if (phone.CurrentlyStartedTask is null) Call(phone);
    }

    public void Note(string move)
    {
        Moves++;
        _lastMoves.Enqueue($"  frame {Time.Frame}, {ManagerRunner.Find<RoomManager>()?.CurrentRoom?.Name}: {move}");
        if (_lastMoves.Count > REMEMBERED_MOVES) _lastMoves.Dequeue();
    }

    private void SendOn(ShareableVehicleTask vehicle, string app)
    {
        List<SocketHandlerBase> loose = Scenes.FindComponents<SocketHandlerBase>().FindAll(thing => !thing.InSocket);
        foreach (Socket seat in vehicle.GetComponentsBelow<Socket>())
        {
            // Whoever doesn't fit in stays.
            for (int tries = 0; tries < 10 && !seat.IsFull && loose.Count > 0; tries++)
                seat.TryToReceive(loose[_dice.Range(0, loose.Count)]);
        }
        string passengers = string.Join(", ", vehicle.GetComponentsBelow<SocketHandlerBase>().Select(passenger => passenger.Name));
        Note($"sends {vehicle.Name} to {app} with {passengers}");
        vehicle.GameId = ManagerRunner.Find<AppManager>()!.GetGameIdFromIdentifier(app);
        vehicle.StartLeaveTheSceneProcess();
    }

    private void Call(PhoneSystemManager phone)
    {
        PhoneTaskInfo[] tasks = phone.data!.tasks;
        string task = tasks[_dice.Range(0, tasks.Length)].taskId;
        Note($"calls {task}");
        phone.StartTask(task, Platform.Current.AppIdentifier);
    }

    private void Begin()
    {
        if (ManagerRunner.Find<MenuManager>()?.menuCharacter is { isOpen: true } strip && !OneIn(6))
        {
            PlayWith(strip);
            return;
        }

        if (Scenes.FindComponent<PhoneMiniGameUI>() is { } game && OneIn(8)) // a game on the phone fills the screen
        {
            List<Button> buttons = game.GetComponentsBelow<Button>();
            Button button = buttons[_dice.Range(0, buttons.Count)];
            Press(new Aim(button.Transform.Path, button.Transform.PositionXY));
            return;
        }

        if (ManagerRunner.Find<PhoneSystemManager>()?.PhoneUI is { } phone)
        {
            if (phone.IsVisible && !OneIn(6))
            {
                Press(AimAtButton(phone));
                return;
            }
            if (OneIn(50) && ManagerRunner.Find<MenuManager>()!.menuMain is
                { GameObject.IsActiveInHierarchy: true, phoneSystemButton.IsEnabled: true })
            {
                Note("opens the phone");
                phone.Show();
                return;
            }
        }

        switch (_dice.Range(0, 100))
        {
            case < 30: Drag("carries", AimAt<Draggable>(), AimAt<Zone>(), frames: 10, Rest()); break;
            case < 38: Drag("carries", AimAt<Draggable>(), AimAt<Draggable>(), frames: 10, Rest()); break;
            case < 50: Drag("carries", AimAt<Draggable>(), Anywhere(), frames: 10, Rest()); break;
            case < 58: Drag("flicks", AimAt<Draggable>(), Anywhere(), frames: 4, rest: 0); break;
            case < 66: Press(AimAt<Draggable>()); break;
            case < 79: Press(AimAt<Clickable>()); break;
            case < 82: Drag("pulls", AimAt<Clickable>(), AimAt<Zone>(), frames: 10, Rest()); break;
            case < 89: Press(AimAtInterface()); break;
            case < 92: Drag("pulls", AimAtInterface(), Anywhere(), frames: 10, Rest()); break;
            case < 94: Drag("carries", AimAt<Draggable>(), AimAtInterface(), frames: 10, Rest()); break;
            default: Drag("swipes", Anywhere(), Anywhere(), frames: 8, rest: 0); break;
        }
    }

    // Nearly any other press would close it before a photograph has appeared.
    private void PlayWith(MenuCharacter strip)
    {
        Aim person = AimAt<Draggable>(thing => thing.GetComponent<CharacterController>() != null, orElse: AimAtInterface);
        Aim place = new(strip.Name, Screen.Size * new Vector2(_dice.Range(0.15f, 0.6f), _dice.Range(0.02f, 0.3f)));
        if (OneIn(3)) Drag("carries", person, place, frames: 10, Rest());
        else if (OneIn(3)) Press(place);
        else Drag("pulls", place, OneIn(2) ? AimAt<Zone>() : Anywhere(), frames: 10, Rest());
    }

    private int Rest() => _dice.Range(1, OneIn(12) ? LONGEST_REST : 6);

    private void Press(Aim at)
    {
        int rest = OneIn(5) ? Rest() : 1;
        Note($"presses {at} for {rest} frames");
        _gestures.Add(new Gesture(at.Pixel, at.Pixel, 0, rest, isCancelled: OneIn(50)));
    }

    private void Drag(string how, Aim from, Aim to, int frames, int rest)
    {
        Note($"{how} {from} to {to}");
        _gestures.Add(new Gesture(from.Pixel, to.Pixel, _dice.Range(1, frames + 1), rest, isCancelled: OneIn(50)));
    }

    // A little beyond the window too, as a mouse can go.
    private Aim Anywhere() => new("the air", Screen.Size * new Vector2(_dice.Range(-0.02f, 1.02f), _dice.Range(-0.02f, 1.02f)));

    private Aim AimAt<T>(Predicate<T>? isWanted = null, Func<Aim>? orElse = null) where T : Behaviour, IBlocker
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        List<T> seen = Scenes.FindComponents<T>()
            .FindAll(it => it.GetCollider().OrNone() is { } shape && view.Contains(shape.Bounds.Center.XY()))
            .FindAll(isWanted ?? (_ => true));
        if (seen.Count == 0) return (orElse ?? Anywhere)();

        T target = seen[_dice.Range(0, seen.Count)];
        Bounds box = target.GetCollider()!.Bounds;
        Vector2 spot = box.Center.XY() + box.Extents.XY() * _dice.InsideUnitCircle * 0.7f;
        return new Aim(target.Transform.Path, Camera.Main!.WorldToScreen(spot.WithZ(0)).XY());
    }

    // Whatever kind of canvas it is on, a part of the interface is found by feeling for it.
    private Aim AimAtInterface()
    {
        for (int tries = 0; tries < 200; tries++)
        {
            Aim aim = Anywhere();
            if (UserInterface.HitAt(aim.Pixel) is { } graphic) return aim with { Name = graphic.Transform.Path };
        }
        return Anywhere();
    }

    private Aim AimAtButton(PhoneUI phone)
    {
        List<PhoneSystemUIButton> buttons = phone.GetComponentsBelow<PhoneSystemUIButton>();
        PhoneSystemUIButton button = buttons[_dice.Range(0, buttons.Count)];
        return new Aim(button.Transform.Path, Camera.Main!.WorldToScreen(button.Transform.Position).XY());
    }

    private readonly record struct Aim(string Name, Vector2 Pixel)
    {
        public override string ToString() => $"{Name} ({Pixel.X:0}, {Pixel.Y:0})";
    }
}

using Framework.Extensions;
using Framework.UI;

namespace HardUse.Tests;

/// <summary>
/// Plays like a two-year-old: presses, drags, flicks and taps with up to three fingers at once, and never waits until something has ended.
/// Most touches are on things. The same seed leads to the same play. This class knows no place by name, so new places are played too.
/// </summary>
internal sealed class Toddler(int seed)
{
    private const int FINGERS = 3;
    private const int REMEMBERED_MOVES = 40;
    private const int LONGEST_REST = 40; // frames: long enough to take a toy through a door, and too short to reset the world

    private readonly Dice _dice = new(seed);
    private readonly List<Gesture> _gestures = [];
    private readonly Queue<string> _lastMoves = [];
    private int _framesToNextMove;

    /// <summary>Whether the splash is over and no room is being loaded.</summary>
    public static bool IsInARoom => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false, CurrentRoom: not null };

    /// <summary>How many things the toddler has done so far.</summary>
    public int Moves { get; private set; }

    public bool HasFingersDown => _gestures.Count > 0;

    /// <summary>The seed and the last moves, for the message about a failure.</summary>
    public string Story => $"Seed {seed}, after {Moves} moves. The last ones:\n{string.Join('\n', _lastMoves)}";

    /// <summary>Moves all fingers for one frame, and perhaps begins something new.</summary>
    /// <param name="mayBegin">If false, the toddler only ends what it has begun.</param>
    public void Play(bool mayBegin = true)
    {
        MoveFingers();
        if (!mayBegin) return;
        _framesToNextMove--;
        if (_framesToNextMove > 0 || _gestures.Count == FINGERS || Camera.Main == null) return;

        bool takesBreak = OneIn(100);
        _framesToNextMove = takesBreak ? _dice.Range(15, 90) : _dice.Range(1, 6);
        Begin();
    }

    /// <summary>Forgets the fingers that are on the screen. Call this when the game has ended, because it has forgotten them too.</summary>
    public void Forget() => _gestures.Clear();

    /// <summary>Draws whether something happens that happens once in so many times.</summary>
    public bool OneIn(int times) => _dice.Range(0, times) == 0;

    /// <summary>Goes to a random place without using a door.</summary>
    public void Wander()
    {
        if (!IsInARoom) return;
        RoomManager rooms = ManagerRunner.Find<RoomManager>()!;
        Room room = rooms.Rooms[_dice.Range(0, rooms.Rooms.Length)];
        Note($"goes to {room.Name}");
        rooms.SaveUnloadAndGoToRoom(room, _dice.Value);
    }

    /// <summary>
    /// Takes the next step towards another game of the family: goes to the street, calls a vehicle there, and sends the waiting vehicle to
    /// that game with people and toys. In the street, it may also go through the door to the other game, with whatever the fingers hold.
    /// </summary>
    /// <param name="app">The identifier of the other game.</param>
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

    /// <summary>Counts a move, and remembers it for the <see cref="Story"/>.</summary>
    /// <param name="move">What happens, as in "opens the phone".</param>
    public void Note(string move)
    {
        Moves++;
        _lastMoves.Enqueue($"  frame {Time.Frame}, {ManagerRunner.Find<RoomManager>()?.CurrentRoom?.Name}: {move}");
        if (_lastMoves.Count > REMEMBERED_MOVES) _lastMoves.Dequeue();
    }

    private void MoveFingers()
    {
        foreach (Gesture gesture in _gestures.ToList())
        {
            bool isDown = gesture.GoOn();
            if (!isDown) _gestures.Remove(gesture);
        }
    }

    /// <summary>Fills a waiting vehicle with people and things, and sends it to another game.</summary>
    private void SendOn(ShareableVehicleTask vehicle, string app)
    {
        List<SocketHandlerBase> loose = Scenes.FindComponents<SocketHandlerBase>().FindAll(thing => !thing.InSocket);
        foreach (Socket seat in vehicle.GetComponentsBelow<Socket>())
        {
            // Many things don't fit into a seat, and stay where they are.
            for (int tries = 0; tries < 10 && !seat.IsFull && loose.Count > 0; tries++)
                seat.TryToReceive(loose[_dice.Range(0, loose.Count)]);
        }
        string passengers = string.Join(", ", vehicle.GetComponentsBelow<SocketHandlerBase>().Select(passenger => passenger.Name));
        Note($"sends {vehicle.Name} to {app} with {passengers}");
        vehicle.GameId = ManagerRunner.Find<AppManager>()!.GetGameIdFromIdentifier(app);
        vehicle.StartLeaveTheSceneProcess();
    }

    /// <summary>Calls a random vehicle.</summary>
    private void Call(PhoneSystemManager phone)
    {
        PhoneTaskInfo[] tasks = phone.data!.tasks;
        string task = tasks[_dice.Range(0, tasks.Length)].taskId;
        Note($"calls {task}");
        phone.StartTask(task, Platform.Current.AppIdentifier);
    }

    /// <summary>
    /// Begins something new: with the strip of people, a game on the phone, the phone itself, or else anywhere in the room.
    /// </summary>
    private void Begin()
    {
        if (ManagerRunner.Find<MenuManager>()?.menuCharacter is { isOpen: true } strip && !OneIn(6)) PlayWith(strip);
        else if (Scenes.FindComponent<PhoneMiniGameUI>() is { } game && OneIn(8)) PressButtonOf(game);
        else if (!TryToUsePhone()) PlayInRoom();
    }

    private void PressButtonOf(PhoneMiniGameUI game)
    {
        List<Button> buttons = game.GetComponentsBelow<Button>();
        Button button = buttons[_dice.Range(0, buttons.Count)];
        Press(new Aim(button.Transform.Path, button.Transform.PositionXY));
    }

    /// <summary>Mostly presses a button of the phone if it is open, and sometimes opens it if it isn't.</summary>
    /// <returns>Whether something was done.</returns>
    private bool TryToUsePhone()
    {
        if (ManagerRunner.Find<PhoneSystemManager>()?.PhoneUI is not { } phone) return false;
        if (phone.IsVisible && !OneIn(6))
        {
            Press(AimAtButton(phone));
            return true;
        }
        if (!OneIn(50)) return false;

        MenuMain? menu = ManagerRunner.Find<MenuManager>()!.menuMain;
        bool canOpen = menu is { GameObject.IsActiveInHierarchy: true, phoneSystemButton.IsEnabled: true };
        if (!canOpen) return false;
        Note("opens the phone");
        phone.Show();
        return true;
    }

    private void PlayInRoom()
    {
        switch (_dice.Range(0, 100)) // each case is as frequent as its range is long: 30% for the first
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

    /// <summary>
    /// Plays with the open strip of people. Nearly any touch elsewhere would shut the strip before the photographs of people have appeared.
    /// </summary>
    private void PlayWith(MenuCharacter strip)
    {
        Aim person = AimAt<Draggable>(thing => thing.GetComponent<CharacterController>() != null, orElse: AimAtInterface);
        Aim place = new(strip.Name, Screen.Size * new Vector2(_dice.Range(0.15f, 0.6f), _dice.Range(0.02f, 0.3f)));
        if (OneIn(3)) Drag("carries", person, place, frames: 10, Rest());
        else if (OneIn(3)) Press(place);
        else Drag("pulls", place, OneIn(2) ? AimAt<Zone>() : Anywhere(), frames: 10, Rest());
    }

    /// <summary>Draws for how many frames a finger rests. This is mostly short.</summary>
    private int Rest() => _dice.Range(1, OneIn(12) ? LONGEST_REST : 6);

    private void Press(Aim at)
    {
        int rest = OneIn(5) ? Rest() : 1;
        Note($"presses {at} for {rest} frames");
        _gestures.Add(new Gesture(at.Pixel, at.Pixel, 0, rest, isCancelled: OneIn(50)));
    }

    /// <param name="how">What the toddler does, as in "carries".</param>
    /// <param name="frames">The most frames for the way.</param>
    /// <param name="rest">The frames for which the finger rests at the end.</param>
    private void Drag(string how, Aim from, Aim to, int frames, int rest)
    {
        Note($"{how} {from} to {to}");
        _gestures.Add(new Gesture(from.Pixel, to.Pixel, _dice.Range(1, frames + 1), rest, isCancelled: OneIn(50)));
    }

    /// <summary>Aims at any point of the window, or a little beyond its edges, as a mouse can.</summary>
    private Aim Anywhere() => new("the air", Screen.Size * new Vector2(_dice.Range(-0.02f, 1.02f), _dice.Range(-0.02f, 1.02f)));

    /// <summary>Aims at a random object with such a component that is in view.</summary>
    /// <param name="orElse">Where to aim if there is none; by default, anywhere.</param>
    private Aim AimAt<T>(Predicate<T>? isWanted = null, Func<Aim>? orElse = null) where T : Behaviour, IBlocker
    {
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        List<T> seen = Scenes.FindComponents<T>()
            .FindAll(it => it.GetCollider().OrNone() is { } shape && view.Contains(shape.Bounds.Center.XY()))
            .FindAll(isWanted ?? (_ => true));
        if (seen.Count == 0) return (orElse ?? Anywhere)();

        T target = seen[_dice.Range(0, seen.Count)];
        Bounds box = target.GetCollider()!.Bounds;
        Vector2 spot = box.Center.XY() + box.Extents.XY() * _dice.InsideUnitCircle * 0.7f; // not too near to the edge
        return new Aim(target.Transform.Path, Camera.Main!.WorldToScreen(spot.WithZ(0)).XY());
    }

    /// <summary>Aims at a part of the interface. It is found by trying points, because this works for all kinds of canvas.</summary>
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

    /// <summary>Where a finger touches the screen.</summary>
    /// <param name="Name">What is there, for the <see cref="Story"/>.</param>
    private readonly record struct Aim(string Name, Vector2 Pixel)
    {
        public override string ToString() => $"{Name} ({Pixel.X:0}, {Pixel.Y:0})";
    }
}

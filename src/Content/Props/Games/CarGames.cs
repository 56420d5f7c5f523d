using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A cabinet whose race begins when somebody sits down in the car beside it, or at a touch of its dark screen or of the two arrows
/// that steer.
/// </summary>
public static class CarGames
{
    // Tiles of road that go by before it begins anew.
    private const int CARS = 5;
    private const int LOOP = 12;
    private const float TILE = 48;
    private const float TILE_SECONDS = 0.22f;
    private const float OVERLAP = 1.04f;
    // From behind the front to behind the front.
    private const float ROAD = 102;
    private const float START = -444;
    private const float WAY = 2.7f;
    private const float WAY_SECONDS = 4.2f;

    private static readonly float[] _lanes = [48, 84, 120, 156];

    /// <returns>The seat.</returns>
    public static Holder AddCarGame(this Stage room, float x, float y)
    {
        Piece cabinet = room.Stand("Car game", x, y).Shadow(104, 8, x: 102).Layers(CarGameBack);
        Piece screen = cabinet.Thing("Race").Glowing().MasksTo(CarGameBack);
        Piece road = screen.Thing("Road");
        for (int tile = -LOOP; tile < 5; tile++) road.Put(CarGameRoad, ROAD, -398 + tile * TILE).Scaled(1, OVERLAP).Masked();
        CarBot[] others = [.. Enumerable.Range(0, CARS).Select(i => screen.AddCar(_lanes[i % _lanes.Length]))];
        Piece player = screen.AddRacer("Racer", CarGamePlayer, _lanes[1], -250);
        player.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        player.Add<TriggerEvents>().AddVisitors().enterEvents
            .Wire(cabinet.Player(Sounds.Cabinet.Crash).Execute).Wire(Motions.Wobble(cabinet).Execute);
        Piece dark = cabinet.Thing("Dark screen").TouchArea(ROAD, -306, 190, 190);
        cabinet.Put(CarGameFront);
        foreach (float board in new float[] { -468, -206 }) cabinet.Shelf(ROAD - 96, ROAD + 96, board); // on top, and below the screen

        (Holder seat, Piece wheel) = room.AddRacingSeat(x - 108, y + 4);
        ArcadeCarGame game = cabinet.Add<ArcadeCarGame>();
        game.automatedCarArray = others;
        game.automatedCarYStartingPosition = Board.Units(-START);
        game.automatedCarXStartingPositions = [.. _lanes.Select(Board.Units)];
        game.characterSocket = seat.Socket;
        game.screen = screen.Hidden().GameObject;

        CarController steering = player.Add<CarController>();
        steering.controllerOwner = game;
        steering.carLimits = new(Board.Units(_lanes[0] - 12), Board.Units(_lanes[^1] + 12));
        steering.durationToMoveOnX = 0.25f;
        steering.durationToRotateOnTurn = 0.15f;
        steering.turnLeftClickable = cabinet.AddArrow(CarGameLeft, CarGameLeftPressed, 56, wheel, -24);
        steering.turnRightClickable = cabinet.AddArrow(CarGameRight, CarGameRightPressed, 148, wheel, 24);

        Switch racing = cabinet.Switch().Loops(Sounds.Cabinet.Race, volume: 0.5f).Hides(dark).Rolls(road);
        racing.TurnedOn.Sounds(Sounds.Cabinet.Started);
        racing.TurnedOff.Sounds(Sounds.Cabinet.Over);
        ActionConditions change = racing.OnlyChanges();
        game.onGameStart.Wire(change.Execute);
        game.onGameStop.Wire(change.Revert);
        dark.Pressed().Does(game.ToggleGame);
        ActionConditions start = cabinet.Add<ActionConditions>();
        start.AddCase(When.Member((ArcadeCarGame it) => it.isOn).OfSource.No).executeEvents.Wire(game.ToggleGame);
        foreach (Clickable arrow in new Clickable[] { steering.turnLeftClickable, steering.turnRightClickable })
            arrow.pointerDown.Wire(start.Execute);
        cabinet.Thing("Chequered flag").TouchArea(ROAD, -436, 190, 60).Pressed().Wobbles(cabinet).Sounds(Sounds.Magic.Success)
            .Does(game.DiscardCharactersOnGameHide);
        return seat;
    }

    private static (Holder Seat, Piece Wheel) AddRacingSeat(this Stage room, float x, float y)
    {
        Piece car = room.Stand("Racing seat", x, y, shadow: 104).Layers(CarGameSeatBack);
        Holder seat = car.Seat(0, -80);
        Piece wheel = car.Put(CarGameWheel, 0, -102);
        car.Put(CarGameSeatFront);
        car.Pressed().Wobbles().Sounds(Sounds.Vehicle.Honk);
        return (seat, wheel);
    }

    private static CarBot AddCar(this Piece screen, float lane)
    {
        CarBot car = screen.AddRacer("Car", CarGameBot, lane, START).Add<CarBot>();
        car.distanceToDriveOnY = WAY;
        car.duration = WAY_SECONDS;
        return car;
    }

    // Narrower than it looks: a near miss is none.
    private static Piece AddRacer(this Piece screen, string name, Picture look, float x, float y)
    {
        Piece car = screen.Thing(name, x, y);
        car.Put(look).Masked();
        car.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        car.GameObject.AddTrigger(Board.Box(0, 0, 20, 44));
        return car;
    }

    private static Clickable AddArrow(this Piece cabinet, Picture up, Picture down, float x, Piece wheel, float turns)
    {
        Piece arrow = cabinet.HeldButton(up, down, x, -122, cabinet.Switch().Tilts(wheel, turns, seconds: 0.15f));
        arrow.Pressed().Sounds(Sounds.Cabinet.Steer);
        return arrow.Clickable;
    }

    private static Switch Rolls(this Switch state, Piece road)
    {
        ActionTransform roll = Motions.Slide(road, Board.Offset(0, LOOP * TILE), LOOP * TILE_SECONDS, EaseType.Linear);
        Transform tiles = road.Transform;
        Vector3 start = road.Transform.LocalPosition;
        (roll.m_transform.ExecuteEnded ??= new()).WireSet(() => tiles.LocalPosition, start).Wire(roll.Execute);
        state.TurnedOn.Event.WireSet(() => tiles.LocalPosition, start).Wire(roll.Execute);
        state.TurnedOff.Event.WireCall(() => roll.Halt(finish: false));
        return state;
    }
}

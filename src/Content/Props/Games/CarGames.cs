using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An arcade cabinet with a racing game, and a seat that looks like a car beside it. The race begins when somebody sits down, or when the
/// dark screen or one of the two steering arrows is touched.
/// </summary>
public static class CarGames
{
    // All positions are pixels from the cabinet's pivot.
    private const float SCREEN_X = 102; // the middle of the cabinet and its screen
    private const float SCREEN_WIDTH = 190; // pixels

    // The road is a strip of equal tiles that slides down. After a number of tiles, it jumps back to where it began, which nobody sees.
    private const float TILE_HEIGHT = 48; // pixels
    private const float SECONDS_PER_TILE = 0.22f;
    private const float TILE_OVERLAP = 1.04f; // scale that closes the gaps between tiles
    private const float FIRST_TILE_Y = -398;
    private const int VISIBLE_TILES = 5;
    private const int TILES_TO_SLIDE = 12;

    // The other cars start behind the upper edge of the cabinet's front, and end behind its lower edge.
    private const int OTHER_CARS = 5;
    private const float START_Y = -444;
    private const float WAY_LENGTH = 270; // pixels
    private const float WAY_SECONDS = 4.2f;

    private const float PLAYER_Y = -250;
    private const int FIRST_LANE = 1; // the index of the lane in which the player starts

    private static readonly float[] _laneXs = [48, 84, 120, 156];

    /// <returns>The seat.</returns>
    public static Holder AddCarGame(this Stage room, float x, float y)
    {
        // Each part is drawn in front of those that are added before it.
        Piece cabinet = room.AddFurniture("Car game", x, y).CastsShadow(radiusX: 104, radiusY: 8, x: SCREEN_X).Layers(CarGameBack);
        Piece screen = cabinet.AddGroup("Race").Glowing().WithMask(CarGameBack);
        Piece road = screen.AddRoad();
        CarBot[] otherCars = screen.AddOtherCars();
        Piece player = screen.AddPlayer(cabinet);
        Piece darkScreen = cabinet.AddGroup("Dark screen").TouchArea(SCREEN_X, -306, SCREEN_WIDTH, height: 190);
        cabinet.Put(CarGameFront);
        cabinet.AddShelf(SCREEN_X - 96, SCREEN_X + 96, -468); // on top of the cabinet
        cabinet.AddShelf(SCREEN_X - 96, SCREEN_X + 96, -206); // below the screen

        (Holder seat, Piece wheel) = room.AddRacingSeat(x - 108, y + 4);
        ArcadeCarGame game = cabinet.Add<ArcadeCarGame>();
        game.automatedCarArray = otherCars;
        game.automatedCarYStartingPosition = Board.Units(-START_Y); // the component counts upwards
        game.automatedCarXStartingPositions = [.. _laneXs.Select(Board.Units)];
        game.characterSocket = seat.Socket;
        game.screen = screen.Hidden().GameObject;
        CarController steering = player.AddSteering(game, cabinet, wheel);

        cabinet.AnswersRace(game, road, darkScreen);
        cabinet.StartsAtTouch(game, darkScreen, steering);

        // A touch on the flag above the screen makes the player get out of the seat, which ends the race.
        cabinet.AddGroup("Chequered flag").TouchArea(SCREEN_X, -436, SCREEN_WIDTH, height: 60)
            .Pressed().Wobbles(cabinet).Sounds(Sounds.Magic.Success).Does(game.DiscardCharactersOnGameHide);
        return seat;
    }

    private static (Holder Seat, Piece Wheel) AddRacingSeat(this Stage room, float x, float y)
    {
        Piece car = room.AddFurniture("Racing seat", x, y, shadowRadius: 104).Layers(CarGameSeatBack);
        Holder seat = car.AddSeat(0, -80);
        Piece wheel = car.Put(CarGameWheel, 0, -102);
        car.Put(CarGameSeatFront);
        car.Pressed().Wobbles().Sounds(Sounds.Vehicle.Honk);
        return (seat, wheel);
    }

    private static Piece AddRoad(this Piece screen)
    {
        Piece road = screen.AddGroup("Road");
        for (int tile = -TILES_TO_SLIDE; tile < VISIBLE_TILES; tile++)
            road.Put(CarGameRoad, SCREEN_X, FIRST_TILE_Y + tile * TILE_HEIGHT).Scaled(1, TILE_OVERLAP).ClippedToMask();
        return road;
    }

    private static CarBot[] AddOtherCars(this Piece screen)
    {
        var cars = new CarBot[OTHER_CARS];
        for (int i = 0; i < OTHER_CARS; i++)
        {
            float laneX = _laneXs[i % _laneXs.Length]; // only at first: the component chooses a lane for each drive
            cars[i] = screen.AddCar("Car", CarGameBot, laneX, START_Y).Add<CarBot>();
            cars[i].distanceToDriveOnY = Board.Units(WAY_LENGTH);
            cars[i].duration = WAY_SECONDS;
        }
        return cars;
    }

    /// <summary>Adds the player's car. When it hits another car, the whole cabinet wobbles.</summary>
    private static Piece AddPlayer(this Piece screen, Piece cabinet)
    {
        Piece player = screen.AddCar("Racer", CarGamePlayer, _laneXs[FIRST_LANE], PLAYER_Y);
        player.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        TriggerEvents.Module crash = player.Add<TriggerEvents>().AddVisitors();
        crash.enterEvents.Wire(cabinet.AddSoundPlayer(Sounds.ArcadeGame.Crash).Execute);
        crash.enterEvents.Wire(Motions.Wobble(cabinet).Execute);
        return player;
    }

    private static Piece AddCar(this Piece screen, string name, Picture look, float x, float y)
    {
        Piece car = screen.AddGroup(name, x, y);
        car.Put(look).ClippedToMask();
        car.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // cars touch only each other
        car.GameObject.AddTrigger(Board.Box(0, 0, width: 20, height: 44)); // narrower than the picture, so that a near miss is no crash
        return car;
    }

    private static CarController AddSteering(this Piece player, ArcadeCarGame game, Piece cabinet, Piece wheel)
    {
        const float BEYOND_LANE = 12; // pixels: how far the car may leave the outermost lanes
        const float WHEEL_TURN = 24; // degrees

        CarController steering = player.Add<CarController>();
        steering.controllerOwner = game;
        steering.carLimits = new(Board.Units(_laneXs[0] - BEYOND_LANE), Board.Units(_laneXs[^1] + BEYOND_LANE));
        steering.durationToMoveOnX = 0.25f; // seconds
        steering.durationToRotateOnTurn = 0.15f; // seconds
        steering.turnLeftClickable = cabinet.AddArrow(CarGameLeft, CarGameLeftPressed, 56, wheel, -WHEEL_TURN);
        steering.turnRightClickable = cabinet.AddArrow(CarGameRight, CarGameRightPressed, 148, wheel, WHEEL_TURN);
        return steering;
    }

    /// <summary>Adds a button with an arrow, which turns the wheel of the seat while it is held.</summary>
    private static Clickable AddArrow(this Piece cabinet, Picture up, Picture down, float x, Piece wheel, float degrees)
    {
        Switch turned = cabinet.AddSwitch().Tilts(wheel, degrees, seconds: 0.15f);
        Piece arrow = cabinet.AddHeldButton(up, down, x, -122, turned);
        arrow.Pressed().Sounds(Sounds.ArcadeGame.Steer);
        return arrow.Clickable;
    }

    /// <summary>Lets the cabinet sound, and its road move, during a race. Meanwhile, the dark screen takes no touches.</summary>
    private static void AnswersRace(this Piece cabinet, ArcadeCarGame game, Piece road, Piece darkScreen)
    {
        Switch racing = cabinet.AddSwitch().Loops(Sounds.ArcadeGame.Race, volume: 0.5f).Hides(darkScreen).Rolls(road);
        racing.TurnedOn.Sounds(Sounds.ArcadeGame.RaceStarts);
        racing.TurnedOff.Sounds(Sounds.ArcadeGame.RaceEnds);

        // The game raises its events also if it begins while it is on, or ends while it is off. This must not start the sounds again.
        ActionConditions change = racing.AddIdempotentAction();
        game.onGameStart.Wire(change.Execute);
        game.onGameStop.Wire(change.Revert);
    }

    /// <summary>Lets a touch of the dark screen or of an arrow begin the race.</summary>
    private static void StartsAtTouch(this Piece cabinet, ArcadeCarGame game, Piece darkScreen, CarController steering)
    {
        darkScreen.Pressed().Does(game.ToggleGame); // never ends a race, because the dark screen is hidden during one

        // The arrows also steer, and must not end the race then.
        ActionConditions startUnlessOn = cabinet.Add<ActionConditions>();
        FlagQuestion isOn = When.Member((ArcadeCarGame it) => it.isOn).OfSource;
        startUnlessOn.If(isOn.No, game.ToggleGame);
        steering.turnLeftClickable.pointerDown.Wire(startUnlessOn.Execute);
        steering.turnRightClickable.pointerDown.Wire(startUnlessOn.Execute);
    }

    /// <summary>Makes the road slide down without an end while the switch is on.</summary>
    private static Switch Rolls(this Switch racing, Piece road)
    {
        Vector2 way = Board.Offset(0, TILES_TO_SLIDE * TILE_HEIGHT);
        ActionTransform slide = Motions.Slide(road, way, TILES_TO_SLIDE * SECONDS_PER_TILE, EaseType.Linear);
        Transform tiles = road.Transform;
        Vector3 start = tiles.LocalPosition;

        // At the end of each slide, the road jumps back to its start, and slides again.
        Motions.EndOf(slide).WireSet(() => tiles.LocalPosition, start).Wire(slide.Execute);
        racing.TurnedOn.Event.WireSet(() => tiles.LocalPosition, start).Wire(slide.Execute);
        racing.TurnedOff.Event.WireCall(() => slide.Halt(finish: false));
        return racing;
    }
}

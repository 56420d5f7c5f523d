using static Content.Pictures.Mountain;

namespace Content.Vehicles;

/// <summary>
/// A helicopter for two on its pad. It takes off at a touch, flies past the place a few times, and comes back by itself. A touch on the
/// empty pad calls it back earlier. <see cref="SimpleHelicopterControl"/> flies it.
/// </summary>
/// <remarks>
/// A switch called "away" is on from the take-off until the helicopter has landed. While it is on, the helicopter can be called back: by a
/// touch on the pad, or after <see cref="RETURN_SECONDS"/>. A load or a save puts the helicopter back on its pad at once, which is a reset.
/// </remarks>
public static class SmallHelicopters
{
    private const float HALF_LENGTH = 2.3f; // units: half the length of the helicopter's body
    private const float OUT_OF_SIGHT = 900; // pixels above the pad
    private const float RETURN_SECONDS = 14; // from the take-off until the helicopter is called back
    private const float WARM_UP_SECONDS = 0.8f; // in which the rotor turns before the helicopter rises
    private const int FLIGHT_ORDER = 4900; // sorting order, in a layer behind whatever stands on the ground

    /// <summary>The ways past the place, of which one is chosen at random for each flight.</summary>
    private static readonly Flight[] _flights =
    [
        new(FromX: -1400, FromY: -300, ToX: 1400, ToY: -420, Scale: 0.65f, Volume: 0.8f),
        new(FromX: 1200, FromY: -500, ToX: -1200, ToY: -540, Scale: -0.35f, Volume: 0.4f),
        new(FromX: 1450, FromY: -380, ToX: -1450, ToY: -300, Scale: -0.8f, Volume: 1),
    ];

    /// <summary>Adds the helicopter on its pad. <paramref name="x"/> is the middle of the pad.</summary>
    /// <returns>The pilot's seat.</returns>
    public static Holder AddSmallHelicopter(this Stage room, float x, float y)
    {
        Piece pad = room.AddGroup("Helipad", x, y).Layers(Helipad);
        Piece shadow = pad.AddGroup("Shadow").CastsShadow(radiusX: 190, radiusY: 10);
        Piece helicopter = room.AddGroup("Helicopter", x, y).DrawnAsIfAtY(y).IgnoredByLamps();
        Piece body = helicopter.AddGroup("Body");
        room.Ground.LeaveGapBehindHelicopter(helicopter.Transform.LocalXY, HALF_LENGTH);

        // These are drawn in this order, from back to front.
        body.TouchArea(40, -190, width: 380, height: 330).Layers(HelicopterBack);
        body.AddSeat(-38, -110);
        Holder pilotSeat = body.AddSeat(110, -110);
        body.Layers(HelicopterFront);
        Piece side = body.AddGroup("Side").TouchArea(40, -125, width: 380, height: 100); // low enough to leave the seats free
        body.AddSlidingDoor(-40, -38);
        Piece tailRotor = body.Put(HelicopterTailRotor, -410, -328);
        Piece rotor = body.AddGroup("Rotor", 3, -446);

        SimpleHelicopterControl control = pad.AddControl(helicopter, tailRotor, rotor);
        Switch away = pad.AddSwitch().Hides(shadow).Tilts(body, degrees: 4, seconds: 1);
        ActionConditions callBack = away.AddConditions();
        callBack.If(Switch.IsOn.Yes, control.Land);
        pad.When(control.onTakeOff).TurnsOn(away).After(RETURN_SECONDS).Does(callBack.Execute);
        foreach (FrameworkEvent isBack in new[] { control.onLand, control.onReset })
            pad.When(isBack).TurnsOff(away).Does(control.TurnOffEngine);

        // A touch anywhere on the helicopter makes it take off.
        foreach (Piece part in new Piece[] { body, side })
            part.Pressed().Wobbles(body).Sounds(Sounds.Helicopter.Horn).Does(control.TakeOff);
        rotor.TouchArea(0, 20, width: 500, height: 100).Pressed().Sounds(Sounds.Tap.Spin).Wobbles().Does(control.TakeOff);
        pad.TouchArea(0, 0, width: 560, height: 90).Pressed().Wobbles().Sounds(Sounds.Helicopter.Called).Does(callBack.Execute);
        return pilotSeat;
    }

    /// <summary>Adds the door, which is open at first. A touch slides it shut, and open again.</summary>
    private static void AddSlidingDoor(this Piece body, float x, float y)
    {
        const float OPEN_X = -126; // pixels from the shut door to the open one

        Piece door = body.AddGroup("Door", x, y).Layers(HelicopterDoor)
            .TouchArea(0, -70, width: 110, height: 130); // below its window, through which a finger reaches the passenger
        Switch open = door.AddSwitch(isOn: true).Moves(door, OPEN_X, 0).PlaysDoorSounds(new(Sounds.Vehicle.Door));
        door.Pressed().Flips(open);
    }

    /// <summary>Adds the component that flies the helicopter, and makes both rotors turn while the engine runs.</summary>
    private static SimpleHelicopterControl AddControl(this Piece pad, Piece helicopter, Piece tailRotor, Piece rotor)
    {
        Piece stillBlades = rotor.Put(HelicopterRotor1);
        Piece turningBlades = rotor.Put(HelicopterRotor1); // animated while the engine runs
        SimpleHelicopterControl control = pad.Add<SimpleHelicopterControl>();
        control.helicopter = helicopter.Transform;
        control.helicopterAudioSource = helicopter.AddMotorSound();
        control.SetUpFlights(helicopter);
        Switch engine = pad.AddSwitch().Spins(tailRotor, secondsPerTurn: 0.5f).Hides(stillBlades).Shows(turningBlades)
            .Animates(turningBlades, secondsEach: 0.06f, HelicopterRotor1, HelicopterRotor2, HelicopterRotor3, HelicopterRotor2);
        pad.When(control.onEngineStart).TurnsOn(engine);
        pad.When(control.onEngineStop).TurnsOff(engine);
        return control;
    }

    /// <summary>Adds the sound of the motor, which gets louder and quieter with each movement.</summary>
    private static AudioSource AddMotorSound(this Piece helicopter)
    {
        AudioSource motor = helicopter.Add<AudioSource>();
        motor.Clip = Sounds.Helicopter.Rotor;
        motor.Loop = true;
        motor.PlayOnStart = false;
        return motor;
    }

    /// <summary>Sets all ways of the helicopter: up, past the place, and down.</summary>
    private static void SetUpFlights(this SimpleHelicopterControl control, Piece helicopter)
    {
        Vector2 pad = helicopter.Transform.LocalXY;
        Vector2 abovePad = pad + Board.Offset(0, -OUT_OF_SIGHT);
        int standingOrder = helicopter.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder;
        AnimationCurve growingLouder = AnimationCurve.Linear(0, 0.5f, 1, 1);
        AnimationCurve growingQuieter = AnimationCurve.Linear(0, 1, 1, 0.3f);
        control.takeOffAnimation = NewMove(pad, abovePad, seconds: 3, Ease.InQuad, growingLouder, SortingLayers.INTERACTIVE, standingOrder);
        control.takeOffAnimation.StartMoveDelay = WARM_UP_SECONDS;
        control.landAnimation = NewMove(abovePad, pad, seconds: 3, Ease.OutQuad, growingQuieter, SortingLayers.INTERACTIVE, standingOrder);
        control.flyAnimations = [.. _flights.Select(flight => NewFlight(pad, flight))];
    }

    /// <summary>Makes a flight past the place, which is loudest in the middle.</summary>
    private static MoveAnimation NewFlight(Vector2 pad, Flight flight)
    {
        AnimationCurve passingBy = AnimationCurve.Through((0, 0), (0.5f, flight.Volume), (1, 0));
        Vector2 from = pad + Board.Offset(flight.FromX, flight.FromY);
        Vector2 to = pad + Board.Offset(flight.ToX, flight.ToY);
        var scale = new Vector2(flight.Scale, MathF.Abs(flight.Scale));
        MoveAnimation move = NewMove(from, to, seconds: 4, Ease.Linear, passingBy, SortingLayers.DEFAULT, FLIGHT_ORDER);
        move.StartScale = scale;
        move.EndScale = scale;
        return move;
    }

    /// <summary>Makes one movement of the helicopter.</summary>
    /// <param name="volume">How loud the motor is, over the whole time of the move.</param>
    private static MoveAnimation NewMove(
        Vector2 from, Vector2 to, float seconds, Ease ease, AnimationCurve volume, int sortingLayer, int sortingOrder) =>
        new()
        {
            StartPosition = from,
            EndPosition = to,
            MovementTime = seconds,
            TransformEase = ease,
            soundCurve = volume,
            sortingLayer = sortingLayer,
            sortingOrder = sortingOrder,
        };

    /// <summary>One flight past the place, in pixels from the pad.</summary>
    /// <param name="Scale">The helicopter's size: 1 is that on its pad. With a negative size, it faces left.</param>
    /// <param name="Volume">How loud the helicopter is in the middle of the flight.</param>
    private sealed record Flight(float FromX, float FromY, float ToX, float ToY, float Scale, float Volume);
}

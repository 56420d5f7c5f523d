using static Content.Pictures.Mountain;

namespace Content.Vehicles;

/// <summary>A helicopter for two that takes off at a tap, goes round the place a few times, and comes back by itself.</summary>
public static class SmallHelicopters
{
    private const float ABOVE = 900; // pixels from the pad: out of sight
    private const float COMES_BACK_AFTER = 14; // seconds
    private const float WARMS_UP_FOR = 0.8f; // seconds
    private const int BEHIND_ALL = 4900; // sorting order; whatever stands on the ground is nearer

    private static readonly (float FromX, float FromY, float ToX, float ToY, float Scale, float Volume)[] _rounds =
    [
        (-1400, -300, 1400, -420, 0.65f, 0.8f), (1200, -500, -1200, -540, -0.35f, 0.4f), (1450, -380, -1450, -300, -0.8f, 1),
    ];

    /// <summary>Adds it on its pad, by the pad's middle, and gives the pilot's seat.</summary>
    public static Holder AddSmallHelicopter(this Stage room, float x, float y)
    {
        Piece pad = room.Thing("Helipad", x, y).Layers(Helipad);
        Piece shadow = pad.Thing("Shadow").Shadow(190, 10);
        Piece helicopter = room.Thing("Helicopter", x, y).AtDepth(y).BeyondLamps();
        Piece body = helicopter.Thing("Body");
        Vector2 place = helicopter.Transform.LocalXY;
        room.Ground.MakeRoom(Rect.FromCorners(place - new Vector2(2.3f, 0.06f), place + new Vector2(2.3f, 2)));

        body.TouchArea(40, -190, 380, 330).Layers(HelicopterBack);
        body.Seat(-38, -110);
        Holder pilot = body.Seat(110, -110);
        body.Layers(HelicopterFront);
        Piece side = body.Thing("Side").TouchArea(40, -125, 380, 100); // above and below it one reaches who sits there
        body.AddSlidingDoor(-40, -38);
        Piece tail = body.Put(HelicopterTailRotor, -410, -328);
        Piece hub = body.Thing("Rotor", 3, -446);
        Piece still = hub.Put(HelicopterRotor1);
        Piece rotor = hub.Put(HelicopterRotor1);

        SimpleHelicopterControl flight = pad.Add<SimpleHelicopterControl>();
        flight.Flies(helicopter);
        Switch engine = pad.Switch().Spins(tail, secondsATurn: 0.5f).Hides(still).Shows(rotor)
            .Flickers(rotor, 0.06f, HelicopterRotor1, HelicopterRotor2, HelicopterRotor3, HelicopterRotor2);
        pad.When(flight.onEngineStart).TurnsOn(engine);
        pad.When(flight.onEngineStop).TurnsOff(engine);

        Switch away = pad.Switch().Hides(shadow).Tilts(body, 4, seconds: 1);
        ActionConditions call = away.State.GameObject.AddComponent<ActionConditions>();
        call.AddCase(Switch.IsOn.Yes).executeEvents!.Wire(flight.Land);
        pad.When(flight.onTakeOff).TurnsOn(away).After(COMES_BACK_AFTER).Does(call.Execute);
        pad.When(flight.onLand).TurnsOff(away).Does(flight.TurnOffEngine);
        pad.When(flight.onReset).TurnsOff(away).Does(flight.TurnOffEngine);
        foreach (Piece part in (ReadOnlySpan<Piece>)[body, side])
            part.Pressed().Wobbles(body).Sounds(Sounds.Helicopter.Horn).Does(flight.TakeOff);
        hub.TouchArea(0, 20, 500, 100).Pressed().Sounds(Sounds.Tap.Spin).Wobbles().Does(flight.TakeOff);
        pad.TouchArea(0, 0, 560, 90).Pressed().Wobbles().Sounds(Sounds.Helicopter.Called).Does(call.Execute);
        return pilot;
    }

    private static void AddSlidingDoor(this Piece body, float x, float y)
    {
        Piece door = body.Thing("Door", x, y).Layers(HelicopterDoor).TouchArea(0, -70, 110, 130); // above it sits who looks out
        door.Pressed().Flips(door.Switch(isOn: true).Moves(door, -126, 0).Clatters(new(Sounds.Vehicle.Door, Sounds.Vehicle.Door)));
    }

    private static void Flies(this SimpleHelicopterControl flight, Piece helicopter)
    {
        Vector2 pad = helicopter.Transform.LocalXY;
        Vector2 above = pad + Board.Offset(0, -ABOVE);
        int depth = helicopter.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder;
        AudioSource motor = helicopter.Add<AudioSource>();
        motor.Clip = Sounds.Helicopter.Rotor;
        motor.Loop = true;
        motor.PlayOnStart = false;
        flight.helicopter = helicopter.Transform;
        flight.helicopterAudioSource = motor;

        flight.takeOffAnimation = Way(pad, above, seconds: 3, Ease.InQuad, AnimationCurve.Linear(0, 0.5f, 1, 1));
        flight.takeOffAnimation.StartMoveDelay = WARMS_UP_FOR;
        flight.landAnimation = Way(above, pad, seconds: 3, Ease.OutQuad, AnimationCurve.Linear(0, 1, 1, 0.3f));
        foreach (MoveAnimation way in (ReadOnlySpan<MoveAnimation>)[flight.takeOffAnimation, flight.landAnimation])
        {
            way.sortingLayer = SortingLayers.INTERACTIVE;
            way.sortingOrder = depth;
        }
        flight.flyAnimations = [.. _rounds.Select(round => Round(pad, round))];
    }

    private static MoveAnimation Round(
        Vector2 pad, (float FromX, float FromY, float ToX, float ToY, float Scale, float Volume) round)
    {
        AnimationCurve volume = AnimationCurve.Through((0, 0), (0.5f, round.Volume), (1, 0));
        Vector2 from = Board.Offset(round.FromX, round.FromY);
        Vector2 to = Board.Offset(round.ToX, round.ToY);
        MoveAnimation way = Way(pad + from, pad + to, seconds: 4, Ease.Linear, volume);
        way.sortingLayer = SortingLayers.DEFAULT;
        way.sortingOrder = BEHIND_ALL;
        way.StartScale = way.EndScale = new Vector2(round.Scale, MathF.Abs(round.Scale));
        return way;
    }

    private static MoveAnimation Way(Vector2 from, Vector2 to, float seconds, Ease ease, AnimationCurve volume)
    {
        var way = new MoveAnimation { StartPosition = from, EndPosition = to, soundCurve = volume };
        way.MovementTime = seconds;
        way.TransformEase = ease;
        return way;
    }
}

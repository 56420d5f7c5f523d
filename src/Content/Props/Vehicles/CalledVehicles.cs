namespace Content.Vehicles;

/// <summary>What the vehicles that the phone calls are put together from. They all look to the right, where they drive.</summary>
internal static class CalledVehicles
{
    public const float ROAD = 754; // pixels from the top of the street
    private const string IGNITION = "Ignition";
    private const float DOOR_FRAME = 0.06f; // seconds

    public static float RoadHeight => Board.Point(0, ROAD).Y;

    /// <summary>Begins a vehicle with all that shakes while it drives; <see cref="OnWheels"/> comes last.</summary>
    public static Piece Body(this Piece vehicle, float shadow)
    {
        vehicle.Transform.LocalY = RoadHeight;
        vehicle.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        vehicle.Own<SortingGroup>().SetInteractiveSortingLayer(); // in front of whatever stands at the kerb
        return vehicle.Lit().Shadow(shadow, 11).Thing("Body");
    }

    /// <summary>Gives it wheels, and a horn at that place.</summary>
    public static T OnWheels<T>(
        this T driving, Piece vehicle, Piece body, (Picture Picture, float Rear, float Front, float Y) wheels,
        (SoundAsset Sound, float X, float Y) horn, SoundAsset engine)
        where T : ShareableVehicleTask
    {
        driving.body = body.GameObject;
        driving.rearWheel = Wheel(wheels.Rear);
        driving.frontWheel = Wheel(wheels.Front);
        driving.engineSound = engine;
        driving.hornSound = horn.Sound;
        driving.brakesSound = Sounds.Vehicle.Brake;
        body.Horn(horn.X, horn.Y, horn.Sound);
        Rect whole = body.Outline;
        body.LureAcross(IGNITION, whole).Used().Sounds(engine).Wobbles(body)
            .Puffs(Puff.Smoke, -Board.Pixels(whole.Width / 2), Board.Pixels(whole.Height / 2));
        return driving;

        GameObject Wheel(float x)
        {
            Piece wheel = vehicle.Put(wheels.Picture, x, wheels.Y);
            wheel.Pressed().Sounds(Sounds.Tap.Spin).Wobbles();
            return wheel.GameObject;
        }
    }

    /// <summary>It starts the engine of any vehicle that it is held to.</summary>
    public static Toy StartsCars(this Toy key) => key.UsedOver(IGNITION, tilt: 60);

    /// <summary>Adds a door that a touch swings open and shut; open, it leaves the way in free for fingers.</summary>
    /// <param name="frames">From shut to open.</param>
    public static ActionSpriteAnimator CarDoor(this Piece body, params Picture[] frames) => body.Put(frames[0]).SwingsOpen(frames);

    /// <summary>The same of a shut door that is there already, and may have a touch area of its own.</summary>
    public static ActionSpriteAnimator SwingsOpen(this Piece leaf, Picture[] frames)
    {
        ActionSpriteAnimator swing = leaf.Swing(frames);
        leaf.Pressed().Does(swing.ExecuteRevert).Sounds(Sounds.Vehicle.Door);
        return swing;
    }

    /// <summary>The same for a vehicle that itself swings its door at each tap.</summary>
    public static ActionSpriteAnimator TappedDoor(this Piece body, params Picture[] frames)
    {
        Piece leaf = body.Put(frames[0]);
        ActionSpriteAnimator swing = leaf.Swing(frames);
        leaf.Pressed().CountsAsTap().Sounds(Sounds.Vehicle.Door);
        return swing;
    }

    /// <summary>Adds a lamp on the roof, or on a corner, that flashes for a moment at a touch.</summary>
    public static void Lamp(this Piece body, Picture lit, float x, float y, float width = 70, float height = 70)
    {
        Piece lamp = body.Thing("Lamp", x, y).TouchArea(0, 0, width, height);
        Piece glow = lamp.Put(lit).Glowing().Unmeasured().OfLight(0.7f);
        lamp.Pressed().Sounds(Sounds.Switch.Lamp).Flashes(glow, seconds: 1);
    }

    private static ActionSpriteAnimator Swing(this Piece leaf, Picture[] frames)
    {
        ActionSpriteAnimator swing = leaf.Film(DOOR_FRAME, frames);
        var area = (BoxCollider2D)leaf.Clickable.clickableCollider;
        Rect open = frames[^1].DrawnArea;
        Vector2 size = Vector2.Max(open.Size, new Vector2(Board.Units(Board.FINGER)));

        // Until it is open, it is seen and touched where it was shut.
        swing.animationExecuteEnd.WireSet(() => area.Offset, open.Center).WireSet(() => area.Size, size);
        swing.animationRevert.WireSet(() => area.Offset, area.Offset).WireSet(() => area.Size, area.Size);
        return swing;
    }
}

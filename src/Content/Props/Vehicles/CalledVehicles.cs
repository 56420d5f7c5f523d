namespace Content.Vehicles;

/// <summary>What the vehicles have in common that the phone calls. They all face right, the way they drive.</summary>
internal static class CalledVehicles
{
    public const float ROAD_Y = 754; // pixels from the top of the street
    private const string IGNITION = "Ignition";
    private const float DOOR_FRAME_SECONDS = 0.06f;

    /// <summary>The height of the road in the world, in units.</summary>
    public static float RoadHeight => Board.Point(0, ROAD_Y).Y;

    /// <summary>Puts a vehicle on the road, and adds the part of it that shakes while it drives.</summary>
    public static Piece AddBody(this Piece vehicle, float shadow)
    {
        vehicle.Transform.LocalY = RoadHeight;
        vehicle.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        vehicle.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer(); // in front of whatever stands at the kerb
        return vehicle.Lit().Shadow(shadow, 11).Thing("Body");
    }

    /// <summary>
    /// Adds wheels, a horn and an ignition, and tells the task of them. Call this last: the ignition covers all that the body has by then.
    /// </summary>
    /// <param name="engine">The sound of the engine.</param>
    public static void AddDrive(
        this ShareableVehicleTask task, Piece vehicle, Piece body, (Picture Look, float RearX, float FrontX, float Y) wheels,
        (SoundAsset Sound, float X, float Y) horn, SoundAsset engine)
    {
        task.body = body.GameObject;
        task.rearWheel = vehicle.AddWheel(wheels.Look, wheels.RearX, wheels.Y);
        task.frontWheel = vehicle.AddWheel(wheels.Look, wheels.FrontX, wheels.Y);
        task.engineSound = engine;
        task.hornSound = horn.Sound;
        task.brakesSound = Sounds.Vehicle.Brake;
        body.AddHorn(horn.X, horn.Y, horn.Sound);
        body.AddIgnition(engine);
    }

    /// <summary>Makes a toy a key, which starts the engine of every vehicle that it is held to.</summary>
    public static Toy StartsCars(this Toy key) => key.UsedOver(IGNITION, tilt: 60);

    /// <summary>Adds a door that opens and shuts at a touch. Open, it no longer hides the seats from a finger.</summary>
    /// <param name="frames">The pictures of the door, from shut to open.</param>
    public static ActionSpriteAnimator AddVehicleDoor(this Piece body, params Picture[] frames) => body.Put(frames[0]).OpensAtTouch(frames);

    /// <summary>Lets a picture that is there already open and shut as a door. It may have a touch area of its own.</summary>
    /// <param name="frames">The pictures of the door, from shut to open.</param>
    public static ActionSpriteAnimator OpensAtTouch(this Piece door, Picture[] frames)
    {
        ActionSpriteAnimator swing = door.AddSwing(frames);
        door.Pressed().Does(swing.ExecuteRevert).Sounds(Sounds.Vehicle.Door);
        return swing;
    }

    /// <summary>Adds a door for a vehicle that opens and shuts it by itself whenever it is tapped.</summary>
    /// <param name="frames">The pictures of the door, from shut to open.</param>
    public static ActionSpriteAnimator AddDoorOpenedByTask(this Piece body, params Picture[] frames)
    {
        Piece door = body.Put(frames[0]);
        ActionSpriteAnimator swing = door.AddSwing(frames);
        door.Pressed().CountsAsTap().Sounds(Sounds.Vehicle.Door);
        return swing;
    }

    /// <summary>Adds a headlight, which shines for a second at a touch.</summary>
    public static void AddHeadlight(this Piece body, float x, float y)
    {
        Piece lamp = body.Thing("Lamp", x, y).TouchArea(0, 0, width: 70, height: 70);
        Piece light = lamp.Put(Pictures.Vehicles.HeadLight).Glowing().IgnoredByFingers().OfLight(0.7f);
        lamp.Pressed().Sounds(Sounds.Switch.Lamp).Flashes(light, seconds: 1);
    }

    private static GameObject AddWheel(this Piece vehicle, Picture look, float x, float y)
    {
        Piece wheel = vehicle.Put(look, x, y);
        wheel.Pressed().Sounds(Sounds.Tap.Spin).Wobbles();
        return wheel.GameObject;
    }

    /// <summary>Lets any key that is held to the body start the engine, which puffs smoke from the lower left corner.</summary>
    private static void AddIgnition(this Piece body, SoundAsset engine)
    {
        Rect outline = body.Outline;
        body.LureAcross(IGNITION, outline).Used().Sounds(engine).Wobbles(body)
            .Puffs(Puff.Smoke, -Board.Pixels(outline.Width / 2), Board.Pixels(outline.Height / 2));
    }

    private static ActionSpriteAnimator AddSwing(this Piece door, Picture[] frames)
    {
        ActionSpriteAnimator swing = door.Film(DOOR_FRAME_SECONDS, frames);
        var touchArea = (BoxCollider2D)door.Clickable.clickableCollider;
        Vector2 shutOffset = touchArea.Offset;
        Vector2 shutSize = touchArea.Size;
        Rect openDoor = frames[^1].DrawnArea;
        Vector2 openSize = Vector2.Max(openDoor.Size, new Vector2(Board.Units(Board.FINGER_SIZE)));

        // The touch area moves only once the door is wide open, and back as soon as the door begins to shut.
        swing.animationExecuteEnd.WireSet(() => touchArea.Offset, openDoor.Center).WireSet(() => touchArea.Size, openSize);
        swing.animationRevert.WireSet(() => touchArea.Offset, shutOffset).WireSet(() => touchArea.Size, shutSize);
        return swing;
    }
}

namespace Content.Vehicles;

/// <summary>
/// Adds what all vehicles have that the phone calls into the street: a body, doors, lights, wheels, a horn and an ignition. The vehicles
/// are drawn facing right, the way they drive.
/// </summary>
internal static class CalledVehicles
{
    public const float ROAD_Y = 754; // pixels from the top of the street

    private const string IGNITION = "Ignition"; // the name by which keys find what they start
    private const float DOOR_FRAME_SECONDS = 0.06f;

    /// <summary>The height of the road in the world, in units.</summary>
    public static float RoadHeight => Board.Point(0, ROAD_Y).Y;

    /// <summary>Puts a vehicle on the road, and adds its body, which shakes while the vehicle drives.</summary>
    /// <param name="shadowRadius">Half the width of the vehicle's shadow, in pixels.</param>
    /// <returns>The body, without pictures yet.</returns>
    public static Piece AddBody(this Piece vehicle, float shadowRadius)
    {
        vehicle.Transform.LocalY = RoadHeight;
        vehicle.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        vehicle.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer(); // in front of whatever stands at the kerb
        return vehicle.LitByLamps().CastsShadow(shadowRadius, radiusY: 11).AddGroup("Body");
    }

    /// <summary>
    /// Adds wheels, a horn and an ignition, and gives them to the task, which is the component that drives the vehicle. Call this last: a
    /// key starts the engine anywhere on the pictures that the body has by then.
    /// </summary>
    /// <param name="vehicle">Gets the wheels, which don't shake with the body.</param>
    /// <param name="engine">The sound of the engine.</param>
    public static void AddDrive(
        this ShareableVehicleTask task, Piece vehicle, Piece body, Wheels wheels, Horn horn, SoundAsset engine)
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

    /// <summary>Makes a toy a key, which starts the engine of any vehicle over which it is held.</summary>
    public static Toy StartsCars(this Toy key) => key.UsedOnLure(IGNITION, tilt: 60);

    /// <summary>Adds a door that opens and shuts at a touch. While it is open, a finger can reach the seats behind it.</summary>
    /// <param name="frames">The pictures of the door, from shut to open.</param>
    /// <returns>The action that opens the door, and shuts it on a revert.</returns>
    public static ActionSpriteAnimator AddVehicleDoor(this Piece body, params Picture[] frames) => body.Put(frames[0]).OpensAtTouch(frames);

    /// <summary>Turns a picture that exists already into a door, which opens and shuts at a touch.</summary>
    /// <param name="door">The picture of the shut door.</param>
    /// <param name="frames">All pictures of the door, from shut to open.</param>
    /// <returns>The action that opens the door, and shuts it on a revert.</returns>
    public static ActionSpriteAnimator OpensAtTouch(this Piece door, Picture[] frames)
    {
        ActionSpriteAnimator swing = door.AddSwing(frames);
        door.Pressed().Does(swing.ExecuteRevert).Sounds(Sounds.Vehicle.Door);
        return swing;
    }

    /// <summary>
    /// Adds a door that does nothing by itself at a touch. This is for a vehicle whose task listens to taps on the door, and then opens or
    /// shuts it.
    /// </summary>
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
        Piece lamp = body.AddGroup("Lamp", x, y).TouchArea(0, 0, width: 70, height: 70);
        Piece light = lamp.Put(Pictures.Vehicles.HeadLight).Glowing().IgnoredByFingers().MadeOfLight(strength: 0.7f);
        lamp.Pressed().Sounds(Sounds.Switch.Lamp).ShowsBriefly(light, seconds: 1);
    }

    private static GameObject AddWheel(this Piece vehicle, Picture look, float x, float y)
    {
        Piece wheel = vehicle.Put(look, x, y);
        wheel.Pressed().Sounds(Sounds.Tap.Spin).Wobbles();
        return wheel.GameObject;
    }

    /// <summary>Lets any key that is held over the body start the engine, which then puffs smoke at the rear.</summary>
    private static void AddIgnition(this Piece body, SoundAsset engine)
    {
        Rect outline = body.Outline;

        // The smoke comes from the lower left corner of the body, as seen from its middle.
        body.AddLureAcross(IGNITION, outline).Used().Sounds(engine).Wobbles(body)
            .Puffs(Puff.Smoke, -Board.Pixels(outline.Width / 2), Board.Pixels(outline.Height / 2));
    }

    /// <summary>Adds the film in which a door opens, and shuts on a revert. The area that takes touches follows the door.</summary>
    private static ActionSpriteAnimator AddSwing(this Piece door, Picture[] frames)
    {
        ActionSpriteAnimator swing = door.AddFrameAnimation(DOOR_FRAME_SECONDS, frames);
        var touchArea = (BoxCollider2D)door.Clickable.clickableCollider;
        Vector2 shutOffset = touchArea.Offset;
        Vector2 shutSize = touchArea.Size;
        Rect openDoor = frames[^1].DrawnArea; // seen from the pivot of the picture, as the touch area is
        Vector2 openSize = Vector2.Max(openDoor.Size, new Vector2(Board.Units(Board.FINGER_SIZE)));

        // The touch area moves once the door is wide open, and goes back as soon as the door begins to shut.
        swing.animationExecuteEnd.WireSet(() => touchArea.Offset, openDoor.Center).WireSet(() => touchArea.Size, openSize);
        swing.animationRevert.WireSet(() => touchArea.Offset, shutOffset).WireSet(() => touchArea.Size, shutSize);
        return swing;
    }
}

/// <summary>The two wheels of a vehicle.</summary>
/// <param name="Look">The picture of each wheel.</param>
/// <param name="RearX">The middle of the rear wheel.</param>
/// <param name="FrontX">The middle of the front wheel.</param>
/// <param name="Y">The middle of both wheels.</param>
internal sealed record Wheels(Picture Look, float RearX, float FrontX, float Y);

/// <summary>The horn of a vehicle. Its position is the middle of the area that sounds it at a touch.</summary>
internal sealed record Horn(SoundAsset Sound, float X, float Y);

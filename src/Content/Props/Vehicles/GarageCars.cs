using Content.Plants;
using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The four cars of the garage. Each comes into the <see cref="CarServices">workshop</see> with some damage, which the child mends with
/// tools, plugs and water. There the child can also paint the car, and give it other wheels.
/// </summary>
public static class GarageCars
{
    /// <summary>How many kinds of damage a car can have: a flat tyre, a scratch, a hot engine, a broken lamp and a broken window.</summary>
    public const int ISSUE_COUNT = 5;

    public const float GATE_X = 44.2f; // units: the x outside the gate from which a car drives in
    public const float PLATFORM_X = 25; // units: the x of the platform, where a car stops
    public const float PIVOT_HEIGHT = 180; // pixels from the ground up to a car's pivot

    // The marks by which the workshop finds the parts of a car.
    public static readonly Asset<KeyTag> WheelKind = Tags.DefineKind("Car wheel");
    public static readonly Asset<KeyTag> IssuesKind = Tags.DefineKind("Car issues");
    public static readonly Asset<KeyTag> PaintKind = Tags.DefineKind("Car paint");
    public static readonly Asset<KeyTag> DirtKind = Tags.DefineKind("Car dirt");

    private const float USUAL_SEAT_Y = -88.6f; // pixels: the SeatY of a car whose cabin is as high as that of other vehicles
    private const float WASH_SECONDS = 0.01f; // a spot of dirt is gone at once
    private const float PAINT_SECONDS = 1; // in which new paint covers the old
    private const float MEND_SECONDS = 1.2f; // from when a tool or a plug is at the right place until the damage is gone

    public static readonly PhoneTask Bug = Define("bug", ToyBug, new(
        BugBack, BugPaint, BugFront, [BugDoorClosed, BugDoorHalf, BugDoorOpen], Seats: [-88, 50], SeatY: -92,
        RearWheelX: -134, FrontWheelX: 138,
        Tyre: new(-134, -6), Scratch: new(-70, -96), Engine: new(176, -140), Lamp: new(200, -98), Window: new(-112, -296),
        Dirt: [new(-60, -92), new(172, -128)]));

    public static readonly PhoneTask Camper = Define("camper", ToyCamper, new(
        CamperBack, CamperPaint, CamperFront, [CamperDoorClosed, CamperDoorHalf, CamperDoorOpen], Seats: [-156, -12, 128], SeatY: -118,
        RearWheelX: -142, FrontWheelX: 150,
        Tyre: new(-142, -6), Scratch: new(-170, -110), Engine: new(196, -214), Lamp: new(222, -118), Window: new(152, -322),
        Dirt: [new(-150, -96), new(140, -120)]));

    public static readonly PhoneTask Pickup = Define("pickup", ToyPickup, new(
        PickupBack, PickupPaint, PickupFront, [PickupDoorClosed, PickupDoorHalf, PickupDoorOpen], Seats: [48], SeatY: -108,
        RearWheelX: -152, FrontWheelX: 150,
        Tyre: new(-152, -6), Scratch: new(-150, -120), Engine: new(190, -196), Lamp: new(220, -122), Window: new(8, -312),
        Dirt: [new(-100, -100), new(184, -128)])
    { HasLoadingArea = true });

    public static readonly PhoneTask Racer = Define("racer", ToyRacer, new(
        RacerBack, RacerPaint, RacerFront, [RacerDoorClosed, RacerDoorHalf, RacerDoorOpen], Seats: [-78, 56], SeatY: -102,
        RearWheelX: -150, FrontWheelX: 154,
        Tyre: new(-150, -6), Scratch: new(-160, -110), Engine: new(180, -156), Lamp: new(226, -96), Window: new(122, -186),
        Dirt: [new(-30, -80), new(170, -120)]));

    /// <summary>The cars in the order in which they wait in the yard.</summary>
    public static PhoneTask[] All => [Camper, Bug, Pickup, Racer];

    /// <summary>
    /// Makes a car that can be called into the street by its identifier. Only the garage does so: the phone has no button for it.
    /// </summary>
    private static PhoneTask Define(string id, Picture icon, Design design) =>
        new(id, icon, car => AddParts(car, design)) { Page = ScreenType.None };

    /// <summary>Builds a car on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddParts(Piece car, Design design)
    {
        car.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        car.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer();
        Piece frame = car.AddGroup("Frame", 0, PIVOT_HEIGHT).LitByLamps().CastsShadow(radiusX: 240, radiusY: 11);
        Piece body = frame.AddGroup("Body").Layers(design.Back);
        GarageVehicleTask task = car.Add<GarageVehicleTask>(); // drives the car, in the garage and in the street
        task.sockets = body.AddSeats(design);
        if (design.HasLoadingArea) task.sockets = [.. task.sockets, body.AddContainer(-140, -176, width: 180, reachAbove: 150).Socket];

        Piece paint = body.Put(design.Paint);
        body.Put(design.Paint).Tinted(CarCare.GlossColor);
        body.Layers(design.Front).WobblesWhenPressed(Sounds.Tap.Spring);
        (ActionSpriteAnimator door, ActionSpriteAnimator doorGloss) = body.AddDoor(design.Door);
        task.doorAnimators = [door, doorGloss];
        task.doorOpenSound = Sounds.CalledVehicle.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.garageStreetBundleIds = [App.HOME];
        task.garageXStartPosition = GATE_X;
        task.garageXGoToPosition = PLATFORM_X;
        task.garageXPositionOnStreet = Street.Definition.Place.Point(StreetFronts.GARAGE_X, Street.FRONT_Y).X;
        task.AddDrive(
            frame, body, wheels: (WheelPlain, design.RearWheelX, design.FrontWheelX, Y: -39),
            horn: (Sounds.Vehicle.CarHorn, X: 196, Y: -60), engine: Sounds.Vehicle.CarEngine);
        Piece.Wrap(task.frontWheel).FoundBy(WheelKind);
        Piece.Wrap(task.rearWheel).FoundBy(WheelKind);

        body.TakesPaint(paint, Piece.Wrap(door.GameObject));
        body.AddDamage(car, frame, design);
    }

    /// <summary>Adds the door, and the gloss over its paint, which opens and shuts together with the door.</summary>
    private static (ActionSpriteAnimator Door, ActionSpriteAnimator Gloss) AddDoor(this Piece body, Picture[] frames)
    {
        ActionSpriteAnimator door = body.Put(frames[0]).TouchedBelowItsWindow().OpensAtTouch(frames);
        ActionSpriteAnimator gloss = body.Put(frames[0]).Tinted(CarCare.GlossColor).AddFrameAnimation(door.changeInterval, frames);
        Piece.Wrap(door.GameObject).Pressed().Does(gloss.ExecuteRevert);
        return (door, gloss);
    }

    /// <summary>Makes a door take touches only below its window, so that a finger reaches whoever sits behind the window.</summary>
    private static Piece TouchedBelowItsWindow(this Piece door)
    {
        const float PANEL_SHARE = 0.42f; // the part of the door below its window, as a share of its height

        Rect outline = door.Outline;
        float panelHeight = outline.Height * PANEL_SHARE;
        return door.TouchArea(
            Board.Pixels(outline.Center.X), -Board.Pixels(outline.Min.Y + panelHeight / 2),
            Board.Pixels(outline.Width), Board.Pixels(panelHeight));
    }

    private static Socket[] AddSeats(this Piece body, Design design)
    {
        Piece cabin = body.AddPassengerCabin();
        cabin.Transform.LocalXY += Board.Offset(0, design.SeatY - USUAL_SEAT_Y);
        float scale = cabin.Transform.LocalScale.X; // positions within the cabin are scaled with it
        var seats = new List<Socket>();
        foreach (float x in design.Seats)
        {
            Holder seat = cabin.AddCabSeat(x / scale, outer: seats.Count == 0 ? Side.Right : Side.Left);
            EnlargeZone(seat);
            seats.Add(seat.Socket);
        }
        return [.. seats];
    }

    /// <summary>
    /// Enlarges the box in which a seat notices people, so that it also takes them when they are let go beside it or on the door.
    /// </summary>
    private static void EnlargeZone(Holder seat)
    {
        // How much larger the box becomes, in units.
        const float WIDER_BY = 0.5f;
        const float HIGHER_BY = 0.4f; // so that the shut door doesn't cover all of the box, which would keep everybody out
        const float LOWER_BY = 0.5f; // children hold people by the head, and so the people's hips are low

        var zone = (BoxCollider2D)seat.Zone.GameObject.GetRequiredComponent<Collider2D>();
        zone.Size += new Vector2(WIDER_BY, HIGHER_BY + LOWER_BY);
        zone.Offset -= new Vector2(0, LOWER_BY / 2);
    }

    /// <summary>
    /// Makes these parts take the colour of a paint pot that is held over the car, and of the paint that the robot sprays.
    /// </summary>
    private static void TakesPaint(this Piece body, params Piece[] parts)
    {
        Holder coat = body.AddHoverZone("Coat", Board.Box(0, -120, width: 440, height: 200), CarCare.PaintPotTag);
        DataHolderColor color = coat.Add<DataHolderColor>();
        coat.Socket.SendEnterExitTarget.WireCall(pot => color.TransferValue(pot, 0, saveValue: false, saveToIndex: 0));
        Moment potHeldOver = coat.When(coat.Socket.draggableEnter).Sounds(Sounds.Water.Squirt).NextTick(); // the colour is there by then

        // The paint mixer sends its message after it has given its colour to the car.
        ActionReaction spray = coat.Add<ActionReaction>();
        var sprayed = new FrameworkEventTransform();
        spray.receivers = [new() { key = CarCare.SPRAY_MESSAGE, events = sprayed }];
        foreach (Piece part in parts)
        {
            ActionSpriteTint tint = part.LitByLamps().FoundBy(PaintKind).AddTint(PAINT_SECONDS);
            color.WireTransferred(taken => tint.SetExecuteColor(taken));
            potHeldOver.Does(tint.Execute);
            sprayed.Wire(tint.Execute);
        }
    }

    /// <summary>
    /// Adds a picture for each kind of damage, called its mark, and makes tools, plugs and water mend it. The workshop decides which marks
    /// a car has. It knows them by their order here, which is also that of the pictures on its screen.
    /// </summary>
    private static void AddDamage(this Piece body, Piece car, Piece frame, Design design)
    {
        Piece marks = frame.AddGroup("Issues").FoundBy(IssuesKind); // on the frame, to be drawn over the wheels
        Piece tyre = marks.AddMark(MarkTyre, design.Tyre);
        Piece scratch = marks.AddMark(MarkPaint, design.Scratch);
        Piece engine = marks.AddMark(MarkEngine1, design.Engine);
        Piece lamp = marks.AddMark(MarkLamp, design.Lamp);
        Piece window = marks.AddMark(MarkWindow, design.Window);
        body.Always().Animates(engine, secondsEach: 0.3f, MarkEngine1, MarkEngine2, MarkEngine3);

        Vector2 valve = design.Tyre - new Vector2(0, 30);
        frame.MendedByPlug("Valve", valve, CarCare.NozzleTag, tyre, Sounds.Garage.Pump);
        body.MendedByPlug("Socket", design.Engine + new Vector2(0, 30), CarCare.PlugTag, engine, Sounds.Vehicle.CarEngine);

        // Water cools a hot engine.
        body.AddLure(Soils.WATERING_LURE, design.Engine.X, design.Engine.Y - 50, width: 110, height: 130).GetsWet()
            .Hides(engine).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);

        body.MendedByTools(tyre, valve);
        body.MendedByTools(scratch, design.Scratch);
        body.MendedByTools(engine, design.Engine);
        body.MendedByTools(lamp, design.Lamp);
        body.MendedByTools(window, design.Window);
        body.AddDirt(scratch, design.Dirt);
        car.ShowsMarksInWorkshop(marks);
    }

    private static Piece AddMark(this Piece marks, Picture look, Vector2 at) => marks.Put(look, at.X, at.Y).Hidden().IgnoredByFingers();

    /// <summary>Adds a socket for the pump's nozzle or the charger's plug, which mends the damage of a mark.</summary>
    private static void MendedByPlug(this Piece body, string name, Vector2 at, SocketTag? plug, Piece mark, SoundAsset sound)
    {
        Holder socket = new Holder(body.AddGroup(name, at.X, at.Y), Board.Box(0, 0, width: 120, height: 110), plug, CarCare.PlugSocketTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        socket.Received.Sounds(sound).After(MEND_SECONDS).Hides(mark).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
    }

    /// <summary>Lets any tool that is held over this point mend the damage of a mark.</summary>
    private static void MendedByTools(this Piece body, Piece mark, Vector2 at)
    {
        Holder place = body.AddHoverZone("Mending", Board.Box(0, 0, width: 110, height: 110), CarCare.ToolTag, at.X, at.Y);
        place.HeldOver.After(MEND_SECONDS).Hides(mark).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
    }

    /// <summary>Adds spots of dirt, which appear together with a scratch. Washing off any of them mends the scratch as well.</summary>
    private static void AddDirt(this Piece body, Piece scratch, Vector2[] places)
    {
        foreach ((int i, Vector2 at) in places.Index())
        {
            Piece spot = body.Put(i % 2 == 0 ? Dirt1 : Dirt4, at.X, at.Y).FoundBy(DirtKind).IgnoredByFingers();
            ActionSpriteTint washing = spot.AddTint(WASH_SECONDS);
            washing.tint.mode = ActionModuleSpriteTint.Mode.AlphaOnly;
            washing.tint.executeValue = Color.Clear;
            body.WhenWashed($"Dirt {i}", at.X, at.Y).Does(washing.Execute).Hides(scratch);
            scratch.When(scratch.GetOrAdd<MonoBehaviourEvents>().onEnable).Does(washing.Revert); // a new scratch brings new dirt
        }
    }

    /// <summary>
    /// Shows the marks while the car's <see cref="DataHolderBool"/> is true. The workshop sets it. In the yard, where nobody can mend
    /// anything, the marks are hidden.
    /// </summary>
    private static void ShowsMarksInWorkshop(this Piece car, Piece marks)
    {
        DataHolderBool showsMarks = car.Add<DataHolderBool>();
        showsMarks.values = [false];
        ActionConditions showing = car.Add<ActionConditions>();
        GameObject shown = marks.Hidden().GameObject;
        showing.AddCase(When.HeldBool.OfSource.Yes).executeEvents!.WireSet(() => shown.IsActiveSelf, true);
        showing.AddCase(When.HeldBool.OfSource.No).executeEvents!.WireSet(() => shown.IsActiveSelf, false);
        showsMarks.ValueChanged.Wire(showing.Execute);
    }

    /// <summary>Marks a part, so that the workshop finds it.</summary>
    private static Piece FoundBy(this Piece part, Asset<KeyTag> kind)
    {
        part.Add<DataHolderKeyTag>().values = [kind!];
        return part;
    }

    /// <summary>
    /// What one car looks like, and where it can be damaged. The car faces right, and positions are pixels from the ground under its
    /// middle. The mark of the broken window has to be above the faces of the passengers.
    /// </summary>
    /// <param name="Door">The pictures of the door, from shut to open.</param>
    /// <param name="Seats">The x of each seat, from the left.</param>
    /// <param name="SeatY">The height of the passengers' hips.</param>
    /// <param name="Dirt">The places of the spots of dirt.</param>
    private sealed record Design(
        Picture Back, Picture Paint, Picture Front, Picture[] Door, float[] Seats, float SeatY, float RearWheelX, float FrontWheelX,
        Vector2 Tyre, Vector2 Scratch, Vector2 Engine, Vector2 Lamp, Vector2 Window, Vector2[] Dirt)
    {
        /// <summary>Whether things can be put on the open back of the car.</summary>
        public bool HasLoadingArea { get; init; }
    }
}

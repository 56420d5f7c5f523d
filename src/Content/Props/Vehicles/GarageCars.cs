using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The four cars of the garage. Each comes into the <see cref="CarServices">workshop</see> with some damage, which the child mends with
/// tools, plugs and water. There the child can also paint the car, and give it other wheels.
/// </summary>
public static partial class GarageCars
{
    public const float GATE_X = 44.2f; // units: the x outside the gate from which a car drives in
    public const float PLATFORM_X = 25; // units: the x of the platform, where a car stops
    public const float PIVOT_HEIGHT = 180; // pixels from the ground up to a car's pivot

    // The marks by which the workshop finds the parts of a car.
    public static readonly Asset<KeyTag> WheelKind = Tags.DefineKind("Car wheel");
    public static readonly Asset<KeyTag> IssuesKind = Tags.DefineKind("Car issues");
    public static readonly Asset<KeyTag> PaintKind = Tags.DefineKind("Car paint");
    public static readonly Asset<KeyTag> DirtKind = Tags.DefineKind("Car dirt");

    private const float PAINT_SECONDS = 1; // in which new paint covers the old

    public static readonly PhoneTask Bug = Define("bug", ToyBug, new(
        BugBack, BugPaint, BugFront, [BugDoorClosed, BugDoorHalf, BugDoorOpen], Seats: [-88, 50], CabinRise: 3.4f,
        RearWheelX: -134, FrontWheelX: 138,
        Scratch: new(-70, -96), Engine: new(176, -140), Lamp: new(200, -98), Window: new(-112, -296),
        Dirt: [new(-60, -92), new(172, -128)]));

    public static readonly PhoneTask Camper = Define("camper", ToyCamper, new(
        CamperBack, CamperPaint, CamperFront, [CamperDoorClosed, CamperDoorHalf, CamperDoorOpen], Seats: [-156, -12, 128], CabinRise: 29.4f,
        RearWheelX: -142, FrontWheelX: 150,
        Scratch: new(-170, -110), Engine: new(196, -214), Lamp: new(222, -118), Window: new(152, -322),
        Dirt: [new(-150, -96), new(140, -120)]));

    public static readonly PhoneTask Pickup = Define("pickup", ToyPickup, new(
        PickupBack, PickupPaint, PickupFront, [PickupDoorClosed, PickupDoorHalf, PickupDoorOpen], Seats: [48], CabinRise: 19.4f,
        RearWheelX: -152, FrontWheelX: 150,
        Scratch: new(-150, -120), Engine: new(190, -196), Lamp: new(220, -122), Window: new(8, -312),
        Dirt: [new(-100, -100), new(184, -128)])
    { HasLoadingArea = true });

    public static readonly PhoneTask Racer = Define("racer", ToyRacer, new(
        RacerBack, RacerPaint, RacerFront, [RacerDoorClosed, RacerDoorHalf, RacerDoorOpen], Seats: [-78, 56], CabinRise: 13.4f,
        RearWheelX: -150, FrontWheelX: 154,
        Scratch: new(-160, -110), Engine: new(180, -156), Lamp: new(226, -96), Window: new(122, -186),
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
        body.Put(design.Paint).Tinted(CarCare.GlossColor); // the same shape once more, as a gloss over the paint
        body.Layers(design.Front).WobblesWhenPressed(Sounds.Tap.Spring);
        Piece door = task.AddDoor(body, design.Door);
        task.SetUpWay();
        task.AddWheelsAndHorn(frame, body, design); // must come after all pictures of the body: see AddDrive
        body.TakesPaint(paint, door);
        body.AddDamage(car, frame, design);
    }

    private static void AddWheelsAndHorn(this GarageVehicleTask task, Piece frame, Piece body, Design design)
    {
        var wheels = new Wheels(WheelPlain, design.RearWheelX, design.FrontWheelX, Y: -39);
        var horn = new Horn(Sounds.Vehicle.CarHorn, X: 196, Y: -60); // at the front of every car
        task.AddDrive(frame, body, wheels, horn, engine: Sounds.Vehicle.CarEngine);
        Piece.Wrap(task.frontWheel).FoundBy(WheelKind);
        Piece.Wrap(task.rearWheel).FoundBy(WheelKind);
    }

    /// <summary>Tells the car where it drives in the garage, and where it comes out of the garage into the street.</summary>
    private static void SetUpWay(this GarageVehicleTask task)
    {
        task.garageStreetBundleIds = [App.HOME];
        task.garageXStartPosition = GATE_X;
        task.garageXGoToPosition = PLATFORM_X;
        task.garageXPositionOnStreet = Street.Definition.Place.Point(StreetFronts.GARAGE_X, Street.FRONT_Y).X;
    }

    /// <summary>Adds the door, and the gloss over its paint, which opens and shuts together with the door.</summary>
    /// <param name="frames">The pictures of the door, from shut to open.</param>
    /// <returns>The picture of the door, without the gloss.</returns>
    private static Piece AddDoor(this GarageVehicleTask task, Piece body, Picture[] frames)
    {
        Piece door = body.Put(frames[0]).TouchedBelowItsWindow();
        ActionSpriteAnimator swing = door.OpensAtTouch(frames);
        ActionSpriteAnimator glossSwing = body.Put(frames[0]).Tinted(CarCare.GlossColor).AddFrameAnimation(swing.changeInterval, frames);
        door.Pressed().Does(glossSwing.ExecuteRevert);
        task.doorAnimators = [swing, glossSwing];
        task.doorOpenSound = Sounds.CalledVehicle.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        return door;
    }

    /// <summary>Makes a door take touches only below its window, so that a finger reaches whoever sits behind the window.</summary>
    private static Piece TouchedBelowItsWindow(this Piece door)
    {
        const float PANEL_SHARE = 0.42f; // the part of the door below its window, as a share of its height

        Rect outline = door.Outline; // in units, which count upwards
        float panelHeight = outline.Height * PANEL_SHARE;
        float panelMiddle = outline.Min.Y + panelHeight / 2;

        // In pixels, which count downwards.
        float x = Board.Pixels(outline.Center.X);
        float y = -Board.Pixels(panelMiddle);
        return door.TouchArea(x, y, Board.Pixels(outline.Width), Board.Pixels(panelHeight));
    }

    private static Socket[] AddSeats(this Piece body, Design design)
    {
        Piece cabin = body.AddPassengerCabin();
        cabin.Transform.LocalXY += Board.Offset(0, -design.CabinRise);
        float scale = cabin.Transform.LocalScale.X; // the design counts in pixels of the car, and the cabin in larger ones
        var seats = new List<Socket>();
        foreach (float x in design.Seats)
        {
            // The glass is behind the rear seat, and before the others. People are seen from the front, so that these are their right and
            // their left side.
            bool isRearSeat = seats.Count == 0;
            Side outer = isRearSeat ? Side.Right : Side.Left;
            Holder seat = cabin.AddCabSeat(x / scale, outer);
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
        const float HIGHER_BY = 0.4f; // the box must reach above the shut door: nobody gets into a seat that is covered completely
        const float LOWER_BY = 0.5f; // children hold people by the head, and so the people's hips are low

        var zone = (BoxCollider2D)seat.Zone.GameObject.GetRequiredComponent<Collider2D>();
        zone.Size += new Vector2(WIDER_BY, HIGHER_BY + LOWER_BY);
        zone.Offset -= new Vector2(0, LOWER_BY / 2);
    }

    /// <summary>
    /// Makes these parts take the colour of a paint pot that is held over the car, and of the paint that the robot sprays.
    /// </summary>
    /// <remarks>
    /// Paint comes in two steps. First the pot or the mixer gives its colour to the car's <see cref="DataHolderColor"/>, which sets that as
    /// the next tint of all parts. Then the parts change to their next tint.
    /// </remarks>
    private static void TakesPaint(this Piece body, params Piece[] parts)
    {
        Holder coat = body.AddHoverZone("Coat", Board.Box(0, -120, width: 440, height: 200), CarCare.PaintPotTag);
        DataHolderColor color = coat.Add<DataHolderColor>();

        // Copies the colour of the pot. The socket tells which pot it is only after draggableEnter, so the parts change a tick later.
        coat.Socket.SendEnterExitTarget.WireCall(pot => color.TransferValue(pot, 0, saveValue: false, saveToIndex: 0));
        Moment potHeldOver = coat.When(coat.Socket.draggableEnter).Sounds(Sounds.Water.Squirt);
        Moment hasColorOfPot = potHeldOver.NextTick();
        Moment hasColorOfMixer = coat.Hears(CarCare.SPRAY_MESSAGE);
        foreach (Piece part in parts)
        {
            ActionSpriteTint tint = part.LitByLamps().FoundBy(PaintKind).AddTint(PAINT_SECONDS);
            color.WireTransferred(taken => tint.SetExecuteColor(taken));
            hasColorOfPot.Does(tint.Execute);
            hasColorOfMixer.Does(tint.Execute);
        }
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
    /// <param name="CabinRise">How much higher the seats are than in other vehicles.</param>
    /// <param name="Dirt">The places of the spots of dirt.</param>
    private sealed record Design(
        Picture Back, Picture Paint, Picture Front, Picture[] Door, float[] Seats, float CabinRise, float RearWheelX, float FrontWheelX,
        Vector2 Scratch, Vector2 Engine, Vector2 Lamp, Vector2 Window, Vector2[] Dirt)
    {
        /// <summary>The tyre that can be flat, which is that of the rear wheel.</summary>
        public Vector2 Tyre => new(RearWheelX, -6);

        /// <summary>Whether things can be put on the open back of the car.</summary>
        public bool HasLoadingArea { get; init; }
    }
}

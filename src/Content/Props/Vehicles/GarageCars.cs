using Content.Plants;
using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>The four cars of the garage. They take paint and any wheels, and come with something to mend.</summary>
public static class GarageCars
{
    public const float HANGS_BELOW = 180; // pixels from a car's pivot down to its wheels
    // Units: where they come from in the garage, and where they stop.
    public const float GATE = 44.2f;
    public const float PLATFORM = 25;
    public const int ISSUES = 5;

    /// <summary>What a garage finds of a car by.</summary>
    public static readonly Asset<KeyTag> Wheel = Tags.DefineKind("Car wheel");
    public static readonly Asset<KeyTag> Issues = Tags.DefineKind("Car issues");
    public static readonly Asset<KeyTag> Paint = Tags.DefineKind("Car paint");
    public static readonly Asset<KeyTag> Dirt = Tags.DefineKind("Car dirt");

    private const float CAB_SEAT = -88.6f; // pixels: where a seat is in any cabin
    // Units, by which a seat reaches further.
    private const float PAST_THE_DOOR = 0.4f;
    private const float TO_THE_NEXT = 0.5f;
    private const float TO_THE_ROAD = 0.5f;
    private const float WASHED_AT_ONCE = 0.01f; // seconds
    private const float PAINTED_IN = 1; // seconds
    private const float MENDED_AFTER = 1.2f; // seconds

    public static readonly PhoneTask Bug = Define("bug", ToyBug, new(
        BugBack, BugPaint, BugFront, [BugDoorClosed, BugDoorHalf, BugDoorOpen], Seats: [-88, 50], SeatY: -92, Wheels: (-134, 138),
        new(-134, -6), new(-70, -96), new(176, -140), new(200, -98), new(-112, -296), new(-60, -92), new(172, -128)));

    public static readonly PhoneTask Camper = Define("camper", ToyCamper, new(
        CamperBack, CamperPaint, CamperFront, [CamperDoorClosed, CamperDoorHalf, CamperDoorOpen],
        Seats: [-156, -12, 128], SeatY: -118, Wheels: (-142, 150),
        new(-142, -6), new(-170, -110), new(196, -214), new(222, -118), new(152, -322), new(-150, -96), new(140, -120)));

    public static readonly PhoneTask Pickup = Define("pickup", ToyPickup, new(
        PickupBack, PickupPaint, PickupFront, [PickupDoorClosed, PickupDoorHalf, PickupDoorOpen],
        Seats: [48], SeatY: -108, Wheels: (-152, 150),
        new(-152, -6), new(-150, -120), new(190, -196), new(220, -122), new(8, -312), new(-100, -100), new(184, -128))
    { HasOpenBack = true });

    public static readonly PhoneTask Racer = Define("racer", ToyRacer, new(
        RacerBack, RacerPaint, RacerFront, [RacerDoorClosed, RacerDoorHalf, RacerDoorOpen],
        Seats: [-78, 56], SeatY: -102, Wheels: (-150, 154),
        new(-150, -6), new(-160, -110), new(180, -156), new(226, -96), new(122, -186), new(-30, -80), new(170, -120)));

    /// <summary>In the order in which they wait.</summary>
    public static PhoneTask[] All => [Camper, Bug, Pickup, Racer];

    private static PhoneTask Define(string id, Picture icon, Design design) =>
        new(id, icon, car => Build(car, design)) { Page = ScreenType.None }; // not the phone brings them, but the garage

    private static void Build(Piece car, Design design)
    {
        car.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        car.Own<SortingGroup>().SetInteractiveSortingLayer();
        Piece frame = car.Thing("Frame", 0, HANGS_BELOW).Lit().Shadow(240, 11);
        Piece body = frame.Thing("Body").Layers(design.Back);
        GarageVehicleTask task = car.Add<GarageVehicleTask>();
        task.sockets = body.AddSeats(design);
        if (design.HasOpenBack) task.sockets = [.. task.sockets, body.Container(-140, -176, width: 180, reach: 150).Socket];

        Piece paint = body.Put(design.Paint);
        body.Put(design.Paint).Tinted(CarCare.Gloss);
        body.Layers(design.Front).Answers(Sounds.Tap.Spring);
        ActionSpriteAnimator door = body.Put(design.Door[0]).TouchedBelowItsWindow().SwingsOpen(design.Door);
        ActionSpriteAnimator doorsGloss = body.Put(design.Door[0]).Tinted(CarCare.Gloss).Film(door.changeInterval, design.Door);
        Piece.Of(door.GameObject).Pressed().Does(doorsGloss.ExecuteRevert);
        task.doorAnimators = [door, doorsGloss];
        task.doorOpenSound = Sounds.Called.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.garageStreetBundleIds = [App.IDENTIFIER];
        task.garageXStartPosition = GATE;
        task.garageXGoToPosition = PLATFORM;
        task.garageXPositionOnStreet = Street.Definition.Place.Point(StreetFronts.GARAGE, Street.FRONTS).X;
        task.OnWheels(frame, body, (WheelPlain, design.Wheels.Rear, design.Wheels.Front, -39), (Sounds.Vehicle.CarHorn, 196, -60),
            Sounds.Vehicle.CarEngine);
        foreach (GameObject wheel in new GameObject[] { task.frontWheel, task.rearWheel }) Piece.Of(wheel).Holds(Wheel);

        body.TakesPaint(paint, Piece.Of(door.GameObject));
        body.AddIssues(car, frame, design);
    }

    // Through the window a finger reaches who sits behind it.
    private static Piece TouchedBelowItsWindow(this Piece door)
    {
        const float PANEL = 0.42f; // of its height

        Rect leaf = door.Outline;
        float high = leaf.Height * PANEL;
        return door.TouchArea(
            Board.Pixels(leaf.Center.X), -Board.Pixels(leaf.Min.Y + high / 2), Board.Pixels(leaf.Width), Board.Pixels(high));
    }

    private static Socket[] AddSeats(this Piece body, Design design)
    {
        Piece cabin = body.Cabin();
        cabin.Transform.LocalXY += Board.Offset(0, design.SeatY - CAB_SEAT);
        float scale = cabin.Transform.LocalScale.X;
        return [.. design.Seats.Select((x, i) =>
        {
            Holder seat = cabin.CabSeat(x / scale, outer: i == 0 ? Side.Right : Side.Left);
            var reach = (BoxCollider2D)seat.Zone.GameObject.GetRequiredComponent<Collider2D>();
            reach.Size += new Vector2(TO_THE_NEXT, PAST_THE_DOOR + TO_THE_ROAD); // a shut door that covered it would keep everybody out
            reach.Offset -= new Vector2(0, TO_THE_ROAD / 2); // children hold people by their heads
            return seat.Socket;
        })];
    }

    // A pot held over it, and what a mixer sprays, give it their colour.
    private static void TakesPaint(this Piece body, params Piece[] parts)
    {
        Holder coat = body.Feeler("Coat", Board.Box(0, -120, 440, 200), CarCare.Painting);
        DataHolderColor taken = coat.Add<DataHolderColor>();
        coat.Socket.SendEnterExitTarget.WireCall(pot => taken.TransferValue(pot, 0, saveValue: false, saveToIndex: 0));
        Moment painted = coat.When(coat.Socket.draggableEnter).Sounds(Sounds.Water.Squirt).After(0);
        ActionReaction sprayed = coat.Add<ActionReaction>();
        var answer = new FrameworkEventTransform(); // the sprayer has passed its colour on by then
        sprayed.receivers = [new() { key = CarCare.PAINT, events = answer }];
        foreach (Piece part in parts)
        {
            ActionSpriteTint tint = part.Lit().Holds(Paint).Dye(PAINTED_IN);
            taken.WireTransferred(colour => tint.SetExecuteColor(colour));
            painted.Does(tint.Execute);
            answer.Wire(tint.Execute);
        }
    }

    private static void AddIssues(this Piece body, Piece car, Piece frame, Design design)
    {
        Piece issues = frame.Thing("Issues").Holds(Issues); // a flat tyre is drawn over its wheel
        Piece tyre = issues.Put(MarkTyre, design.Tyre.X, design.Tyre.Y);
        Piece scratch = issues.Put(MarkPaint, design.Scratch.X, design.Scratch.Y);
        Piece engine = issues.Put(MarkEngine1, design.Engine.X, design.Engine.Y);
        Piece lamp = issues.Put(MarkLamp, design.Lamp.X, design.Lamp.Y);
        Piece window = issues.Put(MarkWindow, design.Window.X, design.Window.Y);
        body.Always().Flickers(engine, 0.3f, MarkEngine1, MarkEngine2, MarkEngine3);
        foreach (Piece mark in new Piece[] { tyre, scratch, engine, lamp, window }) mark.Hidden().Unmeasured();

        frame.Plug("Valve", design.Tyre.X, design.Tyre.Y - 30, CarCare.Valve, tyre, Sounds.Garage.Pump); // in front of the wheel
        body.Plug("Socket", design.Engine.X, design.Engine.Y + 30, CarCare.Power, engine, Sounds.Vehicle.CarEngine);
        body.Lure(Soils.SOIL, design.Engine.X, design.Engine.Y - 50, 110, 130).GetsWet()
            .Hides(engine).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
        body.MendedByTools(tyre, design.Tyre - new Vector2(0, 30));
        body.MendedByTools(scratch, design.Scratch);
        body.MendedByTools(engine, design.Engine);
        body.MendedByTools(lamp, design.Lamp);
        body.MendedByTools(window, design.Window);

        // Scratched, it comes in dirty; whoever washes it has mended that.
        foreach ((int i, Vector2 at) in design.Dirt.Index())
        {
            Piece spot = body.Put(i % 2 == 0 ? Dirt1 : Dirt4, at.X, at.Y).Holds(Dirt).Unmeasured();
            ActionSpriteTint washing = spot.Dye(WASHED_AT_ONCE);
            washing.tint.mode = ActionModuleSpriteTint.Mode.AlphaOnly;
            washing.tint.executeValue = Color.Clear;
            body.WhenWashed($"Dirt {i}", at.X, at.Y).Does(washing.Execute).Hides(scratch);
            scratch.When(scratch.Own<MonoBehaviourEvents>().onEnable).Does(washing.Revert);
        }

        DataHolderBool showsIssues = car.Add<DataHolderBool>();
        showsIssues.values = [false];
        ActionConditions showing = car.Add<ActionConditions>();
        GameObject all = issues.Hidden().GameObject;
        showing.AddCase(When.HeldBool.OfSource.Yes).executeEvents!.WireSet(() => all.IsActiveSelf, true);
        showing.AddCase(When.HeldBool.OfSource.No).executeEvents!.WireSet(() => all.IsActiveSelf, false);
        showsIssues.ValueChanged.Wire(showing.Execute);
    }

    // Whatever is plugged in there for a moment mends it.
    private static void Plug(this Piece body, string name, float x, float y, SocketTag? fits, Piece mark, SoundAsset sound)
    {
        Holder plug = new Holder(body.Thing(name, x, y), Board.Box(0, 0, 120, 110), fits, CarCare.Plugged).Sounding(Sounds.Handle.Snap);
        plug.Received.Sounds(sound).After(MENDED_AFTER).Hides(mark).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
    }

    private static void MendedByTools(this Piece body, Piece mark, Vector2 at)
    {
        Holder place = body.Feeler("Mending", Board.Box(0, 0, 110, 110), CarCare.Mending, at.X, at.Y);
        place.Entered.After(MENDED_AFTER).Hides(mark).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
    }

    private static Piece Holds(this Piece part, Asset<KeyTag> kind)
    {
        part.Add<DataHolderKeyTag>().values = [kind!];
        return part;
    }

    /// <summary>
    /// Places are pixels from the floor under its middle. It looks to the right, and its window is broken above all faces.
    /// </summary>
    private sealed record Design(
        Picture Back, Picture Paint, Picture Front, Picture[] Door, float[] Seats, float SeatY, (float Rear, float Front) Wheels,
        Vector2 Tyre, Vector2 Scratch, Vector2 Engine, Vector2 Lamp, Vector2 Window, params Vector2[] Dirt)
    {
        public bool HasOpenBack { get; init; }
    }
}

using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>
/// Garden hoses. Each hangs on a hook beside its water tap. A finger takes the nozzle, which sprays for as long as it is held. The water
/// washes people and things, and makes plants grow.
/// </summary>
public static class Hoses
{
    private const string NOZZLE = "Nozzle";

    private const int JOINTS = 20;
    private const float JOINT_SPACING = 0.16f; // units
    private const float HOSE_WIDTH = 0.12f; // units
    private const float DRAG = 4; // with less, a stretched hose would whip about when it is let go

    // Sorting orders: each of these is drawn in front of the one before.
    private const int HOSE_ORDER = 10;
    private const int NOZZLE_ORDER = 11;
    private const int HOOK_ORDER = 12;

    // The tap, where the hose begins, in pixels from the foot of the water post.
    private const float TAP_X = 34;
    private const float TAP_Y = -100;

    // The hook, in pixels from the tap.
    private const float HOOK_X = 150;
    private const float HOOK_Y = -20;

    // The middle of the nozzle, in pixels from its tail, where the hose ends.
    private const float NOZZLE_X = 34;
    private const float NOZZLE_Y = -10;

    // The end of the hose while the middle of the nozzle hangs on the hook, in pixels from the tap.
    private const float END_X = HOOK_X - NOZZLE_X;
    private const float END_Y = HOOK_Y - NOZZLE_Y;

    private static readonly Color _yellow = Color.Hex(0xffdf86);

    /// <summary>Adds a water post by the middle of its foot, with a hose that hangs on a hook to its right.</summary>
    /// <param name="ground">The y down to which the hose hangs.</param>
    public static void AddHose(this Stage room, float x, float y, float ground)
    {
        Piece post = room.AddFurniture("Water post", x, y, shadowRadius: 30).Layers(WaterPost);
        post.TouchArea(14, -120, width: 90, height: 90).WobblesWhenPressed(Sounds.Water.Squirt);

        room.AddGroup("Hose hook", x + TAP_X + HOOK_X, y + TAP_Y + HOOK_Y).Layers(HoseHookBack);

        Piece line = room.AddGroup("Hose", x + TAP_X, y + TAP_Y).DrawnAsIfAtY(y);
        line.Put(HoseEnd);
        Piece nozzle = line.AddNozzle(END_X, END_Y).AtSortingOrder(NOZZLE_ORDER);
        Piece hook = line.AddGroup("Hook", END_X, END_Y).AtSortingOrder(HOOK_ORDER);
        hook.Put(HoseHookFront, NOZZLE_X, NOZZLE_Y);
        Hose hose = line.AddTube(nozzle, hook, ground);
        hook.Catches(hose);

        // Until the nozzle hangs on the hook again, the hose is in front of everybody.
        SortingGroup depth = line.GetOrAdd<SortingGroup>();
        Moment takenOffHook = line.When(hose.OnHoseHoldZoneExit);
        takenOffHook.Sounds(Sounds.Handling.PickUp).Event.WireSet(() => depth.SortingOrder, Board.OrderAt(Board.HEIGHT));
        Moment hungUp = line.When(hose.OnHoseHoldZoneEnter);
        hungUp.Sounds(Sounds.Handling.Hang).Event.WireSet(() => depth.SortingOrder, Board.OrderAt(y));
    }

    /// <summary>Adds the hose itself, from the tap to the nozzle.</summary>
    /// <param name="ground">The y down to which the hose hangs.</param>
    private static Hose AddTube(this Piece line, Piece nozzle, Piece hook, float ground)
    {
        Hose hose = line.Add<Hose>();
        hose.type = Hose.RopeTypes.Free_To_Lock; // fixed to the tap; a finger can take only the nozzle
        hose.lineStartEnd = new() { lineEnd = nozzle.GameObject };
        hose.ropeEndSnapTransform = hook.Transform;
        hose.snapToSocketOnStart = true; // the nozzle hangs on the hook at first

        hose.segments = JOINTS;
        hose.distanceBetweenJoints = JOINT_SPACING;
        hose.LinearDrag = DRAG;
        hose.clampSegmentsBelowMinY = true; // the hose lies on the ground, and doesn't hang below it
        hose.minYPosition = Board.Point(0, ground).Y;

        hose.ropeWidth = HOSE_WIDTH;
        hose.ropeColor = _yellow;
        hose.hoseSortingOrder = HOSE_ORDER;
        return hose;
    }

    /// <summary>Tells the hose whether its nozzle is near the hook. If it is let go there, it hangs itself up.</summary>
    private static void Catches(this Piece hook, Hose hose)
    {
        TriggerEvents.Module near = hook.AddSensor(widthInUnits: 0.9f, heightInUnits: 1, LayerTable.OBJECT_INTERACTIVE)
            .AddVisitors(When.Name.Is(NOZZLE));
        Transform holder = hook.Transform;
        near.enterEvents.WireCall(() => hose.isInZoneSetup(true, holder));
        near.exitEvents.WireCall(() => hose.isInZoneSetup(false, holder));
    }

    /// <summary>Adds the nozzle. The position is that of its tail, where the hose ends.</summary>
    private static Piece AddNozzle(this Piece line, float x, float y)
    {
        Piece nozzle = line.AddGroup(NOZZLE, x, y);
        nozzle.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        Piece jet = nozzle.AddGroup("Jet", NOZZLE_X + 34, NOZZLE_Y); // at the mouth of the nozzle
        Piece water = jet.Put(HoseWater1);
        nozzle.Put(Pictures.Garden.HoseNozzle, NOZZLE_X, NOZZLE_Y);
        nozzle.TouchArea(NOZZLE_X, 0, width: 110, height: 90);
        BoxCollider2D solidPart = nozzle.Add<BoxCollider2D>(); // with which the nozzle lies on the ground
        solidPart.Offset = Board.Offset(NOZZLE_X, 4);
        solidPart.Size = new Vector2(Board.Units(50), Board.Units(20));
        nozzle.SpraysWhileHeld(jet, water);
        nozzle.FollowsTheFinger();
        return nozzle;
    }

    /// <param name="jet">Everything that is there only while the nozzle sprays.</param>
    /// <param name="water">The picture in the jet.</param>
    private static void SpraysWhileHeld(this Piece nozzle, Piece jet, Piece water)
    {
        Switch spraying = nozzle.AddSwitch().Shows(jet).Animates(water, secondsEach: 0.08f, HoseWater1, HoseWater2, HoseWater3)
            .Loops(Sounds.Water.Shower);
        nozzle.TurnsOnWhileHeld(spraying);
        TriggerEvents sprayed = jet.AddSpray();
        nozzle.Released().Does(sprayed.Clear); // otherwise, the next jet would do nothing to those who are still there
    }

    /// <summary>Lets a finger drag the nozzle, and lets it fall on the end of the hose when it is let go.</summary>
    private static void FollowsTheFinger(this Piece nozzle)
    {
        Rigidbody2D body = nozzle.Add<Rigidbody2D>();
        body.FreezeRotation = true;
        body.LinearDrag = DRAG;
        nozzle.Add<HingeJoint2D>(); // by which the hose ties the nozzle to its last joint
        QV5SimpleDraggable dragging = nozzle.Add<QV5SimpleDraggable>();
        dragging.clickable = nozzle.Clickable;
        dragging.draggableTransform = nozzle.Transform;
        dragging.draggableRigidbody = body;
        dragging.colliderRigidbody = body;
    }

    /// <summary>
    /// Makes the jet wash people and things, and water plants. People laugh, and lose the colour that was put on their skin.
    /// </summary>
    /// <returns>The sensor that notices who is in the jet.</returns>
    private static TriggerEvents AddSpray(this Piece jet)
    {
        TriggerEvents sensor = jet.AddSensor(widthInUnits: 1.7f, heightInUnits: 0.6f,
            LayerTable.CHARACTER_INTERACTIVE, LayerTable.OBJECT_INTERACTIVE, Lures.LAYER);
        sensor.raycastOffset = Board.Offset(95, 10); // the middle of the water
        TriggerEvents.Module sprayed = sensor.AddVisitors();
        sprayed.AreSprayed(by: jet);

        DynamicGetComponent person = jet.AddFinder<CharacterController>();
        sprayed.enterSendTarget.ChangesFace(CharacterEmotionType.Laugh, jet)
            .CallsMethodOfVisitor(person, () => person.Supplied<CharacterController>().ResetSkinColor());
        return sensor;
    }
}

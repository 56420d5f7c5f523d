using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>A hose at its water post: take the nozzle from its hook, and it sprays for as long as it is held.</summary>
public static class Hoses
{
    private const string NOZZLE = "Nozzle";
    private const float DRAG = 4; // or it would whip when a stretched one is let go
    // The hose, the nozzle before it, and the hook before both.
    private const int JOINTS = 20;
    private const int LINES = 10;
    private const float LINK = 0.16f; // units
    private const float WIDTH = 0.12f; // units
    // Of the nozzle's picture.
    private const float TAIL_X = -34;
    private const float TAIL_Y = 10;
    // The hook is beside the tap.
    private const float TAP_X = 34;
    private const float TAP_Y = -100;
    private const float HOOK_X = 150;
    private const float HOOK_Y = -20;

    private static readonly Color _yellow = Color.Hex(0xffdf86);

    /// <param name="ground">The y down to which the hose hangs.</param>
    public static void AddHose(this Stage room, float x, float y, float ground)
    {
        Piece post = room.Stand("Water post", x, y, shadow: 30).Layers(WaterPost);
        post.TouchArea(14, -120, 90, 90).Answers(Sounds.Water.Squirt);

        room.Thing("Hose hook", x + TAP_X + HOOK_X, y + TAP_Y + HOOK_Y).Layers(HoseHookBack);

        Piece line = room.Thing("Hose", x + TAP_X, y + TAP_Y).AtDepth(y);
        line.Put(HoseEnd);
        Piece nozzle = AddNozzle(line, HOOK_X + TAIL_X, HOOK_Y + TAIL_Y).AtOrder(LINES + 1);
        Piece hook = line.Thing("Hook", HOOK_X + TAIL_X, HOOK_Y + TAIL_Y).AtOrder(LINES + 2); // where the nozzle's pivot goes
        hook.Put(HoseHookFront, -TAIL_X, -TAIL_Y);

        Hose hose = line.Add<Hose>();
        hose.type = Hose.RopeTypes.Free_To_Lock;
        hose.segments = JOINTS;
        hose.distanceBetweenJoints = LINK;
        hose.lineStartEnd = new() { lineEnd = nozzle.GameObject };
        hose.ropeEndSnapTransform = hook.Transform;
        hose.ropeWidth = WIDTH;
        hose.ropeColor = _yellow;
        hose.hoseSortingOrder = LINES;
        hose.snapToSocketOnStart = true;
        hose.clampSegmentsBelowMinY = true;
        hose.LinearDrag = DRAG;
        hose.minYPosition = Board.Point(0, ground).Y;

        TriggerEvents.Module hanging = hook.Sensor(0.9f, 1, LayerTable.OBJECT_INTERACTIVE).AddVisitors(When.Name.Is(NOZZLE));
        Transform holder = hook.Transform;
        hanging.enterEvents.WireCall(() => hose.isInZoneSetup(true, holder));
        hanging.exitEvents.WireCall(() => hose.isInZoneSetup(false, holder));

        SortingGroup depth = line.GetOrAdd<SortingGroup>();
        line.When(hose.OnHoseHoldZoneExit).Sounds(Sounds.Handle.PickUp)
            .Event.WireSet(() => depth.SortingOrder, Board.OrderAt(Board.HEIGHT));
        line.When(hose.OnHoseHoldZoneEnter).Sounds(Sounds.Handle.Hang)
            .Event.WireSet(() => depth.SortingOrder, Board.OrderAt(y));
    }

    // Its pivot is where the hose ends.
    private static Piece AddNozzle(Piece line, float x, float y)
    {
        Piece nozzle = line.Thing(NOZZLE, x, y);
        nozzle.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        Piece jet = nozzle.Thing("Jet", 34 - TAIL_X, -TAIL_Y);
        Piece water = jet.Put(HoseWater1);
        nozzle.Put(Pictures.Garden.HoseNozzle, -TAIL_X, -TAIL_Y);
        nozzle.TouchArea(-TAIL_X, 0, 110, 90);
        BoxCollider2D foot = nozzle.Add<BoxCollider2D>();
        foot.Offset = Board.Offset(-TAIL_X, 4);
        foot.Size = Board.Offset(50, -20);

        Switch spraying = nozzle.Switch().Shows(jet).Flickers(water, 0.08f, HoseWater1, HoseWater2, HoseWater3)
            .Loops(Sounds.Water.Shower);
        nozzle.KeepsTheFinger(spraying).Released().Does(Wets(jet).Clear);

        Rigidbody2D body = nozzle.Add<Rigidbody2D>();
        body.FreezeRotation = true;
        body.LinearDrag = DRAG;
        nozzle.Add<HingeJoint2D>();
        QV5SimpleDraggable pull = nozzle.Add<QV5SimpleDraggable>();
        pull.clickable = nozzle.Clickable;
        pull.draggableTransform = nozzle.Transform;
        pull.draggableRigidbody = pull.colliderRigidbody = body;
        return nozzle;
    }

    // It washes and waters, and whoever gets it into the face laughs.
    private static TriggerEvents Wets(Piece jet)
    {
        TriggerEvents sensor =
            jet.Sensor(1.7f, 0.6f, LayerTable.CHARACTER_INTERACTIVE, LayerTable.OBJECT_INTERACTIVE, Meetings.LURES);
        sensor.raycastOffset = Board.Offset(95, 10);
        TriggerEvents.Module sprayed = sensor.AddVisitors();
        sprayed.AreSprayed(by: jet);

        DynamicGetComponent who = jet.Finder<CharacterController>();
        sprayed.enterSendTarget.Feel(CharacterEmotionType.Laugh, jet)
            .Asks(who, () => who.Supplied<CharacterController>().ResetSkinColor());
        return sensor;
    }
}

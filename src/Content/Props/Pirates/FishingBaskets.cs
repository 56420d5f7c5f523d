using static Content.Pictures.Fishing;

namespace Content.Pirates;

/// <summary>
/// A basket on a long rope at the left end of the ship. Whoever is put into it goes up to the <see cref="FishingLake"/>,
/// and comes down again with the red button.
/// </summary>
public static class FishingBaskets
{
    private const string BASKET = "Fishing basket";
    private const string SEAT = "Fishing basket/Seat";
    private const string CATCH = "Fishing basket/Catch";
    private const string ROD = "Fishing basket/Rod";
    // Before the upper deck.
    private const float X = 176;
    private const float RIM = 248;
    private const float DEPTH = 460;
    private const float RING = -258;
    private const float ROPE_PIECES = 14;
    private const float PULLEY = 40;
    // Of the rod.
    private const float TIP_X = 120;
    private const float TIP_Y = -150;
    private const float HOOK_CATCHES_WITHIN = 0.4f; // units

    private static readonly Asset<SocketTag> _rodHolder = SocketTagValues.DefineTag("FISHING_BASKET_ROD");
    private static readonly Vector2 _barb = Board.Offset(-11, 48);

    private static readonly Fitting _game = new(BASKET, props =>
    {
        if (Scenes.FindComponent<CorvelleMiniGameManager>(includeInactive: true) is not { } game) return;
        game.basket = props.Find<Transform>(BASKET);
        game.socket = props.Find<Socket>(SEAT);
        game.fishContainer = props.Find<Transform>(CATCH);
        AddRod(Piece.Wrap(props.Find<Transform>(ROD).GameObject), game);
        game.GameObject.IsActiveSelf = true;
    });

    /// <summary>Adds the basket, for a place with a <see cref="FishingLake"/>.</summary>
    public static void AddFishingBasket(this Stage room)
    {
        Piece basket = room.Thing(BASKET, X, RIM).AtDepth(DEPTH).Marked(BASKET);
        basket.Put(Rope, 0, RING - 100 * ROPE_PIECES).Scaled(1, ROPE_PIECES).IgnoredByFingers();
        basket.Put(BasketBack);
        Piece fish = basket.Put(FishKoi, -50, 60).High(56).Turned(-60).IgnoredByFingers();
        basket.Seat(0, 40, width: 240).Marked(SEAT);
        basket.Thing("Catch", 66, -6).Marked(CATCH);
        Piece front = basket.Thing("Front").Layers(BasketFront);
        front.Pressed().Wobbles().Sounds(Sounds.Fishing.IntoTheBasket).Peeks(fish, 0, -120).Puffs(Puff.Drops, -50, -20);
        Piece rod = basket.Thing("Rod", 112, 30).Marked(ROD).TouchArea(64, -76, 130, 160);
        rod.Pulled().Swings(degrees: 10).Sounds(Sounds.Fishing.Cast).Peeks(fish, 0, -120).Puffs(Puff.Drops, -160, -50);
        basket.Put(RodHolder, 112, 30);
        room.Thing("Pulley", X, FishingLake.TOP + PULLEY).AtDepth(DEPTH + 1).Layers(Pulley);
    }

    // It is never the child's, and never saved: whatever becomes of a game, the next visit finds it in its place.
    private static void AddRod(Piece place, CorvelleMiniGameManager game)
    {
        Piece holder = place.Thing("Holder");
        holder.GameObject.HideFlags = Object.NEVER_SAVE;
        Piece hook = null!;
        var rod = new Toy("Fishing rod", Stuff.Wood, look =>
        {
            look.Put(Rod);
            Piece tip = look.Joint("Tip", TIP_X, TIP_Y);
            tip.Put(Line);
            game.hookPosition = tip.Transform;
            hook = look.Thing("Hook", TIP_X, TIP_Y).Layers(Hook).IgnoredByFingers();
        });
        rod.GameObject.HideFlags = Object.NEVER_SAVE;
        rod.GrippedAt(0, 0).GameObject.Layer = LayerTable.IGNORE_RAYCAST; // no finger takes it
        game.dummyFishingRodSocket = new Holder(holder, Board.Box(0, 0, 1, 1), _rodHolder).Socket;
        game.fishingRod = rod.Tagged(_rodHolder).Shadowless().Draggable;
        rod.Transform.SetParent(holder.Transform, keepWorld: false);

        game.hook = hook.Transform;
        hook.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        Rigidbody2D body = hook.Add<Rigidbody2D>();
        body.BodyType = BodyType2D.Kinematic;
        CircleCollider2D barb = hook.Add<CircleCollider2D>();
        barb.IsTrigger = true;
        barb.Radius = HOOK_CATCHES_WITHIN;
        barb.Offset = _barb / 2;
        foreach (HingeJoint2D mouth in game.GetComponentsBelow<HingeJoint2D>(includeInactive: true))
        {
            mouth.ConnectedBody = body;
            mouth.ConnectedAnchor = _barb;
        }
    }
}

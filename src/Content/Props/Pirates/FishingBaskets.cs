using static Content.Pictures.Fishing;

namespace Content.Pirates;

/// <summary>
/// A basket on a long rope at the left end of a ship. Whoever is put into the basket goes up to the <see cref="FishingLake"/> and fishes
/// there. The red button brings them down again.
/// </summary>
public static class FishingBaskets
{
    // The names by which the basket and its parts are found at each visit.
    private const string BASKET = "Fishing basket";
    private const string SEAT = "Fishing basket/Seat";
    private const string CATCH = "Fishing basket/Catch";
    private const string ROD_PLACE = "Fishing basket/Rod";

    // Positions in the place, in pixels.
    private const float BASKET_X = 176;
    private const float BASKET_Y = 248; // of its rim
    private const float STANDING_Y = 460; // where the basket counts as standing: in front of the upper deck
    private const float PULLEY_Y = FishingLake.TOP + 40;

    // The rope, in pixels.
    private const float RING_Y = -258; // of the ring that the rope is tied to, from the rim
    private const float ROPE_LENGTH = 1400;
    private const float ROPE_PICTURE_LENGTH = 100;

    // The grip of the rod, in pixels from the middle of the rim.
    private const float ROD_X = 112;
    private const float ROD_Y = 30;

    // The tip of the rod, in pixels from its grip.
    private const float TIP_X = 120;
    private const float TIP_Y = -150;

    private const float HOOK_RADIUS = 0.4f; // units within which the hook catches fish

    private static readonly Asset<SocketTag> _rodHolder = SocketTagValues.DefineTag("FISHING_BASKET_ROD");
    private static readonly Vector2 _barb = Board.Offset(-11, 48); // where fish hang, from the pivot of the hook

    /// <summary>
    /// Connects the lake, which is scenery, with the basket at each visit. <see cref="FishingLake"/> adds the lake switched off, and it
    /// must stay so until <see cref="CorvelleMiniGameManager"/> has its basket and its rod. Like every fitting, this field is found by its
    /// type.
    /// </summary>
    private static readonly Fitting _connection = new(BASKET, props =>
    {
        if (Scenes.FindComponent<CorvelleMiniGameManager>(includeInactive: true) is not { } game) return;
        game.basket = props.Find<Transform>(BASKET);
        game.socket = props.Find<Socket>(SEAT);
        game.fishContainer = props.Find<Transform>(CATCH);
        AddRod(Piece.Wrap(props.Find<Transform>(ROD_PLACE).GameObject), game);
        game.GameObject.IsActiveSelf = true;
    });

    /// <summary>Adds the basket to a place that has a <see cref="FishingLake"/>.</summary>
    public static void AddFishingBasket(this Stage room)
    {
        Piece basket = room.AddGroup(BASKET, BASKET_X, BASKET_Y).DrawnAsIfAtY(STANDING_Y).FindableAs(BASKET);
        basket.Put(Rope, 0, RING_Y - ROPE_LENGTH).Scaled(1, ROPE_LENGTH / ROPE_PICTURE_LENGTH).IgnoredByFingers();
        basket.Put(BasketBack);
        Piece peepingFish = basket.Put(FishKoi, -50, 60).ScaledToHeight(56).Turned(-60).IgnoredByFingers();
        basket.AddSeat(0, 40, width: 240).FindableAs(SEAT);
        basket.AddGroup("Catch", 66, -6).FindableAs(CATCH);
        Piece front = basket.AddGroup("Front").Layers(BasketFront);
        front.Pressed().Wobbles().Sounds(Sounds.Fishing.IntoTheBasket).Peeks(peepingFish, 0, -120).Puffs(Puff.Drops, -50, -20);

        Piece rodPlace = basket.AddGroup("Rod", ROD_X, ROD_Y).FindableAs(ROD_PLACE).TouchArea(64, -76, width: 130, height: 160);
        rodPlace.Pulled().Swings(degrees: 10).Sounds(Sounds.Fishing.Cast).Peeks(peepingFish, 0, -120).Puffs(Puff.Drops, -160, -50);
        basket.Put(RodHolder, ROD_X, ROD_Y);
        room.AddGroup("Pulley", BASKET_X, PULLEY_Y).DrawnAsIfAtY(STANDING_Y + 1).Layers(Pulley);
    }

    /// <summary>
    /// Adds the rod. No finger can take it, and it is never saved. So the next visit finds it in its place, however the last game ended.
    /// </summary>
    private static void AddRod(Piece rodPlace, CorvelleMiniGameManager game)
    {
        const string TIP = "Tip";

        Piece holder = rodPlace.AddGroup("Holder");
        holder.GameObject.HideFlags = Object.NEVER_SAVE;
        var rod = new Toy("Fishing rod", Stuff.Wood, look =>
        {
            look.Put(Rod);
            look.AddPivot(TIP, TIP_X, TIP_Y).Put(Line);
        });
        Piece hook = rod.Look.AddGroup("Hook", TIP_X, TIP_Y).Layers(Hook);
        rod.GameObject.HideFlags = Object.NEVER_SAVE;
        rod.GrippedAt(0, 0).GameObject.Layer = LayerTable.IGNORE_RAYCAST; // fingers pass through this layer

        // The rod rests in this socket between two games. Only the game puts it there, so the zone for fingers can be tiny.
        game.dummyFishingRodSocket = new Holder(holder, Board.Box(0, 0, width: 1, height: 1), _rodHolder).Socket;
        game.fishingRod = rod.FitsInto(_rodHolder).Shadowless().Draggable;
        rod.Transform.SetParent(holder.Transform, keepWorld: false);
        game.hookPosition = rod.Look.Transform.FindChild(TIP)!;
        game.hook = hook.Transform;
        LetHookCatch(hook, game);
    }

    /// <summary>
    /// Lets the hook touch fish, and ties the mouths of all fish and rubbish to it. These joints are disabled, and the game enables one
    /// when its fish is caught.
    /// </summary>
    private static void LetHookCatch(Piece hook, CorvelleMiniGameManager game)
    {
        hook.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // the layer of the fish, which touch nothing else
        Rigidbody2D body = hook.Add<Rigidbody2D>();
        body.BodyType = BodyType2D.Kinematic;
        CircleCollider2D catchArea = hook.Add<CircleCollider2D>();
        catchArea.IsTrigger = true;
        catchArea.Radius = HOOK_RADIUS;
        catchArea.Offset = _barb / 2; // the middle of the hook
        foreach (HingeJoint2D mouth in game.GetComponentsBelow<HingeJoint2D>(includeInactive: true))
        {
            mouth.ConnectedBody = body;
            mouth.ConnectedAnchor = _barb;
        }
    }
}

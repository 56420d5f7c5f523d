using Content.Toys;
using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A crane at a ship's rail. Its claw fetches a treasure chest out of the sea.</summary>
public static class ChestCranes
{
    private const string CRANE = "Chest crane";
    private const string CLAW = "Chest crane/Claw";
    private const string HANGING = "Chest crane/Hanging chest";
    private const string CHEST = "Chest from the sea";
    // From the point that the claw hangs from.
    private const float BUTTON_X = 189;
    private const float BUTTON_Y = 190;

    private static readonly Asset<GameObject> _nextChest = Toy.Template(CHEST, NewChest);

    private static readonly Fitting _fetching = new(CRANE, props =>
    {
        // There is another one in the sea once the last was carried off to somewhere else.
        if (!props.Has(CHEST)) Hang(Object.Clone(_nextChest.Value), props.Find<Transform>(HANGING));
        props.Add<CorvelleFirstCrane>(CRANE, crane =>
        {
            crane.claw = props.Find<Transform>(CLAW);
            crane.hangingChest = props.Find<SpriteRenderer>(HANGING);
            crane.craneSound = Sounds.Harbour.Crane;
            crane.chestDroppedSound = Sounds.ShipDeck.ChestLands;
            crane.easeType = Ease.OutBounce;
        });
    });

    /// <summary>Adds it by the point that its claw hangs from.</summary>
    /// <param name="foot">Where it counts as standing.</param>
    public static void AddChestCrane(this Stage room, float x, float y, float foot)
    {
        Piece crane = room.Thing(CRANE, x, y).AtDepth(foot).Marked(CRANE).TouchDisc(112, BUTTON_X, BUTTON_Y);
        Piece claw = crane.Thing("Claw").Marked(CLAW);
        Piece shut = claw.Put(ClawClosed);
        Piece open = claw.Put(ClawOpen);
        foreach (float above in new float[] { -440, -540 }) claw.Put(Rope, 0, above).IgnoredByFingers(); // it reaches down into the sea
        Piece hanging = claw.Put(ChestHanging, 0, 148).Marked(HANGING);
        hanging.Renderer.IsEnabled = false;
        Hang(NewChest().GameObject, hanging.Transform);

        Piece frame = crane.Thing("Frame").Layers(Crane);
        frame.TouchArea(80, -150, 300, 90).Answers(Sounds.Tap.Metal);
        // Behind its button, which sleeps once the chest is on deck.
        room.Thing("Chest crane's post", x + BUTTON_X, y + BUTTON_Y).AtDepth(foot - 1).TouchArea(0, 0, 112, 112).Pressed()
            .Wobbles(frame).Sounds(Sounds.Tap.Metal);
        Switch lowered = crane.Switch().Hides(shut).Shows(open);
        crane.Pressed().Wobbles(frame).Flips(lowered);
        crane.BeforeSave().TurnsOff(lowered);
    }

    private static Toy NewChest()
    {
        Toy chest = Bags.Chest.New().Named(CHEST);
        chest.Inside.Toy(Treasures.GemStone, -28);
        chest.Inside.Clothing(BallClothes.PrincesCrown, 22);
        return chest;
    }

    private static void Hang(GameObject chest, Transform claw)
    {
        chest.Name = CHEST;
        chest.IsActiveSelf = false;
        chest.Transform.SetParent(claw, keepWorld: false);
        Fittings.Mark(chest, CHEST);
    }
}

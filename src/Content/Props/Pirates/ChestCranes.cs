using Content.Toys;
using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A crane at a ship's rail. Its claw fetches a treasure chest out of the sea.</summary>
public static class ChestCranes
{
    private const string CRANE = "Chest crane", CLAW = "Chest crane/Claw", HANGING = "Chest crane/Hanging chest";
    private const string CHEST = "Chest from the sea";
    private const float BUTTON_X = 189, BUTTON_Y = 190; // from the point that the claw hangs from

    private static readonly Asset<GameObject> _nextChest = Toy.Template(CHEST, NewChest);

    private static readonly Fitting _fetching = new(CRANE, props =>
    {
        // There is another one in the sea once the last was carried off to somewhere else.
        if (!props.Has(CHEST)) Hang(Object.Clone(_nextChest.Value), props.Find<Transform>(HANGING));
        props.Add<CorvelleFirstCrane>(CRANE, crane =>
        {
            (crane.claw, crane.hangingChest) = (props.Find<Transform>(CLAW), props.Find<SpriteRenderer>(HANGING));
            (crane.craneSound, crane.chestDroppedSound) = (Sounds.Harbour.Crane, Sounds.ShipDeck.ChestLands);
            crane.easeType = Ease.OutBounce;
        });
    });

    /// <summary>Adds it by the point that its claw hangs from.</summary>
    /// <param name="foot">Where it counts as standing.</param>
    public static void AddChestCrane(this Stage room, float x, float y, float foot)
    {
        Piece crane = room.Thing(CRANE, x, y).AtDepth(foot).Marked(CRANE).TouchDisc(112, BUTTON_X, BUTTON_Y);
        Piece claw = crane.Thing("Claw").Marked(CLAW), shut = claw.Put(ClawClosed), open = claw.Put(ClawOpen);
        foreach (float above in (float[])[-440, -540]) claw.Put(Rope, 0, above).Unmeasured(); // it reaches down into the sea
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
        (chest.Name, chest.IsActiveSelf) = (CHEST, false);
        chest.Transform.SetParent(claw, keepWorld: false);
        Fittings.Mark(chest, CHEST);
    }
}

using Framework.Custom;
using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A crane at a ship's rail. Its claw fetches a treasure chest out of the sea.</summary>
public static class ChestCranes
{
    private const string CRANE = "Chest crane", CLAW = "Chest crane/Claw", HANGING = "Chest crane/Hanging chest";
    private const string CHEST = "Chest from the sea";

    private static readonly Fitting _fetching = new(CRANE, props =>
    {
        // There is another one in the sea once the last was carried off to somewhere else.
        Transform hanging = props.Find<Transform>(HANGING);
        if (!props.Has(CHEST)) AddChest(hanging);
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
        Piece crane = room.Thing(CRANE, x, y).AtDepth(foot).Marked(CRANE).Round(189, 190, 56);
        Piece claw = crane.Thing("Claw").Marked(CLAW), shut = claw.Put(ClawClosed), open = claw.Put(ClawOpen);
        claw.Put(ChestHanging, 0, 148).Marked(HANGING).Renderer.IsEnabled = false;

        Piece frame = crane.Thing("Frame").Layers(Crane);
        frame.TouchArea(80, -150, 300, 90).Answers(Sounds.Tap.Metal);
        Switch lowered = crane.Switch().Hides(shut).Shows(open);
        crane.Pressed().Wobbles(frame).Flips(lowered);
        crane.BeforeSave().TurnsOff(lowered);
    }

    private static void AddChest(Transform hanging)
    {
        Carrier chest = Carrier.Bag("Chest from the sea", Stuff.Wood, ChestClosed, ChestOpenBack, ChestOpenFront, bottom: -30);
        chest.Inside.Toy(Icons.GemStone, Stuff.Glass, -28, high: 38);
        chest.Inside.Toy(Icons.Crown, Stuff.LightMetal, 22, high: 42);
        chest.Toy.Bulky().Root.Marked(CHEST).Hidden().Transform.SetParent(hanging, keepWorld: false);
    }
}

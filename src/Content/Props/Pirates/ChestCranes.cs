using Content.Toys;
using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A crane at a ship's rail, which fetches a treasure chest out of the sea. A touch on its button lowers the claw, and the next one lifts
/// it.
/// </summary>
/// <remarks>
/// The chest is a toy, which is switched off until <see cref="CorvelleFirstCrane"/> drops it onto the deck. Until then, a picture on the
/// claw stands for it.
/// </remarks>
public static class ChestCranes
{
    // The names by which the parts of the crane and its chest are found at each visit.
    private const string CRANE = "Chest crane";
    private const string CLAW = "Chest crane/Claw";
    private const string HANGING_CHEST = "Chest crane/Hanging chest";
    private const string CHEST = "Chest from the sea";

    // Pixels, from the upper end of the claw.
    private const float BUTTON_X = 189;
    private const float BUTTON_Y = 190;
    private const float BUTTON_WIDTH = 112;

    private static readonly Asset<GameObject> _nextChest = Toy.Template(CHEST, NewChest);

    /// <summary>
    /// Adds the component that moves the claw, at each visit. If the last chest was carried off to another place, there is a new one in the
    /// sea. The game finds this field by itself.
    /// </summary>
    private static readonly Fitting _fetching = new(CRANE, props =>
    {
        if (!props.Has(CHEST)) HangFromClaw(Object.Clone(_nextChest.Value), props.Find<Transform>(HANGING_CHEST));
        props.Add<CorvelleFirstCrane>(CRANE, crane =>
        {
            crane.claw = props.Find<Transform>(CLAW);
            crane.hangingChest = props.Find<SpriteRenderer>(HANGING_CHEST);
            crane.craneSound = Sounds.Harbour.Crane;
            crane.chestDroppedSound = Sounds.ShipDeck.ChestLands;
            crane.easeType = Ease.OutBounce;
        });
    });

    /// <summary>Adds a crane. The position is the upper end of its claw.</summary>
    /// <param name="foot">The y on which the crane stands. What stands further down is in front of it.</param>
    public static void AddChestCrane(this Stage room, float x, float y, float foot)
    {
        Piece crane = room.AddGroup(CRANE, x, y).DrawnAsIfAtY(foot).FindableAs(CRANE);
        crane.TouchDisc(BUTTON_WIDTH, x: BUTTON_X, y: BUTTON_Y); // the crane takes touches only at its button
        (Piece shutClaw, Piece openClaw) = crane.AddClaw();
        Piece frame = crane.AddGroup("Frame").Layers(Crane);
        frame.TouchArea(80, -150, width: 300, height: 90).WobblesWhenPressed(Sounds.Tap.Metal);
        room.AddPost(frame, x + BUTTON_X, y + BUTTON_Y, foot);

        // The claw goes down open and comes up shut. Before a save, the component puts it up at once.
        Switch lowered = crane.AddSwitch().Hides(shutClaw).Shows(openClaw);
        crane.Pressed().Wobbles(frame).Flips(lowered);
        crane.BeforeSave().TurnsOff(lowered);
    }

    /// <summary>Adds the claw on its rope, with a chest that is hidden until the claw brings it up.</summary>
    private static (Piece Shut, Piece Open) AddClaw(this Piece crane)
    {
        const float ROPE_Y = -440; // pixels from the upper end of the claw
        const float ROPE_LENGTH = 100; // pixels, of its picture

        Piece claw = crane.AddGroup("Claw").FindableAs(CLAW);
        Piece shut = claw.Put(ClawClosed);
        Piece open = claw.Put(ClawOpen);

        // More rope above the claw, which is seen while the claw is down in the sea.
        claw.Put(Rope, 0, ROPE_Y).IgnoredByFingers();
        claw.Put(Rope, 0, ROPE_Y - ROPE_LENGTH).IgnoredByFingers();

        // The component shows this picture while the chest moves, and then the chest itself.
        Piece hangingChest = claw.Put(ChestHanging, 0, 148).FindableAs(HANGING_CHEST);
        hangingChest.Renderer.IsEnabled = false;
        HangFromClaw(NewChest().GameObject, hangingChest.Transform);
        return (shut, open);
    }

    /// <summary>
    /// Adds the post behind the crane's button. While a chest lies on the deck, the button takes no touches, and so the post behind it gets
    /// them.
    /// </summary>
    private static void AddPost(this Stage room, Piece frame, float x, float y, float foot)
    {
        Piece post = room.AddGroup("Chest crane's post", x, y).DrawnAsIfAtY(foot - 1);
        post.TouchArea(0, 0, BUTTON_WIDTH, height: BUTTON_WIDTH).Pressed().Wobbles(frame).Sounds(Sounds.Tap.Metal);
    }

    private static Toy NewChest()
    {
        Toy chest = Bags.Chest.New();
        chest.Inside.AddToy(Treasures.GemStone, -28);
        chest.Inside.AddClothing(BallClothes.PrincesCrown, 22);
        return chest;
    }

    /// <summary>Hides a new chest in the picture that hangs from the claw, where the component finds it.</summary>
    private static void HangFromClaw(GameObject chest, Transform hangingChest)
    {
        chest.Name = CHEST;
        chest.IsActiveSelf = false;
        chest.Transform.SetParent(hangingChest, keepWorld: false);
        FindableObjects.MakeFindable(chest, CHEST);
    }
}

using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>
/// A treasure chest below the floor, hidden by a carpet. At a tap, the carpet rolls away and the chest rises. A
/// <see cref="PictureLocks">picture lock</see> keeps the chest shut. The component <see cref="CorvelleFirstTreasureChest"/> answers the
/// taps.
/// </summary>
public static class HiddenTreasures
{
    // The names by which ConnectChest and ConnectCarpet find the parts.
    private const string PIT = "Hidden treasure";
    private const string CHEST = "Hidden treasure/Chest";
    private const string LID = "Hidden treasure/Lid";
    private const string CARPET = "Hidden treasure/Carpet";
    private const string ROLL = "Hidden treasure/Roll";

    private const float FRONT_Y = Board.FLOOR_Y + 112; // the front edge of the carpet and of the pit below it

    // The foot of the chest, in pixels below the front edge of the pit. The raised chest is a little above that.
    private const float LOWERED_CHEST_Y = 104;
    private const float RAISED_CHEST_Y = -14;

    private const float CARPET_HALF_WIDTH = 210; // pixels
    private const float ROLLED_CARPET_X = -168; // pixels from the middle of the carpet
    private const float SECONDS_PER_CARPET_FRAME = 0.07f;
    private const float SECONDS_TO_RAISE_CHEST = 1; // the time that CorvelleFirstTreasureChest takes

    private const int STEP_OF_RAISING_CHEST = 1; // the index of this step in AddSteps

    // The component isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _puzzle = Fitting.AtEachVisit<CorvelleFirstTreasureChest>(PIT, (treasure, props) =>
    {
        treasure.ConnectChest(props);
        treasure.ConnectCarpet(props);
    });

    /// <summary>Adds the chest and its carpet.</summary>
    /// <param name="x">The middle of the carpet.</param>
    /// <returns>The inside of the chest.</returns>
    public static Holder AddHiddenTreasure(this Stage room, float x)
    {
        Piece pit = room.AddFurniture(PIT, x, FRONT_Y).FindableAs(PIT).Layers(PitBack);
        Piece chest = pit.AddGroup("Chest", 0, LOWERED_CHEST_Y).FindableAs(CHEST);
        chest.HasPictureLock();
        Piece openChest = chest.AddGroup("Open").Layers(TreasureLidOpen);
        openChest.AddGroup("Gold").Layers(TreasureInside).GivesJewels();
        Holder inside = openChest.AddContainer(0, -52, width: 96);
        chest.Put(TreasureBox);
        Piece shutLid = chest.Put(TreasureLidClosed);
        Piece halfOpenLid = chest.Put(TreasureLidHalf);
        chest.AddLid(shutLid, halfOpenLid, openChest);
        chest.TouchArea(0, -60, width: 132, height: 120).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).CountsAsTap();
        pit.Put(PitFront);

        room.AddCarpet(x, FRONT_Y + 2); // in front of the chest
        return inside;
    }

    /// <summary>Tells the component about the chest, and lets a shut chest point to its lock when it is touched.</summary>
    private static void ConnectChest(this CorvelleFirstTreasureChest treasure, FindableObjects props)
    {
        float loweredHeight = -Board.Units(LOWERED_CHEST_Y); // units count upwards, pixels downwards
        float raisedHeight = -Board.Units(RAISED_CHEST_Y);
        treasure.chest = props.Find<Transform>(CHEST);
        treasure.chestYPos = new Vector2(loweredHeight, raisedHeight); // two heights, and no point
        treasure.chestDoorClickable = props.Find<Clickable>(CHEST);
        treasure.chestDoorAnimator = props.Find<ActionGameObjectAnimator>(LID);
        treasure.chestDoorClickable.onPointerDown += _ =>
        {
            if (!treasure.codeBar.unlocked) PictureLocks.PointToLock(); // codeBar is the picture lock that the chest has
        };
    }

    /// <summary>Tells the component about the carpet, which lies on the floor at the beginning of each visit.</summary>
    private static void ConnectCarpet(this CorvelleFirstTreasureChest treasure, FindableObjects props)
    {
        EventSequencer steps = props.Find<EventSequencer>(CARPET);
        steps.modules[STEP_OF_RAISING_CHEST].onEvents += treasure.CarpetOpened;
        treasure.carpetSequencer = steps;

        // A finger can touch the whole carpet while it lies on the floor, and only the roll while it is rolled up.
        Clickable carpet = props.Find<Clickable>(CARPET);
        BoxCollider2D rollArea = carpet.GameObject.AddTrigger(Board.Box(ROLLED_CARPET_X, -48, width: 110, height: 110));
        rollArea.HideFlags = Object.NEVER_SAVE; // each visit adds this box anew
        treasure.carpetClickable = carpet;
        treasure.closedBc2d = (BoxCollider2D)carpet.clickableCollider; // while the carpet closes the pit
        treasure.openedBc2d = rollArea; // while the pit is open
        props.Find<ActionGameObjectAnimator>(ROLL).ResetAnimation(updateVisualState: true);
    }

    /// <summary>Adds what opens and shuts the lid.</summary>
    /// <param name="positions">The lid from shut to open.</param>
    private static void AddLid(this Piece chest, params Piece[] positions)
    {
        ActionGameObjectAnimator lid = chest.AddGroup("Lid").FindableAs(LID).AddPartAnimation(secondsEach: 0.1f, positions);
        chest.When(lid.animationExecute).Sounds(Sounds.Door.LidOpen).Puffs(Puff.Sparkles, 0, -90);
        chest.When(lid.animationRevert).Sounds(Sounds.Door.LidClose);
    }

    /// <summary>Adds the carpet, and the film in which it rolls up. The position is the middle of its front edge.</summary>
    private static void AddCarpet(this Stage room, float x, float y)
    {
        Piece carpet = room.AddFurniture("Carpet", x, y).FindableAs(CARPET);
        Piece roll = carpet.AddGroup("Roll").FindableAs(ROLL);
        room.Ground.KeepClearBehind(carpet, Board.Units(CARPET_HALF_WIDTH));
        Piece[] frames = roll.PutEach(Carpet1, Carpet2, Carpet3, Carpet4, Carpet5, Carpet6, Carpet7, Carpet8);
        ActionGameObjectAnimator rolling = roll.AddPartAnimation(SECONDS_PER_CARPET_FRAME, frames);
        roll.When(rolling.animationExecute).Sounds(Sounds.Handling.Rolling);
        roll.When(rolling.animationRevert).Sounds(Sounds.Handling.Rolling);

        carpet.AddSteps(rolling, secondsToRoll: frames.Length * SECONDS_PER_CARPET_FRAME);
        carpet.TouchArea(0, -28, width: 2 * CARPET_HALF_WIDTH, height: 72).Pressed().Wobbles(roll).Sounds(Sounds.Tap.Cushion)
            .CountsAsTap();
    }

    /// <summary>
    /// Adds the steps that <see cref="CorvelleFirstTreasureChest"/> plays: the first three at one tap on the carpet, and the others at the
    /// next tap. That class knows the order.
    /// </summary>
    private static void AddSteps(this Piece carpet, ActionGameObjectAnimator rolling, float secondsToRoll)
    {
        EventSequencer steps = carpet.Add<EventSequencer>();

        // The first tap: the carpet rolls away, the chest rises, and the sequence stops.
        steps.AddStep(endDelay: secondsToRoll).Wire(rolling.Execute);
        steps.AddStep(endDelay: SECONDS_TO_RAISE_CHEST); // ConnectCarpet adds what raises the chest, which can't be saved
        steps.AddStep(); // does nothing but stop
        steps.modules[^1].endBehaviour = EventSequencer.Module.EndBehaviour.Stop;

        // The second tap: once the chest is lowered, the carpet rolls back. The sequence then begins anew.
        steps.AddStep(endDelay: secondsToRoll).Wire(rolling.Revert);

        // An empty last step: a sequence that is interrupted at its last step begins anew, and would roll the carpet away again.
        steps.AddStep();
        steps.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;
    }
}

using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>A carpet that rolls away at a tap. Below it, a chest comes up, which a picture lock keeps shut.</summary>
public static class HiddenTreasures
{
    private const string PIT = "Hidden treasure";
    private const string CHEST = "Hidden treasure/Chest";
    private const string LID = "Hidden treasure/Lid";
    private const string CARPET = "Hidden treasure/Carpet";
    private const string ROLL = "Hidden treasure/Roll";
    // Pixels, to the right and down.
    private const float LOWERED = 104;
    private const float RAISED = -14;
    private const float HALF_CARPET = 210;
    private const float ROLLED_UP = -168;
    private const float ROLL_FRAME = 0.07f; // seconds
    private const float RISES_IN = 1; // seconds

    private static readonly Fitting _carpet = Fitting.Of<CorvelleFirstTreasureChest>(PIT, (treasure, props) =>
    {
        treasure.chest = props.Find<Transform>(CHEST);
        treasure.chestYPos = new Vector2(-Board.Units(LOWERED), -Board.Units(RAISED));
        treasure.chestDoorClickable = props.Find<Clickable>(CHEST);
        treasure.chestDoorAnimator = props.Find<ActionGameObjectAnimator>(LID);
        treasure.chestDoorClickable.onPointerDown += _ =>
        {
            if (!treasure.codeBar.unlocked) PictureLocks.PointToLock();
        };

        EventSequencer rolling = treasure.carpetSequencer = props.Find<EventSequencer>(CARPET);
        rolling.modules[1].onEvents += treasure.CarpetOpened;
        treasure.carpetClickable = props.Find<Clickable>(CARPET);
        treasure.closedBc2d = (BoxCollider2D)treasure.carpetClickable.clickableCollider;
        treasure.openedBc2d = treasure.carpetClickable.GameObject.AddTrigger(Board.Box(ROLLED_UP, -48, 110, 110));
        treasure.openedBc2d.HideFlags = Object.NEVER_SAVE;
        props.Find<ActionGameObjectAnimator>(ROLL).ResetAnimation(updateVisualState: true); // each visit finds it lying there
    });

    /// <param name="x">The middle of the carpet.</param>
    /// <param name="y">Its front edge, 112 pixels below the foot of the wall.</param>
    /// <returns>The inside of the chest.</returns>
    public static Holder AddHiddenTreasure(this Stage room, float x, float y)
    {
        Piece pit = room.Stand(PIT, x, y).Marked(PIT).Layers(PitBack);
        Piece chest = pit.Thing("Chest", 0, LOWERED).Marked(CHEST);
        chest.HasPictureLock();
        Piece open = chest.Thing("Open").Layers(TreasureLidOpen);
        open.Thing("Gold").Layers(TreasureInside).GivesJewels();
        Holder inside = open.Container(0, -52, width: 96);
        chest.Put(TreasureBox);
        chest.AddLid(chest.Put(TreasureLidClosed), chest.Put(TreasureLidHalf), open);
        chest.TouchArea(0, -60, 132, 120).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).CountsAsTap();
        pit.Put(PitFront);

        room.AddCarpet(x, y + 2);
        return inside;
    }

    private static void AddLid(this Piece chest, params Piece[] looks)
    {
        ActionGameObjectAnimator lid = chest.Thing("Lid").Marked(LID).Film(0.1f, looks);
        chest.When(lid.animationExecute).Sounds(Sounds.Door.LidOpen).Puffs(Puff.Sparkles, 0, -90);
        chest.When(lid.animationRevert).Sounds(Sounds.Door.LidClose);
    }

    private static void AddCarpet(this Stage room, float x, float y)
    {
        Piece carpet = room.Stand("Carpet", x, y).Marked(CARPET);
        Piece roll = carpet.Thing("Roll").Marked(ROLL);
        room.Ground.KeepClearBehind(carpet, Board.Units(HALF_CARPET));
        Piece[] frames = roll.PutEach(Carpet1, Carpet2, Carpet3, Carpet4, Carpet5, Carpet6, Carpet7, Carpet8);
        ActionGameObjectAnimator rolling = roll.Film(ROLL_FRAME, frames);
        roll.When(rolling.animationExecute).Sounds(Sounds.Handle.Rolling);
        roll.When(rolling.animationRevert).Sounds(Sounds.Handle.Rolling);

        // It rolls away, the chest comes up, and all waits. The chest is gone again before it rolls back.
        EventSequencer way = carpet.Add<EventSequencer>();
        float rollsFor = frames.Length * ROLL_FRAME;
        way.AddStep(endDelay: rollsFor).Wire(rolling.Execute);
        way.AddStep(endDelay: RISES_IN);
        way.AddStep();
        way.modules[^1].endBehaviour = EventSequencer.Module.EndBehaviour.Stop;
        way.AddStep(endDelay: rollsFor).Wire(rolling.Revert);
        way.AddStep();
        way.endBehaviour = EventSequencer.EndBehaviour.RewindAndStop;

        carpet.TouchArea(0, -28, 2 * HALF_CARPET, 72).Pressed().Wobbles(roll).Sounds(Sounds.Tap.Cushion)
            .CountsAsTap();
    }
}
